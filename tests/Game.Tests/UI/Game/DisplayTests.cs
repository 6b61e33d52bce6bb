/*
 * Plays battles on a headless host and checks what the interface shows by looking nodes up by name
 * and reading their text, visibility and position. Most tests open a GameScene, steer the battle
 * through the statically imported Battle, Progress and Kill, and let frames pass until a condition
 * holds; the two on damage numbers need only a TestPlayer with an Arena. Several assertions depend
 * on how many frames or seconds have passed, so the waits belong to the claims and cannot be
 * changed freely.
 */
using static Quorvan.Tests.GameScene;

namespace Quorvan.Tests;

/// <summary>What the display shows of the real battles.</summary>
public sealed class DisplayTests
{
    [Fact]
    public void The_track_leads_to_the_boss_whose_bar_takes_the_row_under_the_clock_until_he_falls()
    {
        using var scene = new GameScene(wave: BossWave - 1, level: 30);
        var host = scene.Host;
        scene.AwaitFight();
        // Taken while the track is still shown, because the clock must later stand at exactly this
        // height.
        float firstRow = host.Find("WaveProgress").Position.Y;
        Assert.Equal(host.Find("WaveMarks").Children[^1].Position.X, host.Find("WaveCursor").Position.X, 0.01f);

        // The second wait ends at the first frame in which either the cover begins to lift or the
        // introduction is up. A fade that is still 1 then proves that the introduction was in
        // place before anything could be seen behind the cover.
        host.RunUntil(() => UI.I.Fade == 1);
        host.RunUntil(() => UI.I.Fade < 1 || host.IsShown("UIGameBossAppear/Director"));
        Assert.Equal(1, UI.I.Fade);
        var boss = scene.AwaitBoss();
        Assert.False(host.IsShown("WaveProgress") || host.IsShown("UIGameBossAppear/Director"));
        Assert.Equal(firstRow, host.Find("UIGame/Time").Position.Y, 0.01f);
        // A smaller Y than the clock's row, so the bar lies beneath it.
        Assert.True(host.Find("HealthBackImage").Position.Y < firstRow);
        Assert.Equal(boss.Health.ToText(), host.Read("HealthText"));

        Kill(boss);
        host.RunUntil(() => host.IsShown("Victory"));
        scene.AwaitBattle();
        Assert.Equal("Stage 2", host.Read("StageText"));
        Assert.False(host.IsShown("Victory") || host.IsShown("HealthText") || host.IsShown("UIGame/Time"));
    }

    [Fact]
    public void After_the_time_has_run_out_a_button_leads_back_to_the_boss()
    {
        using var scene = new GameScene(wave: BossWave);
        scene.AwaitBoss();
        scene.RunOutOfTime();
        // The short limit is part of the claim: the notice has to come within a tenth of a second
        // of the time running out.
        scene.Host.RunUntil(() => scene.Host.IsShown("TimeOut"), limitSeconds: 0.1f);

        scene.AwaitBattle();
        scene.AwaitFight();
        Assert.True(scene.Host.IsShown("StageRepeatIcon"));
        Assert.False(scene.Host.IsShown("WaveProgress"));

        scene.Host.Run(2);
        scene.Host.Tap("UIDefeatTip/CloseButton");
        scene.Host.Tap("TryToBossWaveButton");
        scene.AwaitBoss();
        Assert.False(scene.Host.IsShown("TryToBossWaveButton"));
    }

    [Fact]
    public void A_dungeon_entered_during_the_introduction_has_its_own_display_and_running_away_brings_the_list_back()
    {
        using var scene = new GameScene(level: 300);
        var host = scene.Host;
        Battle.StartBossWave();
        // The dungeon is entered while the introduction is on screen, so the hidden "Director"
        // below shows that it was taken away with its battle.
        host.RunUntil(() => host.IsShown("UIGameBossAppear/Director"));

        scene.Enter(eBattleContent.PuddingRush, 2);
        scene.AwaitFight();
        Assert.Equal("Midnight Kitchen 2", host.Read("DungeonNameText"));
        // A boss introduction fades this group to 0, so an alpha of 1 means that the interrupted
        // fade was undone.
        Assert.Equal(1, host.Find("BottomCanvasGroup").Get<Group>()!.Alpha);
        // The node's name is also the failure message, which tells which one of the list was
        // wrong.
        Assert.All(["UIDungeonDecoPuddingRush", "MonsterCountText", "UIGameSkill"], name => Assert.True(host.IsShown(name), name));
        Assert.All(["Director", "UIDungeonDecoGoldCave", "UIGameTab", "UIGameBasicUpgrade", "SettingsButton", "StageText"],
            name => Assert.False(host.IsShown(name), name));

        host.Tap("AutoTryButton");
        Assert.True(UserContainer.Dungeon.IsAutoTry && host.IsShown("AutoTryOn"));

        host.Tap("RunawayButton");
        scene.AwaitBattle();
        Assert.True(host.IsShown("UIGameTab") && host.IsShown("UIGameBasicUpgrade") && !host.IsShown("RunawayButton"));
    }

