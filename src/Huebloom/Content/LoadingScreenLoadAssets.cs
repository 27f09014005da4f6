using Huebloom.Engine;

namespace Huebloom;

/// <summary>Makes the home screen ready behind the opening, so that it appears at once.</summary>
public sealed class LoadingScreenLoadAssets : Component
{
    private const float SecondsUntilFriendsDance = 1;

    [Part] private Node Behind = null!;

    private Node? main;

    protected override void OnCreate()
    {
        main = Template.Create("Scenes/Main", Behind);
        _ = GameAssetManager.Instance; // it finds the packs now, not when the home screen asks for them
        CallLater(Prepare, SecondsUntilFriendsDance);
    }

    /// <summary>The home screen takes the place of the opening.</summary>
    public void Show() => main?.SetParent(null);

    // The opening itself has been painted by then.
    private void Prepare()
    {
        if (main != null) Graphic.Prepare(main);
    }
}
