using Huebloom.Engine;

namespace Huebloom.Tests.Sound;

public class ClipStoreTests : SoundContent
{
    [Theory]
    [InlineData("music/home", "home", 90)]
    [InlineData("MUSIC/Home", "home", 90)]
    [InlineData("packs/englishsound/match the SHAPES", "Match the shapes", 1.2)]
    public void A_clip_is_found_whatever_the_letter_case_and_knows_its_length(string path, string name, float seconds)
    {
        var clip = World.Clips.Find(path);
        Assert.Equal(name, clip?.Name);
        Assert.InRange(clip.Length, seconds * 0.8f, seconds * 1.2f);
    }

    [Fact]
    public void Each_class_finds_its_own_sounds_in_its_fields()
    {
        var (matching, popping) = (new MatchTheShape(), new PipkinBalloonPopScreen());
        Parts.Bind(matching);
        Parts.Bind(popping);
        Assert.Equal("right", matching.RightMatchSound?.Name);
        Assert.Equal("Superb", matching.Superb?.Name);
        Assert.Equal(["pop-1", "pop-2", "pop-3", "pop-friend"], popping.lstPopSounds.Select(clip => clip.Name));
        Assert.Equal("snap", World.Clips.For("CreateShapes", "RightMatchSound")?.Name);
    }

    [Fact]
    public void What_is_missing_or_broken_is_named_once_and_none()
    {
        using var playground = new Playground();
        var clips = playground.World.Clips;
        playground.WriteContent("music/broken.ogg", "not a sound at all, though it is a little longer than the first page of one would be");
        for (int i = 0; i < 2; i++)
        {
            Assert.Null(clips.Find("music/broken"));
            Assert.Equal(0, clips.Find("music/nobody").Length);
            Assert.Null(clips.InPack("sound_de", "Nobody"));
            Assert.Null(clips.For("HideAndSeek", "FoundSound"));
        }
        Assert.Collection(playground.World.Journal.Troubles.Select(line => line.Text),
            line => Assert.Contains("broken.ogg: not an Ogg Vorbis file", line),
            line => Assert.Equal("There is no sound music/broken", line),
            line => Assert.Equal("There is no sound music/nobody", line),
            line => Assert.StartsWith("There is no sound 'FoundSound' for HideAndSeek: neither a line of effects/effects.tsv", line));
    }

    // They bear names of the game's classes; templates don't make what has no public constructor.
    private sealed class MatchTheShape : Component
    {
        internal MatchTheShape() { }

        [Part] public Clip? RightMatchSound = null;
        [Part] public Clip? Superb = null;
    }

    private sealed class PipkinBalloonPopScreen : Component
    {
        internal PipkinBalloonPopScreen() { }

        [Part] public Clip[] lstPopSounds = [];
    }
}