    [Fact]
    public void Coins_fly_on_in_the_pause_and_pay_one_by_one_on_the_purse()
    {
        using var scene = new GameScene(stage: 5);
        scene.AwaitFight();
        // Stops the battle but not the interface, so the coins fly on and no other kill adds gold.
        Battle.SetTimeMute(true);
        Kill(Battle.LivedMonsters[0]);
        // Enough frames for the coins to exist and too few for one to land, hence the gold of 0
        // below.
        scene.Host.Step(5);
        var coins = UI.BattleGoldRoot!.GetAllBelow<UIBattleGoldAttract>();
        Assert.Equal((DataTable.Info.DropGoldCoinCount_Normal, 0), (coins.Count, Progress.Gold));

        // Checked in every frame: the purse holds exactly the worth of the coins that are gone.
        // With three coins worth 2 each it would read 2 after the first landing, not 6. The list
        // was taken before the flight, so it still holds the coins that have ended.
        for (int frame = 0; frame < 90; frame++, scene.Host.Step())
            Assert.Equal(coins.Where(coin => !coin.IsAlive()).Aggregate((BigValue)0, (sum, coin) => sum + coin.Gold), Progress.Gold);
        Assert.All(coins, coin => Assert.True(Vector2.Distance(coin.Node.Position, UI.Game!.BattleGoldIcon.Position) < 0.5f));
        Assert.Equal(Progress.Gold.ToText(), scene.Host.Read("GoldText"));
    }

    [Fact]
    public void A_health_bar_that_is_healed_while_its_trail_runs_still_trails_the_next_hit()
    {
        using var scene = new GameScene();
        var bar = scene.Host.Find("UIBattleCharacterHealth_Hero").Get<UIBattleCharacterHealth>()!;
        var trail = bar.Node.Find("HealthProgressSubImage")!.Get<Image>()!;
        // Six frames after the hit the trail is only near 0.9, far above the new value of 0.2, so
        // the heal below arrives while it is still running.
        bar.Set(0.2f, isAnimate: true);
        scene.Host.Step(6);
        Assert.Equal(0.9f, trail.Fill, 0.02f);

        bar.Set(0.8f, isAnimate: true);
        // Thirty frames let the trail settle on the healed value. The next hit is checked without
        // a step, so the trail must still stand at 0.8 while the bar is already set to 0.5.
        scene.Host.Step(30);
        bar.Set(0.5f, isAnimate: true);
        Assert.Equal(0.8f, trail.Fill, 0.02f);
    }

    [Fact]
    public void The_numbers_of_one_skill_stack_upward_and_start_low_again_when_they_have_faded()
    {
        using var player = new TestPlayer();
        var monster = new Arena(player.Host).Spawn(x: 20);
        List<float> heights = [];
        // Each pause follows its number, so the long one lies between the third and the fourth.
        // The last is 0 to keep the fourth number alive for the count at the end.
        foreach (float pause in (float[])[0.05f, 0.05f, 1.5f, 0])
        {
            monster.ShowDamageText(Character.eDamageText.Skill, "7", skillTID: 1001);
            player.Host.Step();
            heights.Add(Scenes.Find("DamageRoot")!.Children[^1].AnchoredPosition.Y);
            player.Host.Run(pause);
        }

        float gap = BattleGraphics.I.DamageTextNextGap;
        // Heights are measured from the first number and rounded, which absorbs small drift; the
        // exact comparison needs a gap that is a whole number.
        Assert.Equal([0, gap, 2 * gap, 0], heights.Select(height => MathF.Round(height - heights[0])));
        Assert.Single(Scenes.Find("DamageRoot")!.Children);
    }

    [Fact]
    public void The_lower_display_gives_way_to_a_boss_and_comes_back_even_if_his_introduction_is_cut_short()
    {
        using var scene = new GameScene();
        var lower = scene.Host.Find("BottomCanvasGroup").Get<Group>()!;
        GameScene.Battle.StartBossWave();
        scene.Host.RunUntil(() => lower.Alpha == 0, limitSeconds: 2);
        Assert.True(scene.Host.IsShown("UIGameTab"));

        // Replaces the boss battle before its introduction has run to the end, so the alpha has to
        // be restored by something other than that ending.
        GameScene.Progress.Wave = 0;
        GameScene.Battle.StartMainStage();
        scene.AwaitBattle();
        Assert.Equal(1, lower.Alpha);
    }

    [Fact]
    public void The_numbers_of_one_skill_stack_until_the_first_has_gone()
    {
        using var player = new TestPlayer();
        var monster = new Arena(player.Host).Spawn(x: 20);
        var numbers = Scenes.Find("DamageRoot")!;
        // Skill 2 has a stack of its own and starts at row 0, while the last number of skill 1
        // goes on to row 2.
        foreach (int skill in (int[])[1, 1, 2, 1])
            monster.ShowDamageText(Character.eDamageText.Skill, "123A", skill);
        player.Host.Step(2);

        float bottom = numbers.Children[0].AnchoredPosition.Y;
        Assert.Equal([0, 1, 0, 2], numbers.Children.Select(RowOf));

        // Once the last number has gone, the next must return to the height of the very first, as
        // bottom is not measured again.
        player.Host.RunUntil(() => numbers.Children.Count == 0);
        monster.ShowDamageText(Character.eDamageText.Skill, "123A", skillTID: 1);
        player.Host.Step(2);
        Assert.Equal([0], numbers.Children.Select(RowOf));

        // The row is the height above the first number in whole gaps: with a gap of 30, a number
        // 61 higher is in row 2.
        int RowOf(Node number) => (int)MathF.Round((number.AnchoredPosition.Y - bottom) / BattleGraphics.I.DamageTextNextGap);
    }
}
