/*
 * Plays dungeon runs through the user interface of a headless game: banner, door, fight or sweep,
 * reward popup, and the way back to the main stage. A test builds its scene with Idling or Novice,
 * or straight from GameScene, and then goes through OpenEntry or Fight to the point it is about.
 * Taps drive the screens, while the results are read from displayed texts and from static state
 * such as Record, Progress and Battle. That state belongs to the running scene, so the scene has
 * to exist before a record is touched. Values to compare, such as a promised amount or a purse,
 * are read before the step that changes them.
 */
using static Quorvan.eBattleContent;
using static Quorvan.Tests.GameScene;
using static Quorvan.Tests.ScreenSteps;

namespace Quorvan.Tests;

public class DungeonScreenTests
{
    /// <summary>
    /// Fights and sweeps both end in this popup, so one path serves for either.
    /// </summary>
    private const string Ok = "UIDungeonReward/OkButton";

    public static TheoryData<eBattleContent> Dungeons => [DiaWanted, GoldCave, PuddingRush, DiceRage];

    [Theory]
    [MemberData(nameof(Dungeons))]
    public void A_dungeon_is_won_by_taps_and_its_door_opens_again_at_the_next_difficulty(eBattleContent type)
    {
        // Novice puts the difficulty at 1 and the player holds five keys. One win therefore has to
        // show difficulty 2 and four keys at the door.
        using var game = Novice();
        Fight(game, type);
        game.Await(Ok);
        // Neither this tap nor the back key may dismiss the reward, because its OK button is still
        // needed in the step after them.
        game.Host.Tap(new Vector2(0, 9));
        game.Host.PressBack();
        game.Tap(Ok);

        game.Await("UIDungeonEnter");
        Assert.Equal(("2", "4/2"), (game.Host.Read("UIDungeonEnter/DifficultyText"), game.Host.Read("UIDungeonEnter/OwnedCostText")));
        game.Tap("UIDungeonEnter/CloseButton");
        game.AssertBackOnTheRoad();
    }

    [Fact]
    public void The_clocks_balloon_is_gone_when_the_tab_opens_again()
    {
        using var game = Idling();
        game.OpenTab(UIGameTab.eTab.Dungeon);
        game.Tap("UIDungeon/Refill");
        Assert.True(game.Host.IsShown("UIDungeon/Refill/Balloon"));

        game.Host.PressBack();
        game.OpenTab(UIGameTab.eTab.Dungeon);
        // The clock itself is checked as well, since a missing clock would also make the balloon
        // count as hidden.
        Assert.True(game.Host.IsShown("UIDungeon/Refill") && !game.Host.IsShown("UIDungeon/Refill/Balloon"));
    }

    [Fact]
    public void The_strip_promises_what_a_lucky_run_pays()
    {
        // Novice clears the lucky flag of every dungeon before it calls this action, so the flag
        // set here survives.
        using var game = Novice(() => Record(DiaWanted).IsLuckyDrop = true);
        OpenEntry(game, DiaWanted);
        int promised = int.Parse(game.Host.Read("UIDungeonEnter/UIRewardPart/AmountText")), before = Progress.Currencies[eCurrency.Dia];
        game.Tap("UIDungeonEnter/Root/EnterButton");
        game.Await(Ok);

        // The lucky text speaks of 200%, so 60 is twice a plain 30. Strip and purse must both
        // contain the doubling.
        Assert.Equal((60, 60), (promised, Progress.Currencies[eCurrency.Dia] - before));
        Assert.Equal("Lucky run! 200% reward", game.Host.Read("UIDungeonReward/LuckyDropText"));
    }

    [Fact]
    public void The_strip_promises_the_gold_that_a_run_pays_also_while_no_meditation_runs()
    {
        using var game = Idling(() => Record(GoldCave).LastDifficulty = Record(GoldCave).HighestDifficulty);
        OpenEntry(game, GoldCave);
        // Guards the premise: a gold rate is in effect although no meditation buff supplies it.
        // Without this check the comparison below could pass with no rate at all.
        Assert.True(UserContainer.I.GetStatusFloat(eStatus.GoldRate) > 0 && !UserContainer.Meditation.IsActiveBuff(eStatus.GoldRate));

        string promised = game.Host.Read("UIDungeonEnter/UIRewardPart/AmountText");
        // A sweep of one key stands in for a fought run. Its gold is turned into text first, so
        // the two are compared as the player would read them.
        Assert.Equal(promised, DungeonSweep.Run(Record(GoldCave), keys: 1).Reward.Gold.ToText());
    }

