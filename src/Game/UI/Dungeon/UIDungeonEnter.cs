/*
 * Binds the popup to one dungeon row in Show, which sets the texts and pictures that stay the same
 * and leaves keys, difficulty, lucky drop and meditation link to Refresh. The arrows go through
 * AddDifficulty to SetDifficulty, which clamps the choice and redraws the arrows and the reward
 * from it. Enter starts the battle and closes the popup; Sweep opens UIDungeonSweep, which calls
 * Refresh here once keys are spent. Show must come first, because the other steps find the
 * player's dungeon through DisplayData.
 */
namespace Quorvan;

/// <summary>The entrance of one dungeon: choose a difficulty, see what a run pays, then fight or sweep.</summary>
public sealed class UIDungeonEnter : UIBase
{
    private static readonly string[] BossAntics = ["dungeon_popup_hiding", "dungeon_popup_attack"];

    [Bind] private readonly SkeletonView TopDecoSkeleton = null!;
    [Bind("TitleText")] private readonly Text NameText = null!;
    [Bind] private readonly Text DifficultyText = null!;
    [Bind("DifficultyText")] private readonly Tweener DifficultyTween = null!;
    [Bind] private readonly UILongPressButton LeftButton = null!;
    [Bind] private readonly UILongPressButton RightButton = null!;
    [Bind] private readonly Node LeftPress = null!;
    [Bind] private readonly Node RightPress = null!;
    [Bind("Rewards/Head")] private readonly Text RewardTitleText = null!;
    [Bind] private readonly UIRewardPart UIRewardPart = null!;
    [Bind] private readonly Button SweepButton = null!;
    [Bind] private readonly Button EnterButton = null!;
    [Bind] private readonly Button ShortCutButton = null!;
    [Bind] private readonly Button ButtonLuckyDrop = null!;
    [Bind] private readonly Image OwnedCostImage = null!;
    [Bind] private readonly Text OwnedCostText = null!;
    [Bind] private readonly Node AutoMeditationLink = null!;
    [Bind] private readonly Image ImageLuckyDrop = null!;
    [Bind] private readonly Node fxLuckyDrop = null!;
    [Bind] private readonly Node LuckyFactor = null!;
    [Bind("LuckyFactor/Label")] private readonly Text LuckyFactorText = null!;
    [Bind] private readonly UIBalloon BalloonLuckyDrop = null!;
    [Bind] private readonly Text BalloonText = null!;
    [Bind] private readonly Node Dev = null!;
    [Bind] private readonly Text StageLevelText = null!;
    [Bind] private readonly Text IdleRewardTimeText = null!;

    private DungeonDisplayData DisplayData = null!;

    public int Difficulty { get; private set; }

    private UserDungeonPart Dungeon => UserContainer.Dungeon.Dungeons[DisplayData.Type];

    /// <summary>
    /// A dungeon for which SweepOf gives null fails the pattern and so counts as not locked;
    /// ContentObserver is asked about the others.
    /// </summary>
    public static bool IsSweepLock(eBattleContent dungeonType) => SweepOf(dungeonType) is { } sweep && ContentObserver.I.IsLock(sweep);

    public void Show(DungeonDisplayData displayData)
    {
        DisplayData = displayData;
        // Both must hold: with 0 keys but a video left to watch, no package is offered. The offer
        // does not stop this popup, which is filled and shown all the same.
        if (Dungeon is { UsableKeyCount: <= 0, WatchableAd: false })
            OfferKeys();

        NameText.Key = Localizing.GetKey(displayData.Type);
        OwnedCostImage.Sprite = displayData.CostType.GetIcon();
        TopDecoSkeleton.Animations = ["idle", Chance.Pick(BossAntics)];
        // Wave and boss are read at difficulty 1 whatever the player chooses, so they are set once
        // here and not in SetDifficulty.
        var wave = DungeonInfo.Of(displayData, 1).WaveData;
        TopDecoSkeleton.LoadBoss(wave.BossMonsterTID);
        if (displayData.Type == eBattleContent.DiceRage)
            RewardTitleText.Set("count", wave.BossHealthLine).Key = "dungeon_reward_of_bars";
        UIRewardPart.SetMode(displayData.Type);
        SweepButton.SetGrayscale(IsSweepLock(displayData.Type));
        Refresh();
        Show(withTween: true);
        ContentObserver.I.EnterScreen(eContentUnlock.Dungeon, displayData.TID, isKnown: Dungeon.HighestDifficulty > 0);
    }

