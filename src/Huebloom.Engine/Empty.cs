namespace Huebloom.Engine; internal static class Empty;
