using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>The few calls of the window library that the framework above it does not pass on.</summary>
internal static unsafe partial class Sdl
{
    public const uint MinimisedFlag = 0x40, MaximisedFlag = 0x80;

    private const string Library = "SDL2";

    static Sdl()
    {
        string file = OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";
        NativeLibrary.SetDllImportResolver(
            typeof(Sdl).Assembly,
            (name, _, _) => name == Library ? NativeLibrary.Load(file, typeof(Microsoft.Xna.Framework.Game).Assembly, null) : 0);
    }

    /// <summary>False where no display answered and the library has fallen back to drawing unseen.</summary>
    public static bool HasDisplay => Marshal.PtrToStringUTF8(SDL_GetCurrentVideoDriver()) is not (null or "offscreen" or "dummy");

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SDL_SetHint(string name, string value);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SDL_ShowSimpleMessageBox(uint flags, string title, string message, nint window);

    [LibraryImport(Library)]
    public static partial void SDL_AddEventWatch(delegate* unmanaged[Cdecl]<void*, Event*, int> watch, void* data);

    [LibraryImport(Library)]
    public static partial uint SDL_GetWindowFlags(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowMinimumSize(nint window, int width, int height);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowIcon(nint window, nint surface);

    [LibraryImport(Library)]
    public static partial nint SDL_CreateRGBSurfaceFrom(
        void* pixels, int width, int height, int depth, int pitch, uint r, uint g, uint b, uint a);

    [LibraryImport(Library)]
    public static partial void SDL_FreeSurface(nint surface);

    [LibraryImport(Library)]
    public static partial int SDL_GetNumVideoDisplays();

    [LibraryImport(Library)]
    public static partial int SDL_GetDisplayUsableBounds(int display, Microsoft.Xna.Framework.Rectangle* bounds);

    [LibraryImport(Library)]
    public static partial void SDL_EnableScreenSaver();

    [LibraryImport(Library)]
    public static partial void SDL_DisableScreenSaver();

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

    public enum EventKind : uint { KeyDown = 0x300, Text = 0x303, MouseMove = 0x400, MouseDown, MouseUp, MouseWheel }

    /// <summary>The members that we read of the library's union of all events.</summary>
    [StructLayout(LayoutKind.Explicit)]
    public readonly struct Event
    {
        [FieldOffset(0)] public readonly EventKind Kind;
        [FieldOffset(12)] public readonly byte FirstLetter;
        [FieldOffset(13)] public readonly byte KeyRepeats;
        [FieldOffset(16)] public readonly byte Button;
        [FieldOffset(20)] public readonly int Key;
        [FieldOffset(20)] public readonly int X;
        [FieldOffset(24)] public readonly int Y;
        [FieldOffset(24)] public readonly ushort Modifiers;
        [FieldOffset(32)] public readonly float WheelNotches;
    }
}
