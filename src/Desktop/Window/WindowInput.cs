using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>Feeds mouse and keys to the stage event by event: asking for their state once a frame would miss a tap on a trackpad.</summary>
internal static unsafe class WindowInput
{
    private const int LeftButton = 1, RightButton = 3;
    private const int ControlOrCommand = 0x0CC0;

    /// <summary>The library's code of a key without a letter is its place on the keyboard with this bit set.</summary>
    private const int Placed = 0x40000000;

    private const int F1 = Placed | 58, F7 = Placed | 64, F12 = Placed | 69, PadEnter = Placed | 88;
    private const int Home = Placed | 74, End = Placed | 77, RightArrow = Placed | 79, LeftArrow = Placed | 80;

    /// <summary>Takes all events since the last call. False if one of them asks to close the window.</summary>
    public static bool Read()
    {
        bool staysOpen = true;
        Sdl.Event heard;
        while (Sdl.SDL_PollEvent(&heard) != 0)
        {
            staysOpen &= heard.Kind != Sdl.EventKind.Quit;
            Hear(&heard);
        }

        return staysOpen;
    }

    private static void Hear(Sdl.Event* heard)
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
            case { Kind: Sdl.EventKind.MouseDown, Button: RightButton } click:
                MoveTo(click);
                Input.FeedKey(Key.RightButton);
                break;
            case { Kind: Sdl.EventKind.KeyDown } press when EditOf(press) is { } edit:
                Input.FeedStroke(new Stroke(edit));
                break;
            case { Kind: Sdl.EventKind.KeyDown, KeyRepeats: 0 } press when KeyOf(press.Key) is { } key:
                Input.FeedKey(key);
                break;
            case { Kind: Sdl.EventKind.Text }:
                Input.FeedStroke(new Stroke(Edit.Insert, Marshal.PtrToStringUTF8((nint)(&heard->FirstLetter)) ?? ""));
                break;
        }
    }

    private static Key? KeyOf(int code) => code switch
    {
        '\e' => Key.Back,
        '\r' or PadEnter => Key.Return,
        '\t' => Key.Tab,
        '`' => Key.BackQuote,
        'r' => Key.R,
        >= F1 and <= F7 => Key.F1 + (code - F1),
        F12 => Key.Log,
        _ => null,
    };

    private static Edit? EditOf(in Sdl.Event press) => press.Key switch
    {
        '\b' => Edit.Backspace,
        '\x7F' => Edit.Delete,
        'v' when (press.Modifiers & ControlOrCommand) != 0 => Edit.Paste,
        LeftArrow => Edit.Left,
        RightArrow => Edit.Right,
        Home => Edit.Home,
        End => Edit.End,
        _ => null,
    };

    private static void MoveTo(in Sdl.Event mouse) => Input.FeedMove(new Vector2(mouse.X + 0.5f, Screen.Height - mouse.Y - 0.5f));
}
