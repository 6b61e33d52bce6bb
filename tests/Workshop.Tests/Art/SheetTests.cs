/*
 * Follows pictures from packing to the finished sprite table. Draw sends them through a Sheet,
 * which hands its compressed pages to the dictionary, and then writes the table and reads it back,
 * so these tests cover the stored form too. PixelOf unpacks a page from that dictionary and looks
 * up a pixel by means of Offset. The last test reads the shipped sprites instead.
 */
using System.IO.Compression;
using Quorvan.Workshop;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Tests;

public sealed class SheetTests
{
    /// <summary>
    /// Four bytes in the order red, green, blue, alpha, read as a little-endian number, so the
    /// alpha is on top.
    /// </summary>
    private const uint Red = 0xFF0000FF, Clear = 0;

    /// <summary>
    /// Filled by Draw. The test class is created anew for each test, so it starts empty.
    /// </summary>
    private readonly Dictionary<string, byte[]> pages = [];

    [Fact]
    public void Hundreds_of_boxes_lie_tightly_on_their_pages_and_none_on_another()
    {
        var random = new Random(1);
        // One very wide and one very tall box join 500 random ones with sides from 8 to 259. The
        // fixed seed gives the same boxes on each run.
        List<(int Width, int Height)> sizes =
            [(3000, 40), (30, 2500), .. Enumerable.Range(0, 500).Select(_ => (random.Next(8, 260), random.Next(8, 260)))];

        var packed = Packer.Pack(sizes);

        Assert.Equal(Enumerable.Range(0, sizes.Count), packed.SelectMany(page => page.Spots).Select(spot => spot.Index).Order());
        foreach (var page in packed)
        {
            var boxes = page.Spots.Select(spot => new Area(spot.X, spot.Y, sizes[spot.Index].Width, sizes[spot.Index].Height)).ToList();
            Assert.All(boxes, box => Assert.True(box.Right <= page.Width && box.Bottom <= page.Height));
            // A box overlaps itself, so one match means no other. The strict comparisons let boxes
            // touch: one that ends at 8 does not overlap one that starts at 8.
            Assert.All(boxes, box =>
                Assert.Single(boxes, other => box.X < other.Right && other.X < box.Right && box.Y < other.Bottom && other.Y < box.Bottom));
        }

        Assert.InRange(sizes.Sum(size => size.Width * size.Height) / (double)packed.Sum(page => page.Width * page.Height), .8, 1);
    }

    [Fact]
    public void A_sprite_covers_what_was_painted_seen_from_its_origin_with_y_upward()
    {
        var arm = Draw(new Picture("Hero", "arm", Fill(RoundBox(10, -50, 20, 40), "#F00")) { Origin = (10, -20), Density = 2 })[0];

        // Seen from the origin at y -20, the top edge at -50 is 30 up and the bottom edge at -10
        // is 10 down. The extra half unit is one clear pixel at density 2, so the 40 red columns
        // are 1 to 40.
        Assert.Equal(new Rect(new Vector2(-.5f, -10.5f), new Vector2(20.5f, 30.5f)), arm.Bounds);
        Assert.Equal([Clear, Red, Red, Clear], new[] { 0, 1, 40, 41 }.Select(x => PixelOf(arm, x, 20)));
    }

    [Fact]
    public void A_stretched_square_finds_its_own_colour_beyond_its_edge()
    {
        var red = Draw(Square("red", "#F00"), Square("blue", "#00F"), Square("green", "#0F0"))[0];

        // The square covers pixels 0 to 7, so these points lie outside it. Its colour must go on
        // there, or smoothing at the edge would mix in a neighbour.
        Assert.All(new[] { (-1, -1), (8, 3), (3, 8), (9, 9) }, beyond => Assert.Equal(Red, PixelOf(red, beyond.Item1, beyond.Item2)));
    }

    [Fact]
    public void Equal_pictures_and_second_atlases_share_their_pixels_but_a_scrolling_strip_lies_alone()
    {
        var table = new SpriteTable(Draw(
            Square("coin", Gold) with { AlsoIn = "Shop" }, Square("reward", Gold), Square("lane", Gold) with { Repeats = true }));

        // The sprites are equal but for the atlas or the name, so they share page and place as
        // well.
        Assert.Equal(table.Find("Main", "coin")! with { Atlas = "Shop" }, table.Find("Shop", "coin"));
        Assert.Equal(table.Find("Main", "coin")! with { Name = "reward" }, table.Find("Main", "reward"));
        Assert.True(table.Find("Main", "lane") is { Page: { Repeats: true, Width: 8 } } lane
            && lane.Uv == new Rect(Vector2.Zero, Vector2.One));
    }

    [Fact]
    public void A_house_takes_hits_only_where_it_is_solid()
    {
        // The solid square fills the upper left of the box and a nearly invisible one the lower
        // right.
        var house = Fill(RoundBox(0, 0, 10, 10), Coral) + Fill(RoundBox(10, 10, 11, 11), Coral, .05);

        var sprite = Draw(new Picture("Main", "house", house) { Box = new Area(0, 0, 21, 21), HasMask = true })[0];

        Assert.True(sprite.IsSolidAt(new Vector2(0, 1)));
        // In order: the empty lower left, the empty upper right, the faint square, and a point
        // outside the sprite.
        Assert.All(new Vector2[] { new(.2f, .2f), new(.8f, .8f), new(1, 0), new(-.1f, .9f) }, miss => Assert.False(sprite.IsSolidAt(miss)));
    }

    [Fact]
    public void Layouts_find_shipped_sprites_by_name_and_the_window_gets_their_pixels()
    {
        Assert.Equal(Sprites.PlaceholderName, Sprite.Parse("_").Name);
        Assert.Same(Sprites.Placeholder, Sprites.Find("No atlas", "_"));
        Assert.Equal("Common", Sprite.Parse("Common/button_slice_purple").Atlas);
        Assert.Equal(new Edges(28, 28, 28, 38), Sprite.Parse("button_slice_purple").Border);
        Assert.Null(Sprites.Find("Battle", "white"));
        Assert.Throws<FormatException>(() => Sprite.Parse("wite"));
        Assert.Equal(uint.MaxValue, BitConverter.ToUInt32(Sprites.White.Page.ReadPixels(), Offset(Sprites.White, 0, 0)));
    }

    private static Picture Square(string name, string colour) =>
        new("Main", name, Fill(RoundBox(-4, -4, 8, 8), colour)) { Box = Area.Centred(8) };

    private static int Offset(Sprite sprite, int x, int y)
    {
        // Rounded because the product may come out just below a whole number, which the cast would
        // cut to the pixel before. An x or y beyond the sprite is allowed and reaches its
        // surroundings.
        var corner = Vector2.Round(sprite.Uv.Min * new Vector2(sprite.Page.Width, sprite.Page.Height));
        return 4 * (((int)corner.Y + y) * sprite.Page.Width + (int)corner.X + x);
    }

    private IReadOnlyList<Sprite> Draw(params Picture[] pictures) =>
        SpriteTable.Read("", SpriteTable.Write(new Sheet(pictures).Draw(pages.Add))).All;

    private uint PixelOf(Sprite sprite, int x, int y)
    {
        using var pixels = new MemoryStream();
        new ZLibStream(new MemoryStream(pages[sprite.Page.Key]), CompressionMode.Decompress).CopyTo(pixels);
        return BitConverter.ToUInt32(pixels.ToArray(), Offset(sprite, x, y));
    }
}