    public void Refresh()
    {
        var dungeon = Dungeon;
        OwnedCostText.Content = $"{dungeon.UsableKeyCount}/{dungeon.DailyKeyCount}";
        EnterButton.SetGrayscale(dungeon.UsableKeyCount <= 0);
        // Goes back to the stored last difficulty, not to the one on display; OnClickShortCut
        // calls SetDifficulty itself to keep the current choice.
        SetDifficulty(dungeon.LastDifficulty);
        RefreshLuckyDrop();
        RefreshMeditationLink();
    }

    public void SetDifficulty(int difficulty)
    {
        // With 5 as the dungeon's limit, 0 becomes 1 and 6 becomes 5. The limit must be at least
        // 1, since Math.Clamp throws when its minimum exceeds its maximum.
        Difficulty = Math.Clamp(difficulty, 1, Dungeon.Difficulty);
        DifficultyText.Content = $"{Difficulty}";
        // At 1 the left arrow goes, at the limit the right one; with a limit of 1 both are hidden.
        ShowArrow(LeftButton, LeftPress, Difficulty > 1);
        ShowArrow(RightButton, RightPress, Difficulty < Dungeon.Difficulty);

        var band = DungeonInfo.Of(DisplayData, Difficulty).Data;
        UIRewardPart.SetReward(band, Difficulty, Dungeon);
        Dev.SetActive(Global.IsEditor);
        StageLevelText.Content = $"Stage Level\n{band.GetStage(Difficulty)}";
        IdleRewardTimeText.Content =
            DisplayData.Type == eBattleContent.GoldCave ? $"Gold Rewards\n{band.GetRewardValue(0, Difficulty)}min" : "";
    }

    public void AddDifficulty(int difficulty)
    {
        SetDifficulty(Difficulty + difficulty);
        DifficultyTween.Restart();
        SoundManager.I.PlaySFX("sfx_ui_button_0001");
    }

    protected override void OnCreated()
    {
        // Needed for the shared set-up: it adds the curtain, hides Root until Show, and wires the
        // background and close buttons.
        base.OnCreated();
        WireArrow(LeftButton, LeftPress, -1);
        WireArrow(RightButton, RightPress, 1);
        EnterButton.Clicked += OnClickEnter;
        SweepButton.Clicked += OnClickSweep;
        ButtonLuckyDrop.Clicked += OnClickLuckyDrop;
        ShortCutButton.Clicked += OnClickShortCut;
    }

    private static eContentUnlock? SweepOf(eBattleContent dungeon) => dungeon switch
    {
        eBattleContent.DiaWanted => eContentUnlock.DungeonDiaSweep,
        eBattleContent.GoldCave => eContentUnlock.DungeonGoldSweep,
        eBattleContent.PuddingRush => eContentUnlock.DungeonPuddingSweep,
        eBattleContent.DiceRage => eContentUnlock.DungeonDiceSweep,
        _ => null,
    };

    private static void ShowArrow(UILongPressButton arrow, Node pressMark, bool isShown)
    {
        arrow.SetActive(isShown);
        // The mark is lit by OnUpdate and put out by OnUp. When a held arrow reaches the end of
        // the range and is hidden, this puts the mark out without waiting for OnUp.
        if (!isShown)
            pressMark.SetActive(false);
    }

