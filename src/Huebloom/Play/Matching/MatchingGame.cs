using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// A game in which things are carried to their silhouettes: what the child touches says its name, silhouettes that come near grow,
/// things go back sad or lie down happy. Which shapes there are and how a board comes and goes is told by each game.
/// </summary>
public abstract class MatchingGame : PlayMode, IDragBoard
{
    /// <summary>Nearer than this to where it lay, a thing was only touched.</summary>
    private const float Touched = 145;

    /// <summary>So long after a right drop the next thing can't be taken yet.</summary>
    private const float Landing = 0.3f;

    private static readonly string[] Praise = ["Perfect", "Nice", "Superb"];

    private static readonly (string Move, string Feeling)[] Joys = [("Happy", "ToHappy"), ("Happy", "HappyEyeClose"), ("EBRotation", "EB")];

    [Part] public Clip? ObjectPickSound;
    [Part] public Clip? ObjHintZoomSound;
    [Part] public Clip? RightMatchSound;
    [Part] public Clip? WrongMatchSound;
    [Part] public Clip[] RightMatchAnimaSounds = [];
    [Part(".")] private FingerDrag drag = null!;
    private Silhouette? near;
    private int matchCount, joys;

    public override string[] Question => ["Match the shapes"];

    protected MatchingBoard Board { get; private set; } = null!;

    /// <summary>The template of its boards.</summary>
    protected abstract string Panel { get; }

    /// <summary>Another thing is in its place; so many were there before.</summary>
    protected abstract void Cheer(int before);

    /// <summary>The thing was carried to a wrong shape.</summary>
    protected abstract void Frighten(ShapeToy refused);

    /// <summary>Everything is in its place.</summary>
    protected abstract IEnumerator<Wait> BoardParticle();

    protected override void NewBoard()
    {
        Board = MakeBoard<MatchingBoard>(Panel);
        matchCount = 0;
    }

    /// <summary>A hand shows where the first thing belongs, until the child has done it once.</summary>
    protected IEnumerator<Wait> MatchHint()
    {
        yield return 0.78f;
        if (!Help.IsDue) yield break;
        var first = Board.BottomObj[0];
        drag.Hint = Help.Carry(first.Image, Board.TopObj.First(silhouette => silhouette.Node.Name == first.ShapeName).Picture, on: Board.HintParent);
    }

    /// <summary>One of the empty places lights up, and the thing that belongs there wants to go.</summary>
    protected void GlowUperImg()
    {
        var silhouette = Board.TopObj.Pick();
        if (!silhouette.IsEmpty) return;
        silhouette.Glow();
        foreach (var toy in Board.BottomObj)
            if (toy.ShapeName == silhouette.Node.Name)
                toy.Feel("Hint", "Hint");
    }

    public Node? OnTouchStart(Node touched)
    {
        var toy = touched.Get<ShapeToy>();
        if ((toy?.ShapeName ?? touched.GetAbove<Silhouette>()?.Node.Name) is { } shapeName) Narrator.Name(shapeName);
        if (toy == null) return null;
        Play(ObjectPickSound);
        toy.Face?.Show("Hint");
        return touched;
    }

    public void OnDragObject(Node held)
    {
        var reached = drag.Over<Silhouette>();
        if (reached == near) return;
        CheckToZoom(reached);
        held.Get<ShapeToy>()!.Fit(near != null);
        if (near == null) return;
        foreach (var toy in Board.BottomObj)
            if (toy.IsPlaced)
                toy.Face?.LookAt(held);
    }

    private void CheckToZoom(Silhouette? reached)
    {
        if (reached == near) return;
        near?.Node.ScaleTo(1, 0.1f);
        reached?.Node.ScaleTo(reached.Grown, 0.1f);
        if (reached != null) Play(ObjHintZoomSound);
        near = reached;
    }

    public bool OnDragObjectEnd(Node held)
    {
        var (toy, silhouette) = (held.Get<ShapeToy>()!, drag.Over<Silhouette>());
        Settle();
        if (silhouette?.Node.Name == toy.ShapeName)
        {
            Place(toy, silhouette);
            return true;
        }
        // Whoever taps before carrying doesn't wait.
        if (silhouette == null && held.LocalPosition.Length() <= Touched) return false;
        InputController.Instance.DisableInputForDelay(0.7f);
        if (silhouette != null) Refuse(toy, silhouette);
        else
        {
            Play(WrongMatchSound);
            CountMiss();
        }
        return false;
    }

    public void OnDragCancelled(Node held) => Settle();

    // Nothing is in the hand any more.
    private void Settle()
    {
        CheckToZoom(null);
        foreach (var toy in Board.BottomObj) toy.Face?.LookAway();
    }

    private void Refuse(ShapeToy toy, Silhouette silhouette)
    {
        toy.Feel("Sad", "Sad");
        Frighten(toy);
        if (silhouette.IsCovered) return;
        Lion.WrongAnimationCall();
        silhouette.Refuse();
    }

    private void Place(ShapeToy toy, Silhouette silhouette)
    {
        InputController.Instance.DisableInputForDelay(Landing);
        if (matchCount == 0) CheerFirst();
        if (matchCount < Board.BottomObj.Length - 1) Cheer(matchCount);
        Help.Done();
        toy.Settle(silhouette.Picture).WhenDone(() => Land(toy, silhouette));
        ParticleSpawner.Spawn("toy_back_effect", silhouette.Picture);
        matchCount++;
        if (matchCount == Board.BottomObj.Length) Run(BoardParticle());
    }

    private static void CheerFirst()
    {
        var word = AssetDeliveryGoogleController.LoadAudioFromAssetBundle(Praise.Pick());
        AudioManager.Instance.PlayClip(word, word.Length, SoundType.motivational);
    }

    private void Land(ShapeToy toy, Silhouette silhouette)
    {
        Play(RightMatchSound);
        if (toy.Vanishes) silhouette.Fill((float)Board.BottomObj.Where(other => other.ShapeName == toy.ShapeName).Average(other => other.IsPlaced ? 1 : 0));
        silhouette.Picture.PunchScale(new Vector2(0.3f), 0.25f, swings: 1).WhenDone(() => HappyAnimation(toy, silhouette));
    }

    // Joys and their sounds take turns.
    private void HappyAnimation(ShapeToy toy, Silhouette silhouette)
    {
        var (move, feeling) = Joys[joys % Joys.Length];
        if (silhouette.IsCovered) toy.Feel(move, feeling);
        else silhouette.Node.Play(move);
        Play(RightMatchAnimaSounds[joys % RightMatchAnimaSounds.Length]);
        joys++;
    }
}
