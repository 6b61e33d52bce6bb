using System.Drawing;

namespace Quorvan.Desktop;

/// <summary>The program's one window, with its access to the graphics card. It stays hidden until there is something to show.</summary>
internal sealed class GameWindow : IDisposable
{
    private readonly nint context;

    public GameWindow(Size size, Point? corner)
    {
        // Else a resized window on macOS would have the painter wait for the main thread, which may be waiting for the painter.
        Sdl.SDL_SetHint("SDL_MAC_OPENGL_ASYNC_DISPATCH", "1");

        var (x, y) = corner is { } at ? (at.X, at.Y) : (Sdl.Centred, Sdl.Centred);
        Sdl.SDL_GL_SetAttribute(Sdl.ContextSize.Red, 8);
        Sdl.SDL_GL_SetAttribute(Sdl.ContextSize.Green, 8);
        Sdl.SDL_GL_SetAttribute(Sdl.ContextSize.Blue, 8);
        Sdl.SDL_GL_SetAttribute(Sdl.ContextSize.Depth, 0);
        Handle = Sdl.SDL_CreateWindow("Quorvan", x, y, size.Width, size.Height, Sdl.DrawnByOpenGl | Sdl.Hidden | Sdl.Resizable);
        context = Handle == 0 ? 0 : Sdl.SDL_GL_CreateContext(Handle);
        if (context == 0)
            throw Failure(Sdl.Error);

        LeaveCard();
        Sdl.SDL_SetWindowMinimumSize(Handle, WindowPlace.LeastWidth, WindowPlace.LeastHeight);
    }

    public nint Handle { get; }

    public bool IsMinimised => Has(Sdl.Minimised);

    /// <summary>Neither minimised nor as large as the display.</summary>
    public bool HasPlace => !Has(Sdl.Minimised | Sdl.Maximised);

    public Rectangle Place
    {
        get
        {
            Sdl.SDL_GetWindowPosition(Handle, out int x, out int y);
            Sdl.SDL_GetWindowSize(Handle, out int width, out int height);
            return new Rectangle(x, y, width, height);
        }
    }

    public static StartFailure Failure(string? cause) =>
        new($"The game needs OpenGL 2.1 (on Debian: libgl1, libegl1). {cause?.Split('\n')[0]}");

    /// <summary>From now on the calling thread draws, and no other one. Showing a picture waits for the monitor, where the driver can.</summary>
    public void TakeCard()
    {
        Sdl.SDL_GL_MakeCurrent(Handle, context);
        Sdl.SDL_GL_SetSwapInterval(1);
    }

    public void LeaveCard() => Sdl.SDL_GL_MakeCurrent(Handle, 0);

    /// <summary>Shows what has been drawn.</summary>
    public void Present() => Sdl.SDL_GL_SwapWindow(Handle);

    public void Show() => Sdl.SDL_ShowWindow(Handle);

    public void Dispose()
    {
        Sdl.SDL_GL_DeleteContext(context);
        Sdl.SDL_DestroyWindow(Handle);
    }

    private bool Has(uint flags) => (Sdl.SDL_GetWindowFlags(Handle) & flags) != 0;
}