    private void WireArrow(UILongPressButton arrow, Node pressMark, int step)
    {
        arrow.Init(eLongPressType.DungeonDifficulty);
        arrow.OnUp = () => pressMark.SetActive(false);
        arrow.OnUpdate = () =>
        {
            pressMark.SetActive(true);
            AddDifficulty(step);
        };
    }

    /// <summary>
    /// The callback may run after this popup or the tab has gone, hence the two null tests; the
    /// tab's banners show the same key counts and are redrawn too.
    /// </summary>
    private void OfferKeys() => UI.ShowPopup<UIPopupCurrencyPackage>(offer =>
        offer.Show(DisplayData.CostPackageShopTID, DisplayData.CostType, PopupOptions.None, () =>
        {
            UI.Dungeon?.Refresh();
            this.IfAlive()?.Refresh();
        }));

    private void RefreshLuckyDrop()
    {
        bool isLucky = Dungeon.IsLuckyDrop;
        int rewardPercent = DisplayData.LuckyDropMult * 100;
        ImageLuckyDrop.SetGrayscale(!isLucky);
        fxLuckyDrop.SetActive(isLucky);
        LuckyFactor.SetActive(isLucky);
        LuckyFactorText.Content = $"x{DisplayData.LuckyDropMult}";
        BalloonText.Key = isLucky ? "dungeon_lucky_event_0003" : "dungeon_lucky_event_0002";
        // With a multiple of 3, a lucky dungeon puts 300 in both places; otherwise the first place
        // takes the chance in percent and the second takes 300.
        BalloonText.Set("0", isLucky ? rewardPercent : Dungeon.LuckyDropTotalPercent).Set("1", rewardPercent);
    }

    private void RefreshMeditationLink() => AutoMeditationLink.SetActive(DisplayData.Type == eBattleContent.GoldCave
        && UserContainer.Basic.IsUnlock(eContentUnlock.Meditation) && !UserContainer.Meditation.IsActiveBuff(eStatus.GoldRate));

    private void OnClickEnter()
    {
        // Hide leaves the popup alive while it shrinks, so without the IsClosing test a second tap
        // could start the dungeon again. The key count is tested here too, whatever the button
        // looks like.
        if (IsClosing || GameProcess.I.IsWaveChanging || Dungeon.UsableKeyCount <= 0)
            return;

        UI.GameTab?.SelectTab(UIGameTab.eTab.None);
        // Fights at the difficulty on display, whereas a sweep uses the highest one cleared.
        GameProcess.I.StartDungeon(DungeonInfo.Of(DisplayData, Difficulty));
        Hide();
    }

    private void OnClickSweep()
    {
        // The lock test comes first because it also proves that SweepOf is not null, which the
        // forced Value in the next line depends on.
        if (IsSweepLock(DisplayData.Type))
            Toast.I.Show(DataTable.I.GetContentUnlockData(SweepOf(DisplayData.Type)!.Value, 0)!.GetLockToastMessage());
        else if (Dungeon.UsableKeyCount <= 0)
            Toast.I.ShowKey("toast_0002");
        else
            UI.ShowPopup<UIDungeonSweep>(sweep => sweep.Show(this, Dungeon));
    }

    private void OnClickLuckyDrop()
    {
        BalloonLuckyDrop.Show();
        BalloonLuckyDrop.AdjustPosition();
    }

    /// <summary>The gold buff that may be running afterwards raises the reward that is shown here.</summary>
    private void OnClickShortCut() => UI.ShowPopup<UIMeditation>(meditation =>
    {
        meditation.Show(withTween: true);
        // Added with += so that handlers already set on OnHide are kept. It runs when the
        // meditation popup closes, and by then this popup may be gone.
        meditation.OnHide += () =>
        {
            if (!this.IsAlive())
                return;

            // Setting the same difficulty again changes no choice but computes the reward anew.
            SetDifficulty(Difficulty);
            RefreshMeditationLink();
        };
    });
}
