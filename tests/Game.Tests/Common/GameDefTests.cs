/*
 * Checks the shared places and pictures that GameDef offers to a battle: effects, status visuals,
 * maps and icons. The constructor shows a field with the roots and some templates, and
 * GameDef.Init follows, as it needs those roots. Most tests then start something, step the host
 * frame by frame and count what still hangs under a root. The state is static, so each test begins
 * with a fresh scene and a fresh Init.
 */
namespace Quorvan.Tests;

public sealed class GameDefTests : IDisposable
{
    private static readonly AssetRef Spark = new("TestSpark"), Halo = new("TestHalo");

    private readonly HeadlessHost host = new();
    private readonly Node scene;

    public GameDefTests()
    {
        Launch.Prepare();
        scene = host.Show("""
            Field
              SkillRoot
              ProjectileRoot
              MapRoot
              Fighter at=2,1 scale=2

            TestSpark at=0,1 | Particles Sprites=[white] Life=0.5
            TestHalo at=3,3 | SpriteView
            TestMap
              Near | MapObjectGenerator IsEnabled=false
              Far hidden | MapObjectGenerator IsEnabled=false
            """);
        GameDef.Init();
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// A duration of 0 means the effect's own Life, here 0.5 seconds; any other is used as given.
    /// The field is looked at a tenth of a second before and after the end.
    /// </summary>
    [Theory]
    [InlineData(0, 0.5f)]
    [InlineData(2, 2)]
    public void An_effect_is_given_back_when_it_has_played(float duration, float lasts)
    {
        GameDef.PlayEffect(Spark, new Vector2(2, 0), duration);
        host.Run(lasts - 0.1f);
        // The template's own place (0, 1) is added to the requested (2, 0).
        Assert.Equal(new Vector2(2, 1), Assert.Single(GameDef.SkillRoot!.Children).Position);

        host.Run(0.2f);
        Assert.Empty(GameDef.SkillRoot.Children);
    }

    [Fact]
    public void An_effect_on_a_screen_ends_in_the_pause_too_and_one_whose_screen_is_gone_keeps_nobody_waiting()
    {
        Clock.Scale = 0;
        Node shown = new("Shown", scene), closed = new("Closed", scene);
        Task[] effects =
        [
            GameDef.PlayUIEffectAsync(Spark, shown), GameDef.PlayUIEffectAsync(Spark, shown, Vector2.One, withRelease: false),
            GameDef.PlayUIEffectAsync(Spark, closed), GameDef.PlayUIEffectAsync("_", shown),
        ];

        closed.Release();
        host.Run(0.7f);
        Assert.All(effects, effect => Assert.True(effect.IsCompletedSuccessfully));
        // Unlike in the field, the given place replaces the template's own (0, 1) instead of being
        // added to it.
        Assert.Equal(Vector2.One, Assert.Single(shown.Children).LocalPosition);
    }

    [Fact]
    public void A_status_visual_is_as_tall_as_its_fighter_and_goes_with_the_wave()
    {
        var fighter = scene.Find("Fighter")!;
        GameDef.InstantiateStatusEffect<SpriteView>(fighter, height: 3, Halo, _ => { });
        host.Step();
        var halo = Assert.Single(GameDef.StatusEffects).Node;
        // The fighter itself is scaled by 2, yet the visual's world scale must be 3, not 6. The
        // template's place (3, 3) is ignored in favour of the fighter's.
        Assert.Equal((fighter.Position, new Vector2(3)), (halo.Position, halo.WorldScale));

        GameDef.ReleaseWave();
        Assert.Empty(fighter.Children);
        Assert.Empty(GameDef.StatusEffects);
    }

    [Fact]
    public void A_status_visual_that_comes_after_its_fighter_is_gone_never_shows()
    {
        var fighter = scene.Find("Fighter")!;
        GameDef.InstantiateStatusEffect<SpriteView>(fighter, 3, Halo, _ => Assert.Fail("It was handed over."));
        // The visual is handed over only in a later frame, so releasing the fighter now leaves the
        // request open with nobody to receive it.
        fighter.Release();
        host.Step(2);
        Assert.Empty(GameDef.StatusEffects);
    }

    /// <summary>
    /// Each map starts with three pieces. ReleaseWave hides it and takes the first at once, each
    /// frame takes another, and the empty map itself goes one frame later. The second release must
    /// neither restart nor hurry the first map, so both are taken down side by side.
    /// </summary>
    [Fact]
    public void An_old_map_goes_one_piece_a_frame_even_when_the_next_wave_ends_meanwhile()
    {
        var first = ShowMap();
        GameDef.ReleaseWave();
        Assert.Equal((false, 2), (first.IsActive, PiecesOf(first)));

        host.Step();
        var second = ShowMap();
        GameDef.ReleaseWave();
        Assert.Equal((1, 2), (PiecesOf(first), PiecesOf(second)));

        host.Step();
        Assert.Equal((0, true), (PiecesOf(first), first.IsAlive()));
        host.Step();
        Assert.Equal([second], GameDef.MapRoot!.Children);
        host.Step();
        Assert.Empty(GameDef.MapRoot.Children);
    }

    [Fact]
    public void After_the_scene_is_left_nothing_is_made_and_nothing_runs_on()
    {
        ShowMap();
        GameDef.PlayEffect(Spark, Vector2.Zero);
        host.Step();

        GameDef.Clear();
        scene.Release();
        // Its root is gone by now, so the call must quietly do nothing instead of failing or
        // leaving a routine behind.
        GameDef.PlayEffect(Spark, Vector2.Zero);
        host.Step(2);
        Assert.Empty(Routines.Running);
    }

    [Fact]
    public void Every_grade_element_and_basic_upgrade_has_its_picture()
    {
        SpriteMap<eGrade>[] byGrade = [GameDef.Frames, GameDef.SkillFrames, GameDef.BuddyFrames, GameDef.UnknownIcons];
        // The last grade needs no picture, and neither do the first and last element, so the
        // ranges leave them out. A value appended to an enum shifts what is left out.
        Assert.All(Enum.GetValues<eGrade>()[..^1], grade => Assert.All(byGrade, map => Assert.NotNull(map[grade])));
        Assert.All(Enum.GetValues<eSkillElement>()[1..^1], element => Assert.NotNull(GameDef.SkillElementIcons[element]));
        Assert.All([0, 1, 2], slot => Assert.NotNull(GameDef.FairyStatusIcons[slot]));
        // Statuses without a picture give null, which OfType drops, and statuses that share one
        // count once. The number has to follow when a picture is added.
        Assert.Equal(13, Enum.GetValues<eStatus>().Select(status => GameDef.StatusIcons[status]).OfType<Sprite>().Distinct().Count());
        Assert.NotNull(GameDef.GetFrame(eCurrency.Gold));
    }

    private static Node ShowMap()
    {
        var map = Assets.FindTemplate("TestMap")!.Create(GameDef.MapRoot!);
        // A node joins its parent when it is made, so nothing else is done with the three. Hill
        // goes into the hidden layer, to show that hidden pieces are cleared as well.
        _ = (new Node("Bush", map.Children[0]), new Node("Lamp", map.Children[0]), new Node("Hill", map.Children[1]));
        return map;
    }

    private static int PiecesOf(Node map) => map.Children.Sum(layer => layer.Children.Count);
}
