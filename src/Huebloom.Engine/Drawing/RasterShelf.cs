namespace Huebloom.Engine;

/// <summary>
/// The sizes in which one picture is kept. Sizes go in steps of half an octave from the window's own scale, so that a
/// picture that squashes or grows for a moment is not painted anew; a size that lasts gets its own image.
/// </summary>
internal sealed class RasterShelf(Picture picture, PictureStore store)
{
    /// <summary>Frames for which a size must be asked for before it is painted, when another one will do meanwhile, and that the painting may take.</summary>
    private const int Patience = 20;

    private readonly List<Place> places = [];
    private Task<Raster?>? coming;
    private (int Step, float WindowScale, int Since) comingFor;
    private bool isBlank;

    public long Bytes { get; private set; }

    /// <summary>Begins to paint on another thread, unless there is an image already.</summary>
    public Task Begin()
    {
        if (Bytes > 0 || isBlank) return Task.CompletedTask;
        return coming ?? Begin(0);
    }

    private Task Begin(int step)
    {
        comingFor = (step, store.Scale, store.Frame);
        float scale = ScaleOf(step);
        return coming = Task.Run(() => picture.Paint(scale));
    }

    /// <summary>The image for a scale (pixels a unit); the first one is painted for the size at rest, as things often appear by growing.</summary>
    public Raster? For(float scale, float atRest)
    {
        if (isBlank) return null;
        if (coming != null && (Bytes == 0 || coming.IsCompleted || store.Frame > comingFor.Since + Patience))
        {
            Put(At(comingFor.Step), coming.GetAwaiter().GetResult(), comingFor.WindowScale);
            coming = null;
        }
        var place = At(Step(scale));
        place.Ask(store.Frame);
        if (place.Raster != null && place.WindowScale == store.Scale) return place.Raster;
        if (store.IsExact) return Paint(place);
        if (Nearest(scale) is not { } other) return Paint(At(Math.Max(Step(scale), Step(atRest))));
        if (place.Asked >= Patience && coming == null && store.MayRefresh()) Begin(place.Step);
        return other;
    }

    /// <summary>Gives back the images that were not drawn since a frame.</summary>
    public void Forget(int since)
    {
        if (coming != null && comingFor.Since < since)
        {
            coming.ContinueWith(static late => late.Result?.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
            coming = null;
        }
        for (int i = places.Count - 1; i >= 0; i--)
        {
            if (places[i].LastFrame >= since) continue;
            Put(places[i], null, 0);
            places.RemoveAt(i);
        }
    }

    private float ScaleOf(int step) => store.Scale * MathF.Pow(2, step / 2f);

    private int Step(float scale) => (int)MathF.Ceiling(2 * MathF.Log2(scale / store.Scale) - 0.2f);

    private Place At(int step)
    {
        foreach (var place in places)
            if (place.Step == step) return place;
        var added = new Place { Step = step, LastFrame = store.Frame };
        places.Add(added);
        return added;
    }

    /// <summary>The smallest image that is large enough, else the largest.</summary>
    private Raster? Nearest(float scale)
    {
        Place? best = null;
        foreach (var place in places)
            if (place.Raster is { } raster && (best == null || (best.Raster!.Scale < scale ? raster.Scale > best.Raster.Scale : raster.Scale >= scale && raster.Scale < best.Raster.Scale)))
                best = place;
        if (best != null) best.LastFrame = store.Frame;
        return best?.Raster;
    }

    private Raster? Paint(Place place)
    {
        Put(place, picture.Paint(ScaleOf(place.Step)), store.Scale);
        isBlank = place.Raster == null;
        return place.Raster;
    }

    private void Put(Place place, Raster? raster, float windowScale)
    {
        Bytes += (raster?.Bytes ?? 0) - (place.Raster?.Bytes ?? 0);
        place.Raster?.Dispose();
        (place.Raster, place.WindowScale) = (raster, windowScale);
    }

    private sealed class Place
    {
        public required int Step { get; init; }
        public Raster? Raster { get; set; }
        public float WindowScale { get; set; }
        public int LastFrame { get; set; }
        public int Asked { get; private set; }

        /// <summary>Counts the frames in a row in which this size was wanted.</summary>
        public void Ask(int frame)
        {
            if (LastFrame != frame || Asked == 0) Asked = LastFrame >= frame - 1 ? Asked + 1 : 1;
            LastFrame = frame;
        }
    }
}
