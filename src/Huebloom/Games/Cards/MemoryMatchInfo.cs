using Huebloom.Engine;

namespace Huebloom;

/// <summary>One of the six cards. Its object is named after its picture, as the narrator's clip is.</summary>
public sealed class MemoryMatchInfo : Component
{
    [Part(".")] private Button button = null!;
    [Part("Body")] private Animator body = null!;
    [Part("Picture")] private Image picture = null!;
    [Part("Face")] private Face face = null!;

    /// <summary>1, 2 or 3: the two cards with the same number show the same picture.</summary>
    public int PairId { get; private set; }

    /// <summary>The child has turned it up and nothing is decided yet.</summary>
    public bool isOpen { get; private set; }

    /// <summary>Its twin is found: it stays open.</summary>
    public bool isCorrect { get; private set; }

    public event Action? Tapped { add => button.Clicked += value; remove => button.Clicked -= value; }

    /// <summary>Gets another picture. The card itself is not seen yet.</summary>
    public void Deal(int pairId, Picture shown, string faceDrawing)
    {
        (PairId, isCorrect, Node.Name) = (pairId, false, shown.Name);
        picture.Picture = shown;
        picture.TakeNaturalSize();
        face.Of = faceDrawing;
        CanBeTurned(false);
    }

    public void Do(string motion) => body.Play(motion);

    /// <summary>Lies face down, and the child can turn it up.</summary>
    public void Close()
    {
        body.Play("close");
        CanBeTurned(true);
    }

    public void Open()
    {
        body.Play("flip");
        CanBeTurned(false);
        isOpen = true;
    }

    /// <summary>It was another picture than on the other card: shakes its head and turns back.</summary>
    public void Refuse()
    {
        body.Play("wrong");
        CanBeTurned(true);
    }

    public void Match() => (isOpen, isCorrect) = (false, true);

    public void Rejoice()
    {
        body.Play("right");
        face.Show("ToHappy");
    }

    private void CanBeTurned(bool can)
    {
        isOpen = false;
        button.Interactable = can;
    }
}
