using System.Text.RegularExpressions;

namespace Quorvan.Desktop;

/// <summary>The system's own box for a sentence. It needs neither assets nor OpenGL, and without a display it does nothing.</summary>
internal static class MessageBox
{
    private const uint SDL_MESSAGEBOX_ERROR = 0x10;

    /// <summary>Returns when the box is closed.</summary>
    public static void Show(string message)
    {
        // Not every system breaks long lines by itself.
        string lines = Regex.Replace(message, @"(.{1,70})(?: |$)", "$1\n").TrimEnd();
        try
        {
            Sdl.SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, "Quorvan", lines, 0);
        }
        catch (DllNotFoundException)
        {
            // The window library is what is missing; the console has the sentence.
        }
    }
}