    [Fact]
    public void Holding_an_arrow_runs_to_the_end_of_the_open_difficulties_where_it_disappears()
    {
        // 99 lies beyond the open difficulties, so the door has to fall back to the highest open
        // one, which is 12, and hide the right arrow there.
        using var game = Idling(() => Record(PuddingRush).LastDifficulty = 99);
        OpenEntry(game, PuddingRush);
        Assert.Equal(("12", false), (game.Host.Read("DifficultyText"), game.Host.IsShown("UIDungeonEnter/RightButton")));

        // From 12 down to 1 the held arrow has to make eleven steps within these six seconds.
        game.Host.Hold("UIDungeonEnter/LeftButton", seconds: 6);
        Assert.Equal("1", game.Host.Read("DifficultyText"));
        Assert.Equal((false, false), (game.Host.IsShown("LeftButton"), game.Host.IsShown("LeftPress")));
        // Two items after all those steps show that the strip has not piled up items from the
        // difficulties passed on the way.
        Assert.Equal(2, game.Host.Find("UIRewardPart/Item").Children.Count);
    }

    [Fact]
    public void Without_a_key_the_door_offers_videos_and_after_them_the_shop()
    {
        // Spends whatever keys there are, so the test does not depend on how many the player
        // starts with.
        using var game = Idling(() => Record(GoldCave).UseKey(Record(GoldCave).UsableKeyCount));
        var videos = new TestVideos(game.Host);
        game.OpenTab(UIGameTab.eTab.Dungeon);
        game.Tap("UIGridCellDungeon_GoldCave/EnterButton");
        // The finished video yields one key, shown as 1/2, but does not open the door by itself.
        videos.Finish();
        Assert.Equal(("1/2", false), (game.Host.Read("UIGridCellDungeon_GoldCave/OwnedCostText"), UI.Exists<UIDungeonEnter>()));

        // Uses up the key from the video and leaves no further video, so the same button now has
        // to lead to the shop.
        Record(GoldCave).UseKey(1);
        Record(GoldCave).AdsRemainedChance = 0;
        game.Tap("UIGridCellDungeon_GoldCave/EnterButton");
        game.Tap("UIPopupCurrencyPackage/CloseButton");
        game.Tap("UIDungeonEnter/Root/EnterButton");
        // With the shop closed and still no key, the enter button must not start a battle.
        Assert.True(Battle.IsMainStage);
    }

    [Fact]
    public void A_locked_banner_only_says_what_opens_it_until_the_new_dungeon_is_presented()
    {
        // Stage 16 is short of stage 34, which the toast names as the condition, so the banner
        // starts out locked.
        using var game = new GameScene(stage: 16, wave: GameDef.INFINITY_WAVE, level: 400);
        UI.GameTab!.SelectTab(UIGameTab.eTab.Dungeon);
        game.Host.Step(2);
        game.Tap("UIGridCellDungeon_DiaWanted/EnterButton");
        Assert.Equal(("Opens after stage 34", false), (game.Host.Read("UIToast"), UI.Exists<UIDungeonEnter>()));

        UI.GameTab.SelectTab(UIGameTab.eTab.None);
        // Unlocks the content directly, without playing up to the stage. The popup then presents
        // it when its turn in the queue comes.
        ContentObserver.I.UnlockObjects(DataTable.I.GetContentUnlockData(eContentUnlock.Dungeon, 1)!);
        UI.EnqueuePopup<UINewDungeon>(popup => popup.Show(DiaWanted));
        game.Await("UINewDungeon/OkButton");
        game.Tap("UINewDungeon/OkButton");
        // The banner has to be visible for the next check to mean anything, as a lock below a
        // missing banner would not be shown either.
        Assert.True(game.Host.IsShown("UIGridCellDungeon_DiaWanted"));
        Assert.False(game.Host.IsShown("UIGridCellDungeon_DiaWanted/Lock"));
    }

