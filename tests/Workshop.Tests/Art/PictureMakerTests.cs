/*
 * Runs the picture build on small painted balls in a temporary folder and looks at the pages, the
 * cached sheets and the reported problems. Build makes a new Workbench each time but keeps the
 * folder and the cache, so a second call in the same test meets what the first one left. Disposing
 * of the test disposes of the folder.
 */
using Quorvan.Workshop;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Tests;

public sealed class PictureMakerTests : IDisposable
{
    private readonly TemporaryFolder root = new();

    private string Cache => root.File("cache");
    /// <summary>
    /// Read from the disk at each use, so a test that compares two builds must keep the first list
    /// itself.
    /// </summary>
    private string[] Pages => [.. Directory.GetFiles(Path.Combine(root.Path, "assets", "Page")).Order()];

    public void Dispose() => root.Dispose();

    [Fact]
    public void Repainting_the_fox_draws_its_atlas_again_and_no_other()
    {
        Build(() => [Ball("Fox", Orange), Ball("Owl", Blue)]);
        string[] before = Pages;
        // The marks replace the cached sheets, so a sheet that is written again loses its mark.
        foreach (string page in before)
            File.WriteAllText(Path.Combine(Cache, Path.GetFileName(page) + ".sheet"), "kept");

        Build(() => [Ball("Fox", Coral), Ball("Owl", Blue)]);

        string owl = Assert.Single(Pages.Intersect(before));
        // Two pages after the change mean that the old page of the Fox is gone.
        Assert.Equal(2, Pages.Length);
        Assert.Equal("kept", File.ReadAllText(Path.Combine(Cache, Path.GetFileName(owl) + ".sheet")));
    }

    [Theory]
    [InlineData("*-0.sheet")]
    [InlineData("*.sheet")]
    public void What_a_power_cut_left_empty_in_the_cache_is_drawn_again(string lost)
    {
        Build(() => [Ball("Fox", Orange)]);
        byte[] page = File.ReadAllBytes(Pages[0]);
        // With the page deleted and its sheets emptied, the second build can't pass by leaving
        // things as they are.
        File.Delete(Pages[0]);
        foreach (string file in Directory.GetFiles(Cache, lost))
            File.WriteAllBytes(file, []);

        Assert.Empty(Build(() => [Ball("Fox", Orange)]));
        Assert.Equal(page, File.ReadAllBytes(Pages[0]));
    }

    [Fact]
    public void Mistakes_of_a_painter_are_named()
    {
        // AlsoIn puts the Owl's ball into Fox as well, where a 'ball' already stands.
        Assert.Contains("'Fox/ball'", Only(() => [Ball("Fox", Orange), Ball("Owl", Blue) with { AlsoIn = "Fox" }]).Message);
        Assert.Contains("picture 'tail': '9;9' ", Only(() => [new("Fox", "tail", Fill(Smooth("0,0 9;9"), Orange))]).Message);
        Assert.Contains("picture 'ball': 4", Only(() => [Ball("Fox", Orange) with { Density = 170 }]).Message);
        Assert.EndsWith("PictureMakerTests.cs", Only(() => [Ball("Fox", "orange")]).File);

        // Exactly one problem is allowed, so a mistake must not bring others with it.
        Problem Only(Func<Picture[]> paint) => Assert.Single(Build(paint));
    }

    private static Picture Ball(string atlas, string colour) => new(atlas, "ball", Part(Ellipse(0, 0, 10), colour));

    private IReadOnlyList<Problem> Build(Func<Picture[]> paint)
    {
        var bench = new Workbench(root.Path, root.File("assets"));
        PictureMaker.Ship(bench, [new Painter(paint)], new SheetCache(Cache));
        bench.WriteIndex();
        return bench.Problems;
    }

    private sealed class Painter(Func<Picture[]> paint) : IPainter
    {
        public IEnumerable<Picture> Paint() => paint();
    }
}
