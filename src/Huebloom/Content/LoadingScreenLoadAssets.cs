using Huebloom.Engine;

namespace Huebloom;

/// <summary>Makes the home screen ready behind the opening, so that it appears at once.</summary>
public sealed class LoadingScreenLoadAssets : Component
{
    [Part] private Node Behind = null!;

    private Node? main;

    protected override void OnCreate() => main = Template.Create("Scenes/Main", Behind);

    protected override void OnStart()
    {
        foreach (var friend in Behind.AllBelow<Skeleton>()) friend.Prepare();
    }

    public void Show()
    {
        main?.SetParent(null);
        Node.BringToFront();
    }
}
