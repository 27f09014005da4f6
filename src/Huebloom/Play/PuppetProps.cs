using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Lets the things that a puppet uses come and go with its moves: each of its children with an Animator is there while the puppet
/// plays an animation that the Animator has a motion for, and plays that motion along.
/// </summary>
public sealed class PuppetProps : Component
{
    private readonly List<Animator> props = [];

    protected override void OnCreate()
    {
        props.AddRange(Node.Children.Select(child => child.Get<Animator>()).OfType<Animator>());
        foreach (var prop in props) prop.Node.Active = false;
        Node.Get<Skeleton>()!.Player.Started += Follow;
    }

    private void Follow(PlayingAnimation playing)
    {
        foreach (var prop in props)
        {
            prop.Node.Active = prop.Has(playing.Name);
            if (prop.Node.Active) prop.Play(playing.Name);
        }
    }
}
