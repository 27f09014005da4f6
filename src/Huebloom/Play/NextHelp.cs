using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// On a button that leads on: helps whoever doesn't find it. After a while a hand points at it, and who taps elsewhere again and again gets on, too.
/// </summary>
public sealed class NextHelp : Component, IEachFrame
{
    /// <summary>All fingers of a flat hand are one touch.</summary>
    private const float OneHand = 0.3f;

    [Part(".")] private Button button = null!;
    [Part(Optional = true)] private Node? Hand = null!;
    private double lastTouch;
    private int touches;

    public float SecondsToHand { get; set; } = 8;

    /// <summary>The touch beside the button that counts as Next.</summary>
    public int LastTouch { get; set; } = 4;

    protected override void OnEnable()
    {
        touches = 0;
        Hand?.Active = false;
        CallAnew(Point, SecondsToHand);
    }

    // One hand at a time, as where a reward has a balloon to pop.
    private void Point()
    {
        if (Node.FindShown<CarryingHand>() != null) CallAnew(Point, SecondsToHand);
        else Hand?.Active = ConstantData.IsShowHintEverytime;
    }

    void IEachFrame.EachFrame()
    {
        if (!InputController.canInput || ConstantData.isClosePressed || !World.Input.Touches.Any(IsBeside) || !StackManager.Instance.IsInFront(Node)) return;
        if (World.Clock.Real < lastTouch + OneHand) return;
        lastTouch = World.Clock.Real;
        if (++touches % LastTouch == 0) button.Submit();
    }

    // Neither on this button nor on anything else that answers: cards that are solved only lie there.
    private static bool IsBeside(Touch touch) => touch.Phase == TouchPhase.Began && TouchAnswer.IsInVain(touch);
}
