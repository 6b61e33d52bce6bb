/*
 * Guards the texture memory of a battle and the rule by which pages leave it. Two tests add up the
 * shipped sheets: the worst battle that the slots allow, and what is read ahead on the title, each
 * with a fixed share for letters. The third drives a TextureBudget through made-up pictures and
 * watches which pages it gives up. The helpers at the end turn atlas names into pages and pick the
 * costliest, so new art is counted without changes here.
 */
namespace Quorvan.Tests;

public sealed class TextureMemoryTests
{
    /// <summary>Two sheets hold some three hundred letters.</summary>
    private const long Letters = 2 << 20;

    /// <summary>The rest of the budget is for the screens that open above a battle.</summary>
    private const long BattleBytes = 64_000_000;

    [Fact]
    public void The_heaviest_boss_fight_that_could_be_staged_fits_into_the_budget()
    {
        using var game = new GameRun();
        game.EnterGame();
        // Only pages that were really drawn count, narrowed to the sheets of the display; the
        // drawn hero, land and monsters are left out because their heaviest rivals are added
        // below.
        var display = game.Host.Draw().Quads.Select(quad => quad.Page).Intersect(PagesOf("Main", "Common", "Battle"));
        var lands = Sprites.All.Where(sprite => sprite.Name == "road").Select(sprite => sprite.Atlas);

        TexturePage[] pages =
        [
            .. display, .. PagesOf("Effects", "drone"),
            .. Enumerable.Range(1001, GameDef.SKILL_SLOT + 1).Select(skill => Sprite.Parse($"icon_skill_{skill}").Page),
            Sprite.Parse("image_equip_weapon_001").Page,
            .. Heaviest(1, lands), .. Heaviest(1, Family("hero_")), .. Heaviest(1, Family("boss_")),
            .. Heaviest(GameDef.BUDDY_SLOT, Family("buddy_")),
            .. Largest(GameDef.SKILL_SLOT, "Skills"), .. Largest(GameDef.BUDDY_SLOT + 3, "Shots"),
        ];

        // Several groups may name the same page, which takes memory once, hence Distinct before
        // the sum.
        long bytes = Letters + pages.Distinct().Sum(page => page.TextureBytes);
        Assert.True(bytes <= BattleBytes, $"It takes {bytes:N0} bytes. Give what a battle does not show a sheet of its own.");
    }

    /// <summary>Or the latest pages would push out the first before they are seen.</summary>
    [Fact]
    public void What_is_read_ahead_on_the_title_fits_beside_it()
    {
        using var game = new GameRun();
        game.PassTitle();

        long bytes = Letters + Launch.TitlePages.Concat(Launch.BattlePages).Distinct().Sum(page => page.TextureBytes);

        Assert.InRange(bytes, 1, TextureBudget.Bytes);
    }

    /// <summary>
    /// Three of these pages fit and a fourth does not, so woods pushes out title, the one unseen
    /// longest. Letters share the budget: 7,000,000 bytes of them cost meadow its place. Four pages
    /// in one picture all stay despite the excess, and woods goes as soon as a picture lacks it.
    /// </summary>
    [Fact]
    public void A_page_leaves_for_others_or_when_long_unseen_and_never_from_the_picture()
    {
        var budget = new TextureBudget();
        var now = TimeSpan.Zero;
        TexturePage Page(string key) => new(key, 4750, 2000);
        TexturePage display = Page("display"), title = Page("title"), meadow = Page("meadow"), woods = Page("woods");

        Assert.Empty(Show(0, display, title));
        Assert.Empty(Show(0, display, meadow));
        Assert.Equal([title], Show(0, display, woods));
        Assert.Equal([meadow], Show(7_000_000, display, woods));
        Assert.Empty(Show(0, display, title, meadow, woods));
        Assert.Equal([woods], Show(0, display, title, meadow));

        Assert.Empty(Show(0, display, meadow));
        // Three pages would still fit, so here age alone drives the two out, the longest unseen
        // first.
        now += TimeSpan.FromMinutes(5);
        Assert.Equal([title, meadow], Show(0, display));

        // Plays one picture a second after the last. The pages must be marked as used before the
        // surplus is asked for, or those on show would count as unseen. TakeSurplus gives one page
        // per call and null when nothing has to leave.
        List<TexturePage> Show(long letters, params TexturePage[] pages)
        {
            budget.BeginPicture(now += TimeSpan.FromSeconds(1));
            Array.ForEach(pages, budget.Use);
            List<TexturePage> leaving = [];
            while (budget.TakeSurplus(letters) is { } page)
                leaving.Add(page);
            return leaving;
        }
    }

    private static IEnumerable<string> Family(string prefix) =>
        Sprites.All.Select(sprite => sprite.Atlas).Where(atlas => atlas.StartsWith(prefix, StringComparison.Ordinal)).Distinct();

    private static IEnumerable<TexturePage> PagesOf(params string[] atlases) =>
        Sprites.All.Where(sprite => atlases.Contains(sprite.Atlas)).Select(sprite => sprite.Page).Distinct();

    private static IEnumerable<TexturePage> Largest(int count, string atlas) =>
        PagesOf(atlas).OrderByDescending(page => page.TextureBytes).Take(count);

    /// <summary>
    /// Ranks whole atlases by the sum of their pages, as a figure needs its entire set, while
    /// Largest ranks single pages within one atlas. Repeated names would use up the count, so a
    /// caller that takes more than one must pass distinct names.
    /// </summary>
    private static IEnumerable<TexturePage> Heaviest(int count, IEnumerable<string> atlases) =>
        PagesOf([.. atlases.OrderByDescending(atlas => PagesOf(atlas).Sum(page => page.TextureBytes)).Take(count)]);
}
