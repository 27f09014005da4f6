using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The strip below the album: stickers that the child doesn't have yet, a page at a time.</summary>
public sealed class StickerStrip : Component
{
    private const int InView = 6, AtOnce = 4;
    private const float Width = 113, Page = InView * Width;

    /// <summary>Whoever has more than these is offered every sticker again.</summary>
    private const int FewEnough = 17;

    /// <summary>The loveliest begin at this number; some of them come first.</summary>
    private const int Loveliest = 77, LoveliestInFront = 4;

    [Part("StickerParent")] private Node row = null!;
    [Part] private Button BtnNext = null!;
    [Part] private Button BtnPrev = null!;
    private float pos, length;

    /// <summary>The first one that can be seen.</summary>
    public Sticker? First => Seen.FirstOrDefault();

    private IEnumerable<Sticker> Seen => row.Children.Skip((int)MathF.Round(-pos / Width)).Take(InView).Select(sticker => sticker.Get<Sticker>()!);

    public void Offer()
    {
        int[] owned = [.. Collection.Stickers.Select(sticker => sticker.Number)];
        int[] offered = [.. Enumerable.Range(1, Collection.StickerCount).Except(owned.Length > FewEnough ? [] : owned)];
        int[] first = [.. offered.Where(number => number >= Loveliest).Take(LoveliestInFront)];
        int[] inOrder = [.. first, .. offered.Except(first)];
        length = inOrder.Length * Width;
        row.Size = row.Size with { X = length };
        Run(LayOut(inOrder));
    }

    // A few in each frame, while the strip is still out of sight: the album comes in smoothly.
    private IEnumerator<Wait> LayOut(int[] numbers)
    {
        for (int i = 0; i < numbers.Length; i++)
        {
            var sticker = Sticker.Create(numbers[i], row);
            sticker.Node.X = (i + 0.5f) * Width - length / 2;
            if (i % AtOnce == AtOnce - 1) yield return Wait.Frame;
        }
        ShowButtons();
    }

    /// <summary>The row runs by until its first sticker is there.</summary>
    public Wait RollIn() => row.MoveXTo(0, 1.5f).Ease(Ease.OutCubic);

    public void Turn(int pages)
    {
        // The last page is as full as the others.
        float to = Math.Min(Math.Max(pos - pages * Page, Page - length), 0);
        if (to == pos) return;
        foreach (var sticker in Seen) sticker.Button.Interactable = false;
        pos = to;
        row.MoveXTo(pos, 0.5f).Ease(Ease.InOutQuad);
        ShowButtons();
    }

    private void ShowButtons()
    {
        BtnNext.Interactable = length + pos > Page;
        BtnPrev.Interactable = pos < 0;
        foreach (var sticker in Seen) sticker.Button.Interactable = true;
    }
}
