using Huebloom.Engine;

namespace Huebloom.Tests.Sound;

public class AudioSourceTests : SoundContent
{
    private readonly Node node = new("Vocals");
    private readonly AudioSource source;

    public AudioSourceTests()
    {
        source = node.Add<AudioSource>();
        node.SetParent(null);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_clip_plays_exactly_its_length_with_or_without_a_device(bool device)
    {
        if (device) World.Speakers.Mixer = new Mixer(World.Journal.WriteOnce, work => work());
        source.Clip = Clip("effects/play/right");
        source.Play();
        Assert.Equal((int)Math.Ceiling(source.Clip.Length * 60), FramesToSilence());
        source.PlayOneShot(source.Clip);
        Assert.Equal((int)Math.Ceiling(source.Clip.Length * 60), FramesToSilence());
    }

    [Fact]
    public void One_shots_sound_together_and_the_longest_ends_last()
    {
        var cheer = Clip("effects/voices/children-cheer");
        source.PlayOneShot(cheer);
        Play(0.2);
        source.PlayOneShot(Clip("effects/screens/click"));
        source.PlayOneShot(null);
        Assert.Equal(cheer.Length - 0.2, FramesToSilence() / 60.0, 0.02);
        Assert.Equal([new(0, "Vocals", "children-cheer"), new(0.2, "Vocals", "click")], World.Speakers.TakeHeard());
        Assert.Empty(World.Speakers.TakeHeard());
    }

    [Fact]
    public void A_loop_goes_round_until_it_is_let_out()
    {
        source.Clip = Clip("effects/car/engine");
        source.Loop = true;
        source.Play();
        Play(4.5);
        Assert.True(source.IsPlaying);
        Assert.Equal(0.5, source.Time, 0.02);
        source.Loop = false;
        Assert.Equal(1.5, FramesToSilence() / 60.0, 0.02);
    }

    [Fact]
    public void A_pause_holds_the_clip_and_play_goes_on()
    {
        source.Clip = Clip("music/home");
        source.Play();
        Play(10);
        source.Pause();
        Play(5);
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
        source.Clip = Clip("music/home");
        source.Play();
        source.Clip = Clip("music/play");
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.True(source.IsPlaying);
        source.Clip = null;
        source.Play();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_hidden_object_is_silent_and_may_begin_anew_when_it_is_shown()
    {
        source.Clip = Clip("effects/screens/next-board");
        source.PlayWhenShown = true;
        source.Play();
        node.Active = false;
        source.Play();
        source.PlayOneShot(source.Clip);
        Assert.False(source.IsPlaying);
        node.Active = true;
        Assert.True(source.IsPlaying);
        Assert.Equal(2, World.Speakers.TakeHeard().Length);
    }

    private int FramesToSilence()
    {
        long start = World.Clock.Frame;
        while (source.IsPlaying) World.Step();
        return (int)(World.Clock.Frame - start);
    }
}
