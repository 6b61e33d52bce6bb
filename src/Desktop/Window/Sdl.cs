using System.Drawing;
using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>The window library: this part has what concerns the program and the computer as a whole.</summary>
internal static unsafe partial class Sdl
{
    public const int SDL_ENABLE = 1;
    public const int KMOD_LCTRL = 0x0040, KMOD_CTRL = 0x00C0, KMOD_GUI = 0x0C00;

    private const string Library = "SDL2";

    private static readonly string LibraryFile =
        OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";

    static Sdl() => NativeLibrary.SetDllImportResolver(
        typeof(Sdl).Assembly, static (name, assembly, _) => name == Library ? NativeLibrary.Load(LibraryFile, assembly, null) : 0);

    /// <summary>False where no display answered and the library has fallen back to drawing unseen.</summary>
    public static bool HasDisplay => Marshal.PtrToStringUTF8(SDL_GetCurrentVideoDriver()) is not (null or "offscreen" or "dummy");

    /// <summary>Why the latest call has failed.</summary>
    public static string? Error => Marshal.PtrToStringUTF8(SDL_GetError());

    public static StartFailure Missing(DllNotFoundException cause) => new($"The game cannot use its file {LibraryFile}. "
        + (OperatingSystem.IsMacOS()
            ? $"macOS blocks what was downloaded until you type this into the Terminal: xattr -dr com.apple.quarantine \"{AppContext.BaseDirectory}\""
            : $"Build or unpack the game again. {cause.Message.Split('\n')[0]}"));

    [LibraryImport(Library)]
    public static partial int SDL_InitSubSystem(uint flags);

    [LibraryImport(Library)]
    public static partial void SDL_QuitSubSystem(uint flags);

    [LibraryImport(Library)]
    public static partial void SDL_Quit();

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SDL_SetHint(string name, string value);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SDL_ShowSimpleMessageBox(uint flags, string title, string message, nint window);

    [LibraryImport(Library)]
    public static partial int SDL_PollEvent(SDL_Event* next);

    [LibraryImport(Library)]
    public static partial byte SDL_EventState(SDL_EventType kind, int state);

    /// <param name="filter">Hears of each event at once, on the thread that it comes from; 0 keeps it out of the queue.</param>
    [LibraryImport(Library)]
    public static partial void SDL_SetEventFilter(delegate* unmanaged[Cdecl]<nint, SDL_Event*, int> filter, nint data);

    /// <param name="watch">Hears of each event at once, on the thread that it comes from.</param>
    [LibraryImport(Library)]
    public static partial void SDL_AddEventWatch(delegate* unmanaged[Cdecl]<nint, SDL_Event*, int> watch, nint data);

    [LibraryImport(Library)]
    public static partial void SDL_DelEventWatch(delegate* unmanaged[Cdecl]<nint, SDL_Event*, int> watch, nint data);

    [LibraryImport(Library)]
    public static partial int SDL_GetModState();

    [LibraryImport(Library)]
    public static partial void SDL_SetModState(int modifiers);

    [LibraryImport(Library)]
    public static partial void SDL_EnableScreenSaver();

    [LibraryImport(Library)]
    public static partial void SDL_DisableScreenSaver();

    [LibraryImport(Library)]
    public static partial int SDL_IsScreenSaverEnabled();

    [LibraryImport(Library)]
    public static partial nint SDL_GetClipboardText();

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SDL_SetClipboardText(string text);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SDL_OpenURL(string address);

    [LibraryImport(Library)]
    public static partial int SDL_GetPowerInfo(out int seconds, out int percent);

    /// <summary>A list that begins with the address of the first language's letters; the caller frees it.</summary>
    [LibraryImport(Library)]
    public static partial nint SDL_GetPreferredLocales();

    [LibraryImport(Library)]
    public static partial void SDL_free(nint memory);

    [LibraryImport(Library)]
    private static partial nint SDL_GetCurrentVideoDriver();

    [LibraryImport(Library)]
    private static partial nint SDL_GetError();

    [LibraryImport(Library)]
    public static partial void SDL_StartTextInput();

    [LibraryImport(Library)]
    public static partial void SDL_StopTextInput();

    [LibraryImport(Library)]
    public static partial void SDL_SetTextInputRect(Rectangle* place);

    public enum SDL_EventType : uint
    {
        SDL_QUIT = 0x100,
        SDL_SYSWMEVENT = 0x201,
        SDL_KEYDOWN = 0x300,
        SDL_TEXTEDITING = 0x302,
        SDL_TEXTINPUT,
        SDL_MOUSEMOTION = 0x400,
        SDL_MOUSEBUTTONDOWN,
        SDL_MOUSEBUTTONUP,
        SDL_MOUSEWHEEL,
    }

    /// <summary>The members that we read of the library's union of all events.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 56)]
    public readonly struct SDL_Event
    {
        [FieldOffset(0)] public readonly SDL_EventType Kind;
        [FieldOffset(8)] public readonly SDL_SysWMmsg* SystemMessage;
        [FieldOffset(12)] public readonly byte FirstLetter;
        [FieldOffset(13)] public readonly byte KeyRepeats;
        [FieldOffset(16)] public readonly byte Button;
        [FieldOffset(20)] public readonly int Key;
        [FieldOffset(20)] public readonly int X;
        [FieldOffset(24)] public readonly int Y;
        [FieldOffset(24)] public readonly ushort Modifiers;
        [FieldOffset(32)] public readonly float WheelNotches;
    }

    /// <summary>What the system has sent to the window: a message of Windows, or an event of X.</summary>
    [StructLayout(LayoutKind.Explicit)]
    public readonly struct SDL_SysWMmsg
    {
        [FieldOffset(8)] public readonly XKeyEvent X;
        [FieldOffset(16)] public readonly uint Kind;
        [FieldOffset(24)] public readonly nint Parameter;
    }

    /// <summary>The members that we read of X's event for a key; each of its events begins with the kind.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 96)]
    public readonly struct XKeyEvent
    {
        [FieldOffset(0)] public readonly int Kind;
        [FieldOffset(80)] public readonly uint Modifiers;
    }
}
