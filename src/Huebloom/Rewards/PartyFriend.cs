using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// A friend at the party after a level. Two touches are answered, after the third the friend says goodbye and leaves.
/// Words and moves are told in content/moves/routines-party.tsv, the ways in and out in the template.
/// </summary>
public sealed class PartyFriend : Component
{
    private const int TouchesToLeave = 3;

    [Part("Body")] private Skeleton body = null!;
    [Part] public Clip? characterOut;
    private int touches;

    /// <summary>In the picture, or on the way there or out.</summary>
    public bool IsHere { get; private set; }

    public bool HasLeft => touches >= TouchesToLeave;

    protected override void OnCreate() => body.Player.Reached += (_, word) => Narrator.Say(World.Clips.For(nameof(GoodJob), word));

    public void Come()
    {
        IsHere = true;
        Do("comes");
        Node.Play("Come");
    }

    public void Answer()
    {
        if (++touches < TouchesToLeave) Do("answers");
        else Run(SayGoodbye());
    }

    public void Leave()
    {
        touches = TouchesToLeave;
        Run(SayGoodbye());
    }

    private IEnumerator<Wait> SayGoodbye()
    {
        yield return Do("says goodbye");
        AudioManager.Play(characterOut);
        Node.Play("Leave");
    }

    private Doing Do(string what) => body.Do($"{Node.Name} {what}");
}
