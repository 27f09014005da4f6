using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Speech;

/// <summary>What a child hears when many things want to be said at once.</summary>
public sealed class NarratorTests : IDisposable
{
    private readonly TestGame game = new();

    public NarratorTests()
    {
        Player.Play(0.5);
        Heard();
    }

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    private string[] Heard() => [.. Player.World.Speakers.TakeHeard().Where(heard => heard.Source is "Voices" or "Praise").Select(heard => heard.Clip)];

    private string[] Speak(params Action[] calls)
    {
        foreach (var call in calls)
        {
            call();
            Player.Play(0.1);
        }
        Player.Play(4);
        return Heard();
    }

    [Fact]
    public void A_name_is_heard_to_its_end_praise_gives_way_and_a_new_command_ends_the_old_one()
    {
        Action circle = () => Narrator.Name("Circle"), star = () => Narrator.Name("Star"), heart = () => Narrator.Name("Heart");
        Action praise = () => Narrator.Praise("Perfect"), cheer = () => Narrator.Praise("Nice");
        Action match = () => Narrator.Say("Match the shapes"), find = () => Narrator.Say("Let's make the shapes");

        Assert.Equal(["Circle", "Heart"], Speak(circle, circle, star, praise, heart, cheer));
        Assert.Equal(["Perfect", "Star"], Speak(praise, star));
        Assert.Equal(["Match the shapes", "Let's make the shapes"], Speak(match, praise, circle, find));
        Assert.Equal(["Circle", "Match the shapes"], Speak(circle, match));
        Assert.Equal(["Circle"], Speak(circle, () => Narrator.Say()));
    }

    [Fact]
    public void Who_was_left_alone_is_reminded_five_times_until_somebody_touches_the_screen()
    {
        Action[] calls = [.. Enumerable.Repeat<Action>(() => { Narrator.Remind("Star"); Player.Play(2); }, 7)];
        Assert.Equal(5, Speak(calls).Length);
        Player.Press(default);
        Player.Release();
        Assert.Equal(5, Speak(calls).Length);
    }

    [Fact]
    public void Two_voices_never_speak_at_the_same_time()
    {
        var random = new Random(1);
        string[] words = ["Circle", "Touch", "Parallelogram", "Perfect", "Match the shapes", "nobody says this"];
        for (int i = 0; i < 300; i++)
        {
            string word = words[random.Next(words.Length)];
            if (random.Next(3) == 0) Narrator.Say(word, "Red");
            else if (random.Next(2) == 0) Narrator.Name(word);
            else Narrator.Praise(word);
            for (int frame = random.Next(60); frame > 0; frame--)
            {
                Player.Play(1 / 60.0);
                Assert.False(AudioManager.Instance._Vocals.IsPlaying && AudioManager.Instance._Motivational.IsPlaying);
            }
        }
        Player.Play(4);
        Assert.False(Narrator.IsTeaching);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_waits_goes_on_when_it_is_said_also_without_sound(bool isOn)
    {
        AudioManager.Instance.SetSoundStatus(isOn);
        double begin = Player.World.Clock.Now, said = 0, missed = 0;
        IEnumerator<Wait> Wait()
        {
            yield return Narrator.Say("Red", "Star");
            said = World.Current.Clock.Now;
            yield return Narrator.Say("nobody says this");
            missed = World.Current.Clock.Now;
        }
        AudioManager.Instance.Run(Wait());
        Player.Play(4);
        Assert.Equal(begin + Narrator.Seconds("Red", "Star"), said, 0.05);
        Assert.True(Narrator.Seconds("Red", "Star") > 1);
        Assert.Equal(said, missed, 0.05);
        Assert.Equal(isOn ? ["Red", "Star"] : [], Heard());
    }

    [Theory]
    [InlineData("EN", "Touch Red", "Touch-EN+Star", "Circle+Ball", "Orange")]
    [InlineData("HI", "Touch Red", "Star+Touch-HI", "Circle", "Orange fruit")]
    [InlineData("AR", "touch_ar+items_ar+Red_ar", "touch_ar+Star_ar", "Circle_ar", "Orange fruit_ar")]
    public void A_sentence_is_put_together_as_its_language_wants(string code, string colour, string shape, string thing, string fruit)
    {
        SpokenLanguage.Instance.Choose(LocaleManager.Instance.GetLocaleFromCode(code)!);
        Assert.True(Player.PlayUntil(() => SpokenLanguage.Instance.Spoken.languageLocale == code, 20));
        Heard();
        Assert.Equal(colour, string.Join('+', Speak(() => Narrator.Say("Touch", "Red"))));
        Assert.Equal(shape, string.Join('+', Speak(() => Narrator.Say("Touch shape", "Star"))));
        Assert.Equal(thing, string.Join('+', Speak(() => Narrator.Say("With its thing", "Circle", "Ball"))));
        Assert.Equal(fruit, string.Join('+', Speak(() => Narrator.Say("Orange fruit"))));
    }
}
