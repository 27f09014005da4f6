namespace Huebloom.Engine;

/// <summary>
/// The sizes in which one picture is kept. What rests gets an image of exactly its size, which is crisp and quickly drawn;
/// what moves, squashes or grows makes do with one that is near.
/// </summary>
internal sealed class RasterShelf(Picture picture, PictureStore store)
{
    /// <summary>Frames for which a size must be missed before it is painted, and that the painting may take.</summary>
    private const int Patience = 20;

    private readonly List<Raster> images = [];
    private readonly List<Wish> wishes = [];
    private Task<Raster?>? coming;
    private int comingSince;

    public long Bytes { get; private set; }

    /// <summary>There is nothing to be seen in it, or it could not be read.</summary>
    public bool IsBlank { get; private set; }

    /// <summary>The first image is being painted on another thread.</summary>
    public bool IsComing => images.Count == 0 && coming is { IsCompleted: false };

    /// <summary>Begins to paint on another thread, unless there is an image already.</summary>
    public void Begin(float scale)
    {
        if (images.Count == 0 && !IsBlank && coming == null && scale > 0) Paint(scale);
    }

    /// <summary>The image for a scale (pixels a unit). Things often appear by growing, so the first one is painted for their size at rest.</summary>
    /// <param name="rests">It stands still and shall have its very own size.</param>
    public Raster? For(float scale, float atRest, bool rests)
    {
        if (coming != null && (images.Count == 0 || coming.IsCompleted || store.Frame > comingSince + Patience))
        {
            Keep(coming.GetAwaiter().GetResult());
            coming = null;
        }
        if (IsBlank) return null;
        var best = Nearest(scale, rests || store.IsExact);
        if (best == null) best = Keep(picture.Paint(Math.Max(scale, atRest)));
        else if (!Fits(best.Scale, scale, rests || store.IsExact))
        {
            if (store.IsExact) best = Keep(picture.Paint(scale));
            else if (IsMissed(scale, rests) && coming == null && store.MayRefresh()) Paint(scale);
        }
        best?.LastFrame = store.Frame;
        return best;
    }

    /// <summary>Gives back the images that were not drawn since a frame.</summary>
    public void Forget(int since)
    {
        if (!picture.IsRead) IsBlank = false;
        if (coming != null && comingSince < since)
        {
            coming.ContinueWith(static late => late.Result?.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
            coming = null;
        }
        for (int i = images.Count - 1; i >= 0; i--)
        {
            if (images[i].LastFrame >= since) continue;
            Bytes -= images[i].Bytes;
            images[i].Dispose();
            images.RemoveAt(i);
        }
    }

    private void Paint(float scale)
    {
        comingSince = store.Frame;
        coming = Aside.Run(() => picture.Paint(scale));
    }

    private Raster? Keep(Raster? painted)
    {
        IsBlank = painted == null;
        if (painted == null) return null;
        painted.LastFrame = store.Frame;
        images.Add(painted);
        Bytes += painted.Bytes;
        return painted;
    }

    /// <summary>The smallest image that is large enough, else the largest.</summary>
    private Raster? Nearest(float scale, bool rests)
    {
        float enough = scale * (rests ? 0.9999f : 0.93f);
        Raster? best = null;
        foreach (var image in images)
            if (best == null || (best.Scale < enough ? image.Scale > best.Scale : image.Scale >= enough && image.Scale < best.Scale))
                best = image;
        return best;
    }

    private static bool Fits(float have, float wanted, bool rests) =>
        rests ? MathF.Abs(have / wanted - 1) < 1e-4f : have > wanted * 0.93f && have < wanted * 1.33f;

    /// <summary>Whether a size was wanted in vain for many frames in a row.</summary>
    private bool IsMissed(float scale, bool rests)
    {
        int now = store.Frame, free = wishes.Count;
        for (int i = 0; i < wishes.Count; i++)
        {
            var wish = wishes[i];
            if (wish.Last < now - 1) free = i;
            else if (Fits(wish.Scale, scale, rests))
            {
                wishes[i] = wish with { Last = now };
                return now - wish.First >= Patience;
            }
        }
        if (free == wishes.Count) wishes.Add(default);
        wishes[free] = new Wish(scale, now, now);
        return false;
    }

    /// <summary>A size that no image has, and the first and last frame in which it was wanted.</summary>
    private readonly record struct Wish(float Scale, int First, int Last);
}
