using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Quorvan.Desktop;

/// <summary>The system's own box for a text. It needs neither assets nor OpenGL, and without a display it does nothing.</summary>
internal static partial class MessageBox
{
    private const string Title = "Quorvan";
    private const uint SDL_MESSAGEBOX_ERROR = 0x10, MB_ICONERROR = 0x10;

    /// <summary>Returns when the box is closed.</summary>
    public static void Show(string message, bool isError = true)
    {
        // A program that was started inside an archive has no window library beside it.
        if (OperatingSystem.IsWindows())
        {
            MessageBoxW(0, message, Title, isError ? MB_ICONERROR : 0);
            return;
        }

        // Not every system breaks long lines by itself.
        string lines = Regex.Replace(message, @"(.{1,70})(?: |$)", "$1\n").TrimEnd();
        try
        {
            Sdl.SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, Title, lines, 0);
        }
        catch (DllNotFoundException)
        {
            // The window library is what is missing; the console has the sentence.
        }
    }

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint kind);
}