    /// <summary>
    /// Null stands for no tap, so the countdown answers alone. Cancelling also raises the battle
    /// count by one, because the main stage starts again, and there the difficulty is 0.
    /// </summary>
    [Theory]
    [InlineData(null, 2)]
    [InlineData("OkButton", 2)]
    [InlineData("CancelButton", 0)]
    public void The_retry_countdown_and_a_tap_in_its_last_moment_count_as_one_answer(string? button, int nextDifficulty)
    {
        using var game = Novice(() => UserContainer.Dungeon.IsAutoTry = true);
        // The retry is expected at 2, not at 5 or 6, so the next difficulty must not be derived
        // from this value.
        Record(DiaWanted).Difficulty = 5;
        Fight(game, DiaWanted);
        // Await is no use here: it looks only every 30 frames and then lets the screen settle,
        // which would eat into the countdown measured below.
        game.Host.RunUntil(() => UI.Exists<UIDungeonReward>(), limitSeconds: 90);
        int battles = Battle.BattleCount;
        // Stops 0.15 seconds before the countdown ends. The second that follows the tap carries
        // the game past that end, so an answer counted twice would show up as two more battles.
        game.Host.Run(DataTable.Info.DungeonAutoTryDelay - 0.15f);
        if (button is not null)
            game.Host.Tap($"UIDungeonReward/{button}");
        game.Host.Run(1);

        Assert.Equal((battles + 1, nextDifficulty), (Battle.BattleCount, Battle.DungeonInfo.Difficulty));
    }

    [Theory]
    [MemberData(nameof(Dungeons))]
    public void The_automatic_retry_ends_with_the_keys(eBattleContent type)
    {
        using var game = Novice();
        // Five keys less three leave two, enough for the first run and one automatic retry. Two
        // wins lift the difficulty from 1 to 3, which the last line checks.
        Record(type).UseKey(3);
        Fight(game, type);
        game.AwaitFight();
        game.Host.Tap("AutoTryButton");
        game.Host.RunUntil(() => Record(type).UsableKeyCount == 0, limitSeconds: 150);
        game.Await(Ok);
        Assert.False(game.Host.IsShown("UIDungeonReward/AutoTry"));

        game.Tap(Ok);
        game.AssertBackOnTheRoad();
        Assert.Equal(3, Record(type).Difficulty);
    }

    [Fact]
    public void Fleeing_the_dice_rage_serves_the_broken_lines_over_the_main_stage()
    {
        using var game = new GameScene();
        game.Enter(DiceRage);
        // The kill comes before the flight so that there is something to be paid. A flight with
        // nothing earned ends at the banners without a reward popup.
        Kill(game.AwaitBoss());
        game.Host.Tap("RunawayButton");
        game.Await(Ok);
        Assert.True(Battle.IsMainStage);

        // Counted after the return to the main stage, so closing the reward may not start yet
        // another battle.
        int battles = Battle.BattleCount;
        game.Tap(Ok);
        game.AssertBackOnTheRoad();
        Assert.Equal((battles, 1), (Battle.BattleCount, Record(DiceRage).UsableKeyCount));
    }

    [Theory]
    [MemberData(nameof(Dungeons))]
    public void Fleeing_before_anything_is_earned_costs_no_key_and_ends_at_the_banners(eBattleContent type)
    {
        using var game = Idling();
        Fight(game, type);
        game.AwaitFight();
        game.Host.Tap("RunawayButton");
        // Waits for the banner rather than the door: fleeing leads one screen further back than a
        // lost run does.
        game.Await($"UIGridCellDungeon_{type}");

        game.AssertBackOnTheRoad();
        Assert.Equal(5, Record(type).UsableKeyCount);
    }

