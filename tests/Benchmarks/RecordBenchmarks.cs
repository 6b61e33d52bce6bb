/*
 * Measures saving, loading and recalculating a player's records, and the counting of kills.
 * WithRichPlayer does the shared setup at once on the global UserContainer and hands the action
 * back unchanged, so the setup is not timed. What a benchmark needs besides, it does around that
 * call, before it returns the action.
 */
namespace Quorvan.Tests;

/// <summary>All with a player who owns everything and has a full mailbox.</summary>
public static class RecordBenchmarks
{
    private static UserContainer User => UserContainer.I;

    /// <summary>What the frame pays; the disk is written by another thread.</summary>
    [Benchmark]
    public static Action Saving_a_rich_player(HeadlessHost _)
    {
        // The store has to be in place before WithRichPlayer, whose setup already saves and loads.
        Preferences.Use(new FileStore(Path.Combine(AppContext.BaseDirectory, "saves")));
        Preferences.DeleteAll();
        return WithRichPlayer(() => User.Save(false));
    }

    [Benchmark]
    public static Action Loading_a_rich_player(HeadlessHost _) => WithRichPlayer(Load);

    [Benchmark]
    public static Action Buying_a_level_of_attack(HeadlessHost _) => WithRichPlayer(() => User.BasicUpgrade.SetLevel(eStatus.Attack, 5000));

    [Benchmark]
    public static Action Recalc_of_one_status(HeadlessHost _) => WithRichPlayer(() => User.Recalc(eRecalc.NoToast, eStatus.AttackRate));

    [Benchmark]
    public static Action Recalc_of_everything(HeadlessHost _) => WithRichPlayer(() => User.Recalc(eRecalc.All));

    [Benchmark]
    public static Action Asking_for_a_status(HeadlessHost _) => WithRichPlayer(() => User.GetStatusPercent(eStatus.CriticalDamageRate));

    [Benchmark]
    public static Action Counting_a_kill_for_the_passes(HeadlessHost _) =>
        WithRichPlayer(() => PassManager.I.CountPassQuest(eQuest.MonsterKill, 1));

    [Benchmark]
    public static Action Counting_a_kill_for_the_quests(HeadlessHost _)
    {
        var count = WithRichPlayer(() => GuideQuestObserver.I.Observe(eQuest.MonsterKill));
        // The observers start over after the setup, so that they begin from the records the player
        // ends up with.
        GuideQuestObserver.I.Init();
        DailyQuestObserver.I.Recreate();
        RedDot.I.Init();
        return count;
    }

    [Benchmark]
    public static Action A_frame_of_the_game_clock(HeadlessHost host)
    {
        new Node("GameTime", Scenes.Lasting).Add<GameTime>();
        return WithRichPlayer(() => host.Step(seconds: 0));
    }

    private static Action WithRichPlayer(Action measured)
    {
        Load();
        User.SetStage(1000);
        User.BasicUpgrade.Statuses.ForEach(line => User.BasicUpgrade.SetLevel(line, 400));
        // The explicit type argument gives the three lists a common element type, without which
        // they could not be joined.
        foreach (var item in UserContainer.Gear.Parts.Concat<UserItemPart>(UserContainer.Skill.Parts).Concat(UserContainer.Buddy.Parts))
            item.Give(100);
        UserContainer.Costume.Parts.ForEach(costume => costume.Give(true));
        UserContainer.Treasure.DEBUG_LevelAll(5);
        UserContainer.UserCollectionData.CHEAT_GetAll();
        UserContainer.Lab.DEBUG_GetAll();
        UserContainer.BattleAcademy.StepUpAll();
        // Relies on each blessing adding a mail; if the count stopped growing, the setup would
        // hang here.
        while (UserContainer.Mail.Mails.Count < GameDef.MAIL_BOX_SIZE)
            UserContainer.Mail.SendFairyBlessing(false);

        // The round trip through the save leaves the player as loading makes him, not as the calls
        // above left him in memory.
        User.Save(false);
        Load();
        return measured;
    }

    /// <summary>
    /// Clears first, so that a load does not build on what the one before it left in memory.
    /// </summary>
    private static void Load()
    {
        User.Clear();
        User.Load();
    }
}
