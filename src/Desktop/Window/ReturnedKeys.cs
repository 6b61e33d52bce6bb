using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Quorvan.Desktop.Sdl;

namespace Quorvan.Desktop;

/// <summary>
/// Keys that an input method on X11 takes and gives back unused. That of IBus for Hangul does so with every key but its letters, and SDL
/// does not listen: spaces, digits, signs, Return and Backspace would be lost. Whether the input method has used a key shows in what it
/// sends next: a composition, a finished syllable or nothing.
/// </summary>
public sealed unsafe partial class ReturnedKeys
{
    /// <summary>Stands for a key that input methods use, such as a letter.</summary>
    public const char Used = '\0';

    /// <summary>X's symbols of the keys that move the cursor. Here they stand for these keys among the signs.</summary>
    internal const char XK_Home = '\uFF50', XK_Left = '\uFF51', XK_Right = '\uFF53', XK_End = '\uFF57';

    internal const int KeyPress = 2;

    private const uint ShiftMask = 1, ControlMask = 4, OtherModifiers = ControlMask | 8 | 64;

    /// <summary>The keys that the input method has not answered yet, each as the sign that it types.</summary>
    private string taken = "";

    private bool isComposing, hasEndedSyllable;

    /// <summary>SDL then tells of every event of X. Each text field begins without a composition.</summary>
    public void Listen(bool isOn)
    {
        isComposing = false;
        if (!OperatingSystem.IsLinux())
            return;

        SDL_EventState(SDL_EventType.SDL_SYSWMEVENT, isOn ? SDL_ENABLE : 0);
        SDL_DelEventWatch(&FollowControl, 0);
        if (isOn)
            SDL_AddEventWatch(&FollowControl, 0);
    }

    public void NotePress(char sign) => taken += sign == '\b' && (isComposing || taken.Contains(Used)) ? Used : sign;

    /// <summary>The latest key has not gone to an input method.</summary>
    public void NoteUntaken() => taken = taken[..^Math.Min(taken.Length, 1)];

    /// <summary>The signs of the keys that have come back before these letters.</summary>
    public string TakeBefore(Stroke letters)
    {
        bool isComposition = letters is { Edit: Edit.Compose, Letters: not "" };
        int used = taken.IndexOf(Used);
        string returned = hasEndedSyllable || (isComposition && used > 0) ? Take(used < 0 ? taken.Length : used) : "";
        hasEndedSyllable = letters is { Edit: Edit.Insert, Letters: [.., var last] } && IsHangul(last);
        if (letters.Edit == Edit.Compose)
            isComposing = isComposition;
        if (isComposition || (letters.Edit == Edit.Insert && !hasEndedSyllable))
            Take(Math.Min(taken.Length, 1));
        return returned;
    }

    /// <summary>The rest, once the input method has sent all that it had to say.</summary>
    public string TakeRest()
    {
        hasEndedSyllable = false;
        return Take(taken.Length).Replace($"{Used}", "");
    }

    /// <param name="press">An event of X that tells of a key.</param>
    internal static char SignOf(XKeyEvent* press)
    {
        byte sign;
        nint symbol;
        bool isSign = XLookupString(press, &sign, 1, &symbol, 0) == 1 && (press->Modifiers & OtherModifiers) == 0;
        if (symbol is XK_Home or XK_Left or XK_Right or XK_End)
            return (char)symbol;

        // Shift and the space bar change between Hangul and Latin letters, and Escape is never given back.
        bool isCommand = sign == '\e' || (sign == ' ' && (press->Modifiers & ShiftMask) != 0);
        return isSign && !isCommand && !char.IsAsciiLetter((char)sign) ? (char)sign : Used;
    }

    /// <summary>
    /// Runs before the input method gets the key. Of a Ctrl that it has given back SDL knows nothing, and Ctrl+V would type a letter.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int FollowControl(nint data, SDL_Event* next)
    {
        if (next->Kind == SDL_EventType.SDL_SYSWMEVENT && next->SystemMessage->X.Kind == KeyPress)
        {
            bool isHeld = (next->SystemMessage->X.Modifiers & ControlMask) != 0;
            SDL_SetModState(SDL_GetModState() & ~KMOD_CTRL | (isHeld ? KMOD_LCTRL : 0));
        }

        return 1;
    }

    private static bool IsHangul(char letter) =>
        letter is (>= '\u1100' and <= '\u11FF') or (>= '\u3130' and <= '\u318F') or (>= '\uAC00' and <= '\uD7A3');

    private string Take(int count)
    {
        string signs = taken[..count];
        taken = taken[count..];
        return signs;
    }

    [LibraryImport("libX11.so.6")]
    private static partial int XLookupString(XKeyEvent* press, byte* signs, int length, nint* symbol, nint state);
}
