using System.Drawing;

namespace Quorvan.Desktop;

/// <summary>Where the window stood last time. It has a file of its own, because wiping an account empties the preferences.</summary>
public sealed class WindowPlace(string? folder)
{
    public const int LeastWidth = 180, LeastHeight = 320;

    private const int TitleBarHeight = 48;

    /// <summary>Half the size of the designs.</summary>
    public static readonly Size UsualSize = new(540, 960);

    private readonly string? file = folder is null ? null : Path.Combine(folder, "window.txt");

    /// <summary>For a first start: the usual size, or less on a low display.</summary>
    public static Size FirstSize => SizeWithin(Displays().FirstOrDefault(), UsualSize);

    /// <summary>Of the display that has the middle of the box, the part that no task bar covers.</summary>
    public static Rectangle? DisplayOf(Rectangle box)
    {
        var middle = new Point(box.X + box.Width / 2, box.Y + box.Height / 2);
        return Displays().Where(display => display.Contains(middle)).Cast<Rectangle?>().FirstOrDefault();
    }

    public static unsafe bool CoversDisplay(Rectangle box) => Enumerable.Range(0, Sdl.SDL_GetNumVideoDisplays()).Any(display =>
    {
        Rectangle bounds;
        return Sdl.SDL_GetDisplayBounds(display, &bounds) == 0 && box.Contains(bounds);
    });

    /// <summary>Shrinks what would not fit into a display's area together with its title bar, and keeps the proportions.</summary>
    public static Size SizeWithin(Rectangle area, Size wanted)
    {
        double share = Math.Min((double)area.Width / wanted.Width, (double)(area.Height - TitleBarHeight) / wanted.Height);
        return share >= 1 ? wanted : new Size(Shrink(wanted.Width, LeastWidth), Shrink(wanted.Height, LeastHeight));

        int Shrink(int side, int least) => Math.Max((int)Math.Round(side * share), least);
    }

    /// <summary>The corner at which a framed window lies in the area; of one that is too large, the title bar does.</summary>
    public static Point CornerWithin(Rectangle area, Rectangle framed) => new(
        Math.Max(Math.Min(framed.X, area.Right - framed.Width), area.X),
        Math.Max(Math.Min(framed.Y, area.Bottom - framed.Height), area.Y));

    /// <summary>Null if nothing is remembered, or if the window would open on a display that is no longer there.</summary>
    public Rectangle? Recall()
    {
        try
        {
            int[] numbers = File.Exists(file) ? Array.ConvertAll(File.ReadAllText(file).Split(' '), int.Parse) : [];
            if (numbers is not [var x, var y, var width, var height])
                return null;

            var place = new Rectangle(x, y, Math.Max(width, LeastWidth), Math.Max(height, LeastHeight));
            return DisplayOf(place) is { } display ? place with { Size = SizeWithin(display, place.Size) } : null;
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
            if (file is null)
                return;

            using var text = new StreamWriter(PrivateFile.Open(file, FileMode.Create));
            text.Write($"{place.X} {place.Y} {place.Width} {place.Height}");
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
