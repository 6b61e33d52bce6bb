using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>The machine's sound output. The system's audio thread fetches the mix by itself, so a slow frame cannot make it stutter.</summary>
internal sealed unsafe class Speakers : IDisposable
{
    /// <summary>23 ms: a tap still sounds at once, and a garbage collection fits in between.</summary>
    private const ushort BufferFrames = 1024;

    private readonly Mixer mixer = new();
    private readonly SynchronizationContext mainThread = Tasks.MainThread;
    private GCHandle<Speakers> self;
    private uint device;
    private bool hasFailed;

    private Speakers() => self = new GCHandle<Speakers>(this);

    /// <summary>Lets the current stage be heard until it ends. Without a device the game is silent and says so.</summary>
    public static Speakers? Open()
    {
        HushAlsa();
        var speakers = new Speakers();
        var wanted = new Sdl.SDL_AudioSpec
        {
            Rate = Sound.SampleRate,
            SampleKind = Sdl.AUDIO_F32LSB,
            Channels = 2,
            Frames = BufferFrames,
            Callback = &Fill,
            CallbackData = GCHandle<Speakers>.ToIntPtr(speakers.self),
        };

        if (Sdl.SDL_InitSubSystem(Sdl.SDL_INIT_AUDIO) != 0 || (speakers.device = Sdl.SDL_OpenAudioDevice(0, 0, &wanted, null, 0)) == 0)
        {
            Log.Warning($"There is no sound device, so the game is silent ({Sdl.Error}).");
            speakers.Dispose();
            return null;
        }

        Stage.Provide(speakers.mixer);
        speakers.SetPaused(false);
        return speakers;
    }

    public void SetPaused(bool isPaused) => Sdl.SDL_PauseAudioDevice(device, isPaused ? 1 : 0);

    /// <summary>Waits for the audio thread to leave.</summary>
    public void Dispose()
    {
        if (device != 0)
            Sdl.SDL_CloseAudioDevice(device);
        device = 0;
        self.Dispose();
    }

    /// <summary>On a Linux machine without a sound card that library would print a screenful of complaints before our one line.</summary>
    private static void HushAlsa()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out nint alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out nint set))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)set)(&Ignore);

        [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
        static void Ignore()
        {
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint self, Vector2* frames, int bytes) =>
        GCHandle<Speakers>.FromIntPtr(self).Target.Fill(new Span<Vector2>(frames, bytes / sizeof(Vector2)));

    /// <summary>An exception that left this thread would end the program unsaved; silence is the lesser harm.</summary>
    private void Fill(Span<Vector2> frames)
    {
        try
        {
            if (!hasFailed)
                mixer.Render(frames);
        }
        catch (Exception failure)
        {
            hasFailed = true;
            mainThread.Post(static failure => Log.Error((Exception)failure!), failure);
        }

        if (hasFailed)
            frames.Clear();
    }
}
