using System.Buffers.Binary;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Quorvan.Tests;

/// <summary>
/// A display that nobody sees, with a mouse and keys to play the real program on. It is as large as the usual window,
/// which fills it. Points are given as in layouts and designs: 1080 x 1920, from the upper left.
/// </summary>
public sealed class VirtualDisplay : IDisposable
{
    public const string WindowSize = "540x960";
    private const string Xlib = "libX11.so.6";

    private readonly TemporaryFolder folder = new();
    private readonly Process server;

    public VirtualDisplay()
    {
        string options = $"-displayfd 1 -screen 0 {WindowSize}x24 -fbdir \"{folder.Path}\" -nolisten tcp -noreset -nocursor";
        server = Process.Start(new ProcessStartInfo("Xvfb", options) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        server.BeginErrorReadLine();
        Name = ":" + (server.StandardOutput.ReadLine() ?? throw new InvalidOperationException("Xvfb did not start."));
    }

    public string Name { get; }

    /// <summary>The middle of a node that a headless stage shows, as a point for the mouse.</summary>
    public static Vector2 PointOf(Node node)
    {
        var share = Camera.WorldToViewport(node.WorldRect.Center);
        return new Vector2(share.X, 1 - share.Y) * Screen.DesignSize;
    }

    /// <summary>Starts the program in a window that fills the display, and returns when it shows a picture.</summary>
    public RealProgram Start(params string[] options) => Start(RealProgram.Built, options);

    /// <param name="command">What starts another build of the program.</param>
    public RealProgram Start(string[] command, string[] options, Probe? probe = null)
    {
        WaitFor(picture => picture.IsPlain);
        var program = new RealProgram(this, command, ["--size", WindowSize, .. options], probe);
        try
        {
            WaitFor(picture => !picture.IsPlain);
            return program;
        }
        catch (TimeoutException)
        {
            using (program)
                throw new TimeoutException($"No picture came: {program.Quit()}");
        }
    }

    public void Click(Vector2 point) => Do($"{MoveTo(point)} click 1");

    public void HoldWhile(Vector2 point, Func<bool> condition)
    {
        PressAt(point);
        WaitFor(_ => !condition());
        Release();
    }

    public void PressAt(Vector2 point) => Do($"{MoveTo(point)} mousedown 1");

    public void MoveMouse(Vector2 point) => Do(MoveTo(point));

    public void Release() => Do("mouseup 1");

    /// <summary>Positive notches roll towards the top of a list.</summary>
    public void Roll(Vector2 point, int notches) =>
        Do($"{MoveTo(point)} click --repeat {Math.Abs(notches)} --delay 10 {(notches > 0 ? 4 : 5)}");

    /// <summary>By its name in X, such as "Escape".</summary>
    public void Press(string key) => Do($"key {key}");

    public void Type(string letters) => Do($"type \"{letters}\"");

    /// <summary>Runs commands of xdotool on the program's window, such as "windowsize %1 400 700"; "windowunmap" minimises.</summary>
    public string DoToWindow(string commands) => Do($"search --sync --name ^Quorvan$ {commands}");

    /// <summary>
    /// Waits for the box of a failed start and presses its button. It stands a third of the way down, and keys go to the window
    /// under the mouse.
    /// </summary>
    public void CloseMessageBox()
    {
        WaitFor(picture => !picture.IsPlain);
        Click(Screen.DesignSize * new Vector2(0.5f, 0.33f));
        Press("Return");
    }

    /// <summary>There is no window manager and so no close box; this sends the message that a click on one would.</summary>
    public void CloseWindow()
    {
        const long ClientMessage = 33, WordBits = 32;
        nint window = nint.Parse(DoToWindow("").Split()[0]), link = XOpenDisplay(Name);
        long kind = XInternAtom(link, "WM_PROTOCOLS", 0), request = XInternAtom(link, "WM_DELETE_WINDOW", 0);
        XSendEvent(link, window, 0, 0, [ClientMessage, 0, 0, link, window, kind, WordBits, request, .. new long[16]]);
        XCloseDisplay(link);
    }

    /// <summary>The server keeps its picture in a file: a header, a table of colours, then four bytes a pixel, blue first.</summary>
    public Snapshot Look()
    {
        byte[] file = File.ReadAllBytes(Path.Combine(folder.Path, "Xvfb_screen0"));
        int Header(int field) => BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(field * 4));
        byte[] pixels = file[(Header(0) + Header(19) * 12)..];
        for (int i = 0; i < pixels.Length; i += 4)
            (pixels[i], pixels[i + 2]) = (pixels[i + 2], pixels[i]);
        return new Snapshot(pixels, Header(4), Header(5));
    }

    public Snapshot WaitFor(Func<Snapshot, bool> condition)
    {
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < RealProgram.Timeout; Thread.Sleep(15))
        {
            if (Look() is var picture && condition(picture))
                return picture;
        }

        throw new TimeoutException("The display never showed what was waited for.");
    }

    /// <summary>"KILL" takes the display away; after "STOP" it answers nobody until "CONT".</summary>
    public void SignalServer(string signal) => Process.Start("sh", ["-c", $"kill -{signal} {server.Id}"]).WaitForExit();

    public void Dispose()
    {
        // Asked politely, the server takes its socket away. One that was stopped hears of it only when it goes on.
        SignalServer("TERM");
        SignalServer("CONT");
        server.WaitForExit();
        server.Dispose();
        folder.Dispose();
    }

    [DllImport(Xlib)] private static extern nint XOpenDisplay(string name);
    [DllImport(Xlib)] private static extern nint XInternAtom(nint link, string name, int onlyIfKnown);
    [DllImport(Xlib)] private static extern void XSendEvent(nint link, nint window, int propagates, nint mask, long[] message);
    [DllImport(Xlib)] private static extern void XCloseDisplay(nint link);

    private static string MoveTo(Vector2 point) => $"mousemove {(int)point.X / 2} {(int)point.Y / 2}";

    private string Do(string commands)
    {
        var start = new ProcessStartInfo("xdotool", commands) { RedirectStandardOutput = true, Environment = { ["DISPLAY"] = Name } };
        using var tool = Process.Start(start)!;
        if (!tool.WaitForExit(RealProgram.Timeout))
            tool.Kill();
        tool.WaitForExit();
        return tool.ExitCode == 0 ? tool.StandardOutput.ReadToEnd() : throw new InvalidOperationException($"xdotool failed at: {commands}");
    }
}
