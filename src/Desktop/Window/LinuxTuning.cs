using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>What the program does for Linux alone.</summary>
internal static partial class LinuxTuning
{
    /// <summary>To be called before the window opens.</summary>
    public static void Apply()
    {
        // Looking for a Wayland desktop where there is none puts a confusing line on the console.
        if (Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is null)
            Sdl.SDL_SetHint("SDL_VIDEODRIVER", "x11,offscreen");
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

    [LibraryImport("libc.so.6")]
    private static partial int malloc_trim(nuint bytesToKeep);
}
