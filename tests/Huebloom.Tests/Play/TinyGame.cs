using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Play;

/// <summary>A game of empty boards on the shared frame, opened like any other.</summary>
internal sealed class TinyGame : PlayMode
{
    public List<string> Told { get; } = [];

    public LevelEnd Ending { get; set; } = new() { Lock = 2 };

    protected override LevelEnd LevelEnd => Ending;

    /// <summary>Opens it at home and waits until it is there.</summary>
    public static TinyGame Begin(Player player)
    {
        player.Play(0.5);
        var game = Open();
        player.Play(0.5);
        return game;
    }

    public static TinyGame Open()
    {
        var node = new Node("Mode3-MatchTheShape");
        node.Stretch();
        node.Add<Surroundings>();
        GameUIController.Instance.DisableMainMenu(true);
        Template.Create("Parts/GamePlayClose", node);
        var game = node.Add<TinyGame>();
        node.SetParent(GameUIController.Instance.UICanvas);
        StackManager.Instance.PushScreen(node);
        return game;
    }

    /// <summary>The child has done everything on the board.</summary>
    public void Finish() => Frame.ShowNext();

    public void FinishBoard() => AnotherBoard();

    protected override IEnumerator<Wait> FirstBoard()
    {
        HintAfter(3, () => Told.Add("hint"), first: 5);
        LetIn(after: 0);
        yield break;
    }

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
