using Huebloom.Engine;

namespace Huebloom;

/// <summary>What is different about an object in the store that this game comes from: it may be missing there, or show another picture.</summary>
public class OSWiseSettingUpdate : Component
{
    [Part] public Node thisGameObject = null!;

    /// <summary>Whether the object is there depends on the store.</summary>
    public bool isObjectDisable;
    public bool isObjectDisableGoogle;

    /// <summary>Which picture it shows depends on the store.</summary>
    public bool isChangeSprite;
    public string spriteGoogle = "";

    protected override void OnEnable()
    {
        if (isObjectDisable) thisGameObject.Active = !isObjectDisableGoogle;
        if (isChangeSprite) ShowPicture();
    }

    protected virtual void ShowPicture() => thisGameObject.Get<Image>()?.Picture = World.Pictures.Get(spriteGoogle);
}
