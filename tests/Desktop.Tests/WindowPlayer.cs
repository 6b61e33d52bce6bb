using System.Diagnostics;

namespace Quorvan.Tests;

/// <summary>
/// Plays the real program with the real mouse and keys. He asks the game where a thing is and whether it can be reached,
/// and acts once, while the game stands still: no step depends on how fast the machine is.
/// </summary>
public sealed class WindowPlayer : IDisposable
{
    /// <summary>A window that has stood still makes up six frames before it reads the mouse; a click then takes two more.</summary>
    private const int FramesToArrive = 10;

    private readonly VirtualDisplay display;
    private bool hasActed;

    public WindowPlayer(VirtualDisplay display, params string[] options) : this(display, RealProgram.Built, options)
    {
    }

    /// <param name="command">What starts another build of the program.</param>
    public WindowPlayer(VirtualDisplay display, string[] command, string[] options)
    {
        this.display = display;
        Program = display.Start(command, options, Probe);
    }

    public Probe Probe { get; } = new();
    public RealProgram Program { get; }

    /// <summary>Waits until a click would reach the node and it has come to rest. Each step of the path may lie at any depth.</summary>
    public void Click(string path)
    {
        AwaitArrival();
        Vector2? before = null;
        Poll(() =>
        {
            before = Probe.Ask(ReachablePoint, path, now =>
            {
                hasActed = now is { } point && before is { } last && Vector2.Distance(point, last) < 2;
                if (hasActed)
                    display.Click(now!.Value);
            });
            return hasActed;
        }, path);
    }

    /// <summary>Presses, moves and lets go; the game sees each of the three before the next.</summary>
    public void Drag(Vector2 from, Vector2 to)
    {
        AwaitArrival();
        display.PressAt(from);
        WaitUntil(static _ => Input.IsHeld);
        display.MoveMouse(to);
        hasActed = true;
        AwaitArrival();
        display.Release();
        WaitUntil(static _ => !Input.IsHeld);
    }

    /// <summary>Waits until the field has the keyboard, types into it and presses a key.</summary>
    public void Type(string field, string letters, string? key = null)
    {
        WaitUntil(static field => InputField.Focused?.Node.Name == field, field);
        display.Type(letters);
        WaitUntil(static letters => InputField.Focused?.Value == letters, letters);
        if (key is not null)
            display.Press(key);
    }

    /// <param name="condition">Runs inside the program, so it must be static.</param>
    public void WaitUntil(Func<string, bool> condition, string argument = "")
    {
        AwaitArrival();
        Poll(() => Probe.Ask(condition, argument), $"{condition.Method.Name}({argument})");
    }

    /// <summary>Closes the window, and gives how the program ended.</summary>
    public Ending Close()
    {
        AwaitArrival();
        display.CloseWindow();
        return Program.WaitForEnd();
    }

    public void Dispose()
    {
        Program.Dispose();
        Probe.Dispose();
    }

    private static Vector2? ReachablePoint(string path)
    {
        IEnumerable<Node> nodes = [Scenes.Root];
        foreach (string name in path.Split('/'))
            nodes = nodes.SelectMany(node => node.Branch().Skip(1)).Where(node => node.IsActiveInHierarchy && node.Name == name);

        var found = nodes.LastOrDefault(node => Pointer.Hit(node.WorldRect.Center)?.Node.IsWithin(node) == true);
        return found is null || found.GetAbove<UIBase>() is { IsClosing: true } ? null : VirtualDisplay.PointOf(found);
    }

    private static string Describe(string _)
    {
        var popups = Scenes.Root.GetAllBelow<UIBase>().Where(popup => popup.IsActive).Select(popup => popup.Node.Name);
        return $"Frame {Clock.Frame} shows {string.Join(", ", Scenes.Loaded.Select(scene => scene.Name).Concat(popups))}.";
    }

    /// <summary>Waited for before the next step and not after the last, which may have ended the program.</summary>
    private void AwaitArrival()
    {
        if (!hasActed)
            return;

        hasActed = false;
        long arrival = Probe.Ask(static _ => Clock.Frame) + FramesToArrive;
        Poll(() => Probe.Ask(static _ => Clock.Frame) >= arrival, "the next frames");
    }

    private void Poll(Func<bool> isSo, string what)
    {
        try
        {
            for (var watch = Stopwatch.StartNew(); !isSo(); Thread.Sleep(10))
            {
                if (watch.Elapsed > RealProgram.Timeout)
                    throw new TimeoutException($"Waited in vain for {what}. {Probe.Ask(Describe)}");
            }
        }
        catch (IOException failure)
        {
            throw new InvalidOperationException($"The program ended before {what}: {Program.WaitForEnd()}", failure);
        }
    }
}
