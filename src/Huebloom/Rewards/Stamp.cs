using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>A wooden stamp that shows on its head what it prints.</summary>
public sealed class Stamp : Component
{
    private static readonly Vector2 BelowScreen = new(0, -900);

    [Part("Wood")] private Image wood = null!;
    [Part("Face")] private Image face = null!;

    [Part("hand_parent")] public Node HandParent = null!;

    /// <summary>The prints take turns with so many inks.</summary>
    private const int Inks = 5;

    public int Number { get; private set; }

    /// <summary>Stands ready to print there.</summary>
    public void StandOn(Node place, int number)
    {
        Number = number;
        wood.Picture = World.Pictures.Get($"Textures/Stamp/Ink-{(number - 1) % Inks + 1}");
        face.Picture = World.Pictures.Get($"Textures/StampTopPicture/{number}");
        Node.SetParent(place);
    }

    /// <summary>Rises a little, and is gone.</summary>
    public void FlyAway()
    {
        Node.Order = 7;
        Node.ScaleTo(1.25f, 0.35f);
        Node.MoveYTo(Node.Y + 15, 0.35f).WhenDone(() => Node.ScreenMoveTo(BelowScreen, 0.5f).Ease(Ease.InQuad).WhenDone(Node.Destroy));
    }
}
