using System.Drawing;

namespace Quorvan.Desktop;

/// <summary>Where the window stood last time. It has a file of its own, because wiping an account empties the preferences.</summary>
internal sealed class WindowPlace(string? folder)
{
    public const int LeastWidth = 180, LeastHeight = 320;

    private const int TitleBarHeight = 48;

    /// <summary>Half the size of the designs.</summary>
    public static readonly (int Width, int Height) UsualSize = (540, 960);

    private readonly string? file = folder is null ? null : Path.Combine(folder, "window.txt");

    /// <summary>The remembered size; at a first start the usual one, or less on a low display.</summary>
    public static (int Width, int Height) SizeFor(Rectangle? remembered)
    {
        int height = Math.Clamp(Displays().FirstOrDefault().Height - TitleBarHeight, LeastHeight, UsualSize.Height);
        return remembered is { } place ? (place.Width, place.Height) : (height * 9 / 16, height);
    }

    /// <summary>Null if nothing is remembered, or if the window would open on a display that is no longer there.</summary>
    public Rectangle? Recall()
    {
        try
        {
            int[] numbers = File.Exists(file) ? Array.ConvertAll(File.ReadAllText(file).Split(' '), int.Parse) : [];
            if (numbers is not [var x, var y, var width, var height])
                return null;

            var place = new Rectangle(x, y, Math.Max(width, LeastWidth), Math.Max(height, LeastHeight));
            return Displays().Exists(display => display.Contains(place.X + place.Width / 2, place.Y + place.Height / 2)) ? place : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or FormatException or OverflowException)
        {
            return null;
        }
    }

    public void Remember(Rectangle place)
    {
        try
        {
            if (file is not null)
                File.WriteAllText(file, $"{place.X} {place.Y} {place.Width} {place.Height}");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Could not remember the window's place: {failure.Message}");
        }
    }

    private static unsafe List<Rectangle> Displays() => [.. Enumerable.Range(0, Sdl.SDL_GetNumVideoDisplays()).Select(display =>
    {
        Rectangle bounds = default;
        Sdl.SDL_GetDisplayUsableBounds(display, &bounds);
        return bounds;
    })];
}
