namespace Quorvan.Engine;

/// <summary>
/// One run of the program: its scenes, clocks and services, and the order of a frame. Everything that changes while
/// playing hangs on the current stage, so opening a new one is as good as starting a new process.
/// </summary>
public sealed class Stage : IDisposable
{
    /// <summary>Several rules of the game count frames, so every host steps at this rate.</summary>
    public const float FrameSeconds = 1f / 60;

    public const float FixedStepSeconds = 0.02f;

    private static Stage? current;

    private readonly List<object> services = [];
    private float untilFixedStep;
    private bool isQuitRequested;

    private Stage()
    {
    }

    public static Stage Current => current ??= new Stage();

    /// <summary>Raised after the components have heard of the quit; the last chance to write to disk.</summary>
    public event Action? Quitted;

    public bool HasQuit { get; private set; }

    /// <summary>How far the frame's time lies between the fixed step before the last (0) and the last (1), which runs ahead.</summary>
    internal float FixedStepShare => 1 - untilFixedStep / FixedStepSeconds;

    /// <summary>Closes the stage before it, if any, and makes the calling thread the main thread.</summary>
    public static Stage Open()
    {
        current?.Dispose();
        Tasks.TakeThread();
        return Current;
    }

    /// <summary>The current stage's one instance of a class, made at its first use.</summary>
    public static T Service<T>() where T : class, new() => Provided<T>() ?? Provide(new T());

    /// <summary>What a host or test has provided for an interface, else the stand-in.</summary>
    public static T Service<T, TStandIn>() where T : class where TStandIn : T, new() => Provided<T>() ?? Provide<T>(new TStandIn());

    public static T? Provided<T>() where T : class => Slot<T>.Owner == current ? Slot<T>.Value : null;

    /// <summary>Sets a service for the current stage; one that is disposable is disposed with it.</summary>
    public static T Provide<T>(T service) where T : class
    {
        Current.services.Add(service);
        Slot<T>.Owner = Current;
        Slot<T>.Value = service;
        return service;
    }

    /// <summary>Runs one frame. <paramref name="draw"/> is called at the moment when the picture is complete.</summary>
    public void Step(float seconds, Action? draw = null)
    {
        if (HasQuit)
            return;

        var hooks = Service<FrameHooks>();
        Tasks.TakeThread();
        Clock.Advance(seconds);
        Input.Read();

        Assets.Deliver();
        Tasks.Continue();

        hooks.RunStarts();
        for (untilFixedStep -= Clock.Delta; untilFixedStep < 0; untilFixedStep += FixedStepSeconds)
            hooks.RunFixedSteps();

        Service<Pointer>().Step();
        hooks.RunUpdates();
        Routines.Step();
        Tweens.Step();

        hooks.RunAnimations();

        Scenes.Root.RebuildLayout();
        draw?.Invoke();
        Routines.EndFrame();
        hooks.FinishEnded();

        if (isQuitRequested)
            Quit();
    }

    /// <summary>Ends the program after this frame.</summary>
    public void RequestQuit() => isQuitRequested = true;

    /// <summary>Tells every component once; no frame follows. For hosts: the game asks with <see cref="RequestQuit"/>.</summary>
    public void Quit()
    {
        if (HasQuit)
            return;

        Broadcast(Hook.Quit);
        HasQuit = true;
        Log.Guard(Quitted);
    }

    /// <summary>The window was minimised or is back; the host runs no frames in between.</summary>
    public void SetFocus(bool hasFocus) => Broadcast(hasFocus ? Hook.FocusGained : Hook.FocusLost);

    /// <summary>Stops without a word to anyone, as a killed process would.</summary>
    public void Dispose()
    {
        if (current != this)
            return;

        HasQuit = true;
        Scenes.Root.MarkAsGone();
        foreach (var service in services.OfType<IDisposable>().Distinct().Reverse().ToList())
            service.Dispose();
        services.Clear();
        current = null;
    }

    private static void Broadcast(Hook hook)
    {
        foreach (var component in Scenes.Root.GetAllBelow<Component>().Where(component => component.IsAlive()))
            component.Call(hook);
    }

    private static class Slot<T> where T : class
    {
        public static Stage? Owner;
        public static T? Value;
    }
}
