/*
 * Renders matching figures into one PNG by recording draw calls first and rasterising them at the
 * end. Run parses the data of each match, then hands the list to LineUp or Strips, which put data,
 * skin or pose on the one shared view. Draw sets the canvas transform and lets the view draw into
 * this object, which receives the quads back in DrawQuad. Both layouts return the height they
 * used, and Save needs it to size the bitmap. Save also ends the recording, so it comes last and
 * runs once.
 */
using System.IO.Enumeration;
using SkiaSharp;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>Built figures as a PNG, posed by the game's own player: a line-up with black shapes, or film strips of animations.</summary>
public sealed class FigurePreview : ISurface, IDisposable
{
    public const string Usage = "figures PATTERN[,PATTERN] OUT.png [--play ANIMATION[,ANIMATION]|all] [--cell PIXELS] [--hold SPRITE]";

    private const int PageWidth = 1800, ShapeSize = 64, LabelHeight = 26;
    private const string Paper = "#FBE3BE";

    private readonly HeadlessHost host = new();
    private readonly Dictionary<TexturePage, SKImage> images = [];
    private readonly SKPictureRecorder recorder = new();
    private readonly SKCanvas canvas;
    private readonly SkeletonView view;
    private readonly int cell;
    /// <summary>
    /// Passes the wish for a black shape from Draw to DrawQuad, because the view's own draw call
    /// between them has no room for it.
    /// </summary>
    private bool isBlack;

    private FigurePreview(int cell)
    {
        this.cell = cell;
        // The final height is unknown until the layout is done, so recording starts on a very tall
        // area and Save cuts the page to the height really used.
        canvas = recorder.BeginRecording(new SKRect(0, 0, PageWidth, short.MaxValue));
        view = new Node("Figure", Scenes.Root).Add<SkeletonView>();
    }

    /// <summary>
    /// A cell wider than the page still gives one column, which keeps the divisions by this number
    /// valid. Cells of 360 give 5 columns, cells of 200 give 9.
    /// </summary>
    private int Columns => Math.Max(1, PageWidth / cell);

    /// <summary>A pattern with * and ? is tried on the name of each figure and on the class name of its painter.</summary>
    public static int Run(string patterns, string file, string[] options)
    {
        // Gives the argument after the first one equal to the name, or null when the option is
        // missing or stands last.
        string? Option(string name) => options.SkipWhile(option => option != name).Skip(1).FirstOrDefault();
        bool Matches(string name) => patterns.Split(',').Any(pattern => FileSystemName.MatchesSimpleExpression(pattern, name));

        // Only the name of a matching figure goes on from here: the data shown is parsed under the
        // key made from it.
        var figures = AssetBuild.All<FigurePainter>()
            .SelectMany(painter => painter.Figures().Where(figure => Matches(figure.Name) || Matches(painter.GetType().Name)))
            .Select(figure => SkeletonData.Parse(figure.Name + SkeletonData.KeyEnding)).ToList();
        Console.WriteLine($"{figures.Count} figures match '{patterns}'.");
        if (figures.Count == 0)
            return 1;

        string? animations = Option("--play");
        int usualCell = animations is null ? 360 : 200;
        // A --cell that is missing, unreadable, zero or negative falls back to the usual size.
        using var preview = new FigurePreview(int.TryParse(Option("--cell"), out int cell) && cell > 0 ? cell : usualCell);
        preview.view.AttachPicture("weapon", Sprites.Find(Option("--hold") ?? ""));
        preview.Save(animations is null ? preview.LineUp(figures) : preview.Strips(figures, animations), file);
        return 0;
    }

