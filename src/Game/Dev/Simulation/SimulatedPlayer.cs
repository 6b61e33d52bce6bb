namespace Quorvan;

/// <summary>
/// Plays the real game by taps alone: he reads records and screens to decide, but changes nothing except through his
/// <see cref="Hand"/>. He is given nothing. Each area has a file with his errands there.
/// </summary>
public sealed partial class SimulatedPlayer
{
    private const float LookSeconds = 1;

    private readonly HeadlessHost host;
    private readonly Hand hand;
    private readonly LessonFollower lessons;
    private readonly Errand[] errands;
    private int nextErrand;

    /// <param name="watchesVideos">Otherwise he leaves alone whatever a video pays for.</param>
    /// <param name="takesOffers">Otherwise he never buys anything for money.</param>
    public SimulatedPlayer(HeadlessHost host, bool watchesVideos = true, bool takesOffers = false)
    {
        this.host = host;
        hand = new Hand(host, watchesVideos);
        lessons = new LessonFollower(host, hand.Answer);
        errands =
        [
            new(BuyUpgrades, RestSeconds: 4),
            new(ChargeDrone, 5),
            new(Meditate, 30),
            new(TendTimeBoxes, 20),
            new(Draw, 20),
            new(ImproveItems, 10),
            new(EnterDungeon, 5),
            new(TendFarm, 300, eQuest.FairySummon, eQuest.FairyMerge),
            new(Study, 120, eQuest.BattleAcademy),
            new(Research, 60),
            new(TendCostumes, 600, eQuest.CostumeLevelUp),
            new(TakeExam, 10),
            new(JoinExpedition, 10),
            new(VisitMinigame, 10),
            new(ClaimDailyQuests, 120),
            new(ClaimEvents, 30),
            new(ClaimMail, 60),
            new(ClaimPasses, 600),
            new(ClaimFreePackages, 60),
            new(FillCollection, 300),
            new(RollTraits, 1800),
            new(TendTreasures, 600),
        ];
        if (takesOffers)
            errands = [.. errands, new(TakeOffers, 600)];
        nextErrand = Chance.Range(0, errands.Length);
    }

    private static UserContainer User => UserContainer.I;
    private static GameProcess Battle => GameProcess.I;
    private static Node? Display => UI.Game?.Node;

    /// <summary>The guide quest, while there is something left to do for it.</summary>
    private static Quest? OpenQuest =>
        !UserContainer.Basic.IsLastQuestQuestClear && GuideQuestObserver.I.Quest is { IsComplete: false } quest ? quest : null;

    /// <summary>One look at the screen and what he does upon it, which takes from a moment to a minute or two.</summary>
    public void Act()
    {
        if (ContentObserver.I.IsTutorialRunning)
            lessons.Act();
        else if (GameProcess.Existing is not { IsGameLoaded: true })
            FindWayToBattle();
        else if (Hand.TopPopup is { } popup)
            hand.Answer(popup);
        else if (!hand.CloseScreen() && Battle is { IsMainStage: true, IsDungeonAhead: false })
            Play();

        hand.Pause();
    }

    /// <summary>After an absence he looks into everything again.</summary>
    public void ComeBack() => Array.ForEach(errands, errand => errand.LastTime = double.MinValue);

    private static bool IsOpen(eContentUnlock content) => !ContentObserver.I.IsLock(content);

    private static bool HasBadge(params string[] keys) => keys.Any(key => RedDot.I.Get(key) != RedDot.eType.None);

    /// <summary>After a kill and a clock set back the cloud copy can look newer, and the title asks which save to keep.</summary>
    private void FindWayToBattle()
    {
        if (Glorbrin.Process.Existing is { } minigame)
            hand.Tap(minigame.ExitButton.Node);
        else if (Find("AgreeButton") is { } terms)
            host.Tap(terms);
        else if ((Find("UIAccountSelectData/OkButton") ?? Find("UIAccountChangeData/SelectCurrentButton")) is { } keepOwnSave)
            host.Tap(keepOwnSave);
        else if (Find("Title/StartButton") is { } start)
            host.Tap(start);

        static Node? Find(string path) => Hand.Find(Scenes.Root, path);
    }

    /// <summary>The battlefield first, then the errands by turns, so that a short visit neglects none of them for ever.</summary>
    private void Play()
    {
        if (FollowGuideQuest() || TakeIdleReward() || OpenBonusBox() || ChallengeBoss())
            return;

        long frame = Clock.Frame;
        for (int looked = 0; looked < errands.Length && Clock.Frame == frame; looked++)
        {
            var errand = errands[nextErrand];
            nextErrand = (nextErrand + 1) % errands.Length;
            if (!errand.IsDue)
                continue;

            errand.Run();
            errand.LastTime = Clock.RealTime;
        }

        if (Clock.Frame == frame)
            host.Run(LookSeconds);
    }

    private bool OpenTab(UIGameTab.eTab tab)
    {
        var bar = UI.GameTab!;
        return (bar.CurrentTab == tab || hand.Tap(bar.GetTab(tab))) && bar.CurrentTab == tab;
    }

    /// <summary>Taps what the search finds until it finds nothing more; a button that never goes away is a fault.</summary>
    private void TapAll(Func<Node?> search)
    {
        const int MostTaps = 200;
        for (int taps = 0; search() is { } button && hand.Tap(button); taps++)
        {
            if (taps == MostTaps)
                throw new TimeoutException($"{MostTaps} taps on {button.Path} have changed nothing.");
        }
    }

    /// <param name="Quests">Guide quests for whose sake he does not wait so long.</param>
    private sealed record Errand(Action Run, double RestSeconds, params eQuest[] Quests)
    {
        private const double EagerSeconds = 30;

        public double LastTime { get; set; } = double.MinValue;

        public bool IsDue =>
            Clock.RealTime >= LastTime + (OpenQuest is { } quest && Quests.Contains(quest.Kind) ? EagerSeconds : RestSeconds);
    }
}
