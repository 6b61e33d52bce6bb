namespace Quorvan.Tests;

/// <summary>
/// The random player. He plays the whole program from the title on, as it is published, and fails on whatever no input may cause.
/// The seed decides everything, so a failure comes again. This file holds his runs and what must hold after every move.
/// </summary>
public sealed partial class Monkey : IDisposable
{
    private const int MovesBetweenReturns = 250;
    private const int MovesTold = 25;

    /// <summary>He turns back from the account's chooser, and pulls the network's plug.</summary>
    private static readonly string[] RightlyLogged = ["] Canceled", AccountErrors.NoIdentity, AccountErrors.Unreachable];

    /// <summary>Their rules also read the clock, which he sets at will, so these may be late.</summary>
    private static readonly string[] TimedBadges =
    [
        RedDot.KEY_LAB, RedDot.KEY_AGIT, RedDot.KEY_DAILYPACKAGE_FREE, RedDot.KEY_EVENTPACKAGE_FREE,
        RedDot.KEY_NORMAL_ATTENDANCE, RedDot.KEY_COMEBACK_ATTENDANCE, RedDot.KEY_SPECIAL_ATTENDANCE,
    ];

    private readonly TemporaryFolder folder = new();
    private readonly List<string> story = [];
    private readonly List<LogLine> complaints = [];
    private readonly Random random;
    private readonly GameRun run;

    /// <param name="prepare">Changes the records of his first save.</param>
    public Monkey(int seed, Save save, Action? prepare = null)
    {
        random = new Random(seed);
        if (OneIn(2))
            PlayOnAnotherComputer();
        var store = MakeSave(save, prepare);
        run = new GameRun(PrepareStage, store);
    }

    public enum Save { None, Midway, Advanced, Rich }

    /// <summary>A screen to begin in, which he would seldom find by himself.</summary>
    public ScreenSample? FirstScreen { get; init; }

    /// <summary>The classes of all popups that he has had before him.</summary>
    public HashSet<Type> SeenPopups { get; } = [];

    private static bool IsInGame => GameRun.SceneNames is ["Game"] && GameProcess.Existing is { IsGameLoaded: true };

    private static UserItemPart[] Items => [.. UserContainer.Gear.Parts, .. UserContainer.Skill.Parts, .. UserContainer.Buddy.Parts];

    private HeadlessHost Host => run.Host;

    /// <summary>Uses his hand at random, and now and then has to find his way back to the battle.</summary>
    public void Fidget(int moves)
    {
        if (FirstScreen is not null)
            Visit(FirstScreen);

        for (int move = 1; move <= moves; move++)
        {
            var purse = IsInGame ? new Dictionary<eCurrency, int>(UserContainer.Basic.Currencies) : [];
            Move();
            Check();
            if (OneIn(3))
                LeaveOnePrice(purse);
            if (Host.Stage.HasQuit)
                Restart();
            if (move % MovesBetweenReturns == 0 || move == moves)
                ReturnToBattle();
        }

        Restart();
        ReturnToBattle();
    }

    public void Dispose()
    {
        Host.TakeErrors();
        run.Dispose();
        folder.Dispose();
    }

    private static bool IsComplaint(LogLine line) => line.Level != LogLevel.Info && !RightlyLogged.Any(line.Message.Contains);

    private static void Enrich()
    {
        AddToPurse(500_000);
        foreach (var item in Items)
            item.Give(300);
        foreach (var costume in UserContainer.Costume.Parts.Where(costume => costume.IsOwned))
            costume.SetLevel(DataTable.Info.CostumeLevelPerLimitBreak - costume.TID % 3, forDev: true);
    }

    /// <summary>His account exists already, so linking it becomes a merge.</summary>
    private void PlayOnAnotherComputer()
    {
        using var computer = new Computer(folder.Path);
        computer.Play(hour: 9);
        computer.TapInSettings("SignInWithGoogleButton");
        computer.Identify(Computer.Passphrase, isNew: true);
        computer.FinishLink();
    }

    private MemoryStore MakeSave(Save save, Action? prepare)
    {
        if (save == Save.None)
            return new MemoryStore();

        using var player = new TestPlayer();
        if (save == Save.Midway)
            GoMidway();
        else
            AdvancedPlayer.Become();
        if (save == Save.Rich)
            Enrich();
        prepare?.Invoke();
        UserContainer.I.Save(false);
        return player.Store;
    }

