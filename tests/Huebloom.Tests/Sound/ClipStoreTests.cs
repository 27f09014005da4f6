using Huebloom.Engine;

namespace Huebloom.Tests.Sound;

public class ClipStoreTests
{
    private readonly SoundContent content = new();

    [Theory]
    [InlineData("music/home", "home", 90)]
    [InlineData("MUSIC/Home", "home", 90)]
    [InlineData("packs/englishsound/match the SHAPES", "Match the shapes", 1.2)]
    public void A_clip_is_found_whatever_the_letter_case_and_knows_its_length(string path, string name, float seconds)
    {
        var clip = content.Clips.Find(path);
        Assert.Equal(name, clip?.Name);
        Assert.InRange(clip.Length, seconds * 0.8f, seconds * 1.2f);
    }

    [Fact]
    public void Each_class_has_its_own_sound_under_the_same_name()
    {
        Assert.Equal("right", content.Clips.For("MatchTheShape", "RightMatchSound")?.Name);
        Assert.Equal("snap", content.Clips.For("CreateShapes", "RightMatchSound")?.Name);
        Assert.Equal(["pop-1", "pop-2", "pop-3", "pop-friend"], content.Clips.AllFor("PipkinBalloonPopScreen", "lstPopSounds").Select(clip => clip.Name));
        Assert.Equal("FamilyIntro", content.Clips.For("FamilyRoomAnimations", "FamilyIntro")?.Name);
    }

    [Fact]
    public void What_is_missing_or_broken_is_named_and_none()
    {
        string broken = Path.GetTempFileName();
        File.WriteAllText(broken, "not a sound at all, though it is a little longer than the first page of one would be");
        content.Extra["music/broken.ogg"] = broken;

        Assert.Null(content.Clips.Find("music/broken"));
        Assert.Null(content.Clips.Find("music/nobody"));
        Assert.Null(content.Clips.InPack("sound_de", "nobody"));
        Assert.Equal(0, content.Clips.Find("music/nobody").Length);
        Assert.Contains(content.Reports, line => line.StartsWith(broken));
        Assert.Contains("No sound music/nobody", content.Reports);
        Assert.DoesNotContain(content.Reports, line => line.Contains("sound_de"));
        File.Delete(broken);
    }

    [Fact]
    public void Everything_that_the_tables_promise_is_there()
    {
        foreach (string[] row in SoundContent.Table("effects/effects.tsv")) content.Clips.AllFor(row[1], row[0]);
        foreach (string[] row in SoundContent.Table("voices/en.tsv"))
            if (row[1] != "sound") content.Clips.Find(row[0].StartsWith("Sounds/") ? $"resources/{row[0]}" : $"packs/englishsound/{row[0]}");
        Assert.Empty(content.Reports);
    }
}
