using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Huebloom.Engine;
using SDL;
using static SDL.SDL3;

namespace Huebloom.Desktop;

/// <summary>
/// The machine's loudspeakers. Without any the game plays on in silence, and they are looked for again now and then:
/// somebody may plug in headphones later, or the system's sound begins after the game.
/// </summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    private const int FrameValues = 2 * Mixer.Rate / 60, FramesBetweenLooks = 120;

    private readonly World world;
    private readonly Mixer mixer;
    private readonly GCHandle self;
    private SDL_AudioStream* stream;
    private int framesToLook = 2; // the first picture comes first
    private (string? System, int Devices) tried;

    public SoundDevice(World world)
    {
        this.world = world;
        mixer = world.Speakers.Mixer!;
        self = GCHandle.Alloc(this);
        // Nobody waits for them, and the loop would take them for somebody at play.
        SDL_SetEventEnabled((uint)SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED, false);
        SDL_SetEventEnabled((uint)SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED, false);
    }

    /// <summary>Once a frame, also while the window is minimised.</summary>
    public void Step()
    {
        mixer.Paused = world.Device.IsPaused;
        if (stream == null) mixer.Read(stackalloc float[FrameValues]);
        if (framesToLook-- > 0) return;
        framesToLook = FramesBetweenLooks;
        if (stream != null && CountDevices() == 0) Close();
        if (stream == null) Look();
    }

    private void Look()
    {
        // On Linux a sound server that begins, or begins again, is only found by looking anew. Elsewhere the system tells of what comes.
        if (OperatingSystem.IsLinux()) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0) SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        var found = (SDL_GetCurrentAudioDriver(), CountDevices());
        if (found == tried) return;
        tried = found;
        Open();
    }

    private static int CountDevices()
    {
        int count;
        SDL_free(SDL_GetAudioPlaybackDevices(&count));
        return count;
    }

    private void Open()
    {
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, GCHandle.ToIntPtr(self));
        SDL_ResumeAudioStreamDevice(stream);
    }

    private void Close()
    {
        SDL_DestroyAudioStream(stream);
        stream = null;
        tried = default;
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
        Close();
        self.Free();
    }
}
