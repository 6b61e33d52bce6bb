/*
 * Checks the figures and the shipped art that fighters and fairies are drawn with. One test builds
 * a small figure by hand and feeds its description to a SkeletonView. Another plays the animations
 * of the shipped skeletons, and two add up the texture pages behind Sprites.All. Each test opens
 * its own HeadlessHost first and then reads the shared tables and scenes.
 */
using Quorvan.Workshop;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Tests;

public sealed class FigureTests
{
    [Fact]
    public void A_later_skin_may_add_a_slot_of_its_own_and_keeps_what_it_leaves_out()
    {
        var figure = new Figure("pot", "Hopper")
        {
            Skins =
            {
                ["plain"] = new() { ["body"] = Blob(), ["eyes"] = Blob() },
                ["fancy"] = new() { ["body"] = Blob(), ["hat:face"] = Blob() },
            },
        };
        // The width doubles with each picture, 1, 2, 4 and 8, so the width of the view tells which
        // picture was the widest one shown.
        var sprites = figure.Pictures().Select((picture, i) => (picture.Name, Width: 1 << i)).ToDictionary(
            picture => picture.Name,
            picture => new Sprite(picture.Name, "pot", Sprites.White.Page, default, new Rect(default, new Vector2(picture.Width, 1)),
                default));

        using var host = new HeadlessHost();
        var view = new Node("Pot", Scenes.Root).Add<SkeletonView>();
        view.Data = new SkeletonData("pot", figure.Describe(), AssetLibrary.Current.Get<Rig>, (_, name) => sprites[name]);

        // "default" leads the list although the figure declares no such skin. In the order below,
        // the new slot "hat" comes right after "body", which it follows in its own skin, and not
        // at the end.
        Assert.Equal(["default", "plain", "fancy"], view.Data.Skins);
        Assert.Contains("order body hat eyes\n", figure.Describe());
        // At 0.01 units for a pixel, the plain skin is as wide as the second picture (2) and the
        // fancy one as wide as the fourth (8).
        Assert.Equal(0.02f, view.Bounds.Width, 0.001f);
        view.Skin = "fancy";
        Assert.Equal(0.08f, view.Bounds.Width, 0.001f);

        static Drawing Blob() => Fill(Ellipse(0, 0, 10), Coral);
    }

    [Theory]
    [InlineData("hero_", "idle move range_attack skill damage dead face_normal_1 face_special_2 face_sad_3")]
    [InlineData("buddy_", "idle move range_attack")]
    [InlineData("monster_", "idle move melee_attack range_attack skill damage dead")]
    [InlineData("boss_", "idle move melee_attack range_attack skill damage dead appear")]
    public void Every_fighter_can_play_its_part_and_its_blows_land_once(string family, string animations)
    {
        using var host = new HeadlessHost();
        var view = new Node("Fighter", Scenes.Root).Add<SkeletonView>();
        var keys = AssetLibrary.Current.Keys(SkeletonData.Kind).Where(key => key.StartsWith(family, StringComparison.Ordinal)).ToList();
        Assert.NotEmpty(keys);

        foreach (var (key, animation) in keys.SelectMany(key => animations.Split(' ').Select(animation => (key, animation))))
        {
            // Names are joined, so a blow that lands twice gives "hithit" and fails. Handlers stay
            // on the view, but each writes to the variable of its own round.
            string fired = "";
            view.Data = SkeletonData.Parse(key);
            view.Fired += news => fired += news.Name;
            view.Advance(view.Play(0, animation));

            // The key stands on both sides just so that a failure names the fighter.
            Assert.Equal((key, animation.EndsWith("attack") ? "hit" : animation == "skill" ? "effect" : ""), (key, fired));
            Assert.InRange(view.Bounds.Height, 0.5f, 12);
        }
    }

    [Theory]
    [InlineData("monster_", 2.5)]
    [InlineData("boss_", 6.5)]
    public void No_foe_takes_more_than_its_share_of_texture_memory(string family, double megabytes)
    {
        using var host = new HeadlessHost();
        // Many sprites lie on one page, so pages are counted once by key, at 4 bytes a pixel: 1024
        // x 1024 makes 4.19 MB.
        var atlases = Sprites.All.Where(sprite => sprite.Atlas.StartsWith(family, StringComparison.Ordinal))
            .GroupBy(sprite => sprite.Atlas, sprite => sprite.Page)
            .Select(pages => (pages.Key, Megabytes: pages.DistinctBy(page => page.Key).Sum(page => page.Width * page.Height * 4 / 1e6)))
            .ToList();

        Assert.NotEmpty(atlases);
        Assert.DoesNotContain(atlases, atlas => atlas.Megabytes > megabytes);
    }

    [Fact]
    public void A_fairy_family_shares_one_small_page_with_nobody_else()
    {
        using var host = new HeadlessHost();
        var pages = Sprites.All.GroupBy(sprite => sprite.Page, sprite => sprite.Atlas)
            .Where(atlases => atlases.Any(atlas => atlas.StartsWith("fairy_", StringComparison.Ordinal) && char.IsDigit(atlas[^1])))
            .ToList();

        Assert.Equal(10, pages.Count);
        // Without its last digit an atlas name is its family, so a second family or a stranger on
        // the page leaves two names.
        Assert.All(pages, atlases => Assert.Single(atlases.DistinctBy(atlas => atlas[..^1])));
        Assert.All(pages, atlases => Assert.InRange(atlases.Key.Width * atlases.Key.Height * 4 / 1e6, 0, 3.5));
    }
}
