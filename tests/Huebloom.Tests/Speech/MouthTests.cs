using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Speech;

public class MouthTests
{
    [Theory]
    [InlineData("EN")]
    [InlineData("AR")]
    public void A_mouth_moves_with_its_own_voice_and_is_shut_in_pauses_and_afterwards(string code)
    {
        using var game = new TestGame();
        var player = game.Player;
        player.Play(8);
        SpokenLanguage.Instance.Choose(LocaleManager.Instance.GetLocaleFromCode(code)!);
        Assert.True(player.PlayUntil(() => SpokenLanguage.Instance.Spoken.languageLocale == code, 20));
        player.Find("MAinMenu_Lion")!.Active = false;
        var pipkin = new Skeleton { Character = "pipkin", Role = "companion", Animation = "Idle" };
        var node = new Node("Pipkin");
        node.Add(pipkin);
        node.SetParent(GameUIController.Instance.UICanvas);

        string Mouth(double seconds)
        {
            string seen = "";
            for (int frame = 0; frame < seconds * 60; frame++)
            {
                player.Play(1 / 60.0);
                char now = IsOpen(pipkin) ? 'o' : '-';
                if (!seen.EndsWith(now)) seen += now;
            }
            return seen;
        }

        Narrator.Say("Circle");
        Assert.Equal("-", Mouth(2));
        Narrator.Say("Find the same color cards");
        double length = Narrator.Seconds("Find the same color cards");
        Assert.Contains("o-o", Mouth(length));
        Assert.Equal("-", Mouth(1).TrimStart('o'));
    }

    // An open mouth grows with the loudness, a shut one stands as drawn.
    private static bool IsOpen(Skeleton puppet)
    {
        var (mouth, head) = (puppet.Figure.PlaceOf("mouth"), puppet.Figure.PlaceOf("head"));
        return MathF.Abs(mouth.GetDeterminant() - head.GetDeterminant()) > 0.001f;
    }
}
