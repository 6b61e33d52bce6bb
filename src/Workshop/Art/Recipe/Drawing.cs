/*
 * Builds pictures as trees whose nodes wrap other drawings, and draws them with Skia. The public
 * methods change nothing; they return a new node around this one, so a drawing can be shared
 * between pictures. Draw walks down the tree and sets matrix, clip or layer on the canvas along
 * the way, until a Mark paints its path. Measure takes the same way with a matrix in hand and
 * returns boxes. Fingerprints are made on construction from those of the children, so drawings can
 * be compared without painting them.
 */
using SkiaSharp;

namespace Quorvan.Workshop;

/// <summary>A picture as an unchangeable tree of filled shapes; y counts downward. <c>a + b</c> lays b over a.</summary>
public abstract class Drawing
{
    /// <summary>
    /// A node passes in a hash of its children and of every setting that changes its pixels. A
    /// setting left out would give two different pictures the same fingerprint.
    /// </summary>
    private protected Drawing(Fingerprint fingerprint) => Fingerprint = fingerprint;

    public Fingerprint Fingerprint { get; }

    /// <summary>A box that holds all of it, outlines included; a little generous around turned pieces.</summary>
    public Area Bounds => Area.Of(Measure(SKMatrix.Identity));

    /// <summary>
    /// Either side may be null, which lets optional pieces be added without a check, as Lettering
    /// does with its outline.
    /// </summary>
    public static Drawing operator +(Drawing? below, Drawing? above) => Recipe.Group(below, above);

    /// <summary>Scaled, then turned clockwise by degrees, then moved.</summary>
    public Drawing At(double x, double y, double scale = 1, double turn = 0, bool flip = false) =>
        new Placed(this, Recipe.Placing(x, y, flip ? -scale : scale, scale, turn));

    /// <summary>Turned clockwise by degrees around a point.</summary>
    public Drawing Turned(double degrees, double x = 0, double y = 0) =>
        new Placed(this, SKMatrix.CreateRotationDegrees((float)degrees, (float)x, (float)y));

    public Drawing Scaled(double both) => Scaled(both, both);

    /// <summary>
    /// Scales around the origin, not around the drawing's middle, so a piece that lies off the
    /// origin also moves.
    /// </summary>
    public Drawing Scaled(double x, double y) => new Placed(this, Recipe.Placing(0, 0, x, y, 0));

    /// <summary>As large as fits into the box, and in its middle.</summary>
    public Drawing FittedTo(Area box) => new Fitted(this, box);

    public Drawing Clipped(Shape to) => new Cut(this, to, SKClipOperation.Intersect);

    public Drawing Without(Shape hole) => new Cut(this, hole, SKClipOperation.Difference);

    /// <summary>See-through as a whole: its pieces do not show through each other.</summary>
    public Drawing Faded(double opacity) => new Layer(this, opacity, 0, "");

    /// <summary>For light and mist; figures stay crisp.</summary>
    public Drawing Blurred(double radius) => new Layer(this, 1, radius, "");

    /// <summary>Washed with a colour as strongly as the colour's alpha says; an opaque one leaves the silhouette.</summary>
    public Drawing Tinted(string colour) => new Layer(this, 1, 0, colour);

    /// <summary>
    /// An implementation leaves the canvas' matrix and clip as it found them, since the next piece
    /// of a pile is drawn on the same canvas.
    /// </summary>
    public abstract void Draw(SKCanvas canvas);

    /// <summary>
    /// The matrix leads from this drawing's coordinates to the caller's. Handing it down keeps
    /// boxes tight: a square of 10 turned twice by 45 degrees stays 10 wide, where boxing after
    /// each turn would give 20.
    /// </summary>
    internal abstract SKRect Measure(SKMatrix place);

    /// <summary>A shape filled, or with a width drawn along.</summary>
    internal sealed class Mark(Shape shape, Ink ink, double opacity, double width, (double On, double Off) dash)
        : Drawing(shape.Fingerprint.With(ink.Fingerprint).With(opacity, width, dash.On, dash.Off))
    {
        /// <summary>
        /// Stands for the endless area of an inverse fill, which paints outside its path; a clip
        /// further up cuts it to size.
        /// </summary>
        private static readonly SKRect Everywhere = new(-1e5f, -1e5f, 1e5f, 1e5f);

        public override void Draw(SKCanvas canvas)
        {
            using var paint = width > 0 ? Shape.Pen(width) : new SKPaint();
            using var dashes = dash.Off > 0 ? SKPathEffect.CreateDash([(float)dash.On, (float)dash.Off], 0) : null;
            paint.PathEffect = dashes;
            ink.Load(paint, shape.Path, opacity);
            canvas.DrawPath(shape.Path, paint);
        }

        /// <summary>
        /// A stroke lies half on each side of its path, so a width of 6 adds 3 all around; a fill
        /// has width 0 and adds nothing.
        /// </summary>
        internal override SKRect Measure(SKMatrix place) => shape.Path.FillType >= SKPathFillType.InverseWinding
            ? Everywhere
            : place.MapRect(SKRect.Inflate(shape.Path.TightBounds, (float)width / 2, (float)width / 2));
    }

