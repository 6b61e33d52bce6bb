using System.Drawing;
using static Quorvan.Desktop.Sdl;

namespace Quorvan.Desktop;

/// <summary>The program's one window, with its access to the graphics card. It stays hidden until there is something to show.</summary>
internal sealed class GameWindow : IDisposable
{
    private readonly nint context;
    private readonly Point? corner;

    /// <param name="corner">Where the picture's upper left corner is to be; null for the middle of the display.</param>
    public GameWindow(Size size, Point? corner)
    {
        this.corner = corner;

        // Else a resized window on macOS would have the painter wait for the main thread, which may be waiting for the painter.
        SDL_SetHint("SDL_MAC_OPENGL_ASYNC_DISPATCH", "1");

        var (x, y) = corner is { } at ? (at.X, at.Y) : (SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED);
        SDL_GL_SetAttribute(SDL_GLattr.SDL_GL_RED_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLattr.SDL_GL_GREEN_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLattr.SDL_GL_BLUE_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLattr.SDL_GL_DEPTH_SIZE, 0);
        const uint Flags = SDL_WINDOW_OPENGL | SDL_WINDOW_HIDDEN | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
        Handle = SDL_CreateWindow("Quorvan", x, y, size.Width, size.Height, Flags);
        context = Handle == 0 ? 0 : SDL_GL_CreateContext(Handle);
        if (context == 0)
            throw Failure(Sdl.Error);

        ReleaseContext();
        SDL_SetWindowMinimumSize(Handle, WindowPlace.LeastWidth, WindowPlace.LeastHeight);
    }

    public nint Handle { get; }

    public bool IsMinimised => Has(SDL_WINDOW_MINIMIZED);

    public bool HasFocus => Has(SDL_WINDOW_INPUT_FOCUS) && !IsMinimised;

    /// <summary>Neither minimised nor as large as the display. Full screen that the desktop has given it shows in its size alone.</summary>
    public bool HasPlace => !Has(SDL_WINDOW_MINIMIZED | SDL_WINDOW_MAXIMIZED) && !WindowPlace.CoversDisplay(Place);

    public Rectangle Place
    {
        get
        {
            SDL_GetWindowPosition(Handle, out int x, out int y);
            SDL_GetWindowSize(Handle, out int width, out int height);
            return new Rectangle(x, y, width, height);
        }
    }

    public WindowScale Scale
    {
        get
        {
            SDL_GL_GetDrawableSize(Handle, out int width, out int height);
            return new WindowScale(Place.Size, new Size(width, height));
        }
    }

    public static StartFailure Failure(string? cause) =>
        new($"The game needs OpenGL 2.1{(OperatingSystem.IsLinux() ? " (on Debian: libgl1, libegl1)" : "")}. "
            + $"If the graphics driver was just updated, restart the computer. {cause?.Split('\n')[0]}");

    /// <summary>
    /// Lets the calling thread draw, and no other one. On Linux, showing a picture waits for the monitor. The other systems put windows
    /// together by themselves, so there a wait would only cost: some drivers keep a core busy meanwhile.
    /// </summary>
    public void AcquireContext()
    {
        SDL_GL_MakeCurrent(Handle, context);
        SDL_GL_SetSwapInterval(OperatingSystem.IsLinux() ? 1 : 0);
    }

    public void ReleaseContext() => SDL_GL_MakeCurrent(Handle, 0);

    /// <summary>Shows what has been drawn.</summary>
    public void Present() => SDL_GL_SwapWindow(Handle);

    /// <summary>A window manager that gives it a frame first puts that where the picture should be.</summary>
    public void Show()
    {
        SDL_ShowWindow(Handle);
        SDL_GetWindowBordersSize(Handle, out int top, out int left, out int bottom, out int right);
        var place = Place with { Location = corner ?? Place.Location };
        var framed = Rectangle.FromLTRB(place.Left - left, place.Top - top, place.Right + right, place.Bottom + bottom);
        if (WindowPlace.DisplayOf(place) is { } display)
            place.Location = WindowPlace.CornerWithin(display, framed) + new Size(left, top);
        SDL_SetWindowPosition(Handle, place.X, place.Y);
    }

    /// <summary>For a player who watches the battle or the sleep screen's clock without touching the mouse.</summary>
    public void KeepScreenAwake(bool isAwake)
    {
        if (isAwake)
        {
            SDL_DisableScreenSaver();
        }
        else if (SDL_IsScreenSaverEnabled() == 0)
        {
            SDL_EnableScreenSaver();
            LinuxTuning.LetScreenSleep(Handle);
        }
    }

    public void Dispose()
    {
        SDL_GL_DeleteContext(context);
        SDL_DestroyWindow(Handle);
    }

    private bool Has(uint flags) => (SDL_GetWindowFlags(Handle) & flags) != 0;
}
