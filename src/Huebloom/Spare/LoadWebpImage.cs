using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>Shows a photo of the resources.</summary>
public sealed class LoadWebpImage : Component
{
    [Part(".")] private RawImage image = null!;

    /// <summary>The photo's path below the resources, without extension.</summary>
    public string AssignBytesFile = "";

    /// <summary>Reads the photo anew each time it is shown.</summary>
    public bool isCheckEnableEveryTime;

    private bool isCheckedEnable;

    protected override void OnEnable()
    {
        if (isCheckedEnable || AssignBytesFile == "") return;
        Show(WebPController.BytesToTexture(AssignBytesFile));
        isCheckedEnable = !isCheckEnableEveryTime;
    }

    protected override void OnDestroy() => Show(null);

    /// <summary>Shows another photo.</summary>
    public void ResetImagesAfterSet(string getAsset)
    {
        (AssignBytesFile, isCheckedEnable) = (getAsset, false);
        OnEnable();
    }

    private void Show(SKImage? photo)
    {
        image.Made?.Dispose();
        image.Made = photo;
    }
}
