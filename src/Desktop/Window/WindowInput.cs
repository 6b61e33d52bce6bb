using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>Feeds mouse and keys to the stage event by event: asking for their state once a frame would miss a tap on a trackpad.</summary>
internal static unsafe class WindowInput
{
    private const int LeftButton = 1, Escape = 27, F12 = 0x40000045;

    public static void Listen() => Sdl.SDL_AddEventWatch(&Hear, null);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Hear(void* data, Sdl.Event* heard)
    {
        switch (*heard)
        {
            case { Kind: Sdl.EventKind.MouseMove } move:
                MoveTo(move);
                break;
            case { Kind: Sdl.EventKind.MouseDown or Sdl.EventKind.MouseUp, Button: LeftButton } click:
                MoveTo(click);
                Input.FeedButton(click.Kind == Sdl.EventKind.MouseDown);
                break;
            case { Kind: Sdl.EventKind.MouseWheel } wheel:
                Input.FeedWheel(wheel.WheelNotches);
                break;
            case { Kind: Sdl.EventKind.KeyDown, Key: Escape or F12, KeyRepeats: 0 } press:
                Input.FeedKey(press.Key == Escape ? Key.Back : Key.Log);
                break;
        }

        return 1;
    }

    private static void MoveTo(in Sdl.Event mouse) => Input.FeedMove(new Vector2(mouse.X + 0.5f, Screen.Height - mouse.Y - 0.5f));
}
