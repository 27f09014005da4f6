/*
 * Handles the dragging of parts and the finish of a shape. OnTouchStart turns a part upright, and
 * OnDragObjectEnd asks the board whether it reached a place: then the part settles there,
 * otherwise it turns back. OnRightSetPiece counts the parts in MatchedCount, which NewBoard sets
 * to 0, and the last one runs OnCompletion, which names the shape, turns it into a thing and asks
 * for the next board.
 */
using Huebloom.Engine;

namespace Huebloom;

// What the child does with the parts, and what becomes of them.
public sealed partial class CreateShapes : IDragBoard
{
    private static readonly string[] Praise = ["Nice", "Perfect", "Superb"];

    [Part] public Clip? ObjectPickSound;
    [Part] public Clip? RightMatchSound;
    [Part] public Clip? WrongMatchSound;
    [Part] public Clip? BoardParticleSound;
    [Part] public Clip? CompleteTone;
    [Part(".")] private FingerDrag drag = null!;
    private int MatchedCount, soundCount;

    public Node? OnTouchStart(Node touched)
    {
        // A touch on anything but a part picks nothing up and has the shape's name spoken instead.
        if (touched.Get<ShapePart>() is not { } part)
        {
            Narrator.Name(Board.ShapeName);
            return null;
        }
        part.Turn(upright: true);
        Play(ObjectPickSound);
        Board.Outline.Node.ScaleTo(1.07f, 0.09f);
        return touched;
    }

    public bool OnDragObjectEnd(Node held)
    {
        Rest();
        var part = held.Get<ShapePart>()!;
        if (Board.Reached(part) is { } place)
        {
            OnRightSetPiece(part, place);
            return true;
        }
        part.Turn(upright: false);
        // A part that was touched but not dragged turns back without counting as a mistake.
        if (!part.WasOnlyTouched) OnWrongSetPiece(Board.Mistaken(part));
        return false;
    }

    /// <summary>
    /// A drag that is broken off is no mistake either: the part turns back, with no sound and no
    /// miss.
    /// </summary>
    public void OnDragCancelled(Node held)
    {
        Rest();
        held.Get<ShapePart>()!.Turn(upright: false);
    }

    // Nothing is in the hand any more.
    private void Rest() => Board.Outline.Node.ScaleTo(1, 0.09f);

    private void OnWrongSetPiece(ShapePlace? place)
    {
        InputController.Instance.DisableInputForDelay(0.3f);
        Play(WrongMatchSound);
        // Without a mistaken place the drop counts as a miss. With one, Pipkin and the place
        // react, and no miss is counted here.
        if (place == null) CountMiss();
        else
        {
            Lion.WrongAnimationCall();
            place.Refuse();
        }
    }

    private void OnRightSetPiece(ShapePart part, ShapePlace place)
    {
        Help.Done();
        place.IsFree = false;
        part.Settle(Board.Outline.Node, place.Node.Position);
        Play(RightMatchSound);
        ParticleSpawner.Spawn("toy_back_effect_New", part.Node);
        MatchedCount++;
        if (MatchedCount == 5 && RabbitMoving.instance is { } dabbet) Run(dabbet.RabbitPassWithJump());
        if (MatchedCount == Board.Parts.Length)
        {
            Run(OnCompletion());
            return;
        }
        Lion.MotivateAnimation(MatchedCount);
        // Praise comes after every second part, but not after the last, which has returned above.
        // soundCount runs on from board to board: with four parts, the first shape brings "Nice"
        // after part 2, and the next shape brings "Perfect".
        if (MatchedCount % 2 == 0) Narrator.Praise(Praise[soundCount++ % Praise.Length]);
    }

    private IEnumerator<Wait> OnCompletion()
    {
        CertificatesManager.Instance?.updateCertificateStauts(7);
        yield return 0.5f;
        ShowHeader();
        Board.WakeUp();
        // The test knows capitals only: "Oval" gets "It is an", while a name with a small first
        // letter gets "It is a".
        yield return Narrator.Say("AEIOU".Contains(Board.ShapeName[0]) ? "It is an" : "It is a", Board.ShapeName);
        BgmusicChange.instance?.TaskComplete23();
        Board.Whole.Play("Centre");
        yield return 0.75f;
        // Counts from 0 for the list of things, while the pictures count from 1: a draw of 0 shows
        // picture 1 and speaks Things[0]. The list therefore needs a name for each picture.
        int thing = World.Random.Next(ShapeDataScripatable.All.Find(shapeNum)!.ObjImageCount);
        BecomeThing(thing + 1);
        yield return 0.5f;
        yield return Narrator.Say("With its thing", Board.ShapeName, ShapeDataScripatable.All.Find(shapeNum)!.Things[thing]);
        Lion.HappyJump();
        Behind(Board.ChangeShapeImg.Node.Parent!, "toy_back_rays");
        yield return 0.5f;
        Play(BoardParticleSound);
        ParticleSpawner.Spawn("board_particles", Board.MainBoard);
        yield return 2.5f;
        Frame.ShowNext();
    }

    // The shape's name in letters.
    private void ShowHeader()
    {
        var text = Board.Header.GetBelow<LocaleText_uGUI>()!;
        (text.txtID, text.isCapitalLetter) = ("txt_" + Board.ShapeName, true);
        Board.Header.Active = true;
        Board.Header.Play("HeaderDown");
    }

    private void BecomeThing(int number)
    {
        Play(CompleteTone);
        ParticleSpawner.Spawn("conffitee_Blast", Board.ChangeShapeImg.Node.Parent);
        Board.Header.Play("HeaderAnim");
        Board.Whole.FadeTo(0, 0.5f);
        var thing = Board.ChangeShapeImg;
        thing.Picture = World.Pictures.Get($"Textures/Mode2/{Board.ShapeName}/{number}");
        thing.TakeNaturalSize();
        // The local variable keeps the animation on this board's thing, even if Board has changed
        // by the time the fade is done.
        thing.Node.FadeTo(1, 0.5f).After(0.1f).WhenDone(() => thing.Node.Parent!.Play("CompleteAnim"));
    }

    private static void Behind(Node thing, string effect)
    {
        var rays = ParticleSpawner.Spawn(effect, thing);
        // First among its siblings, so that the rays lie behind the picture.
        rays.Index = 0;
    }
}
