/*
 * Draws an image as pieces of its sprite. Draw mixes the tint, works out which part of the box is
 * filled and picks one way to lay out the sprite: fan, tiles, slices or a single piece, in that
 * order of precedence. Each way hands its pieces to a Brush, which turns shares of the sprite into
 * page coordinates and passes them to the surface. Shares count upward from the lower left corner,
 * while page coordinates count downward, so the Brush flips Y in one place.
 */
namespace Quorvan.Engine;

public sealed partial class Image
{
    private const float DarkShade = 0.45f;

    /// <summary>What is greyed leans to lilac: plain grey looks dead beside the colours of dusk.</summary>
    private static readonly Color GreyCast = new(0.74f, 0.68f, 0.84f, 1);

    public override void Draw(ISurface surface, in DrawState state)
    {
        var box = Box;
        // Past this point the box has a positive size, which the divisions in DrawSlices rely on.
        if (Sprite is null || Fill == 0 || Alpha <= 0 || box.Width <= 0 || box.Height <= 0)
            return;

        float shade = Look == ImageLook.Dark ? DarkShade : 1;
        var tint = Color * new Color(shade, shade, shade, state.Alpha);
        if (Look == ImageLook.Grey)
            tint *= Color.Lerp(Color.White, GreyCast, Greyness);
        // Dark also takes Greyness, so it loses colour as well as light.
        var paint = new Paint(tint, Look == ImageLook.Normal ? 0 : Greyness, Whiteness, IsAdditive: IsAdditive);
        // Tiles and slices are laid out anew in the filled part, so a sliced bar keeps both its
        // ends at any Fill. A plain sprite is cut instead: its shares shrink together with the
        // box.
        var part = Part(box, FilledShares());
        var brush = new Brush(surface, Sprite, part.Size, Node.ToWorld, paint);
        // A full turn needs no fan and goes on to the other cases, where FilledShares falls to its
        // default and gives the whole box.
        if (Fill < 1 && FillFrom >= FillFrom.Clockwise)
            DrawFan(brush, box);
        else if (IsTiled)
            DrawTiles(brush, part, Sprite.Size * PatternScale);
        else if (Sprite.Border != default)
            DrawSlices(brush, part, Sprite.Border, Sprite.Size);
        else
            brush.DrawPiece(part, FilledShares());
    }

    private static Rect Part(Rect box, Rect shares) => new(box.At(shares.Min), box.At(shares.Max));

    private void DrawTiles(in Brush brush, Rect box, Vector2 size)
    {
        // Starts one tile before the lower left corner, so that an offset from 0 to 1 leaves no
        // gap. With tiles of 64 and an offset of 0.25 the first begins at -48 and shows its last
        // 16 units.
        var start = box.Min + (TileOffset - Vector2.One) * size;
        for (var corner = start; corner.Y < box.Max.Y; corner = new Vector2(start.X, corner.Y + size.Y))
        {
            for (; corner.X < box.Max.X; corner.X += size.X)
            {
                // Tiles at the rim are cut, and their shares with them, so the pattern is not
                // squeezed. A tile wholly outside has no area, and the Brush skips it.
                var piece = box.Intersection(new Rect(corner, corner + size));
                brush.Draw(piece, new Rect((piece.Min - corner) / size, (piece.Max - corner) / size));
            }
        }
    }

    private Rect FilledShares() => FillFrom switch
    {
        FillFrom.Right => new Rect(new Vector2(1 - Fill, 0), Vector2.One),
        FillFrom.Bottom => new Rect(Vector2.Zero, new Vector2(1, Fill)),
        FillFrom.Top => new Rect(new Vector2(0, 1 - Fill), Vector2.One),
        _ => new Rect(Vector2.Zero, new Vector2(Fill, 1)),
    };

    private void DrawSlices(in Brush brush, Rect box, Edges border, Vector2 size)
    {
        Vector2 low = new(border.Left, border.Bottom), high = new(border.Right, border.Top);

        // In a box too small for them the corners shrink evenly, so that they stay round.
        var room = box.Size / (low + high);
        // With borders of 20 left and right, a box 30 wide gives a room of 0.75, so each corner
        // becomes 15 wide and the middle vanishes. A direction without borders divides by zero,
        // which gives infinity and sets no limit.
        float scale = Math.Min(PatternScale, Math.Min(room.X, room.Y));
        ReadOnlySpan<Vector2> places = [box.Min, box.Min + low * scale, box.Max - high * scale, box.Max];
        // Unlike the places, these cuts ignore the scale: shrunken corners still show the whole
        // corner of the sprite.
        ReadOnlySpan<Vector2> shares = [Vector2.Zero, low / size, Vector2.One - high / size, Vector2.One];
        for (int y = 0; y < 3; y++)
        {
            for (int x = 0; x < 3; x++)
                brush.DrawPiece(Slice(places, x, y), Slice(shares, x, y));
        }

        static Rect Slice(ReadOnlySpan<Vector2> cuts, int x, int y) => new(new(cuts[x].X, cuts[y].Y), new(cuts[x + 1].X, cuts[y + 1].Y));
    }

