/*
 * Drains SDL's event queue and turns each event into calls on Input. Read polls until nothing is
 * left and hands every event to Dispatch, which picks the call by the event's kind. Signs noted
 * from system messages wait in the stage's ReturnedKeys, and Feed plays them back before a text
 * event or at the end of Read. EditOf and KeyOf sort codes into text edits and game keys, for
 * SDL's events and for those signs alike.
 */
using System.Runtime.InteropServices;
using static Quorvan.Desktop.Sdl;
using static Quorvan.Desktop.Sdl.SDL_EventType;

namespace Quorvan.Desktop;

/// <summary>Feeds mouse and keys to the stage event by event: asking for their state once a frame would miss a tap on a trackpad.</summary>
internal static unsafe class WindowInput
{
    private const int SDL_BUTTON_LEFT = 1, SDL_BUTTON_RIGHT = 3;

    /// <summary>The code of a key without a letter is its place on the keyboard with this bit set.</summary>
    private const int SDLK_SCANCODE_MASK = 0x40000000;

    /// <summary>
    /// KeyOf treats F1 to F7 as one range, which works because their places run on without a gap,
    /// 58 to 64.
    /// </summary>
    private const int SDLK_F1 = SDLK_SCANCODE_MASK | 58, SDLK_F7 = SDLK_SCANCODE_MASK | 64, SDLK_F12 = SDLK_SCANCODE_MASK | 69;
    private const int SDLK_HOME = SDLK_SCANCODE_MASK | 74, SDLK_END = SDLK_SCANCODE_MASK | 77, SDLK_RIGHT = SDLK_SCANCODE_MASK | 79;
    private const int SDLK_LEFT = SDLK_SCANCODE_MASK | 80, SDLK_KP_ENTER = SDLK_SCANCODE_MASK | 88;

    /// <summary>Takes all events since the last call. False if one of them asks to close the window.</summary>
    public static bool Read(WindowScale scale)
    {
        bool staysOpen = true;
        SDL_Event next;
        while (SDL_PollEvent(&next) != 0)
        {
            // With &= a later event cannot undo a request to close, and the events behind it are
            // still handled.
            staysOpen &= next.Kind != SDL_QUIT;
            Dispatch(&next, scale);
        }

        // The queue is empty now, so signs still held go in during this call rather than wait for
        // the next.
        Feed(Stage.Service<ReturnedKeys>().TakeRest());
        return staysOpen;
    }

    private static void Dispatch(SDL_Event* next, WindowScale scale)
    {
        var returned = Stage.Service<ReturnedKeys>();
        // The position goes in before the button, so a press counts where it happened even if no
        // motion event came first.
        if (next->Kind is SDL_MOUSEMOTION or SDL_MOUSEBUTTONDOWN or SDL_MOUSEBUTTONUP)
            Input.FeedMove(scale.ToScreen(next->X, next->Y));
        else if (next->Kind == SDL_KEYDOWN)
            returned.NoteUntaken();

        switch (*next)
        {
            case { Kind: SDL_MOUSEBUTTONDOWN or SDL_MOUSEBUTTONUP, Button: SDL_BUTTON_LEFT }:
                Input.FeedButton(next->Kind == SDL_MOUSEBUTTONDOWN);
                break;
            case { Kind: SDL_MOUSEBUTTONDOWN, Button: SDL_BUTTON_RIGHT }:
                Input.FeedKey(Key.RightButton);
                break;
            case { Kind: SDL_MOUSEWHEEL }:
                Input.FeedWheel(next->WheelNotches);
                break;
            // Repeats pass here, so a held backspace goes on deleting; the game keys in the next
            // case act only on the first press.
            case { Kind: SDL_KEYDOWN } press when EditOf(press.Key, press.Modifiers) is { } edit:
                Input.FeedStroke(new Stroke(edit));
                break;
            case { Kind: SDL_KEYDOWN, KeyRepeats: 0 } press when KeyOf(press.Key) is { } key:
                Input.FeedKey(key);
                break;
            case { Kind: SDL_TEXTEDITING or SDL_TEXTINPUT }:
                string letters = Marshal.PtrToStringUTF8((nint)(&next->FirstLetter)) ?? "";
                var stroke = new Stroke(next->Kind == SDL_TEXTINPUT ? Edit.Insert : Edit.Compose, letters);
                // Signs held back go in ahead of this text, which keeps the order of typing.
                Feed(returned.TakeBefore(stroke));
                Input.FeedStroke(stroke);
                break;
            case { Kind: SDL_SYSWMEVENT } when next->SystemMessage->X.Kind == ReturnedKeys.KeyPress:
                returned.NotePress(ReturnedKeys.SignOf(&next->SystemMessage->X));
                break;
        }
    }

    private static void Feed(string signs)
    {
        foreach (char sign in signs)
        {
            // Value cannot fail, as KeyOf knows both signs; another sign added here needs a case
            // there too.
            if (sign is '\r' or '\t')
                Input.FeedKey(KeyOf(sign)!.Value);
            else
                Input.FeedStroke(EditOf(sign) is { } edit ? new Stroke(edit) : new Stroke(Edit.Insert, $"{sign}"));
        }
    }

    /// <summary>
    /// F3 has place 60, so it becomes Key.F1 + 2; this needs F1 to F7 to follow one another in Key
    /// as well.
    /// </summary>
    private static Key? KeyOf(int code) => code switch
    {
        '\e' => Key.Back,
        '\r' or SDLK_KP_ENTER => Key.Return,
        '\t' => Key.Tab,
        '`' => Key.BackQuote,
        'r' => Key.R,
        >= SDLK_F1 and <= SDLK_F7 => Key.F1 + (code - SDLK_F1),
        SDLK_F12 => Key.Log,
        _ => null,
    };

    /// <summary>
    /// Signs from Feed come without modifiers, so a 'v' among them is inserted as a letter and
    /// never pastes.
    /// </summary>
    private static Edit? EditOf(int code, int modifiers = 0) => code switch
    {
        '\b' => Edit.Backspace,
        '\x7F' => Edit.Delete,
        'v' when (modifiers & (KMOD_CTRL | KMOD_GUI)) != 0 => Edit.Paste,
        SDLK_LEFT or ReturnedKeys.XK_Left => Edit.Left,
        SDLK_RIGHT or ReturnedKeys.XK_Right => Edit.Right,
        SDLK_HOME or ReturnedKeys.XK_Home => Edit.Home,
        SDLK_END or ReturnedKeys.XK_End => Edit.End,
        _ => null,
    };
}
