/*
 * Moves Pipkin and the view between the three rooms of the house. A door button or the way back
 * first takes the Walk hold on Pipkin, then a coroutine sets him walking, scrolls Content after
 * him and hands the answering buttons from the old room to the new. PipkinState changes only near
 * the end of a walk, so SetOut can still reach the people being left. Arrive must end each walk,
 * since it gives back the hold that keeps further walks out.
 */
using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The rooms of Pipkin's house.</summary>
public enum PresentRoom { PipkinRoom, FriendsRoom, FamilyRoom }

/// <summary>Pipkin walks from his room to his family or his friends and back, and the child goes with him.</summary>
public sealed class PipkinRoomAnimations : Component, IOwnWayBack
{
    private const float SecondsToSeeButton = 0.75f, SecondsToNextRoom = 3.8f, SecondsThroughTheHouse = 7.1f, ViewFollows = 0.3f;
    private const float SecondsUntilHeBrakes = 3.4f, SecondsUntilAllAnswer = 1;

    private static readonly Shared<bool?> SwitchPositionPipkinRoom = new((bool?)null);

    [Part] private Node Content = null!;
    [Part("MainRoom")] private Node mainRoom = null!;
    [Part("Wall")] private Node wall = null!;
    [Part("OnWall")] private Node onWall = null!;
    [Part("FamilyRoom")] private CharacterManager family = null!;
    [Part("FriendsRoom")] private CharacterManager friends = null!;
    [Part("Btn-Back")] private Button BackButton = null!;
    [Part("Btn-Back/Home")] private Node homeMark = null!;
    [Part("Pipkin")] private PipkinRoomCharacterAnimations pipkin = null!;
    private Vector2 pipkinsPlace;

    /// <summary>Where the child is. On the way it is still the room that was left.</summary>
    public PresentRoom PipkinState { get; private set; }

    /// <summary>
    /// Null in Pipkin's own room, which has no manager; callers then do nothing.
    /// </summary>
    private CharacterManager? Visited => ManagerOf(PipkinState);

    protected override void OnStart()
    {
        if (IsSwitched()) SwitchPosition();
        // Read before any walk moves him; WalkBack brings him here again.
        pipkinsPlace = pipkin.Node.Position;
        LetAnswer(mainRoom);
    }

    // Where the computer's key allows it, every second run of the game shows the wall of his room the other way round.
    private static bool IsSwitched()
    {
        if (World.Keys.GetInt("PipkinRoomSwitch") != 1) return false;
        // A coin toss while no value is kept; later calls return the same side.
        return SwitchPositionPipkinRoom.Value ??= World.Random.Next(2) == 1;
    }

    private void SwitchPosition()
    {
        wall.IsFlipped = true;
        onWall.IsReversed = true;
    }

    private CharacterManager? ManagerOf(PresentRoom room) => room switch
    {
        PresentRoom.FamilyRoom => family,
        PresentRoom.FriendsRoom => friends,
        _ => null,
    };

    private void OnClickOfFamilyButton(Node button) => GoTo(PresentRoom.FamilyRoom, button);

    private void OnClickOfFriendsButton(Node button) => GoTo(PresentRoom.FriendsRoom, button);

    private void GoTo(PresentRoom room, Node button)
    {
        // Hold comes last because it takes the room when it succeeds: if an earlier test refuses,
        // nothing has to be let go.
        if (room == PipkinState || !InputController.canInput || !pipkin.Hold(RoomHolder.Walk)) return;
        AudioManager.Instance.PlayButtonClickSound();
        button.Get<Skeleton>()?.Do("Door");
        Run(WalkTo(room));
    }

    private void OnCloseButtonPressed()
    {
        if (!InputController.canInput || !pipkin.Hold(RoomHolder.Walk)) return;
        AudioManager.Instance.PlayButtonClickSound();
        CallLater(Return, SecondsToSeeButton);
    }

    /// <summary>From the other rooms the way back leads into Pipkin's own, and from there home.</summary>
    void IOwnWayBack.GoBack(bool ignoreTouch)
    {
        // Leaving the house needs no hold here; a walk back does, and is dropped while another act
        // has Pipkin.
        if (PipkinState == PresentRoom.PipkinRoom || pipkin.Hold(RoomHolder.Walk)) Return();
    }

    private void Return()
    {
        if (PipkinState == PresentRoom.PipkinRoom) StackManager.Instance.CloseWindow();
        else Run(WalkBack());
    }

    // He is there a moment before the view.
    private IEnumerator<Wait> WalkTo(PresentRoom next)
    {
        var room = ManagerOf(next)!;
        yield return SecondsToSeeButton;
        // From one side room to the other he crosses the whole house, hence 7.1 seconds instead of
        // 3.8.
        float seconds = PipkinState == PresentRoom.PipkinRoom ? SecondsToNextRoom : SecondsThroughTheHouse;
        SetOut(room.Node.X, seconds);
        pipkin.GoTo(room.Node.Position + room.PipkinsPlace, seconds, PipkinRoomCharacterAnimations.QuietRest);
        // Input stays locked until the view has caught up: 3.8 + 0.3 = 4.1 seconds for a walk from
        // his own room.
        InputController.Instance.LockFor(seconds + ViewFollows);
        room.Enter(seconds);
        yield return seconds;
        PipkinState = next;
        BackButton.Interactable = true;
        yield return SecondsUntilAllAnswer;
        Arrive(room.Node);
    }

    private IEnumerator<Wait> WalkBack()
    {
        SetOut(0, SecondsToNextRoom);
        pipkin.GoTo(pipkinsPlace, SecondsToNextRoom, PipkinRoomCharacterAnimations.Rest);
        InputController.Instance.LockFor(SecondsToNextRoom + 0.2f);
        yield return SecondsUntilHeBrakes;
        pipkin.Brake();
        // 3.4 seconds have gone, so 0.7 remain until the view stands still at 4.1; the last wait
        // is 0.7 again and ends at 4.8, as in WalkTo.
        yield return SecondsToNextRoom + ViewFollows - SecondsUntilHeBrakes;
        PipkinState = PresentRoom.PipkinRoom;
        BackButton.Interactable = true;
        yield return SecondsUntilAllAnswer - ViewFollows;
        Arrive(mainRoom);
    }

    private void SetOut(float middle, float seconds)
    {
        BackButton.Interactable = false;
        LetAnswer(null);
        Visited?.Leave();
        // The content moves against the walk: a room at X 2000 comes into view with Content at
        // -2000.
        Content.MoveXTo(-middle, seconds).After(ViewFollows).Ease(Ease.Linear);
    }

    private void Arrive(Node room)
    {
        LetAnswer(room);
        pipkin.LetGo(RoomHolder.Walk);
        ExplicitKeyboardNavigation.InFront?.BeginWith(room.GetBelow<Button>());
    }

    // What is seen of the rooms beside it keeps still.
    private void LetAnswer(Node? room)
    {
        // With null, as during a walk, no room matches and the buttons of all three go off.
        foreach (var each in new[] { mainRoom, family.Node, friends.Node })
            foreach (var button in each.AllBelow<Button>())
                button.Interactable = each == room;
        pipkin.IsAtHome = homeMark.Active = room == mainRoom;
    }

    private void OnPipkinTouched() => Visited?.OnChacterButtonClick(pipkin.Body);
}
