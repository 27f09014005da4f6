using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A toy, sticker or stamp on its shelf, named by its number.</summary>
public sealed class ShelfThing : Component
{
    [Part("Picture")] private Image picture = null!;
    [Part(".")] private Button button = null!;

    /// <summary>The child has won it: it has its colours, and answers when it is touched.</summary>
    public bool Collected
    {
        get => button.Interactable;
        private set => (button.Interactable, picture.Pale) = (value, !value);
    }

    public static void Create(int number, string look, bool isWon, Vector2 place, float size, Node shelf)
    {
        var thing = Template.Create("Showcase/Thing", shelf)!.Get<ShelfThing>()!;
        (thing.Node.Name, thing.Node.Position, thing.Node.Size) = ($"{number}", place, new Vector2(size));
        thing.picture.Picture = World.Pictures.Get(look);
        thing.Collected = isWon;
    }

    private void OnTouched() => Node.GetAbove<AnimHandlerToy>()?.OnClick(this);
}