    /// <summary>One triangle for each eighth of the turn, from the middle to the edge of the box.</summary>
    private void DrawFan(in Brush brush, Rect box)
    {
        // The corners of the box lie at odd eighths, so no triangle cuts across one. A Fill of 0.3
        // gives three: to 0.125, to 0.25 and to 0.3.
        for (float from = 0; from < Fill; from += 0.125f)
            brush.DrawTriangle(box, new Vector2(0.5f), OnEdge(from), OnEdge(Math.Min(from + 0.125f, Fill)));

        Vector2 OnEdge(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * (FillFrom == FillFrom.Clockwise ? MathF.Tau : -MathF.Tau));
            // Dividing by the larger part pushes the point from the circle out to the square. Turn
            // 0 gives (0.5, 1), the middle of the top; clockwise, 0.125 gives the corner (1, 1).
            return new Vector2(0.5f) + new Vector2(sin, cos) / (2 * Math.Max(Math.Abs(sin), Math.Abs(cos)));
        }
    }

    /// <summary>Draws pieces of a sprite that are named by shares of it, (0, 0) being its lower left corner.</summary>
    /// <param name="size">Of all pieces together.</param>
    private readonly struct Brush(ISurface surface, Sprite sprite, Vector2 size, Matrix3x2 place, Paint paint)
    {
        public void Draw(Rect box, Rect shares)
        {
            // The upper edge of the piece has the smaller page Y, so the Y values swap to keep Min
            // below Max.
            var uv = new Rect(Uv(shares.Min with { Y = shares.Max.Y }), Uv(shares.Max with { Y = shares.Min.Y }));
            if (box is { Width: > 0, Height: > 0 })
                surface.Draw(sprite.Page, box, uv, place, paint);
        }

        /// <summary>Softens the edges of a turned sprite, but not where its pieces meet.</summary>
        public void DrawPiece(Rect box, Rect shares)
        {
            Draw(box, shares);
            // The product is zero when the sprite stands upright or at an exact quarter turn,
            // where its edges need no softening.
            if (place.M11 * place.M12 * place.M22 == 0)
                return;

            // Only a share of exactly 0 or 1 is an outer edge of the sprite. The cut edge of a
            // partly filled image therefore stays hard.
            if (shares.Min.X == 0)
                Soften(box, shares, Vector2.Zero, Vector2.UnitY, -Vector2.UnitX);
            if (shares.Max.X == 1)
                Soften(box, shares, Vector2.UnitX, Vector2.One, Vector2.UnitX);
            if (shares.Min.Y == 0)
                Soften(box, shares, Vector2.Zero, Vector2.UnitX, -Vector2.UnitY);
            if (shares.Max.Y == 1)
                Soften(box, shares, Vector2.UnitY, Vector2.One, Vector2.UnitY);
        }

        /// <summary>
        /// A triangle is a quad whose last corner is given twice.
        /// </summary>
        public void DrawTriangle(Rect box, Vector2 a, Vector2 b, Vector2 c) =>
            surface.DrawQuad(sprite.Page, At(box, a), At(box, b), At(box, c), At(box, c), paint);

        /// <summary>
        /// The corners belong to this piece, but the vector along the edge has the length of all
        /// pieces together. TransformNormal leaves out the translation, as these are directions and
        /// not points.
        /// </summary>
        private void Soften(Rect box, Rect shares, Vector2 from, Vector2 to, Vector2 outward) => surface.SoftenEdge(
            sprite.Page,
            new Corner(Vector2.Transform(box.At(from), place), Uv(shares.At(from))),
            new Corner(Vector2.Transform(box.At(to), place), Uv(shares.At(to))),
            Vector2.TransformNormal((to - from) * size, place),
            Vector2.TransformNormal(outward, place),
            paint);

        private Corner At(Rect box, Vector2 share) => new(Vector2.Transform(box.At(share), place), Uv(share));

        private Vector2 Uv(Vector2 share) => sprite.Uv.At(new Vector2(share.X, 1 - share.Y));
    }
}
