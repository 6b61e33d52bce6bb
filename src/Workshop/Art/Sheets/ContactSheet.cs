/*
 * Serves the preview command. Run reads the options, has the painters paint, keeps the pictures
 * that match and reports problems; Save then arranges them in a grid, with Show drawing one cell
 * and Png turning the whole into bytes. Pictures come straight from PictureMaker.Collect, so no
 * page is packed or shipped.
 */
using System.IO.Enumeration;
using SkiaSharp;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>Pictures side by side with their names, as a PNG to judge them by.</summary>
/// <param name="Cell">The side of the square that each picture is fitted into, in pixels.</param>
/// <param name="ShowsSmall">Adds each at half size and as a black shape of 64 pixels.</param>
public sealed record ContactSheet(int Cell = 160, bool ShowsSmall = false, string Ground = Plum2)
{
    public const string Usage = "preview PATTERN[,PATTERN] OUT.png [--cell PIXELS] [--small] [--light]";

    private const int PageWidth = 1800, Gap = 12, LabelHeight = 24, ShapeSize = 64;

    /// <summary>A pattern with * and ? is tried on each picture's name, its atlas, "atlas/name" and its painter's class name.</summary>
    public static int Run(string root, string patterns, string file, string[] options)
    {
        // Only the word after "--cell" is parsed, since the query is lazy. Without the option, or
        // with nothing after it, the cell is 160; a word that is no number throws.
        int cell = options.SkipWhile(option => option != "--cell").Skip(1).Select(int.Parse).FirstOrDefault(160);
        var sheet = new ContactSheet(cell, options.Contains("--small"), options.Contains("--light") ? "#F5CF94" : Plum2);
        var bench = new Workbench(root, "");
        // Painters are collected one by one to have the class name at hand for matching. Names are
        // therefore compared only within one painter, and a clash between two is not reported
        // here. ToList makes the painting happen before the problems are read.
        var pictures = AssetBuild.All<IPainter>().SelectMany(painter => PictureMaker.Collect(bench, [painter])
            .Where(picture => Matches(picture.Name, picture.Atlas, $"{picture.Atlas}/{picture.Name}", painter.GetType().Name))).ToList();

        foreach (var problem in bench.Problems)
            Console.Error.WriteLine(problem);
        Console.WriteLine($"{pictures.Count} pictures match '{patterns}'.");
        // Save needs at least one picture, as its Clamp throws when the upper bound is 0.
        if (pictures.Count == 0)
            return 1;

        sheet.Save(pictures, file);
        return 0;

        bool Matches(params string[] names) =>
            patterns.Split(',').Any(pattern => names.Any(name => FileSystemName.MatchesSimpleExpression(pattern, name)));
    }

    public static byte[] Png(Drawing drawing, int width, int height)
    {
        using var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        drawing.Draw(canvas);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    public void Save(IReadOnlyList<Picture> pictures, string file)
    {
        // With a cell of 160 the steps are 172 and 196, so a page has 10 columns; 25 pictures need
        // 3 rows and give 1732 x 600 pixels.
        int stepX = Cell + Gap + (ShowsSmall ? Math.Max(Cell / 2, ShapeSize) + Gap : 0), stepY = Cell + LabelHeight + Gap;
        int columns = Math.Clamp(PageWidth / stepX, 1, pictures.Count);
        int width = columns * stepX + Gap, height = (pictures.Count + columns - 1) / columns * stepY + Gap;
        var cells = Repeat(pictures.Count, i => Show(pictures[i], stepX - Gap).At(Gap + i % columns * stepX, Gap + i / columns * stepY));
        File.WriteAllBytes(file, Png(Fill(RoundBox(0, 0, width, height), Ground) + cells, width, height));
    }

    private Drawing Show(Picture picture, int width)
    {
        var drawing = picture.Drawing;
        // The invisible fill makes the drawing as large as its box, so empty margins count when it
        // is fitted. The second condition is always true and only names the frame.
        if (picture.Box is { } box && RoundBox(box.X, box.Y, box.Width, box.Height) is var frame)
            drawing = (Fill(frame, "#00000000") + drawing).Clipped(frame);

        // Long names shrink to the cell: one that measures 320 at size 16 gets size 8 in a room of
        // 160.
        double labelSize = Math.Min(16, 16 * width / WidthOf(picture.Name, 16));
        var cell = drawing.FittedTo(new Area(0, 0, Cell, Cell))
            + Lettering(width / 2.0, Cell + LabelHeight / 2, picture.Name, labelSize, Oklab.Of(Ground).L > .6 ? Wine : Lilac);
        var corner = new Area(Cell + Gap, Cell - ShapeSize, ShapeSize, ShapeSize);
        return !ShowsSmall ? cell : cell + drawing.FittedTo(new Area(Cell + Gap, 0, Cell / 2, Cell / 2))
            + Fill(RoundBox(corner.X - 3, corner.Y - 3, ShapeSize + 6, ShapeSize + 6, 6), Cream) + drawing.FittedTo(corner)
                .Tinted("#000000");
    }
}
