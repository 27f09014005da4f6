using System.Numerics;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Play;

/// <summary>Pipkin leads, Dabbet answers, and both are heard as long as they are in the picture.</summary>
public sealed class CuesTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();
    private readonly Skeleton pipkin, dabbet;

    public CuesTests()
    {
        var place = new Node("Place") { Active = false };
        pipkin = Friend(place, "pipkin");
        dabbet = Friend(place, "dabbet");
        place.Add<Cues>();
        place.SetParent(GameUIController.Instance.UICanvas);
        place.Active = true;
    }

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    private static Skeleton Friend(Node place, string character)
    {
        var node = new Node(char.ToUpperInvariant(character[0]) + character[1..]) { Size = new Vector2(216, 288) };
        var friend = new Skeleton { Character = character, Role = "garden" };
        node.Add(friend);
        node.SetParent(place);
        return friend;
    }

    private string Heard(double seconds)
    {
        Player.World.Speakers.TakeHeard();
        Player.Play(seconds);
        return string.Join(", ", Player.World.Speakers.TakeHeard().Where(heard => heard.Source is "Pipkin" or "Dabbet" or "Voices").Select(heard => heard.Clip));
    }

    [Fact]
    public void Twins_share_their_routines_and_each_has_a_voice_of_its_own()
    {
        pipkin.Do("Tickled");
        Assert.Equal("pipkin-giggle", Heard(1));
        dabbet.Do("Tickled");
        Assert.Equal("dabbet-giggle", Heard(1));
        Assert.Equal("Db_Tickled", dabbet.Player.Current!.Name);
    }

    [Fact]
    public void One_leads_and_the_other_answers_with_words_and_effects()
    {
        pipkin.Do("Vocals/Pk_Hey_Dabbet");
        Assert.Contains("Hey_Dabbet", Heard(1));
        pipkin.Do("Run in");
        Player.PlayUntil(() => dabbet.Routines.Current == "Answer", 20);
        Assert.Equal("Answer", dabbet.Routines.Current);
        pipkin.Do("Land back");
        Player.Play(0.1);
        Assert.NotNull(Player.Find("Pipkin/dust_land"));
        Player.Play(3);
        Assert.Null(Player.Find("Pipkin/dust_land"));
    }

    [Fact]
    public void Whoever_is_out_of_the_picture_is_silent_and_what_comes_between_ends_a_sound()
    {
        pipkin.Do("Sleep");
        Assert.Equal("snore", Heard(1));
        Assert.True(pipkin.Node.Get<AudioSource>()!.IsPlaying);
        pipkin.Do("Idle");
        Assert.False(pipkin.Node.Get<AudioSource>()!.IsPlaying);
        pipkin.Node.X = 2000;
        pipkin.Do("Tickled");
        Assert.Equal("", Heard(1));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_only_passes_the_time_breaks_in_on_nobody(bool isSomebodyHeard)
    {
        dabbet.Do("Idle");
        Assert.True(Player.PlayUntil(() => dabbet.Player.Current!.Name.EndsWith("Front_Hi"), 20));
        if (isSomebodyHeard) Narrator.Say("Touch", "Red");
        Assert.Equal(!isSomebodyHeard, Heard(1).Contains("Db_Hello"));
    }

    [Fact]
    public void Whatever_is_asked_for_by_a_cue_is_there()
    {
        var (cast, world) = (PuppetCast.Current, Player.World);
        string[] roles = ["room", "family", "friends", "garden", "egg", "toy", "trampoline", "wobble", "radio", "football", "carpet"];
        var steps = roles.SelectMany(role => cast.Routines.Of(role)).SelectMany(routine => routine.Steps).ToList();
        var cues = steps.SelectMany(step => step.Cues).Concat(roles.SelectMany(cast.Animations.Of).SelectMany(animation => animation.Events))
            .SelectMany(cue => cue.Name.Split([" | ", " ? "], StringSplitOptions.None)).Distinct().ToList();
        Assert.True(cues.Count > 100);
        Assert.DoesNotContain(cues, cue => !IsThere(cue));

        bool IsThere(string cue) => cue switch
        {
            _ when cue.StartsWith("Say ") => world.Clips.For("", cue[4..]) != null,
            _ when cue.StartsWith("Loop ") => world.Clips.Find(cue[5..]) != null,
            _ when cue.StartsWith("Show ") => Template.Exists("Effects/" + cue[5..].Split(" at ")[0]),
            _ when cue.Split(" does ") is [_, var what] => roles.Any(role => cast.Has(role, what) || cast.Routines.Of(role).Any(routine => routine.Name == what)),
            _ => !cue.Contains('/') || world.Clips.Find(cue) != null,
        };
    }
}
