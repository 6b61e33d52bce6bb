using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Quorvan.Desktop.Sdl;

namespace Quorvan.Desktop;

/// <summary>At a logoff or shutdown Windows sends a program with a window no signal, but a message that SDL ignores.</summary>
internal static unsafe class Logoff
{
    private const uint WM_ENDSESSION = 0x16;

    private static Action? end;

    /// <param name="endGame">Called on the main thread, at worst within a frame. Once it returns, the program may be gone.</param>
    public static void Handle(Action endGame)
    {
        if (!OperatingSystem.IsWindows())
            return;

        end = endGame;
        SDL_EventState(SDL_EventType.SDL_SYSWMEVENT, SDL_ENABLE);
        SDL_SetEventFilter(&Filter, 0);
    }

    /// <summary>Runs while Windows waits for the answer. The messages themselves stay out of the queue: nobody reads them there.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Filter(nint data, SDL_Event* next)
    {
        if (next->Kind != SDL_EventType.SDL_SYSWMEVENT)
            return 1;

        // With a parameter of 0 the shutdown has been called off.
        if (next->SystemMessage->Kind == WM_ENDSESSION && next->SystemMessage->Parameter != 0)
            end!();
        return 0;
    }
}
