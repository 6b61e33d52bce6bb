/*
 * Checks that red dots are brought up to date by events such as the daily reset, a purchase or a
 * content unlock. A test builds a game through Advanced, puts the player just short of the state
 * that lights or clears a badge, and hands the event to AssertChanges, which compares the badge
 * before and after. PassResetHour is the shared event for the tests about a new day.
 */
using static Quorvan.RedDot;
using static Quorvan.Tests.GameScene;

namespace Quorvan.Tests;

/// <summary>Events that change what many rules read: afterwards no badge may tell yesterday's state.</summary>
public sealed class BadgeTests
{
    private const int QuietEvening = 2011;

    [Fact]
    public void A_new_day_takes_the_badge_off_meditation_rewards_that_have_lapsed()
    {
        using var game = Advanced(() =>
        {
            UserContainer.Meditation.Buffs[0].Exp = 1;
            UserContainer.Meditation.OpenedStep = 1;
        });

        AssertChanges(KEY_MEDITATION, eType.Ads, () => PassResetHour(game));
    }

    [Fact]
    public void A_new_day_announces_the_puzzle_that_it_opens()
    {
        using var game = Advanced(() =>
        {
            var waiting = DataTable.I.GetGlorbrinStageDataList().First(stage => stage.UnlockCondition > 1);
            Progress.MiniGameHighestStage = waiting.TID - 1;
            // One attendance day short of the stage's condition: the reset has to count the
            // missing day and then refresh this badge.
            UserContainer.UserAccount.AttendanceCount = waiting.UnlockCondition - 1;
        });

        AssertChanges(KEY_GLORBRIN, eType.Normal, () => PassResetHour(game));
    }

    [Fact]
    public void The_mail_of_a_season_that_ends_during_play_is_announced()
    {
        using var game = Advanced();
        var season = PassManager.I.Season!;
        season.SetExp(DataTable.Info.VantorPassBossMonsterCount);
        season.EndTime = Progress.NextResetTime;
        // Other mail would light the badge beforehand, so the box is emptied and the key checked
        // again before the season ends.
        UserContainer.Mail.Mails.Clear();
        RedDot.I.Check(KEY_MAIL);

        AssertChanges(KEY_MAIL, eType.Normal, () => PassResetHour(game));
    }

    [Fact]
    public void Being_spared_videos_makes_their_chances_keys_in_every_dungeon()
    {
        using var game = Advanced(() =>
        {
            UserContainer.Dungeon.ResetChance();
            UserContainer.I.Set(eCurrency.DungeonKey_DiceRage, 0);
        });

        AssertChanges(KEY_DUNGEON_TICKET_DICE, eType.Normal, () => UserContainer.I.OnPurchased(QuietEvening, isManual: true));
    }

    [Fact]
    public void A_pass_that_the_store_delivers_unasked_shows_what_waits_on_its_paid_track()
    {
        using var game = Advanced(() => PassManager.I.Season!.SetExp(2 * DataTable.Info.VantorPassBossMonsterCount));
        var season = PassManager.I.Season!;
        // Takes what can be had without the paid track, so that the badge can come on only through
        // the purchase.
        PassManager.I.GetRewards(season.Group).ForEach(reward => season.ReceiveProduct(reward.Hash));
        RedDot.I.Check(KEY_VANTOR_PASS);

        AssertChanges(KEY_VANTOR_PASS, eType.Normal, () => UserContainer.I.OnPurchased(season.Group, isManual: false));
    }

    [Theory]
    [InlineData(eContentUnlock.Costume, 0, "costume")]
    [InlineData(eContentUnlock.Minigame, 0, "glorbrin")]
    [InlineData(eContentUnlock.Dungeon, (int)eBattleContent.DiceRage, "dungeon_ticket_dice")]
    public void A_content_that_opens_shows_at_once_what_waits_in_it(eContentUnlock kind, int value, string key)
    {
        using var game = Advanced(() =>
        {
            Progress.ContentUnlockStates[DataTable.I.GetContentUnlockData(kind, value)!.TID] = false;
            UserContainer.Costume.ReserveNew(DataTable.Info.CostumeDefaultTID);
        });

        AssertChanges(key, eType.Normal, () =>
        {
            ContentObserver.I.Unlock(DataTable.I.GetContentUnlockData(kind, value)!, withDirection: true);
            game.FollowLesson();
        });
    }

    private static void PassResetHour(GameScene game)
    {
        // The clock is moved before the refresh, since the day counts as over only once Now has
        // reached the reset time.
        game.Host.Now = Progress.NextResetTime;
        UserContainer.I.UpdateResetTime_Day(withRefresh: true);
    }

    private static void AssertChanges(string key, eType expected, Action change)
    {
        // A badge already in the expected state would let the test pass without the event doing
        // anything.
        Assert.NotEqual(expected, RedDot.I.Get(key));
        change();

        Assert.Equal(expected, RedDot.I.Get(key));
        // Get and GetStatus must agree for all KEYS, so an event that refreshes only the tested
        // badge and leaves another stale fails too.
        Assert.DoesNotContain(KEYS, other => RedDot.I.Get(other) != RedDot.I.GetStatus(other));
    }
}
