using Huebloom.Engine;

namespace Huebloom;

/// <summary>Five pots beside the board, one of them in the colour that is asked for.</summary>
public sealed class FTC_RightPanel : Component
{
    private const float Away = 1000, SlideSeconds = 0.5f, Pause = 1, HopsEvery = 2;

    private float place;
    private string asked = "";
    private double hopped = -HopsEvery;

    /// <summary>The child has chosen a pot; true: the right one.</summary>
    public event Action<bool>? Chosen;

    /// <summary>The pots are there, and none was touched a moment ago.</summary>
    public bool allowClick { get; private set; }

    public FTC_Pot[] Pots { get; private set; } = [];

    protected override void OnCreate()
    {
        Pots = [.. Node.AllBelow<FTC_Pot>()];
        place = Node.X;
        Node.X += Away;
    }

    /// <summary>The pots come in, filled with the colour that is asked for and with others.</summary>
    public void SetupPanel(string colour, IEnumerable<string> all)
    {
        asked = colour;
        string[] others = [.. all.Where(other => other != colour)];
        others.Shuffle();
        string[] deal = [colour, .. others.Take(Pots.Length - 1)];
        deal.Shuffle();
        for (int i = 0; i < Pots.Length; i++) Pots[i].Fill(deal[i]);
        Node.MoveXTo(place, SlideSeconds).After(1).Ease(Ease.Linear).WhenDone(() => allowClick = true);
    }

    /// <summary>The pot that is asked for hops.</summary>
    public void Hint() => Pots.First(pot => pot.Colour == asked).Hop();

    /// <summary>All pots hop: one of them is to be chosen. Who taps on and on lets them finish.</summary>
    public void Hop()
    {
        if (World.Clock.Real < hopped + HopsEvery) return;
        hopped = World.Clock.Real;
        foreach (var pot in Pots) pot.Hop();
    }

    private void OnColorClick(FTC_Pot pot)
    {
        if (!allowClick) return;
        allowClick = false;
        bool isRight = pot.Colour == asked;
        if (isRight) Leave(pot);
        else
        {
            pot.ShowWrong();
            CallLater(() => allowClick = true, Pause);
        }
        Chosen?.Invoke(isRight);
    }

    private void Leave(FTC_Pot chosen)
    {
        foreach (var pot in Pots) pot.Close();
        chosen.ShowRight();
        Node.MoveXTo(place + Away, SlideSeconds).After(0.5f).Ease(Ease.Linear);
    }
}
