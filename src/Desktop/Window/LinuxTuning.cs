using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>What a window on Linux is better off with; to be applied before it opens.</summary>
internal static partial class LinuxTuning
{
    private const int TrimThreshold = -1, MapThreshold = -3, KeptBytes = 32 << 20;

    public static void Apply()
    {
        // Looking for a Wayland desktop where there is none puts a confusing line on the console.
        if (Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is null)
            Sdl.SDL_SetHint("SDL_VIDEODRIVER", "x11,offscreen");

        // The software renderer frees its buffers after each picture. Handing them back to the system costs milliseconds a frame.
        mallopt(TrimThreshold, KeptBytes);
        mallopt(MapThreshold, KeptBytes);
    }

    [LibraryImport("libc.so.6")]
    private static partial int mallopt(int option, int value);
}
