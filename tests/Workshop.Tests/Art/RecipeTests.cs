/*
 * Checks the drawing recipes: the outline colours, the fingerprints, and the pixels a Raster makes
 * of a drawing. Shapes are filled or made into parts, combined into a Drawing, and wrapped in a
 * Picture where pixels are needed. The last test does this with the icons of the real painters.
 */
using Quorvan.Workshop;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Tests;

public sealed class RecipeTests
{
    private static readonly Shape Ball = Ellipse(0, 0, 40);

    [Theory]
    [InlineData(Coral, "#711F24")]
    [InlineData(Gold, "#6D341A")]
    [InlineData(Cream, "#52302E")]
    [InlineData(Teal, "#1E494B")]
    [InlineData(Steel, "#423450")]
    public void An_outline_is_a_deep_version_of_its_fill(string fill, string outline) => Assert.Equal(outline, OutlineOf(fill));

    [Fact]
    public void Whatever_changes_the_pixels_changes_the_fingerprint()
    {
        var ball = Fill(Ball, Coral);
        Drawing[] drawings =
        [
            ball, Fill(Ball, Gold), Fill(Ball, Coral, .5), Line(Ball, Coral, 1), Line(Ball, Coral, 1, dash: (1, 9)),
            Fill(Ball, Vertical(Coral, Gold)), Fill(Ball, Horizontal(Coral, Gold)), Fill(Ball, Radial(Coral, Gold)),
            ball.At(1, 0), ball.At(0, 1), ball.At(0, 0, flip: true), ball.Turned(5), ball.FittedTo(Area.Centred(9)),
            ball.Faded(.5), ball.Blurred(.5), ball.Tinted(Gold), ball.Clipped(Ball), ball.Without(Ball),
            ball + Fill(Ball, Gold), Fill(Ball, Gold) + ball, Part(Ball, Coral), Part(Ball, Coral, ball), Part(Ball, Coral, rim: 0),
            .. ((Shape[])[
                Ball | Drop(9, 9), Ball & Drop(9, 9), Ball - Drop(9, 9), Ball.Thick(3), Ball.Outside(), Letters(0, 0, "a", 9),
                Letters(0, 0, "a", 9, title: true), Smooth("0,0 9,0 0,9"), Smooth("0,0 9,0 0,9", closed: false), Polygon("0,0 9,0 0,9"),
                Smooth([(0, 0), (9, 0), (0, 9)]), Smooth([(0, 0, true), (9, 0), (0, 9)]), RoundBox(0, 0, 9, 9, 1), RoundBox(0, 0, 9, 9, 2),
            ]).Select(shape => Fill(shape, Coral)),
        ];

        // Each drawing is compared with all the others, not just with the plain ball. A flipped or
        // turned ball looks the same as before and must still differ, so a fingerprint taken from
        // finished pixels would fail.
        Assert.Distinct(drawings.Select(drawing => drawing.Fingerprint));
    }

    [Fact]
    public void A_part_has_light_at_its_upper_left_shade_at_its_lower_right_and_an_outline_around_it()
    {
        // The box runs from -50 to 50, so pixel x is the drawing's x plus 50 and the shape covers
        // 10 to 90. The outline reaches about 3 pixels further, which is why 7 and 92 are solid
        // while 5 and 94 are empty.
        var raster = Raster.Of(new Picture("", "", Part(RoundBox(-40, -40, 80, 80), Blue, fill: Blue)) { Box = Area.Centred(100) });

        Assert.True(Brightness(11, 50) > Brightness(50, 50));
        Assert.True(Brightness(87, 50) < Brightness(50, 50));
        Assert.Equal([0, 255, 255, 0], new[] { 5, 7, 92, 94 }.Select(x => (int)raster.AlphaAt(x, 50)));

        // Alpha is summed too, but it adds the same 255 to each solid pixel.
        int Brightness(int x, int y) => BitConverter.GetBytes(raster.Pixels[y * 100 + x]).Sum(channel => channel);
    }

    [Fact]
    public void A_meadow_of_many_blades_added_one_by_one_can_be_measured_and_drawn()
    {
        var meadow = Nothing;
        // A walk that called itself once for each addition could run out of stack here. The blades
        // stand at x 0 to 99, 200 on each spot.
        for (int i = 0; i < 20_000; i++)
            meadow += Fill(RoundBox(i % 100, 0, 1, 10), Green);

        Assert.Equal(new Area(0, 0, 100, 10), meadow.Bounds);
        // 100 for the meadow and one empty pixel on either side.
        Assert.Equal(102, Raster.Of(new Picture("", "", meadow)).Width);
    }

    [Fact]
    public void No_icon_is_cut_off_by_its_box()
    {
        IPainter[] painters =
            [new ItemIcons(), new StatusIcons(), new SignIcons(), new StudyIcons(), new FairyUpgradeIcons(), new ShopIcons()];

        var cut = painters.SelectMany(painter => painter.Paint()).Where(picture => picture.Box == Area.Centred(108) && Overflows(picture));

        Assert.Empty(cut.Select(picture => picture.Name));

        // Cuts the box out of the drawing and lets the raster fit whatever is left. The top byte
        // is alpha, so faint remains of up to 128 are let through.
        static bool Overflows(Picture icon) =>
            Raster.Of(icon with { Drawing = icon.Drawing.Without(RoundBox(-54, -54, 108, 108)), Box = null })
                .Pixels.Any(pixel => pixel >> 24 > 128);
    }
}