    /// <summary>
    /// The gold cave appears twice, once without a kill and once with one, so the key is shown to
    /// depend on the reward and not on the kind of dungeon.
    /// </summary>
    [Theory]
    [InlineData(DiaWanted, false)]
    [InlineData(PuddingRush, false)]
    [InlineData(GoldCave, false)]
    [InlineData(GoldCave, true)]
    [InlineData(DiceRage, true)]
    public void A_lost_run_takes_a_key_only_with_a_reward_and_else_gives_tips_before_the_door_opens_again(eBattleContent type, bool pays)
    {
        using var game = Idling();
        int difficulty = Record(type).Difficulty;
        Fight(game, type);
        game.AwaitFight();
        // One dead monster is enough to earn a reward before the hero falls.
        if (pays)
            Kill(Battle.LivedMonsters[0]);
        Kill(Hero);

        string wayOn = pays ? Ok : "UIDefeatTip/CloseButton";
        game.Await(wayOn);
        // Await has already let the screen settle, so a door that opened too early would be found
        // here.
        Assert.False(UI.Exists<UIDungeonEnter>());

        game.Tap(wayOn);
        game.Await("UIDungeonEnter");
        // A loss leaves the difficulty as it was. The keys go from five to four if the run paid,
        // and stay at five otherwise.
        Assert.Equal((pays ? "4/2" : "5/2", difficulty), (game.Host.Read("UIDungeonEnter/OwnedCostText"), Record(type).Difficulty));
        game.Tap("UIDungeonEnter/CloseButton");
        game.AssertBackOnTheRoad();
    }

    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 4)]
    public void A_crash_takes_a_key_only_together_with_its_reward(bool isWon, int keys)
    {
        using var game = Novice();
        int before = Progress.Currencies[eCurrency.Dia];
        Fight(game, DiaWanted);
        game.AwaitFight();
        // Stores the state in mid-fight, with five keys and no reward. A crash before the battle
        // is settled has to come back to exactly this.
        UserContainer.I.Save(isCloud: false);
        // No save is requested after settling, so the game itself has to have stored key and
        // reward by then.
        if (isWon)
            game.Host.RunUntil(() => Battle.IsSettled, limitSeconds: 90);
        game.Player.Kill();

        Assert.Equal((keys, isWon), (Record(DiaWanted).UsableKeyCount, Progress.Currencies[eCurrency.Dia] > before));
    }

    [Theory]
    [MemberData(nameof(Dungeons))]
    public void A_sweep_of_one_key_pays_what_the_strip_promised_and_leads_back_to_the_door(eBattleContent type)
    {
        using var game = Idling(() =>
        {
            Record(type).LastDifficulty = Record(type).HighestDifficulty;

            // The strip counts the gold rate only while the gold buff runs.
            UserContainer.Meditation.Buffs.ForEach(buff => buff.EndTime = Clock.Now.AddHours(1));
        });
        OpenEntry(game, type);
        // Read before the sweep, while the door still shows what one key is going to pay.
        string[] promised = AmountsOn(game, "UIDungeonEnter");
        Assert.Equal(type == GoldCave, game.Host.IsShown("UIDungeonEnter/BuffIcon"));
        game.Tap("UIDungeonEnter/SweepButton");
        game.Tap("UIDungeonSweep/SweepButton");
        game.Await(Ok);
        // Two empty lists would be equal too, so the comparison needs at least one amount.
        Assert.NotEmpty(promised);
        Assert.Equal(promised, AmountsOn(game, "UIDungeonReward"));

        game.Tap(Ok);
        Assert.Equal("4/2", game.Host.Read("UIDungeonEnter/OwnedCostText"));
        game.Tap("UIDungeonEnter/CloseButton");
        game.AssertBackOnTheRoad();
    }

    [Fact]
    public void A_sweep_by_taps_is_paid_and_saved_before_its_result_shows()
    {
        using var game = Idling();
        OpenEntry(game, DiceRage);
        game.Tap("UIDungeonEnter/SweepButton");
        // This tap picks two of five keys, the same number that KeysAt gives for a share of one
        // half.
        game.Host.Tap("UIDungeonSweep/ProgressImage");
        Assert.Equal("2/5", game.Host.Read("KeyCountText"));
        // The count goes to 5, stays at 5 because no sixth key exists, and then drops to 4. One
        // key is left over, hence 1/2 at the door.
        game.Host.Tap("MaxButton");
        game.Host.Tap("PlusButton");
        game.Host.Tap("MinusButton");

        int before = Progress.Currencies[eCurrency.Dice];
        // Clicks the button object twice with no frame in between. The second click must not start
        // another sweep with the key that is left.
        var sweep = game.Host.Find("UIDungeonSweep/SweepButton").Get<Button>()!;
        sweep.Click();
        sweep.Click();
        game.Await(Ok);
        int served = int.Parse(game.Host.Find("UIDungeonReward/Item").GetBelow<Text>()!.Content);
        Assert.Equal("1/2", game.Host.Read("UIDungeonEnter/OwnedCostText"));

        // The test never asks for a save, so keys and dice survive this only if the sweep stored
        // them itself.
        game.Player.Kill();
        Assert.Equal((1, before + served), (Record(DiceRage).UsableKeyCount, Progress.Currencies[eCurrency.Dice]));
    }

    [Fact]
    public void A_sweep_of_many_keys_pays_the_expected_lucky_drops_and_counts_only_its_keys()
    {
        using var game = Advanced(
            () => Progress.Wave = GameDef.INFINITY_WAVE,
            () => new TestTables().Change<DungeonDisplayData>(new { SweepKeyExpectCount = 5f }).Use());
        var dungeon = Record(PuddingRush);
        // The plain pay of one run at difficulty 11, used as the unit in which the sweeps are
        // measured.
        int oneRun = DungeonInfo.Of(dungeon.DisplayData, 11).Data.GetRewardValue(0, 11);
        HashSet<int> runs = [];
        // The lucky drops vary, so the sweep is repeated often enough for each possible outcome to
        // turn up. The set keeps the distinct ones.
        for (int i = 0; i < 40; i++)
        {
            dungeon.FreeKeyCount = 10;
            int puddings = Progress.Currencies[eCurrency.BluePudding], bosses = PassManager.I.GetPassQuest(eQuest.BossMonsterKill);
            DungeonSweep.Run(dungeon, keys: 10);
            // Ten keys with two lucky drops pay 10 + 2 = 12 units, so the quotient is the keys
            // plus the lucky drops.
            runs.Add((Progress.Currencies[eCurrency.BluePudding] - puddings) / oneRun);
            // Lucky drops raise the pay but not the boss kills: the quest grows by the ten keys
            // alone.
            Assert.Equal((0, bosses + 10), (dungeon.FreeKeyCount, PassManager.I.GetPassQuest(eQuest.BossMonsterKill)));
        }

        // One run in five is expected to pay double, give or take one.
        Assert.Equal([11, 12, 13], runs.Order());
    }

    [Fact]
    public void A_sweep_of_few_keys_uses_the_armed_lucky_drop_once()
    {
        using var game = Idling(() => Record(DiaWanted).IsLuckyDrop = true);
        var sweep = DungeonSweep.Run(Record(DiaWanted), keys: 2);

        // Two keys and one lucky drop pay three times 40. If the flag served both keys, it would
        // be four times.
        Assert.Equal((1, 3 * 40), (sweep.LuckyDrops, sweep.Reward.Rewards.Values.Single()));
    }

    /// <summary>
    /// Halves go to the even number: 0.5 of 3 is 1.5 and gives 2, while 0.5 of 5 is 2.5 and also
    /// gives 2. A small share may round to no key: 0.05 of 5 is 0.25.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 3, 2)]
    [InlineData(0.5f, 5, 2)]
    [InlineData(0.05f, 5, 0)]
    [InlineData(1, 7, 7)]
    public void The_slider_takes_the_nearest_number_of_keys(float share, int usable, int keys) =>
        Assert.Equal(keys, DungeonSweep.KeysAt(share, usable));

    private static GameScene Novice(Action? prepare = null) => Idling(() =>
    {
        foreach (var dungeon in UserContainer.Dungeon.Dungeons.Values)
        {
            dungeon.SetDifficulty(1);
            dungeon.IsLuckyDrop = false;
        }

        // Runs after the reset above, so a test can override the difficulty or arm a lucky drop.
        prepare?.Invoke();
    });

    /// <summary>
    /// Takes the active texts alone, in the order of the scene. Door and reward popup both hold a
    /// UIRewardPart, which makes their lists comparable.
    /// </summary>
    private static string[] AmountsOn(GameScene game, string popup) =>
        [.. game.Host.Find($"{popup}/UIRewardPart").GetAllBelow<Text>().Where(text => text.IsActive).Select(text => text.Content)];

    /// <summary>
    /// Leads to the door only if the dungeon is unlocked and has a key. Otherwise the same button
    /// shows a toast, a video or the shop.
    /// </summary>
    private static void OpenEntry(GameScene game, eBattleContent type)
    {
        game.OpenTab(UIGameTab.eTab.Dungeon);
        game.Tap($"UIGridCellDungeon_{type}/EnterButton");
    }

    /// <summary>
    /// Returns as soon as the battle has switched to this dungeon. Callers that need living
    /// monsters or the buttons of the fight call AwaitFight afterwards.
    /// </summary>
    private static void Fight(GameScene game, eBattleContent type)
    {
        OpenEntry(game, type);
        game.Tap("UIDungeonEnter/Root/EnterButton");
        Assert.Equal(type, Battle.BattleContent);
    }
}
