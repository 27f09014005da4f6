using System.Numerics;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>
/// For makers: everything that can be seen and heard, a room for each kind, to be found by a few letters.
/// The arrow keys go from one thing to the next; a click or Enter shows it again.
/// </summary>
public sealed class Gallery : Component, IEachFrame
{
    private const int RowsAtOnce = 60;

    [Part("Rooms/*")] private GalleryRoom[] rooms = [];
    [Part] private TextField Filter = null!;
    [Part] private ScrollView List = null!;
    [Part] private Node Row = null!;
    [Part] private Label Count = null!;
    [Part] private Label Caption = null!;

    private GalleryRoom room = null!;
    private List<string> found = [];
    private int shown;

    protected override void OnStart() => OnRoom(rooms[0].Node.Name);

    /// <summary>Letters go to the filter, wherever the focus is.</summary>
    public void EachFrame()
    {
        if (Filter.IsEditing || string.IsNullOrWhiteSpace(World.Input.Typed)) return;
        Filter.StartEditing();
        Filter.Text += World.Input.Typed;
    }

    private void OnRoom(string name)
    {
        foreach (var each in rooms) each.Node.Active = each.Node.Name == name;
        room = rooms.First(each => each.Node.Active);
        Caption.Text = Filter.Text = "";
        OnFilter();
    }

    private void OnFilter()
    {
        string[] words = Filter.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        found = room.Things.Where(thing => words.All(word => thing.Contains(word, StringComparison.OrdinalIgnoreCase))).ToList();
        Count.Text = $"{found.Count}";
        foreach (var old in Row.Parent!.Children.Skip(1).ToArray()) old.Destroy();
        shown = 0;
        List.VerticalPosition = 1;
        AddRows();
    }

    private void OnScrolled(Vector2 position)
    {
        if (position.Y < 0.1f) AddRows();
    }

    private void AddRows()
    {
        foreach (string thing in found.Skip(shown).Take(RowsAtOnce))
        {
            var row = Row.Copy();
            row.Name = thing;
            row.GetBelow<Label>()!.Text = thing;
            row.Child("Picture")?.Get<Image>()?.Picture = room.PictureOf(thing);
            row.Active = true;
            shown++;
        }
    }

    private void OnRow(Node row) => Show(row.Name);

    internal void Show(string thing) => Caption.Text = room.Show(thing);
}

/// <summary>The row of a thing is orange while the thing is shown, and shows it as soon as the arrow keys come there.</summary>
public sealed class GalleryRow : Component, ISelected
{
    private static readonly SKColor Chosen = new(255, 200, 140);

    void ISelected.Deselected() => Node.Get<Image>()!.Colour = SKColors.White;

    void ISelected.Selected()
    {
        Node.Get<Image>()!.Colour = Chosen;
        if (World.Input.Touches.Count > 0) return;
        Node.GetAbove<ScrollView>()?.Centre(Node);
        Node.GetAbove<Gallery>()?.Show(Node.Name);
    }
}

/// <summary>One kind of things in the gallery.</summary>
public abstract class GalleryRoom : Component
{
    public abstract IEnumerable<string> Things { get; }

    /// <summary>A small picture for the list.</summary>
    public virtual Picture? PictureOf(string thing) => null;

    /// <summary>Shows or plays a thing and says what is to be known of it.</summary>
    public abstract string Show(string thing);
}
