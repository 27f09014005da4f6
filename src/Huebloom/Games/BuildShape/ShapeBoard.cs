using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A shape that is to be built: its outline with a place for each part, and the parts beside it.</summary>
public sealed class ShapeBoard : Component
{
    /// <summary>So near to its place, in world units, a part snaps in.</summary>
    private const float Near = 1;

    /// <summary>So near a part must come to a wrong place for it to say no.</summary>
    private const float NearWrong = 0.95f;

    /// <summary>Between two parts, and the least height that fingers find.</summary>
    private const float Gap = 10, Least = 90;

    [Part] public Node MainBoard = null!;
    [Part("Shape")] public Node Whole = null!;
    [Part] public Image Outline = null!;
    [Part("Places")] private Node placesNode = null!;
    [Part("Parts")] private Node partsNode = null!;
    [Part("Img-ShapeSample/Shape")] public Image ChangeShapeImg = null!;
    [Part] public Node Header = null!;
    [Part] private Face Face = null!;

    public string ShapeName { get; private set; } = "";

    public ShapePart[] Parts { get; private set; } = [];

    public ShapePlace[] Places { get; private set; } = [];

    public void Become(string shapeName)
    {
        ShapeName = shapeName;
        Outline.Picture = World.Pictures.Get($"objects/pieces/{shapeName}/place");
        Outline.TakeNaturalSize();
        Face.Of = "objects/action/Face_" + shapeName;
        int count = int.Parse(Outline.Picture?.Note("parts") ?? "0");
        Picture[] pictures = [.. Enumerable.Range(1, count).Select(number => World.Pictures.Get($"objects/pieces/{shapeName}/{number}")).OfType<Picture>()];
        Places = [.. pictures.Select(_ => Template.Create("Prefabs/GameplayPrefab/BuildShape/Place", placesNode)!.Get<ShapePlace>()!)];
        for (int i = 0; i < Places.Length; i++) Places[i].Become(pictures[i]);
        pictures.Shuffle();
        LayOut(pictures);
        Parts = [.. partsNode.AllBelow<ShapePart>()];
    }

    // In pairs, and loosely, so that they don't look built.
    private void LayOut(Picture[] pictures)
    {
        Picture[][] rows = [.. pictures.Chunk(2)];
        float apart = Apart(partsNode.Size.Y - rows.Sum(Height), rows.Length), y = (rows.Sum(Height) + apart * (rows.Length - 1)) / 2;
        foreach (var row in rows)
        {
            LayRow(row, y - Height(row) / 2);
            y -= Height(row) + apart;
        }
    }

    private void LayRow(Picture[] row, float y)
    {
        float apart = Apart(partsNode.Size.X - row.Sum(Room), row.Length), x = -(row.Sum(Room) + apart * (row.Length - 1)) / 2;
        foreach (var picture in row)
        {
            var room = new Vector2(Room(picture), Height(row));
            Template.Create("Prefabs/GameplayPrefab/BuildShape/Part", partsNode)!.Get<ShapePart>()!.Become(picture, new Vector2(x + room.X / 2, y), room);
            x += room.X + apart;
        }
    }

    private static float Apart(float free, int count) => Math.Clamp(free / count, 0, 50);

    private static float Room(Picture picture) => picture.Width + Gap;

    private static float Height(Picture[] row) => Math.Max(Least, row.Max(picture => picture.Height) + Gap);

    public void Appear()
    {
        Whole.FadeTo(1, 1);
        partsNode.FadeTo(1, 1);
    }

    /// <summary>The shape is whole: it opens its eyes and smiles.</summary>
    public void WakeUp()
    {
        Face.Node.Active = true;
        Face.Show("WakeUp");
    }

    public IEnumerable<ShapePlace> PlacesFor(ShapePart part) => Places.Where(place => place.IsFree && place.Form == part.Form);

    /// <summary>The place that takes the part where it is now, or none.</summary>
    public ShapePlace? Reached(ShapePart part) => PlacesFor(part).Where(place => Distance(part, place) < Near).MinBy(place => Distance(part, place));

    /// <summary>The place to which the part has come by mistake, or none.</summary>
    public ShapePlace? Mistaken(ShapePart part) => Places.Where(place => place.IsFree && Distance(part, place) < NearWrong).MaxBy(place => Distance(part, place));

    private static float Distance(ShapePart part, ShapePlace place) => Vector2.Distance(part.Node.ScreenPosition, place.Node.ScreenPosition) / Canvas.WorldUnit;
}
