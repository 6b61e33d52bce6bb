using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>X11 ends the program on the spot when its display goes away, but calls it once more before.</summary>
internal static unsafe class DisplayLoss
{
    private static Action? end;

    /// <param name="endGame">Called on the thread that has met the loss. Once it returns, the program is gone.</param>
    public static void Handle(Action endGame)
    {
        end = endGame;
        if (NativeLibrary.TryLoad("libX11.so.6", out nint xlib) && NativeLibrary.TryGetExport(xlib, "XSetIOErrorHandler", out nint set))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int>, nint>)set)(&End);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int End(nint display)
    {
        end!();
        return 0;
    }
}
