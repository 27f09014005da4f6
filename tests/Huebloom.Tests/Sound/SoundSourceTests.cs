using Huebloom.Engine;

namespace Huebloom.Tests.Sound;

public class SoundSourceTests
{
    private readonly SoundContent content = new();
    private readonly Speakers speakers;
    private readonly SoundSource source;
    private int frame;

    public SoundSourceTests()
    {
        speakers = new Speakers(() => frame / 60.0);
        source = new SoundSource(speakers, "Vocals");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_clip_plays_exactly_its_length_with_or_without_a_device(bool device)
    {
        if (device) speakers.Mixer = new Mixer(content.Reports.Add, work => work());
        source.Clip = content["effects/play/right"];
        source.Play();
        Assert.Equal((int)Math.Ceiling(source.Clip.Length * 60), FramesToSilence());
        source.PlayOneShot(source.Clip);
        Assert.Equal((int)Math.Ceiling(source.Clip.Length * 60), FramesToSilence());
    }

    [Fact]
    public void One_shots_sound_together_and_the_longest_ends_last()
    {
        source.PlayOneShot(content["effects/voices/children-cheer"]);
        Wait(0.2);
        source.PlayOneShot(content["effects/screens/click"]);
        source.PlayOneShot(null);
        Assert.Equal(content["effects/voices/children-cheer"].Length - 0.2, FramesToSilence() / 60.0, 0.02);
        Assert.Equal([new(0, "Vocals", "children-cheer"), new(0.2, "Vocals", "click")], speakers.TakeHeard());
        Assert.Empty(speakers.TakeHeard());
    }

    [Fact]
    public void A_loop_goes_round_until_it_is_let_out()
    {
        source.Clip = content["effects/car/engine"];
        source.Loop = true;
        source.Play();
        Wait(4.5);
        Assert.True(source.IsPlaying);
        Assert.Equal(0.5, source.Time, 0.02);
        source.Loop = false;
        Assert.Equal(1.5, FramesToSilence() / 60.0, 0.02);
    }

    [Fact]
    public void A_pause_holds_the_clip_and_play_goes_on()
    {
        source.Clip = content["music/home"];
        source.Play();
        Wait(10);
        source.Pause();
        Wait(5);
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.Equal(10, source.Time, 0.01);
        source.Play();
        Assert.Equal(0, source.Time);
        source.Stop();
        source.Pause();
        source.Play();
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void Another_clip_or_none_ends_the_one_that_plays()
    {
        source.Clip = content["music/home"];
        source.Play();
        source.Clip = content["music/play"];
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.True(source.IsPlaying);
        source.Clip = null;
        source.Play();
        Assert.False(source.IsPlaying);
    }

    private int FramesToSilence()
    {
        int start = frame;
        while (source.IsPlaying) Wait(1 / 60.0);
        return frame - start;
    }

    private void Wait(double seconds)
    {
        for (int count = (int)Math.Round(seconds * 60); count > 0; count--, frame++) source.Advance(1 / 60.0);
    }
}
