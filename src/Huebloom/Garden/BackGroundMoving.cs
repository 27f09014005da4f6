using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The garden: a wide lawn that the finger pushes sideways, with Pipkin, Dabbet and all their toys.</summary>
public sealed partial class BackGroundMoving : Component, IOwnWayBack
{
    private const string PipkinRoom = "PipkinRoomRewamp", Gliding = "the land glides by itself";

    [Part("Land")] private ScrollView land = null!;
    [Part("Layer4;Layer2;Layer1;BGLayer")] private GardenBand[] bands = [];
    private readonly HashSet<object> holders = [];

    /// <summary>Where what is carried hangs: in front of all, and the land goes by behind it.</summary>
    [Part("Hand")] public Node Hand { get; private set; } = null!;

    /// <summary>Where whoever flies hangs: in front of all, and he stays in the land when that is pushed.</summary>
    [Part("Air")] public Node Air { get; private set; } = null!;

    [Part("Pipkin")] public GardenFriend Pipkin { get; private set; } = null!;

    [Part("Dabbet")] public GardenFriend Dabbet { get; private set; } = null!;

    /// <summary>The strips of grass, the furthest first.</summary>
    public IReadOnlyList<GardenBand> Bands => bands;

    public Node Content => land.Content!;

    /// <summary>The part of the land that is seen: from its beginning to its end.</summary>
    public (float From, float To) View => (-Content.X, -Content.X + land.Window.Size.X);

    /// <summary>A place of the screen, as things in the land tell theirs.</summary>
    public Vector2 InLand(Vector2 screen) => Content.FromScreen(screen) - new Vector2(Content.Corner.X, 0);

    /// <summary>As long as anybody holds the land, no finger pushes it: whoever carries, paints or rides. Each lets go for himself.</summary>
    public void EnableDisbaleScrollHandle(bool IsEnable, object by)
    {
        if (IsEnable) holders.Remove(by);
        else holders.Add(by);
        land.Horizontal = holders.Count == 0;
        if (!land.Horizontal) land.Stop();
    }

    /// <summary>Moves the view by a distance, as far as the land goes.</summary>
    public void MoveBy(float distance) => MoveTo(View.From + distance);

    private void MoveTo(float from) => Content.X = -Clamped(from);

    /// <summary>Where the view can begin, as near as possible to a place of the land.</summary>
    internal float Clamped(float from) => Math.Clamp(from, 0, Math.Max(0, Content.Size.X - land.Window.Size.X));

    /// <summary>The child moves the land now.</summary>
    public void StopGliding()
    {
        World.Tweens.Stop(Content, Gliding);
        EnableDisbaleScrollHandle(true, Gliding);
    }

    /// <summary>The view glides until it begins at a place of the land, as far as that goes.</summary>
    public Tween GlideTo(float from, float seconds)
    {
        World.Tweens.Stop(Content, Gliding);
        EnableDisbaleScrollHandle(false, Gliding);
        from = Clamped(from);
        return Tween.Value(View.From, from, seconds, MoveTo).On(Content).Named(Gliding).Ease(Ease.Linear).WhenDone(() => EnableDisbaleScrollHandle(true, Gliding));
    }

    /// <summary>An arrow leads to a friend. Whoever plays plays on.</summary>
    public void GoTo(GardenFriend friend)
    {
        if (friend.IsWalking) friend.Do("Idle");
        float from = Clamped(friend.Place.X - land.Window.Size.X / 2);
        GlideTo(from, Math.Max(0.5f, Math.Abs(from - View.From) / 1500)).WhenDone(() =>
        {
            if (friend.IsIdle) friend.Do("Called");
        });
    }

    /// <summary>The strip to which a height belongs: the nearest one that doesn't lie lower, so that whoever stands before a toy is seen before it.</summary>
    public GardenBand BandAt(float height) => bands.LastOrDefault(band => band.Height >= height - 0.5f) ?? bands[0];

    /// <summary>The strip on which something comes to stand that is let go at a place. Nobody stands on the house or behind the drawing board.</summary>
    public GardenBand BandBelow(Vector2 place) => IsOpen(place.X) && bands.FirstOrDefault(band => band.Height < place.Y) is { } below ? below : bands[^1];

    private bool IsOpen(float x) => x >= LawnBegins && !IsAtBoard(x);

    /// <summary>Nobody finds a friend who stands there: the drawing board is in front of him.</summary>
    public bool IsHidden(Vector2 place) => IsAtBoard(place.X) && !IsBeforeBoard(place);

    /// <summary>A friend who stands there is in the way of whoever draws.</summary>
    public bool IsBeforeBoard(Vector2 place) => IsAtBoard(place.X) && place.Y <= bands[^1].Height + 1;

    /// <summary>The drawing board stands there.</summary>
    public bool IsAtBoard(float x) => x > BoardFrom && x < BoardTo;

    public float LawnBegins { get; set; } = 320;

    public float BoardFrom { get; set; } = 5000;

    public float BoardTo { get; set; } = 5600;

    private void OnBackButtonPressed()
    {
        if (!InputController.canInput) return;
        AudioManager.Instance.PlayButtonClickSound();
        StackManager.Instance.OnBackButtonPressed(true);
    }

    /// <summary>The way back leads into Pipkin's house.</summary>
    void IOwnWayBack.GoBack(bool ignoreTouch) => StackManager.Instance.ReplaceScreen(PipkinRoom);
}
