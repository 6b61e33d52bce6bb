using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>
/// The machine's sound output. The system's audio thread fetches the mix by itself, so a slow frame cannot make it stutter. Another one
/// opens the device, which may take a while, and opens it again when it was lost or was not there yet.
/// </summary>
internal sealed unsafe class Speakers
{
    /// <summary>23 ms: a tap still sounds at once, and a garbage collection fits in between.</summary>
    private const ushort BufferFrames = 1024;

    private static readonly TimeSpan TimeToFade = TimeSpan.FromMilliseconds(60), TimeBetweenChecks = TimeSpan.FromSeconds(3);

    /// <summary>Whoever closes the game must not wait for a sound server that hangs.</summary>
    private static readonly TimeSpan DismissTimeout = TimeSpan.FromSeconds(2);

    private readonly Mixer mixer = Stage.Provide(new Mixer { IsHeard = false });
    private readonly SynchronizationContext mainThread = Tasks.MainThread;
    private readonly AutoResetEvent changed = new(false);
    private readonly Thread keeper;
    private GCHandle<Speakers> self;
    private uint device;
    private volatile bool isPaused, isClosing;
    private bool hasLibrary, hasFailed, hasWarned;

    /// <summary>Lets the current stage be heard until it ends. Without a device the game is silent and says so.</summary>
    public Speakers()
    {
        self = new GCHandle<Speakers>(this);
        keeper = new Thread(KeepOpen) { IsBackground = true, Name = "Speakers" };
        keeper.Start();
    }

    public void SetPaused(bool isPaused)
    {
        this.isPaused = isPaused;
        changed.Set();
    }

    /// <summary>Lets the audio thread leave. False if it cannot: then the window library must not be closed.</summary>
    public bool Dismiss()
    {
        isClosing = true;
        SetPaused(true);
        if (!keeper.Join(DismissTimeout))
            return false;

        changed.Dispose();
        self.Dispose();
        return true;
    }

    private void KeepOpen()
    {
        HushAlsa();
        while (!isClosing)
        {
            if (device == 0 || Sdl.SDL_GetAudioDeviceStatus(device) == 0)
                Open();
            Pause(isPaused);
            changed.WaitOne(TimeBetweenChecks);
        }

        Pause(true);
        Close();
    }

    /// <summary>A sound server that has ended takes the library's link to it along, so that begins anew as well.</summary>
    private void Open()
    {
        var wanted = new Sdl.SDL_AudioSpec
        {
            Rate = Sound.SampleRate,
            SampleKind = Sdl.AUDIO_F32LSB,
            Channels = 2,
            Frames = BufferFrames,
            Callback = &Fill,
            CallbackData = GCHandle<Speakers>.ToIntPtr(self),
        };

        Close();
        hasLibrary = Sdl.SDL_InitSubSystem(Sdl.SDL_INIT_AUDIO) == 0;
        device = hasLibrary ? Sdl.SDL_OpenAudioDevice(0, 0, &wanted, null, 0) : 0;
        if (device == 0 && !hasWarned)
        {
            hasWarned = true;
            mainThread.Post(static cause => Log.Warning($"There is no sound device, so the game is silent ({cause})."), Sdl.Error);
        }
    }

    private void Close()
    {
        if (hasLibrary)
            Sdl.SDL_QuitSubSystem(Sdl.SDL_INIT_AUDIO);
        hasLibrary = false;
    }

    private void Pause(bool pauses)
    {
        mixer.IsHeard = device != 0 && !pauses;
        if (device == 0)
            return;

        if (pauses)
            Thread.Sleep(TimeToFade);
        Sdl.SDL_PauseAudioDevice(device, pauses ? 1 : 0);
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
