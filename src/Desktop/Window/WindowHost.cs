using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Vector2 = System.Numerics.Vector2;

namespace Quorvan.Desktop;

/// <summary>Runs a stage in a window and in real time.</summary>
internal sealed class WindowHost : Game
{
    // First of all: initialisers run before the base class opens the window.
    private readonly HeadStart headStart = new();

    private readonly Session session;
    private readonly Options options;
    private readonly Stage stage;
    private readonly WindowPlace place;
    private readonly Rectangle? remembered;
    private readonly FramePace pace = new();
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private readonly Action draw;
    private WindowSurface surface = null!;
    private Speakers? speakers;
    private bool isMinimised;
    private int undrawnFrames;

    private WindowHost(Session session, Stage stage)
    {
        this.session = session;
        this.stage = stage;
        options = session.Options;
        draw = DrawStage;
        if (!Sdl.HasDisplay && options.Shot is null)
            throw new StartFailure("There is no display to open a window on; start the game from a desktop.");

        place = new WindowPlace(options.Size is null && options.Shot is null ? options.DataFolder : null);
        remembered = place.Recall();
        var (width, height) = options.Size ?? (options.Shot is null ? WindowPlace.SizeFor(remembered) : WindowPlace.UsualSize);
        Screen.Size = new Vector2(width, height);
        _ = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = width,
            PreferredBackBufferHeight = height,
            PreferredDepthStencilFormat = DepthFormat.None,
            GraphicsProfile = GraphicsProfile.HiDef,
        };

        // The framework's own pace spins between frames and slows down a window that has lost the keyboard.
        IsFixedTimeStep = false;
        InactiveSleepTime = TimeSpan.Zero;
        IsMouseVisible = true;
        Window.Title = "Quorvan";
        Window.AllowUserResizing = true;
    }

    public static int Run(Session session)
    {
        if (session.Options.DataFolder is { } folder)
            HeadStart.CompileAhead(folder);

        using var stage = Stage.Open();
        try
        {
            if (OperatingSystem.IsLinux())
                LinuxTuning.Apply();

            using var host = new WindowHost(session, stage);
            host.Run();
            stage.Quit();
            session.CheckSaved();
            return session.Options.Shot is not null && session.HasLoggedError ? 1 : 0;
        }
        catch (Exception failure) when (failure is NoSuitableGraphicsDeviceException or DllNotFoundException)
        {
            throw new StartFailure($"The game needs OpenGL 2.1 (on Debian: libgl1, libegl1). {failure.Message.Split('\n')[0]}");
        }
        finally
        {
            // Also when the graphics driver has failed: the player's progress is saved first.
            stage.Quit();
        }
    }

    protected override void Initialize()
    {
        base.Initialize();
        surface = new WindowSurface(GraphicsDevice, headStart);
        if (remembered is { } old)
            Window.Position = old.Location;
        Sdl.SDL_SetWindowMinimumSize(Window.Handle, WindowPlace.LeastWidth, WindowPlace.LeastHeight);
        KeepScreenAwake(true);
        WindowIcon.Show(Window.Handle);
        WindowInput.Listen();

#if !PUBLISHED
        if (options is { Shot: not null, Samples: [_, ..] samples })
        {
            // The first sample's stage closes this one, so the program ends at its first update.
            SampleShots.Take(session, samples, SaveShot);
            return;
        }

        if (options.Measures)
        {
            new SampleTimer(session, surface, GraphicsDevice.Present).Measure(options.Samples);
            return;
        }
#endif

        Stage.Provide<IDevice>(new DesktopDevice());
        Clock.UseDeviceTime(() => DateTime.Now + options.ClockShift);
        session.Begin();
        speakers = options.Shot is null ? Speakers.Open() : null;
    }

    protected override void Update(Microsoft.Xna.Framework.GameTime time)
    {
        Session.CheckStart();
        if (session.IsAskedToEnd || stage.HasQuit)
        {
            Exit();
            return;
        }

        if (isMinimised != Has(Sdl.MinimisedFlag))
        {
            isMinimised = !isMinimised;
            KeepScreenAwake(!isMinimised);
            stage.SetFocus(!isMinimised);
            speakers?.SetPaused(isMinimised);
        }

        if (isMinimised)
            WaitMinimised();
        if (isMinimised || !RunFrames())
            SuppressDraw();
    }

    protected override void EndDraw()
    {
        base.EndDraw();
        Rest();
    }

    protected override void OnExiting(object sender, ExitingEventArgs arguments)
    {
        stage.Quit();
        if (!Has(Sdl.MinimisedFlag | Sdl.MaximisedFlag))
            place.Remember(Window.ClientBounds);
        base.OnExiting(sender, arguments);
    }

    protected override void Dispose(bool disposing)
    {
        speakers?.Dispose();
        base.Dispose(disposing);
    }

    /// <summary>The battle and the sleep screen's clock go on while nobody touches the mouse.</summary>
    private static void KeepScreenAwake(bool isAwake)
    {
        if (isAwake)
            Sdl.SDL_DisableScreenSaver();
        else
            Sdl.SDL_EnableScreenSaver();
    }

    private static void WaitMinimised()
    {
        if (Stage.Provided<INotificationService>() is ReminderList reminders && reminders.TakeDue(Clock.Now) is { } due)
            SystemNotification.Show(due, reminders.ChannelName);
        Thread.Sleep(100);
    }

    private bool Has(uint flags) => (Sdl.SDL_GetWindowFlags(Window.Handle) & flags) != 0;

    /// <summary>Right after showing a picture rather than before making one, so that the next begins with the newest input.</summary>
    private void Rest() => Thread.Sleep((int)Math.Ceiling(pace.RestAt(watch.Elapsed.TotalSeconds) * 1000));

    /// <summary>Runs the frames that are due and draws the last; false if there is no new picture to show.</summary>
    private bool RunFrames()
    {
        if (options.Shot is null && GraphicsDevice.PresentationParameters.Bounds is { IsEmpty: false } window)
            Screen.Size = new Vector2(window.Width, window.Height);

        int frames = pace.TakeFrames(watch.Elapsed.TotalSeconds);
        undrawnFrames += frames;
        for (int i = 1; i <= frames; i++)
            stage.Step(Stage.FrameSeconds, i == frames && undrawnFrames >= Screen.FramesPerPicture ? draw : null);

        if (undrawnFrames > 0)
            Rest();
        return undrawnFrames == 0;
    }

    private void DrawStage()
    {
        undrawnFrames = 0;
        if (surface.Show(Renderer.Draw))
            pace.Restart();
        if (options.Shot is { } file && Clock.RealTime >= (options.After ?? 1))
        {
            SaveShot(file);
            stage.RequestQuit();
        }
    }

    private void SaveShot(string file)
    {
        using var picture = surface.Capture(Renderer.Draw);
        try
        {
#if !PUBLISHED
            if (options.Samples.Length > 0)
                Directory.CreateDirectory(Path.GetDirectoryName(file)!);
#endif
            using var stream = File.Create(file);
            picture.SaveAsPng(stream, picture.Width, picture.Height);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new StartFailure($"Could not write the shot: {failure.Message}");
        }
    }
}
