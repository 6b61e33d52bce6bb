using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>What the program does for Linux alone.</summary>
internal static unsafe partial class LinuxTuning
{
    /// <summary>To be called before the window opens.</summary>
    public static void Apply()
    {
        // Looking for a Wayland desktop where there is none puts a confusing line on the console.
        if (Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is null)
            Sdl.SDL_SetHint("SDL_VIDEODRIVER", "x11,offscreen");

        // Else SDL asks the desktop to do without shadows and transparency for as long as the window exists.
        Sdl.SDL_SetHint("SDL_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR", "0");

        // NVIDIA's driver would keep a core busy while it waits for the monitor. It reads the C library's variables, not the runtime's.
        setenv("__GL_YIELD", "USLEEP", overwrites: 0);

        // Else a game that `dotnet` runs has that name in the volume mixer and for the window manager. SDL reads the second like that.
        Sdl.SDL_SetHint("SDL_APP_NAME", "Quorvan");
        setenv("SDL_VIDEO_X11_WMCLASS", "Quorvan", overwrites: 0);

        // X11 ends a program at its first mistake. One by the graphics driver is to reach the player as a message instead.
        if (NativeLibrary.TryLoad("libX11.so.6", out nint xlib) && NativeLibrary.TryGetExport(xlib, "XSetErrorHandler", out nint set))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, nint, int>, nint>)set)(&Ignore);
    }

    /// <summary>
    /// Where no service of the desktop keeps the screen awake, SDL asks X11 to do it, and never takes that back.
    /// </summary>
    public static void LetScreenSleep(nint window)
    {
        const int SDL_SYSWM_X11 = 2;
        var info = new Sdl.SDL_SysWMinfo { MajorVersion = 2 };
        if (Sdl.SDL_GetWindowWMInfo(window, &info) != 0 && info.System == SDL_SYSWM_X11
            && NativeLibrary.TryLoad("libXss.so.1", out nint library)
            && NativeLibrary.TryGetExport(library, "XScreenSaverSuspend", out nint suspend))
            ((delegate* unmanaged[Cdecl]<nint, int, void>)suspend)(info.Display, 0);
    }

    /// <summary>
    /// The C library keeps what the software renderer has freed until it is told to give it back to the system. That takes some
    /// milliseconds, so it is no work for the painter's thread.
    /// </summary>
    public static void ReturnFreedMemory()
    {
        if (OperatingSystem.IsLinux())
            malloc_trim(0);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Ignore(nint display, nint error) => 0;

    [LibraryImport("libc.so.6")]
    private static partial int malloc_trim(nuint bytesToKeep);

    [LibraryImport("libc.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int setenv(string name, string value, int overwrites);
}
