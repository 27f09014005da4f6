using Huebloom.Engine;

namespace Huebloom;

/// <summary>Shows how far the voice of another language has come.</summary>
public sealed class DownloadingLanguage : Singleton<DownloadingLanguage>, IOwnWayBack
{
    public void GoBack(bool ignoreTouch) => OnCloseResponce();

    /// <summary>The person leaves; the language spoken so far stays.</summary>
    public void OnCloseResponce() => Node.Active = false;
}
