namespace Quorvan.Tests;

/// <summary>Only real pixels can tell whether the programs on the graphics card work.</summary>
public sealed class PictureTests
{
    [Fact]
    public void Every_paint_clip_and_outline_comes_out_right_between_the_bars_of_a_wide_window()
    {
        using var folder = new TemporaryFolder();
        var ending = RealProgram.Run("--gallery", "Paints", "--size", "1000x960", "--shot", folder.File("a.png"), "--after", "0");
        Assert.True(ending.ExitCode == 0, ending.Errors);
        var shot = Snapshot.Read(folder.File("a.png"));

        using var host = new HeadlessHost();
        Gallery.Open("Paints");
        host.Step();
        Vector3 At(string cell, float x, float y) => shot.At(VirtualDisplay.PointOf(host.Find($"{cell}/Frame")) + new Vector2(x, y));

        // Low in the icon's sky, right of the lantern; the card beside the icon is what lies behind it.
        var sky = At("Plain", 85, 70);
        var card = At("Plain", 140, 70);
        (string Cell, Vector3 Expected)[] paints =
        [
            ("Tinted", sky * new Vector3(1, 0.5f, 0.25f)),
            ("Faded", (sky + card) / 2),
            ("Grey", new Vector3(Vector3.Dot(sky, new Vector3(0.3f, 0.59f, 0.11f)))),
            ("Whitened", (sky + Vector3.One) / 2),
            ("Glowing", sky + (Vector3.One - sky) * new Vector3(1, 0.25f, 0.5f)),
            ("Additive", Vector3.Min(sky + card, Vector3.One)),
            ("Clipped", card),
        ];

        Assert.Equal((1000, 960), shot.Size);
        Assert.True(Vector3.Distance(sky, card) > 0.3f, "The picture itself is missing.");
        Assert.All(paints, paint => AssertNear(paint.Expected, At(paint.Cell, 85, 70)));
        AssertNear(At("Plain", -85, 70), At("Clipped", -85, 70));
        AssertNear(new Vector3(0xFF, 0xF4, 0xDC) / 255, At("Outlined", 0, 0));
        AssertNear(new Vector3(0xEE, 0x52, 0x42) / 255, At("Outlined", 40, 0));
        AssertNear(new Vector3(0x1F, 0xA0, 0x97) / 255, At("Outlined", 0, 60));
        AssertNear(shot.At(new Vector2(-10, 10)), shot.At(new Vector2(1090, 1900)));

        // A row of pixels across the edge of a plate that is turned by a few degrees.
        Vector3[] slant = [.. Enumerable.Range(-40, 80).Select(pixel => At("Turned", 2 * pixel, -80))];
        Assert.True(Vector3.Distance(slant[0], slant[^1]) > 1);
        Assert.All(slant.Zip(slant.Skip(1)), step => Assert.True(Vector3.Distance(step.First, step.Second) < 0.2f, "There is a step."));
    }

    private static void AssertNear(Vector3 expected, Vector3 seen) =>
        Assert.True(Vector3.Distance(expected, seen) < 0.04f, $"Expected {expected}, saw {seen}.");
}