    public void DrawQuad(TexturePage page, in Corner a, in Corner b, in Corner c, in Corner d, in Paint paint)
    {
        // A texture page is read back once and kept for later quads; the images belong to the
        // dictionary until Dispose.
        if (!images.TryGetValue(page, out var image))
            images[page] = image = SKImage.FromPixelCopy(new SKImageInfo(page.Width, page.Height, SKColorType.Rgba8888), page.ReadPixels());

        // The two edges from a span the quad, and the matrix below maps the unit square onto it:
        // (0,0) to a, (1,0) to b, (0,1) to d. Corner c gives only its texture coordinates, so the
        // quad has to be a parallelogram.
        Vector2 across = b.Position - a.Position, down = d.Position - a.Position;
        // Fifteen zeros wipe red, green and blue, and the last row makes alpha 8a - 6. Alpha up to
        // .75 vanishes and .875 or more is solid, so faint shadows drop out of the black shape.
        using var ink = new SKPaint { ColorFilter = isBlack ? SKColorFilter.CreateColorMatrix([.. new float[15], 0, 0, 0, 8, -6]) : null };
        var source = new SKRect(a.Uv.X * page.Width, a.Uv.Y * page.Height, c.Uv.X * page.Width, c.Uv.Y * page.Height);
        canvas.Save();
        canvas.Concat(new SKMatrix(across.X, down.X, a.Position.X, across.Y, down.Y, a.Position.Y, 0, 0, 1));
        canvas.DrawImage(image, source, new SKRect(0, 0, 1, 1), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), ink);
        canvas.Restore();
    }

    /// <summary>
    /// Only quads reach the picture: text and clips from the view are ignored, and captions go
    /// straight to the canvas through Label.
    /// </summary>
    public void DrawText(ReadOnlySpan<char> text, in TextStyle style, in Matrix3x2 place) { }

    public void PushClip(Rect box) { }

    public void PopClip() { }

    public void Dispose()
    {
        foreach (var image in images.Values)
            image.Dispose();
        recorder.Dispose();
        host.Dispose();
    }

    private int LineUp(List<SkeletonData> figures)
    {
        // The first skin is left out when there are others, so three skins give two looks and a
        // single skin gives one. The caption names the skin only above two, when a figure has
        // several looks.
        var looks = figures.SelectMany(data => data.Skins.Skip(data.Skins.Count > 1 ? 1 : 0).Select(skin => (data, skin))).ToList();
        int step = cell + ShapeSize + LabelHeight;
        foreach (var (index, (data, skin)) in looks.Index())
        {
            var (x, y) = (index % Columns * cell, index / Columns * step);
            view.Data = data;
            view.Skin = skin;
            var bounds = view.Bounds;
            Draw(bounds, new Area(x + 8, y + 8, cell - 16, cell - 16));
            // Two small copies, one coloured and one black, stand under the big one, 6 pixels
            // either side of the cell's middle.
            Draw(bounds, new Area(x + cell / 2 - ShapeSize - 6, y + cell, ShapeSize, ShapeSize));
            Draw(bounds, new Area(x + cell / 2 + 6, y + cell, ShapeSize, ShapeSize), black: true);
            Label(x + cell / 2, y + step, data.Skins.Count > 2 ? $"{Name(data)} {skin}" : Name(data), .5);
        }

        // Rounds up to whole rows: 6 looks in 5 columns make (6 + 4) / 5 = 2 rows.
        return (looks.Count + Columns - 1) / Columns * step;
    }

    private int Strips(List<SkeletonData> figures, string animations)
    {
        int y = 0;
        foreach (var data in figures)
        {
            // Names the figure lacks are filtered out, which is why the lookup below can rule out
            // null.
            foreach (string name in animations == "all" ? data.AnimationNames : animations.Split(',').Where(data.HasAnimation))
            {
                var animation = data.FindAnimation(name)!;
                // A loop ends where it began, so its end is not shown twice; other animations
                // reach their last pose. Over 1.8 s and 9 columns a loop steps by .2 to 1.6, the
                // others by .225 to 1.8.
                float Moment(int frame) => animation.Duration * frame / Math.Max(1, animation.IsLoop ? Columns : Columns - 1);
                // A first pass over the poses joins their bounds, so that one scale and one ground
                // line serve the whole strip and movement stays visible.
                var bounds = Enumerable.Range(0, Columns).Select(frame => Pose(data, name, Moment(frame))).Aggregate((a, b) => a.Union(b));

                Label(8, y += LabelHeight, $"{Name(data)}: {name}, {animation.Duration} s", 0);
                for (int frame = 0; frame < Columns; frame++)
                {
                    // The view holds just the latest pose, so each frame is posed again before it
                    // is drawn.
                    Pose(data, name, Moment(frame));
                    Draw(bounds, new Area(frame * cell, y, cell, cell));
                }

                y += cell;
            }
        }

        return y;
    }

    private static string Name(SkeletonData data) => data.Key[..^SkeletonData.KeyEnding.Length];

    /// <summary>
    /// The bounds are read last, since they depend on the data and the pose set before.
    /// </summary>
    private Rect Pose(SkeletonData data, string animation, float time)
    {
        view.Data = data;
        view.Play(0, animation);
        view.Advance(time);
        return view.Bounds;
    }

    private void Label(double x, double bottom, string text, double anchor) =>
        Lettering(x, bottom - LabelHeight / 2, text, 18, Wine, anchor: anchor).Draw(canvas);

    /// <summary>
    /// Fits the bounds by the tighter side, centred and standing on the bottom edge: 100 by 200
    /// into 344 by 344 scales by 1.72. The negative vertical scale turns the figure's upward axis
    /// into the canvas's downward one.
    /// </summary>
    private void Draw(Rect bounds, Area into, bool black = false)
    {
        float scale = (float)Math.Min(into.Width / bounds.Width, into.Height / bounds.Height);
        isBlack = black;
        canvas.Save();
        canvas.Translate((float)into.MiddleX - bounds.Center.X * scale, (float)into.Bottom + bounds.Min.Y * scale);
        canvas.Scale(scale, -scale);
        view.Draw(this, new DrawState(1 / Sprite.UnitsPerWorldUnit, Alpha: 1));
        canvas.Restore();
    }

    private void Save(int height, string file)
    {
        using var picture = recorder.EndRecording();
        // The height is at least 1 because strips without a matching animation return 0, and a
        // bitmap needs a row.
        using var bitmap = new SKBitmap(Columns * cell, Math.Max(1, height));
        using var page = new SKCanvas(bitmap);
        page.Clear(SKColor.Parse(Paper));
        page.DrawPicture(picture);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, png.ToArray());
    }
}
