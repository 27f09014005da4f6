using Huebloom.Engine;

namespace Huebloom;

/// <summary>Pipkin beside the board of a game.</summary>
public sealed class GamePlay_Lion : Component
{
    private static readonly Registered<GamePlay_Lion> instance = new();

    public static GamePlay_Lion? Instance => instance.Value;

    /// <summary>The child is touching the board.</summary>
    public bool userIntract { get; set; }

    protected override void OnCreate() => instance.Register(this);

    public void Idle() { }

    public IEnumerator<Wait> LionTransation() { yield break; }
}
