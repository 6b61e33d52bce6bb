using System.Diagnostics;
using System.Drawing;

namespace Quorvan.Desktop;

/// <summary>Runs a stage in a window and in real time.</summary>
internal sealed class WindowHost : IDisposable
{
    /// <summary>After so many, the next picture may show another screen, which must not appear piece by piece.</summary>
    private const int UnseenFrames = 30;

    /// <summary>More than a save needs.</summary>
    private static readonly TimeSpan SaveTimeout = TimeSpan.FromSeconds(20);

    private readonly HeadStart headStart = new();
    private readonly Session session;
    private readonly Options options;
    private readonly Stage stage;
    private readonly WindowPlace place;
    private readonly GameWindow window;
    private readonly Painter painter;
    private readonly WindowSurface surface;
    private readonly FramePace pace = new();
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private readonly Action draw;
    private readonly Thread mainThread = Thread.CurrentThread;
    private readonly ManualResetEventSlim isClosed = new();
    private Speakers? speakers;
    private bool isMinimised, isBattleRead, isPictureLate;
    private volatile bool hasLostDisplay;
    private int undrawnFrames;
    private Rectangle? lastPlace;
    private TimeSpan nextLook;

    private WindowHost(Session session, Stage stage)
    {
        this.session = session;
        this.stage = stage;
        options = session.Options;
        draw = DrawStage;

        // Windows then measures windows as the other systems do, in units that grow with the display's scale, and lists the
        // candidates of its input methods by itself.
        Sdl.SDL_SetHint("SDL_WINDOWS_DPI_SCALING", "1");
        Sdl.SDL_SetHint("SDL_IME_SHOW_UI", "1");

        // The click that brings the window to the front also presses what lies under it.
        Sdl.SDL_SetHint("SDL_MOUSE_FOCUS_CLICKTHROUGH", "1");
        if ((Sdl.SDL_InitSubSystem(Sdl.SDL_INIT_VIDEO) != 0 || !Sdl.HasDisplay) && options.Shot is null)
            throw new StartFailure("There is no display to open a window on; start the game from a desktop.");

        place = new WindowPlace(options.Size is null && options.Shot is null ? options.DataFolder : null);
        var remembered = place.Recall();
        var size = options switch
        {
            { Size: var (width, height) } => new Size(width, height),
            { Shot: null } => remembered?.Size ?? WindowPlace.FirstSize,
            _ => WindowPlace.UsualSize,
        };
        window = new GameWindow(size, remembered?.Location);
        FitScreen(options.Shot is null ? window.Scale.Pixels : size);
        painter = new Painter();
        surface = new WindowSurface(painter, new GlRenderer(window), headStart);
        DisplayLoss.Handle(CloseWithoutDisplay);
        Logoff.Handle(CloseAtLogoff);
        WindowIcon.Show(window.Handle);
        headStart.FinishFileCheck();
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
            host.RunAndSave();
            session.CheckSaved();
            return session.Options.Shot is not null && session.HasLoggedError ? 1 : 0;
        }
        catch (DllNotFoundException failure)
        {
            throw Sdl.Missing(failure);
        }
        catch (Exception cause) when (cause is not StartFailure)
        {
            // Assets are missing or damaged. A game that has begun reports its failures itself.
            throw Session.CannotStart(cause);
        }
    }

    public void Dispose()
    {
        bool isSilent = speakers?.Dismiss() ?? true;
        surface.Dispose();
        if (!painter.Dismiss() || !isSilent)
            return;

        window.Dispose();
        Sdl.SDL_Quit();
    }

    private static void FitScreen(Size pixels) => Screen.Size = new Vector2(pixels.Width, pixels.Height);

    private static void WaitMinimised()
    {
        if (Stage.Provided<INotificationService>() is ReminderList reminders && reminders.TakeDue(Clock.Now) is { } due)
            SystemNotification.Show(due, reminders.ChannelName);
        Thread.Sleep(100);
    }

    /// <summary>Whatever ends the game, its progress is saved before anything that may hang.</summary>
    private void RunAndSave()
    {
        try
        {
            Run();
        }
        catch (Exception failure) when (failure is not StartFailure)
        {
            // Uncaught, it would end the program without a save.
            Log.Error(failure);
            throw new StartFailure($"Something has gone wrong, and the game has to end. {failure.Message}");
        }
        finally
        {
            stage.Quit();
            if (hasLostDisplay)
            {
                stage.Dispose();
                isClosed.Set();
                Thread.Sleep(Timeout.Infinite);
            }
        }
    }

    /// <summary>
    /// The main thread saves: here if it has met the loss itself, else by leaving its loop. From then on nobody else may ask the
    /// display for anything, since the thread that has met the loss keeps it locked until it ends the program. If the main thread was
    /// just asking, it waits for that lock and cannot save; the program then ends with the last autosave.
    /// </summary>
    private void CloseWithoutDisplay()
    {
        hasLostDisplay = true;
        session.AskToEnd();
        if (Thread.CurrentThread != mainThread)
        {
            isClosed.Wait(SaveTimeout);
            return;
        }

        stage.Quit();
        stage.Dispose();
    }

    private void Run()
    {
#if !PUBLISHED
        if (options is { Shot: not null, Samples: [_, ..] samples })
        {
            SampleShots.Take(session, samples, SaveShot);
            return;
        }

        if (options.Measures)
        {
            window.Show();
            new SampleTimer(session, surface, painter.Finish).Measure(options.Samples);
            return;
        }
#endif

        Stage.Provide<IDevice>(new DesktopDevice(window)).SetTextInput(null);
        Clock.UseDeviceTime(() => DateTime.UtcNow + options.ClockShift);
        session.Begin();
        speakers = options.Shot is null ? new Speakers() : null;
        window.Show();
        while (!session.IsAskedToEnd && WindowInput.Read(window.Scale) && !stage.HasQuit)
        {
            Session.CheckStart();
            RunFrames();
        }

        Close();
    }

    private void Close()
    {
        stage.Quit();
        if (!hasLostDisplay && (window.HasPlace ? window.Place : lastPlace) is { } last)
            place.Remember(last);
    }

    private void CloseAtLogoff()
    {
        session.AskToEnd();
        Close();
    }

    private void RunFrames()
    {
        window.KeepScreenAwake(window.HasFocus);
        if (isMinimised != window.IsMinimised)
        {
            isMinimised = !isMinimised;
            stage.SetFocus(!isMinimised);
            speakers?.SetPaused(isMinimised);
        }

        if (isMinimised)
        {
            // The window may never hear that the mouse is let go.
            Input.FeedButton(isDown: false);
            WaitMinimised();
            return;
        }

        if (options.Shot is null && window.Scale.Pixels is { IsEmpty: false } size)
            FitScreen(size);
        NotePlace();

        int frames = pace.TakeFrames(watch.Elapsed.TotalSeconds);
        undrawnFrames += frames;
        bool isPictureDue = !isPictureLate && undrawnFrames >= Screen.FramesPerPicture;
        for (int i = 1; i <= frames; i++)
            stage.Step(Stage.FrameSeconds, i == frames && isPictureDue ? draw : null);

        // The waits for the next frame and for the monitor stand at the end, so that each frame begins with the newest input.
        // A covered window or a sleeping display may hold a picture up for hours. Until it is done, the game goes on without another.
        Thread.Sleep((int)Math.Ceiling(pace.RestAt(watch.Elapsed.TotalSeconds) * 1000));
        isPictureLate = !painter.FinishWithin(isPictureLate ? TimeSpan.Zero : FramePace.LongestWait);
    }

    /// <summary>Looks once a second, for on its way to full screen a window shortly has places that nobody has given it.</summary>
    private void NotePlace()
    {
        if (watch.Elapsed < nextLook)
            return;

        nextLook = watch.Elapsed + TimeSpan.FromSeconds(1);
        if (window.HasPlace)
            lastPlace = window.Place;
    }

    private void DrawStage()
    {
        bool comesIntoSight = undrawnFrames > UnseenFrames;
        undrawnFrames = 0;
        if (surface.Show(Renderer.Draw, mustBeWhole: comesIntoSight))
            pace.Restart();
        if (!isBattleRead && Launch.IsReady)
        {
            isBattleRead = true;
            surface.PrepareBattle();
        }

        if (options.Shot is { } file && Clock.RealTime >= (options.After ?? 1))
        {
            SaveShot(file);
            stage.RequestQuit();
        }
    }

    private void SaveShot(string file)
    {
        byte[] pixels = surface.Capture(Renderer.Draw);
        try
        {
#if !PUBLISHED
            if (options.Samples.Length > 0)
                Directory.CreateDirectory(Path.GetDirectoryName(file)!);
#endif
            using var stream = File.Create(file);
            Png.Write(stream, pixels, (int)Screen.Width);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new StartFailure($"Could not write the shot: {failure.Message}");
        }
    }
}
