using Huebloom.Engine;

namespace Huebloom;

// Home goes when something takes its place, and comes back.
public sealed partial class GameUIController
{
    /// <summary>Home is back: the menu is shown, the games' backgrounds go.</summary>
    public void EnableMainMenu()
    {
        MainMenu.Active = true;
        CallLater(DisableLion, 0.5f);
        MainScreen.Present?.backFromGamePlay();
        GamePlayBG.Active = false;
        GamePlayNewBG.Active = false;
        GamePlayNewBG.Child("Img-Sky")?.Active = true;
        GamePlayNewBG.Child("Bg-Images")?.Active = true;
        GamePlayNewBG.Child("mode_background")?.Active = false;
    }

    public void DisableMainMenu(bool isGamePlay)
    {
        MainMenu.Active = false;
        if (isGamePlay) GamePlayBG.Active = true;
    }

    public void DisableMainMenuForNewMode(bool isGamePlay, string modeName)
    {
        MainMenu.Active = false;
        if (isGamePlay) GamePlayNewBG.Active = true;
        Log.Info($"DisableMainMenuForNewMode: {modeName}");
    }

    public void DisableLion() => GamePlay_Lion.Instance?.Node.Active = false;

    /// <summary>The menu is out of sight while something lies over home.</summary>
    public void UpdateMainMenuSafeAreaAlpha(float alpha, bool lionActive)
    {
        if (MainScreen.Present is not { currentGamePlayButtonStatus: GamePlayButtonStatus.Home } home) return;
        home.mainmenu_SafeAreaCanvasGroup.Alpha = alpha;
        home.MainMenu_Lion.Active = lionActive;
    }
}
