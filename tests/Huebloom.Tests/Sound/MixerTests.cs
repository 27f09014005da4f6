using Huebloom.Engine;

namespace Huebloom.Tests.Sound;

public class MixerTests : SoundContent
{
    private const int Frame = Mixer.Rate / 60 * 2;

    [Fact]
    public void Every_change_of_loudness_is_a_glide()
    {
        var clip = Clip("music/dance-1");
        var (plain, changed) = (NewMixer(), NewMixer());
        plain.Play(clip, 0.8f, true);
        var sound = changed.Play(clip, 0.8f, true);
        float last = 1;
        int samples = 0;
        for (int frame = 0; frame < 200; frame++)
        {
            if (frame is > 10 and < 76) sound.Volume = 0.8f - (frame - 10) * 0.5f / 66;
            if (frame == 100) sound.Volume = 0.8f;
            if (frame == 130) sound.Stop();
            float[] steady = Read(plain, Frame), heard = Read(changed, Frame);
            for (int i = 0; i < Frame; i += 2, samples++)
            {
                if (Math.Abs(steady[i]) < 0.05f) continue;
                float gain = heard[i] / steady[i], most = samples * 60f / Mixer.Rate + 0.001f;
                Assert.InRange(gain, last - most, last + most);
                (last, samples) = (gain, 0);
            }
        }
        Assert.Equal(0, last);
    }

    [Fact]
    public void A_loop_joins_its_end_to_its_start()
    {
        var mixer = NewMixer();
        var clip = Clip("effects/car/engine");
        mixer.Play(clip, 1, true);
        int round = (int)Math.Round(clip.Length * Mixer.Rate) * 2;
        float[] sound = Read(mixer, round * 2 + Frame);
        Assert.Equal(sound[..Frame], sound[round..(round + Frame)]);
        Assert.Equal(sound[..Frame], sound[(round * 2)..]);
    }

    [Fact]
    public void A_pause_of_the_program_holds_every_sound_where_it_is()
    {
        var (plain, held) = (NewMixer(), NewMixer());
        foreach (var mixer in new[] { plain, held }) mixer.Play(Clip("music/home"), 0.8f, false);
        Read(held, Frame);
        held.Paused = true;
        Read(held, 2 * Frame);
        Assert.All(Read(held, 20 * Frame), value => Assert.Equal(0, value));
        held.Paused = false;
        Read(held, 2 * Frame);
        Read(plain, 4 * Frame);
        Assert.Equal(Read(plain, Frame), Read(held, Frame));
    }

    [Fact]
    public void Many_sounds_at_once_stay_within_the_loudspeakers()
    {
        var mixer = NewMixer();
        for (int i = 0; i < 30; i++) mixer.Play(Clip("effects/voices/hooray"), 1, false);
        float[] sound = Read(mixer, Mixer.Rate * 2);
        Assert.InRange(sound.Max(), 0.8f, 1f);
        Assert.InRange(sound.Min(), -1f, -0.8f);
        Read(mixer, Mixer.Rate * 8);
        Assert.All(Read(mixer, Frame), value => Assert.Equal(0, value));
    }

    [Fact]
    public void Effects_sink_while_a_voice_speaks_and_music_does_not()
    {
        var (engine, tune, word) = (Clip("effects/car/engine"), Clip("music/dance-1"), Clip("packs/englishsound/Red"));
        float Kept(Clip clip, SoundKind kind)
        {
            var (alone, taught, voice) = (NewMixer(), NewMixer(), NewMixer());
            alone.Play(clip, 0.3f, true, kind);
            taught.Play(clip, 0.3f, true, kind);
            foreach (var mixer in new[] { taught, voice }) mixer.Play(word, 0.3f, false, SoundKind.Voice);
            foreach (var mixer in new[] { alone, taught, voice }) Read(mixer, 12 * Frame);
            float[] under = [.. Read(taught, 6 * Frame).Zip(Read(voice, 6 * Frame), (sum, said) => sum - said)];
            float kept = under.Max() / Read(alone, 6 * Frame).Max();
            Read(taught, 180 * Frame);
            Read(alone, 180 * Frame);
            Assert.Equal(Read(alone, Frame), Read(taught, Frame));
            return kept;
        }
        Assert.InRange(20 * MathF.Log10(Kept(engine, SoundKind.Effect)), -8, -6);
        Assert.Equal(1, Kept(tune, SoundKind.Music), 0.001f);
    }

    private Mixer NewMixer() => new(World.Journal.WriteOnce, work => work());

    private static float[] Read(Mixer mixer, int values)
    {
        float[] sound = new float[values];
        for (int i = 0; i < values; i += Frame) mixer.Read(sound.AsSpan(i, Math.Min(Frame, values - i)));
        return sound;
    }
}
