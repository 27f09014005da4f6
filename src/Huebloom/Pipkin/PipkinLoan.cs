using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Pipkin is with the screen whose object carries this. He is given back by that screen, by the next one that needs him, or by
/// itself when the object is hidden; whatever he was doing is over then. If the object is destroyed, the next loan makes him anew.
/// </summary>
public sealed class PipkinLoan : Component
{
    public ManagePipkinParent Pipkin { get; internal set; } = null!;

    protected override void OnDisable() => GiveBack();

    public void GiveBack()
    {
        if (Gone) return;
        Node.Remove(this);
        Pipkin.GoTo(MainScreen_Pipkin.Instance.Node, _PipkinState.None);
    }
}
