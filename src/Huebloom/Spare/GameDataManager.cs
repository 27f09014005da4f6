namespace Huebloom;

/// <summary>Shows for two seconds that the connection broke off, without stopping play.</summary>
public sealed class GameDataManager : Singleton<GameDataManager>
{
    public void ShowConnectionErrorToast()
    {
        GameUIController.Instance.ConnectionErrorToast.Active = true;
        CallAnew(DisableConnectionErrorToast, 2);
    }

    public void DisableConnectionErrorToast() => GameUIController.Instance.ConnectionErrorToast.Active = false;
}
