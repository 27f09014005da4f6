using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Huebloom.Engine;
using SDL;
using static SDL.SDL3;

namespace Huebloom.Desktop;

/// <summary>
/// The machine's loudspeakers. Without any the game plays on in silence, and they are looked for again now and then:
/// somebody may plug in headphones later.
/// </summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    private const int FrameValues = 2 * Mixer.Rate / 60, FramesBetweenLooks = 120;

    private readonly World world;
    private readonly Mixer mixer;
    private readonly GCHandle self;
    private SDL_AudioStream* stream;
    private int framesToLook = 2, devices = -1; // the first picture comes first

    public SoundDevice(World world)
    {
        this.world = world;
        mixer = world.Speakers.Mixer!;
        self = GCHandle.Alloc(this);
    }

    /// <summary>Once a frame, also while the window is minimised.</summary>
    public void Step()
    {
        mixer.Paused = world.Device.IsPaused;
        if (stream != null) return;
        mixer.Read(stackalloc float[FrameValues]);
        if (framesToLook-- > 0) return;
        framesToLook = FramesBetweenLooks;
        if (devices < 0) SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        if (CountDevices() != devices) Open();
    }

    private static int CountDevices()
    {
        int count;
        SDL_free(SDL_GetAudioPlaybackDevices(&count));
        return count;
    }

    private void Open()
    {
        devices = CountDevices();
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, GCHandle.ToIntPtr(self));
        SDL_ResumeAudioStreamDevice(stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(IntPtr device, SDL_AudioStream* stream, int bytesWanted, int bytesInAll)
    {
        var mixer = ((SoundDevice)GCHandle.FromIntPtr(device).Target!).mixer;
        Span<float> part = stackalloc float[FrameValues];
        for (; bytesWanted > 0; bytesWanted -= FrameValues * sizeof(float))
        {
            mixer.Read(part);
            fixed (float* start = part) SDL_PutAudioStreamData(stream, (IntPtr)start, FrameValues * sizeof(float));
        }
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(stream);
        self.Free();
    }
}
