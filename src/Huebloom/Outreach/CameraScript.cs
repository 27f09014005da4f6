using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom;

/// <summary>Takes a picture of a certificate or worksheet, to be printed or kept: a file of the current child, which the next picture replaces.</summary>
public sealed class CameraScript : Singleton<CameraScript>
{
    /// <summary>Pixels on the long side, whatever the size of the window: crisp on paper.</summary>
    private const float LongSide = 3500;

    /// <summary>Fine enough that no dust is printed around thin black lines.</summary>
    private static readonly SKJpegEncoderOptions quality = new(92, SKJpegEncoderDownsample.Downsample420, SKJpegEncoderAlphaOption.Ignore);

    private Action<string>? OnScreenCapturedCallBack;

    /// <summary>What the next picture shows.</summary>
    public Node CapturedScreen_Obj { get; set; } = Node.Nothing;

    /// <summary>The file of the last picture.</summary>
    public string CapturedImage_path { get; private set; } = "";

    private static string FileName => ProfileFiles.Photograph(UserDataManager.CurrentActiveFile);

    /// <summary>
    /// Tells the file's path at the end of the frame; where it can't be written the family is told instead. A second call before that takes
    /// the place of the first.
    /// </summary>
    public void loadScreenForCapture(Action<string> onCaptureCallBack_)
    {
        OnScreenCapturedCallBack = onCaptureCallBack_;
        RunAnew(Capture(), nameof(Capture));
    }

    public void Delete_capturedScreen() => World.Files.Delete(FileName);

    private IEnumerator<Wait> Capture()
    {
        yield return Wait.EndOfFrame;
        if (!CapturedScreen_Obj.Shown) yield break;
        using var picture = World.Scene.Photograph(CapturedScreen_Obj, LongSide / Math.Max(CapturedScreen_Obj.Size.X, CapturedScreen_Obj.Size.Y));
        using var pixels = picture.PeekPixels();
        using var file = pixels.Encode(quality)!;
        if (!World.Files.Write(FileName, file.ToArray()))
        {
            CommonPopup.Say("ui_children_not_kept");
            yield break;
        }
        CapturedImage_path = World.Files.Path(FileName);
        OnScreenCapturedCallBack?.Invoke(CapturedImage_path);
    }
}
