namespace Huebloom;

/// <summary>The same for an object that shows a photo.</summary>
public sealed class OSWiseSettingUpdateWebP : OSWiseSettingUpdate
{
    protected override void ShowPicture() => thisGameObject.Get<LoadWebpImage>()?.ResetImagesAfterSet(spriteGoogle);
}
