using Huebloom.Engine;

namespace Huebloom.Tests.PlayFlow;

/// <summary>A game of empty boards on the shared frame, opened like any other.</summary>
internal sealed class TinyGame : PlayMode
{
    public List<string> Told { get; } = [];

    public LevelEnd Ending { get; set; } = new(GameUIController.GameModes.MatchShape) { Lock = 2 };

    protected override LevelEnd LevelEnd => Ending;

    public static TinyGame Open(string screen = "Mode3-MatchTheShape")
    {
        GameUIController.Instance.DisableMainMenu(true);
        var node = new Node(screen);
        node.Stretch();
        Template.Create("Parts/GamePlayClose", node);
        var game = node.Add<TinyGame>();
        node.SetParent(GameUIController.Instance.UICanvas);
        StackManager.Instance.PushScreen(node);
        return game;
    }

    /// <summary>The child has done everything on the board.</summary>
    public void Finish() => Frame.ShowNext();

    protected override void StopHints() => Told.Add("hints off");

    protected override IEnumerator<Wait> ClearBoard()
    {
        Told.Add("board gone");
        yield break;
    }

    protected override void LevelCounted() => Told.Add("counted");

    protected override IEnumerator<Wait> NextBoard()
    {
        Told.Add("next board");
        yield return 0.5f;
        LetIn(after: 0);
    }
}
