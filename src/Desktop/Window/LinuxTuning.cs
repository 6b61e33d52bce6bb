using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>What a window on Linux is better off with; to be applied before it opens.</summary>
internal static unsafe partial class LinuxTuning
{
    private const int TrimThreshold = -1, TopPad = -2, MapThreshold = -3, MostHeaps = -8, KeptBytes = 32 << 20;
    private const int HugePageAdvice = 14, HeapBytes = 320 << 20;

    public static void Apply()
    {
        // Looking for a Wayland desktop where there is none puts a confusing line on the console.
        if (Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is null)
            Sdl.SDL_SetHint("SDL_VIDEODRIVER", "x11,offscreen");

        // The software renderer frees its buffers after each picture. Handing them back to the system costs milliseconds a frame.
        mallopt(TrimThreshold, KeptBytes);
        mallopt(MapThreshold, KeptBytes);

        // The painter's thread would get a heap of its own, for which none of this holds.
        mallopt(MostHeaps, 1);
        AskForHugePages();
    }

    /// <summary>
    /// The software renderer keeps its textures on the heap and clears each new one. In small pages a large texture costs
    /// thousands of faults, which is a whole frame and more. The room that is asked for here takes no memory until it is used.
    /// </summary>
    private static void AskForHugePages()
    {
        mallopt(TopPad, HeapBytes);
        void* growth = NativeMemory.Alloc(KeptBytes / 2);
        madvise((nint)growth & -Environment.SystemPageSize, HeapBytes, HugePageAdvice);
        NativeMemory.Free(growth);
    }

    [LibraryImport("libc.so.6")]
    private static partial int madvise(nint start, nuint bytes, int advice);

    [LibraryImport("libc.so.6")]
    private static partial int mallopt(int option, int value);
}