    /// <summary>Somewhere in the first day, with the lessons up to there behind him and the next ones ahead.</summary>
    private void GoMidway()
    {
        var quests = DataTable.I.GetGuideQuestDataList().Take(random.Next(3, 80)).ToList();
        var stages = quests.Where(quest => DataTable.I.GetQuestPartData(quest.PartTID)!.Kind == eQuest.HighestStage);
        UserContainer.Basic.GuideQuest.TID = quests[^1].TID;
        UserContainer.I.SetStage(stages.Select(quest => quest.Value).LastOrDefault() + 1);
        UserContainer.I.BasicUpgrade.SetLevel(eStatus.Attack, 20 * UserContainer.Basic.Stage);
        UserContainer.I.BasicUpgrade.SetLevel(eStatus.Health, 20 * UserContainer.Basic.Stage);
        foreach (var row in DataTable.I.GetContentUnlockDataList())
        {
            bool hasCondition = row is { IsActive: true, ConditionType: not eContentUnlockCondition.None };
            if (hasCondition && ContentObserver.I.Check(row.ConditionType, row.ConditionValue))
                UserContainer.Basic.ContentUnlockStates[row.TID] = true;
        }

        UserContainer.I.SetGold(StageInfo.GetGoldPerStage(UserContainer.Basic.Stage) * 1000);
        if (!ContentObserver.I.IsLock(eContentUnlock.Skill))
            UserContainer.Skill.UnlockSlot(0);
    }

    private void Visit(ScreenSample sample)
    {
        LogMove($"visit {sample.Name}");
        GameEntryScheduler.I.IsPaused = true;
        run.EnterGame();
        Host.RunUntil(() => GameProcess.I.IsWaveActive);
        var opening = GameProcess.I.Run(sample.CoOpen());
        Host.RunUntil(() => !opening.IsRunning, limitSeconds: 120);

        // Samples change records behind the game's back.
        UserContainer.I.Recalc(eRecalc.All);
        RedDot.I.CheckAll();
    }

    private void PrepareStage()
    {
        Chance.Seed(random.Next());
        _ = new FaultyCloud(folder.Path);
        Log.Written += line => complaints.AddRange(IsComplaint(line) ? [line] : []);
    }

    /// <summary>A save that does not load is set aside with a warning, which the next check finds.</summary>
    private void Restart(bool isKill = false)
    {
        LogMove(isKill ? "kill" : "restart");
        if (!isKill)
            Host.Stage.Quit();
        Host.TakeErrors();
        run.Kill(TimeSpan.FromMinutes(random.Next(300)), PrepareStage);
    }

    private void Check()
    {
        Expect(complaints.Count == 0, () => string.Join('\n', complaints.Take(3)));
        Expect(Front.I.TouchLockCount >= 0, "The touch lock was given back too often.");
        SeenPopups.UnionWith(Scenes.Root.GetAllBelow<UIBase>().Where(popup => popup.IsActive).Select(popup => popup.GetType()));
        if (!UserContainer.I.HasRecords)
            return;

        Expect(UserContainer.Basic.Gold >= 0, "The gold is below zero.");
        Expect(UserContainer.Fairy.MoonlightCount >= 0, "The moonlight is below zero.");
        Expect(Items.All(item => item.Card >= 0), "The copies of an item are below zero.");
        foreach (var (currency, amount) in UserContainer.Basic.Currencies)
            Expect(amount >= 0, () => $"{currency} is below zero.");

        // Another account's records have been taken; the title is about to load them, and all that follows from them.
        if (!IsInGame || !UserContainer.I.IsLoaded)
            return;

        CheckBadges();
        CheckHero();
    }

    /// <summary>Whoever changes what the rule of a badge reads has to check its key; otherwise the badge misleads.</summary>
    private void CheckBadges()
    {
        var late = RedDot.KEYS.Except(TimedBadges).Where(key => RedDot.I.Get(key) != RedDot.I.GetStatus(key)).ToList();
        Expect(late is [], () => $"Badges have not followed: {string.Join(' ', late)}.");
    }

    /// <summary>Whoever changes a source of the hero's numbers has to name it; otherwise they follow only at the next start.</summary>
    private void CheckHero()
    {
        var before = HeroNumbers();
        UserContainer.I.Recalc(eRecalc.All);
        var due = HeroNumbers();
        Expect(before == due, () => $"The hero's numbers are {before} instead of {due}.");

        static (BigValue Attack, BigValue Health, BigValue HealthRecovery, BigValue CombatPower) HeroNumbers()
        {
            var user = UserContainer.I;
            return (user.Attack, user.Health, user.HealthRecovery, user.CombatPower);
        }
    }

    private T Pick<T>(IEnumerable<T> choice) => choice.ElementAt(random.Next(choice.Count()));

    private bool OneIn(int times) => random.Next(times) == 0;

    private void LogMove(string move) => story.Add($"{Clock.Frame}: {move}");

    private void Expect(bool holds, string otherwise) => Expect(holds, () => otherwise);

    private void Expect(bool holds, Func<string> otherwise)
    {
        if (!holds)
            Assert.Fail($"{otherwise()}\nIn frame {Clock.Frame} at {Host.Now:s}, after:\n{string.Join('\n', story.TakeLast(MovesTold))}");
    }
}
