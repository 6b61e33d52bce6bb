/*
 * Declares the SDL calls that create, place and measure the window and give it an OpenGL context.
 * Order matters: attributes come before the window, the window before its context, and the context
 * goes before the window does. Most calls that return a number report failure by zero or a
 * negative value, and Error then has the reason.
 */
using System.Drawing;
using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

// The window and its graphics context.
internal static unsafe partial class Sdl
{
    public const uint SDL_INIT_VIDEO = 0x20;
    /// <summary>
    /// Flags are joined with | when the window is created; without the OpenGL one it cannot be
    /// given a context.
    /// </summary>
    public const uint SDL_WINDOW_OPENGL = 0x2, SDL_WINDOW_HIDDEN = 0x8, SDL_WINDOW_RESIZABLE = 0x20;
    public const uint SDL_WINDOW_MINIMIZED = 0x40, SDL_WINDOW_MAXIMIZED = 0x80, SDL_WINDOW_INPUT_FOCUS = 0x200;
    public const uint SDL_WINDOW_ALLOW_HIGHDPI = 0x2000;
    /// <summary>
    /// Goes in place of x or y. The low bits choose the display, so adding 1 centres on display 1
    /// instead of 0.
    /// </summary>
    public const int SDL_WINDOWPOS_CENTERED = 0x2FFF0000;

    /// <summary>
    /// SDL's own numbers: the colours count up from 0 to 2, and depth needs its explicit 6 because
    /// the values between are left out.
    /// </summary>
    public enum SDL_GLattr { SDL_GL_RED_SIZE, SDL_GL_GREEN_SIZE, SDL_GL_BLUE_SIZE, SDL_GL_DEPTH_SIZE = 6 }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint SDL_CreateWindow(string title, int x, int y, int width, int height, uint flags);

    [LibraryImport(Library)]
    public static partial void SDL_ShowWindow(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_DestroyWindow(nint window);

    [LibraryImport(Library)]
    public static partial uint SDL_GetWindowFlags(nint window);

    /// <summary>What the system knows of the window. Zero if that fails.</summary>
    [LibraryImport(Library)]
    public static partial int SDL_GetWindowWMInfo(nint window, SDL_SysWMinfo* info);

    [LibraryImport(Library)]
    public static partial void SDL_GetWindowPosition(nint window, out int x, out int y);

    [LibraryImport(Library)]
    public static partial void SDL_GetWindowSize(nint window, out int width, out int height);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowPosition(nint window, int x, int y);

    /// <summary>Below zero where nothing is known of a frame.</summary>
    [LibraryImport(Library)]
    public static partial int SDL_GetWindowBordersSize(nint window, out int top, out int left, out int bottom, out int right);

    /// <summary>The size in pixels; on a sharp display that is more than the window's own units.</summary>
    [LibraryImport(Library)]
    public static partial void SDL_GL_GetDrawableSize(nint window, out int width, out int height);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowMinimumSize(nint window, int width, int height);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowIcon(nint window, nint surface);

    /// <summary>
    /// The surface borrows the pixels, so they must stay in place until it is freed. The pitch is
    /// the bytes in one row: 64 pixels of 32 bits make 256.
    /// </summary>
    [LibraryImport(Library)]
    public static partial nint SDL_CreateRGBSurfaceFrom(
        void* pixels, int width, int height, int depth, int pitch, uint r, uint g, uint b, uint a);

    [LibraryImport(Library)]
    public static partial void SDL_FreeSurface(nint surface);

    [LibraryImport(Library)]
    public static partial int SDL_GetNumVideoDisplays();

    /// <summary>
    /// Rectangle holds x, y, width and height as four ints, just as SDL_Rect does, so SDL can write
    /// straight into it.
    /// </summary>
    [LibraryImport(Library)]
    public static partial int SDL_GetDisplayBounds(int display, Rectangle* bounds);

    /// <summary>
    /// Unlike the full bounds, these leave out what the system reserves, such as a taskbar.
    /// </summary>
    [LibraryImport(Library)]
    public static partial int SDL_GetDisplayUsableBounds(int display, Rectangle* bounds);

    [LibraryImport(Library)]
    public static partial int SDL_GL_SetAttribute(SDL_GLattr kind, int value);

    [LibraryImport(Library)]
    public static partial nint SDL_GL_CreateContext(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_GL_DeleteContext(nint context);

    [LibraryImport(Library)]
    public static partial int SDL_GL_MakeCurrent(nint window, nint context);

    /// <summary>
    /// Applies to the current context: 0 swaps at once, 1 waits for the monitor's next refresh.
    /// </summary>
    [LibraryImport(Library)]
    public static partial int SDL_GL_SetSwapInterval(int pictures);

    [LibraryImport(Library)]
    public static partial void SDL_GL_SwapWindow(nint window);

    /// <summary>
    /// Ask only while a context is current, since the driver's functions may depend on it.
    /// </summary>
    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint SDL_GL_GetProcAddress(string name);

    /// <summary>The members that we read under X11.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 72)]
    public struct SDL_SysWMinfo
    {
        /// <summary>To be set before asking.</summary>
        [FieldOffset(0)] public byte MajorVersion;

        /// <summary>
        /// The version takes three bytes and one of padding, hence offset 4. It names the window
        /// system, and LetScreenSleep compares it with 2 for X11.
        /// </summary>
        [FieldOffset(4)] public readonly int System;
        /// <summary>
        /// Start of a union: this is X's display only if System says X11.
        /// </summary>
        [FieldOffset(8)] public readonly nint Display;
    }
}
