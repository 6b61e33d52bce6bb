using System.Drawing;
using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

// The window and its graphics context.
internal static unsafe partial class Sdl
{
    public const uint VideoSubsystem = 0x20;
    public const uint DrawnByOpenGl = 0x2, Hidden = 0x8, Resizable = 0x20, Minimised = 0x40, Maximised = 0x80;
    public const int Centred = 0x2FFF0000;

    public enum ContextSize { Red, Green, Blue, Depth = 6 }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint SDL_CreateWindow(string title, int x, int y, int width, int height, uint flags);

    [LibraryImport(Library)]
    public static partial void SDL_ShowWindow(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_DestroyWindow(nint window);

    [LibraryImport(Library)]
    public static partial uint SDL_GetWindowFlags(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_GetWindowPosition(nint window, out int x, out int y);

    [LibraryImport(Library)]
    public static partial void SDL_GetWindowSize(nint window, out int width, out int height);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowMinimumSize(nint window, int width, int height);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowIcon(nint window, nint surface);

    [LibraryImport(Library)]
    public static partial nint SDL_CreateRGBSurfaceFrom(
        void* pixels, int width, int height, int depth, int pitch, uint r, uint g, uint b, uint a);

    [LibraryImport(Library)]
    public static partial void SDL_FreeSurface(nint surface);

    [LibraryImport(Library)]
    public static partial int SDL_GetNumVideoDisplays();

    [LibraryImport(Library)]
    public static partial int SDL_GetDisplayUsableBounds(int display, Rectangle* bounds);

    [LibraryImport(Library)]
    public static partial int SDL_GL_SetAttribute(ContextSize kind, int bits);

    [LibraryImport(Library)]
    public static partial nint SDL_GL_CreateContext(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_GL_DeleteContext(nint context);

    [LibraryImport(Library)]
    public static partial int SDL_GL_MakeCurrent(nint window, nint context);

    [LibraryImport(Library)]
    public static partial int SDL_GL_SetSwapInterval(int pictures);

    [LibraryImport(Library)]
    public static partial void SDL_GL_SwapWindow(nint window);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint SDL_GL_GetProcAddress(string name);
}
