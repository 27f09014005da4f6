using Huebloom.Engine;

namespace Huebloom;

/// <summary>Keeps the one animated Pipkin and lends him to the screens that need him.</summary>
public sealed class MainScreen_Pipkin : Singleton<MainScreen_Pipkin>
{
    [Part] private LoadingScreen_Vx LoadingScreen = null!;
    private ManagePipkinParent? _PipkinMain;
    private PipkinLoan? loan;

    /// <summary>Pipkin hides a change of screens.</summary>
    public void OnLoadingScreen() => LoadingScreen.InitLoadingScreen();

    /// <summary>Pipkin comes to this object and stands on its place. Whoever has him gives him back first.</summary>
    public PipkinLoan Lend(Node place, _PipkinState state)
    {
        loan?.GiveBack();
        if (!_PipkinMain.Alive()) _PipkinMain = Template.Create("Prefabs/Pipkin_Vx", Node)!.Get<ManagePipkinParent>()!;
        _PipkinMain.GoTo(place, state);
        loan = place.Add<PipkinLoan>();
        loan.Pipkin = _PipkinMain;
        return loan;
    }
}