    /// <summary>
    /// Hashes the finished fingerprints of its pieces in order, so swapping two pieces changes the
    /// result.
    /// </summary>
    internal sealed class Pile(Drawing[] pieces)
        : Drawing(pieces.Aggregate(Fingerprint.Of("pile"), (sum, piece) => sum.With(piece.Fingerprint)))
    {
        public override void Draw(SKCanvas canvas)
        {
            foreach (var piece in Flattened())
                piece.Draw(canvas);
        }

        /// <summary>
        /// Empty boxes are dropped because one at the origin would stretch the union to there.
        /// DefaultIfEmpty keeps Aggregate from throwing when no box is left.
        /// </summary>
        internal override SKRect Measure(SKMatrix place) => Flattened()
            .Select(piece => piece.Measure(place)).Where(box => box.Width > 0 && box.Height > 0).DefaultIfEmpty().Aggregate(SKRect.Union);

        private Drawing[] Pieces => pieces;

        // Adding in a loop nests piles thousands deep, too deep for recursion.
        private IEnumerable<Drawing> Flattened()
        {
            Stack<Drawing> open = new([this]);
            while (open.TryPop(out var next))
            {
                // Pieces are pushed last to first, so the first is popped first: a, b, c come out
                // in that order, and c is painted on top.
                if (next is not Pile pile)
                    yield return next;
                else
                    for (int i = pile.Pieces.Length - 1; i >= 0; i--)
                        open.Push(pile.Pieces[i]);
            }
        }
    }

    private sealed class Placed(Drawing inner, SKMatrix m)
        : Drawing(inner.Fingerprint.With(m.ScaleX, m.SkewX, m.TransX, m.SkewY, m.ScaleY, m.TransY))
    {
        public override void Draw(SKCanvas canvas)
        {
            canvas.Save();
            canvas.Concat(m);
            inner.Draw(canvas);
            canvas.Restore();
        }

        /// <summary>
        /// PreConcat applies this node's own matrix first and the outer one after it, the same
        /// order as Concat in Draw.
        /// </summary>
        internal override SKRect Measure(SKMatrix place) => inner.Measure(place.PreConcat(m));
    }

    private sealed class Fitted(Drawing inner, Area box) : Drawing(inner.Fingerprint.With("fit").With(box.X, box.Y, box.Width, box.Height))
    {
        public override void Draw(SKCanvas canvas) => Fit().Draw(canvas);

        internal override SKRect Measure(SKMatrix place) => Fit().Measure(place);

        /// <summary>
        /// An inner box of 50 by 25 at the origin fitted to a centred 104 gets the scale min(2.08,
        /// 4.16) = 2.08 and moves to x = 0 - 25 * 2.08 = -52. A drawing without width keeps its
        /// size.
        /// </summary>
        private Drawing Fit()
        {
            var own = inner.Bounds;
            double scale = own.Width > 0 ? Math.Min(box.Width / own.Width, box.Height / own.Height) : 1;
            return inner.At(box.MiddleX - own.MiddleX * scale, box.MiddleY - own.MiddleY * scale, scale);
        }
    }

    private sealed class Cut(Drawing inner, Shape shape, SKClipOperation operation)
        : Drawing(inner.Fingerprint.With(shape.Fingerprint).With((int)operation))
    {
        public override void Draw(SKCanvas canvas)
        {
            canvas.Save();
            canvas.ClipPath(shape.Path, operation, antialias: true);
            inner.Draw(canvas);
            canvas.Restore();
        }

        /// <summary>
        /// A hole can only take away, so the inner box still holds everything; a clip also limits
        /// the box to its own shape.
        /// </summary>
        internal override SKRect Measure(SKMatrix place) => operation == SKClipOperation.Difference
            ? inner.Measure(place)
            : SKRect.Intersect(inner.Measure(place), place.MapRect(shape.Path.TightBounds));
    }

    private sealed class Layer(Drawing inner, double opacity, double blur, string wash)
        : Drawing(inner.Fingerprint.With(opacity, blur).With(wash))
    {
        public override void Draw(SKCanvas canvas)
        {
            using var soften = blur > 0 ? SKImageFilter.CreateBlur((float)blur, (float)blur) : null;
            // SrcATop keeps the drawing's own alpha, so the colour lands where something is
            // painted and not around it.
            using var tint = wash == "" ? null : SKColorFilter.CreateBlendMode(Ink.ToSkia(wash), SKBlendMode.SrcATop);
            using var paint = new SKPaint { ColorF = new SKColorF(1, 1, 1, (float)opacity), ImageFilter = soften, ColorFilter = tint };
            // The pieces are painted on a layer of their own, and Restore lays it down once with
            // opacity, blur and tint. The margin of 2 leaves room for softened edges.
            canvas.SaveLayer(SKRect.Inflate(Measure(SKMatrix.Identity), 2, 2), paint);
            inner.Draw(canvas);
            canvas.Restore();
        }

        /// <summary>
        /// The blur is added before mapping, so it grows with the placing: a radius of 4 adds 12 on
        /// each side, or 24 at double scale.
        /// </summary>
        internal override SKRect Measure(SKMatrix place) => blur > 0
            ? place.MapRect(SKRect.Inflate(inner.Measure(SKMatrix.Identity), (float)blur * 3, (float)blur * 3))
            : inner.Measure(place);
    }
}
