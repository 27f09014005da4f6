using Huebloom.Engine;

namespace Huebloom;

/// <summary>The big red egg. As soon as a finger is on it, it shows one of its four tricks, in turn; a friend who is dropped on it gets a song.</summary>
public sealed class GardenEggControl : Selectable
{
    private static readonly string[] Tricks = ["Dance", "Dizzy", "Jump", "Funny face"];

    [Part(".")] private Skeleton egg = null!;
    private int _currentTouchAnimIndex;

    protected override void Pressed() => ShowTrick();

    protected override void OnSubmit() => ShowTrick();

    private void ShowTrick()
    {
        if (!InputController.canInput || egg.Routines.Current != "Idle") return;
        egg.Do(Tricks[_currentTouchAnimIndex]);
        _currentTouchAnimIndex = (_currentTouchAnimIndex + 1) % Tricks.Length;
    }

    protected override void OnStart()
    {
        egg.Do("Idle");
        if (Node.Get<GardenToy>() is not { } toy) return;
        toy.Began += (friend, song) => OnEnterEggFunActivity(friend, waves: song == "Egg waves");
        toy.BrokenOff += TriggerIntruption;
    }

    /// <summary>The egg sings with a friend, in both of their voices. Begin it in the same frame as the friend's own part.</summary>
    /// <param name="waves">The song with the waving, not the one that is so happy.</param>
    public void OnEnterEggFunActivity(GardenFriend friend, bool waves) =>
        egg.Do((waves ? "Wave" : "Sing") + (friend.characterName == CharacterName.Dabbet ? " with Dabbet" : ""));

    /// <summary>The friend was taken away: the egg falls silent, and begins its tricks anew.</summary>
    public void TriggerIntruption()
    {
        _currentTouchAnimIndex = 0;
        egg.Do("Idle");
    }
}
