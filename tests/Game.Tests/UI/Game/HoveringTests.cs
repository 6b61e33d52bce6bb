/*
 * Checks that the combat power banner, the announcement popup, the boss introduction, the bonus
 * box and the alarm cards do not cover one another. The tests raise the banner through Toast,
 * mostly by way of Upgrade, and then follow it frame by frame or compare the world rectangles of
 * two nodes. Upgrade and RectOf serve all of them.
 */
namespace Quorvan.Tests;

/// <summary>What appears over the battle for a while keeps clear of what else appears there.</summary>
public sealed class HoveringTests
{
    [Fact]
    public void The_power_banner_shows_an_unchanged_power_once_as_a_rise_and_makes_way_for_the_title_of_an_announcement()
    {
        using var game = new GameScene();
        Toast.I.ShowCombatPower(UserContainer.I.CombatPower);
        game.Await("UIToastCombatPower/GreenArrow");
        Assert.False(game.Host.IsShown("UIToastCombatPower/BeforeText"));

        UI.ShowPopup<UINewBasicUpgrade>(popup => popup.Show(eStatus.CriticalRate));
        game.Await("UINewBasicUpgrade/Title");
        Assert.False(RectOf(game, "UIToastCombatPower/Ground").Overlaps(RectOf(game, "UINewBasicUpgrade/Title")));
    }

    [Fact]
    public void The_power_banner_waits_for_a_boss_who_is_introduced_and_then_comes_once_with_the_newest_power()
    {
        using var game = new GameScene(stage: 12);
        var before = UserContainer.I.CombatPower;
        Upgrade(100);
        game.Await("UIToastCombatPower");

        GameScene.Battle.StartBossWave();
        game.Host.RunUntil(() => UI.Game!.IsBossAppearing);
        game.Host.Step(2);
        Upgrade(500);
        // The assertion sits inside the condition so that it is made each time the condition is
        // tried, not only once the introduction is over.
        game.Host.RunUntil(() =>
        {
            Assert.False(game.Host.IsShown("UIToastCombatPower"));
            return !UI.Game!.IsBossAppearing;
        });

        game.Host.RunUntil(() => GameScene.Battle.IsWaveActive);
        GameScene.Kill(GameScene.Hero);
        // The earlier value is the power before the first upgrade, although the second call passed
        // a later one. The waiting banner therefore joins both rises into one.
        Assert.Equal(before.ToText(), game.Host.Read("UIToastCombatPower/BeforeText"));
        Assert.Equal(UserContainer.I.CombatPower.ToText(), game.Host.Read("UIToastCombatPower/AfterText"));
        Assert.Single(Scenes.Root.GetAllBelow<UIToastCombatPower>());
    }

    [Fact]
    public void The_power_banner_does_not_wait_for_a_boss_whose_introduction_an_open_tab_covers()
    {
        using var game = GameScene.Advanced();
        game.OpenTab(UIGameTab.eTab.Character);
        GameScene.Battle.StartBossWave();
        game.Host.RunUntil(() => game.Host.IsShown("UIGameBossAppear/Director"));
        Upgrade(100);
        game.Host.Run(0.3f);

        Assert.True(game.Host.IsShown("UIToastCombatPower"));
    }

    [Fact]
    public void The_power_banner_that_waits_for_a_boss_ends_with_its_scene()
    {
        using var game = new GameScene(stage: 12);
        GameScene.Battle.StartBossWave();
        game.Host.RunUntil(() => UI.Game!.IsBossAppearing);
        Upgrade(100);

        ContentObserver.I.ChangeScene("Game");
        // Waits for the old battle to go first; otherwise its own active wave could satisfy the
        // next wait before the scene has changed.
        game.Host.RunUntil(() => GameProcess.Existing is null);
        game.Host.RunUntil(() => GameProcess.Existing is { IsWaveActive: true });
        Assert.False(game.Host.IsShown("UIToastCombatPower"));
    }

    [Fact]
    public void The_bonus_box_sways_beside_the_card_of_a_finished_research()
    {
        using var game = GameScene.Advanced();
        UI.Game!.UIGameMainStage.AddContentAlarm(eToastContentType.Lab);
        UI.Game.Node.GetBelow<UIBonusBox>()!.Show();
        game.Await("UIToastContentAlarm/Card1");
        // Thirty samples over three seconds, because the box moves and a single look could miss an
        // overlap.
        for (int i = 0; i < 30; i++)
        {
            game.Host.Run(0.1f);
            Assert.False(RectOf(game, "BonusBox/Bob").Overlaps(RectOf(game, "UIToastContentAlarm/Card1")));
        }
    }

    private static void Upgrade(int level)
    {
        // Read before the level changes, since the banner is given the old power and sets it
        // against the present one.
        var power = UserContainer.I.CombatPower;
        UserContainer.I.BasicUpgrade.SetLevel(eStatus.Attack, level);
        Toast.I.ShowCombatPower(power);
    }

    private static Rect RectOf(GameScene game, string path) => game.Host.Find(path).WorldRect;
}
