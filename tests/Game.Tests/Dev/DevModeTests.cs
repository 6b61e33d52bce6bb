/*
 * Checks the developer tools from both sides: players must not see them or be able to use them,
 * and developers must get correct results from each panel. `Global.ForceDev`, passed as the
 * preparation of a scene or run, switches the tools on before the game starts. Most tests then
 * open a panel with `Open`, work its controls with `Press` or `Type`, and compare the player's
 * records in `UserContainer` or `GameScene.Progress` with what the panel should have done.
 */
namespace Quorvan.Tests;

public sealed class DevModeTests
{
    [Fact]
    public void Players_meet_nothing_of_it()
    {
        using var game = GameScene.Advanced(() =>
        {
            // Being in the editor must not be enough: the hot keys pressed below have to stay
            // without effect as long as developer mode is off.
            Global.ReadEnvironment();
            Global.IsEditor = true;
        });
        UI.ShowPopup<UILab>(lab => lab.Show());
        foreach (var key in (Key[])[Key.BackQuote, Key.Tab, Key.F1, Key.F3])
            game.Host.PressKey(key);
        game.AwaitFight();

        // `DevSocket` is exempt, since it may be active without developer mode. The check goes by
        // type name and by node name, so a new developer component is covered if either contains
        // "Dev".
        var working = Scenes.Root.GetAllBelow<Component>().Where(part => part is not DevSocket && part.IsActive);
        Assert.DoesNotContain(working, part => part.GetType().Name.Contains("Dev") || part.Name.Contains("Dev"));
        Assert.Null(UIDev.I);
        Assert.False(Global.IsShowCharacterInfoDev);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_developers_start_and_the_overlay_come_through_the_title_only_if_asked_for(bool isDev)
    {
        using var game = new GameRun(isDev ? Global.ForceDev : null);
        game.PassTitle();
        Assert.Equal(isDev, game.Host.IsShown("DevStartButton"));

        game.Tap(isDev ? "DevStartButton" : "StartButton");
        game.WaitForScene("Game");

        // The overlay and the unlocked minigame must both follow the button that was tapped, hence
        // the pair of equal expectations.
        Assert.Equal((isDev, isDev), (game.Host.IsShown("UIDev/DevButton"), UserContainer.Basic.IsUnlock(eContentUnlock.MinigameStart)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_right_click_researches_a_level_and_learns_a_lesson_of_the_academy_for_developers_alone(bool isDev)
    {
        using var game = new GameScene(prepare: () => Global.IsAllowDevMode = isDev);
        var research = DataTable.I.GetLabDataList()[0];
        // Taken before the clicks: a learned lesson moves `NextCommonData` on, so a changed value
        // proves that the lesson was learned.
        var lesson = UserContainer.BattleAcademy.NextCommonData!;

        RightClick<UILab>(lab => lab.Show(), $"Research_{research.TID}");
        RightClick<UIBattleAcademy>(academy => academy.Show(), $"Lesson_{lesson.TID}");

        Assert.Equal(isDev ? 1 : 0, research.GetLV());
        Assert.Equal(isDev, UserContainer.BattleAcademy.NextCommonData != lesson);

        void RightClick<T>(Action<T> show, string cell) where T : UIBase
        {
            // Closes the popup of the previous call, which could otherwise cover the cell to be
            // clicked.
            UI.I.CloseUIs();
            UI.ShowPopup(show);
            game.Host.Run(2);
            game.Host.RightClick(cell);
            game.Host.Step(3);
        }
    }

    [Fact]
    public void Hot_keys_work_only_in_the_editor_and_keep_one_panel_open()
    {
        using var game = new GameScene(prepare: Global.ForceDev);
        // Developer mode alone does not enable the keys; the same key works once `IsEditor` is
        // set.
        Assert.Equal("", After(Key.F3));

        Global.IsEditor = true;
        Assert.Equal("Trays UIDevStage", After(Key.F3));
        // F4 replaces the panel that F3 opened, and a second F4 closes the tray as well. The order
        // of the calls matters, since each starts from what the last one left open.
        Assert.Equal("Trays UIDevGoods", After(Key.F4));
        Assert.Equal("", After(Key.F4));
        Assert.Equal("Trays UIDevStage", After(Key.F3));
        Assert.Equal("", After(Key.BackQuote));
        Assert.Equal("UIDevCombatPowerSimple", After(Key.Tab));
        Assert.Equal("", After(Key.Tab));
        Assert.Equal("UIDevGameCharacterInfo/HealthText", After(Key.F1));

        // Presses the key, lets three steps pass for the screen to follow, and returns the watched
        // nodes that are visible, in the order of the array. An empty string means that none is.
        string After(Key key)
        {
            game.Host.PressKey(key);
            game.Host.Step(3);
            string[] watched = ["Trays", "UIDevStage", "UIDevGoods", "UIDevCombatPowerSimple", "UIDevGameCharacterInfo/HealthText"];
            return string.Join(' ', watched.Where(game.Host.IsShown));
        }
    }

    /// <summary>
    /// The game starts at stage 5. A number below 1 is raised to 1, while text that is no number
    /// and a stage that is too high leave the stage at 5.
    /// </summary>
    [Theory]
    [InlineData("61", 61)]
    [InlineData("-4", 1)]
    [InlineData("six", 5)]
    [InlineData("100001", 5)]
    public void The_stage_panel_jumps_to_a_typed_stage_and_opens_what_lay_on_the_way(string typed, int stage)
    {
        using var game = new GameScene(stage: 5, prepare: Global.ForceDev);
        Open(game, "Stage");

        game.Host.Type("UIDevStage/ValueInputField", typed);
        game.Host.Tap("ChangeStageButton");

        Assert.Equal(stage, GameScene.Progress.Stage);
        // Going back to stage 1 must not lock again what stage 5 had opened, hence the maximum. A
        // rule for stage 61 itself stays locked at 61, because that stage is reached but not yet
        // cleared.
        Assert.All(DataTable.I.GetContentUnlockDataList(eContentUnlockCondition.StageClear).Where(rule => rule.IsActive),
            rule => Assert.Equal(rule.ConditionValue < Math.Max(stage, 5), GameScene.Progress.IsUnlock(rule)));
    }

    [Fact]
    public void The_farthest_stage_and_level_can_be_played_and_loaded()
    {
        using var game = GameScene.Advanced(Global.ForceDev);
        Open(game, "Stage");
        game.Host.Type("UIDevStage/ValueInputField", "50000");
        game.Host.Tap("ChangeStageButton");
        Press(game, "UIDevToggle_Character");
        game.Host.Type("UIDevGridCell_BasicUpgradeAll/ValueInputField", "500000");
        game.Player.Restart();

        // Read after the restart, so these values have gone through saving and loading. Opening
        // the game and waiting for a fight then shows that it is playable with them.
        Assert.Equal((50_000, 500_000), (GameScene.Progress.Stage, GameScene.Progress.BasicUpgradeLevels[eStatus.Attack]));
        game.Open();
        game.AwaitFight();
    }

    [Fact]
    public void Gold_is_booked_shown_and_announced_and_the_panel_remembers_its_tab()
    {
        using var game = new GameScene(prepare: Global.ForceDev);
        Open(game, "Goods");
        // Pauses the battle, so that no gold earned in it spoils the exact amounts below.
        GameScene.Battle.SetTimeMute(true);

        // Zero first, then 10A, which stands for 10 * 1,000 = 10,000.
        Press(game, "UIDevPart_BigInteger_Gold/SetZeroButton", "Add10AButton");
        Assert.Equal(10_000, GameScene.Progress.Gold);
        Assert.Equal((" 10,000", "10000 Gold 추가"), (game.Host.Read("ValueDetailText"), game.Host.Read("UIDevToast")));

        // Chooses a tab, closes the panel and opens it again. The time button and the idle reward
        // button can then be used only if the tab was remembered; 24 hours are written as one day.
        Press(game, "IdleRewardTab", "UIDevGoods/CloseButton", "UIDevToggle_Goods", "Time24Button");
        Assert.Equal("1.00:00:00", game.Host.Read("UIDevGoods/TimeText"));
        Assert.True(game.Host.IsShown("IdleRewardButton"));
    }

    [Fact]
    public void Items_are_given_worn_levelled_and_taken_and_the_hero_follows()
    {
        using var game = new GameScene(prepare: Global.ForceDev);
        var gear = UserContainer.Gear.Parts[0];
        string row = $"UIDevGridCell_Gear_{gear.TID}";
        var bare = UserContainer.I.CombatPower;
        Open(game, "Character");

        // Levels cannot be added to an item that is not owned, and trying must not provide it
        // either.
        Press(game, "UIDevCharacter/GearTab", $"{row}/Add10Button");
        Assert.False(gear.IsOwned);

        // The first button provides all gear. The item then starts at level 1, so ten more make
        // 11.
        Press(game, "UIDevGridCell_GearAll/ProvideAndWithdrawButton", $"{row}/EquipButton", $"{row}/Add10Button");
        Assert.All(UserContainer.Gear.Parts, part => Assert.True(part.IsOwned));
        Assert.Equal((gear.TID, "11"), (UserContainer.Gear.Slots[gear.Data.Type], game.Host.Read($"{row}/LevelText")));
        Assert.True(UserContainer.I.CombatPower > bare);

        // The same button now takes the gear back, which must also empty the slot and return
        // combat power to its starting value.
        Press(game, "UIDevGridCell_GearAll/ProvideAndWithdrawButton");
        Assert.Equal((0, bare), (UserContainer.Gear.Slots[gear.Data.Type], UserContainer.I.CombatPower));
    }

    /// <summary>
    /// Stages run from 1 in steps of the first number up to the second: 1, 6, 11 for 5 and 12. The
    /// last case guards the sum: 1 + 2147483647 does not fit an int and would wrap to a negative
    /// stage, still below the maximum.
    /// </summary>
    [Theory]
    [InlineData("5", "12", "1 6 11")]
    [InlineData("1", "0", "")]
    [InlineData("2147483647", "3", "1")]
    public void The_balance_table_lists_the_stages_asked_for(string every, string max, string stages)
    {
        using var game = new GameScene(prepare: Global.ForceDev);
        Open(game, "CombatPower");
        Press(game, "UIDevToggleValue_StageBalance");

        game.Host.Type("EveryInputField", every);
        game.Host.Type("MaxInputField", max);
        game.Host.PressKey(Key.Return);

        Assert.Equal(stages, game.Host.Read("StageBalanceText1").Replace('\n', ' '));
    }

    [Fact]
    public void A_panel_inside_a_list_cell_can_be_reached_and_sets_the_level_of_that_draw_alone()
    {
        using var game = GameScene.Advanced(Global.ForceDev);
        // `CoOpen` runs over several frames, so the panel can be looked up only when it has ended.
        var opening = UI.I.Run(ScreenSample.Named(nameof(UIDevGacha))[0].CoOpen());
        game.Host.RunUntil(() => !opening.IsRunning);
        var gacha = game.Host.Find(nameof(UIDevGacha)).Get<UIDevGacha>()!.Gacha;

        Press(game, "UIDevGacha/SetMaxButton", "UIDevGacha/Add1Button", "UIDevGacha/Subtract1Button");

        // At the maximum, one more level changes nothing, so taking one away ends just below the
        // last level. The second check shows that no other draw was set along with it.
        Assert.Equal((gacha.LastData.Level - 1, 0), (gacha.Level, gacha.Exp));
        Assert.Single(UserContainer.Shop.Gachas.Values, other => other.Level == gacha.Level);
    }

    [Fact]
    public void The_skill_test_scene_casts_every_skill_and_wears_each_status_effect_once()
    {
        using var host = new HeadlessHost();
        var opening = ScreenSample.Named(nameof(SkillDev))[0].Start();
        host.RunUntil(() => !opening.IsRunning);
        var scene = SkillDev.I;

        foreach (var button in host.Find("SkillButtons").GetAllBelow<Button>())
        {
            button.Click();
            // A skill may show itself as an object under `SkillRoot` or as a status effect on the
            // first hero; either counts, within three seconds. The run that follows gives it time
            // to play before the next button.
            host.RunUntil(() => GameDef.SkillRoot!.Children.Count + scene.Heroes[0].Node.GetAllBelow<StatusEffect>().Count > 0, 3);
            host.Run(1.5f);
        }

        host.Tap(host.Find("StatusButtons").Children[0]);
        // Asks again for the effect that the button has just started; the single entry proves that
        // it is not worn twice.
        scene.PlayStatusEffect(0, true);
        var effect = Assert.Single(scene.StatusEffectObjects).Value;
        host.Tap("RemoveAllButton");
        Assert.False(effect.IsAlive());
        Assert.Null(GameProcess.Existing);
    }

    [Fact]
    public void The_map_test_scene_opens_from_the_gallery_and_stands_still_until_it_is_given_a_speed()
    {
        using var host = new HeadlessHost();
        Gallery.Open("Test scenes");
        host.Tap("GalleryTestScenes/MapDev");
        host.Run(2);
        Assert.Equal(0, ScrollHandler.Offset);

        host.Tap("Pace/Speed");
        host.Run(1);
        Assert.True(ScrollHandler.Offset > 0);
    }

    private static void Open(GameScene game, string panel) => Press(game, "UIDev/DevButton", $"UIDevToggle_{panel}");

    /// <summary>
    /// Taps the buttons in the order given. The steps in between let a panel or tab appear before
    /// the next button is looked up in it.
    /// </summary>
    private static void Press(GameScene game, params string[] buttons)
    {
        foreach (string button in buttons)
        {
            game.Host.Tap(button);
            game.Host.Step(3);
        }
    }
}
