/*
 * Switches the display between its two layouts. Show stores isMainStage, clears old banners and
 * turns the main-stage groups on or off against the Dungeon node, then RefreshOffers or
 * ShowDungeon fills in the details. OnCreated has to run before that, since it records the two row
 * positions and wires the buttons. RefreshIdleRewardButton and ShowMenuForDev read isMainStage
 * later, while the wave code asks Battle instead. Gold and upgrade refreshes are passed on to the
 * child widgets.
 */
namespace Quorvan;

/// <summary>
/// The battle's head-up display. It decides nothing and shows what it is told. This file lays it out for the main stage or a dungeon.
/// </summary>
public sealed partial class UIGame : Component, ILoadingScreen
{
    [Bind] private readonly Node Menu = null!;
    [Bind] private readonly Group Left = null!;
    [Bind] private readonly Group Right = null!;
    [Bind] private readonly Node MainStageTop = null!;
    [Bind] private readonly Node MainStageBottom = null!;
    [Bind] private readonly Node Dungeon = null!;
    [Bind] private readonly Node UIDungeonDecoDiaWanted = null!;
    [Bind] private readonly Node UIDungeonDecoGoldCave = null!;
    [Bind] private readonly Node UIDungeonDecoPuddingRush = null!;
    [Bind] private readonly Node UIDungeonDecoDiceRage = null!;
    [Bind] private readonly Node UIDungeonDecoTrialChamber = null!;
    [Bind] private readonly Node UIDungeonDecoFaraway = null!;
    [Bind] private readonly Image TrialChamberEmblemImage = null!;
    [Bind] private readonly Text DungeonNameText = null!;
    [Bind] private readonly Text DungeonDescText = null!;
    [Bind] private readonly Node ShowOnLuckyDrop = null!;
    [Bind] private readonly UIBalloon BalloonLuckyDrop = null!;
    [Bind("BalloonLuckyDrop/BG/BalloonText")] private readonly Text BalloonText = null!;

    [Bind] public UIHalfFade UIHalfFade { get; private set; } = null!;
    [Bind] public UIGameMainStage UIGameMainStage { get; private set; } = null!;
    [Bind] public UIGameSkill UIGameSkill { get; private set; } = null!;
    [Bind] public UIGameBasicUpgrade UIGameBasicUpgrade { get; private set; } = null!;

    /// <summary>The parent of flying coins; its middle is that of the battle canvas.</summary>
    [Bind] public Node BattleGoldRoot { get; private set; } = null!;

    /// <summary>Where flying gold lands.</summary>
    public Node BattleGoldIcon => UIGameMainStage.GoldIcon;

    public bool IsLoaded => UIGameBasicUpgrade.IsLoaded;

    private static GameProcess Battle => GameProcess.I;

    /// <summary>Behind the fade, while the conductor still holds the last battle.</summary>
    public void Show(DungeonInfo dungeonInfo)
    {
        var content = dungeonInfo.BattleContent;
        // Taken from the argument and not from Battle, which can still stand for the previous
        // battle at this point.
        isMainStage = content == eBattleContent.MainStage;
        HideBanners();

        foreach (var group in (Node[])[Menu, Left.Node, Right.Node, MainStageTop, MainStageBottom, UIGameMainStage.Node])
            group.SetActive(isMainStage);
        UI.GameTab?.SetActive(isMainStage);
        Dungeon.SetActive(!isMainStage);

        if (isMainStage)
            RefreshOffers();
        else
            ShowDungeon(dungeonInfo);
        // Reads isMainStage, so it comes after the assignment above. In a dungeon it hides the
        // button.
        RefreshIdleRewardButton();
    }

    /// <summary>Shows the new gold and which upgrades it pays for.</summary>
    public void RefreshGold()
    {
        UIGameMainStage.RefreshGold();
        UIGameBasicUpgrade.RefreshPrices();
    }

    public void RefreshUpgrade(eStatus status) => UIGameBasicUpgrade.Refresh(status);

    protected override void OnCreated()
    {
        // Both positions are read before any row moves. ShowInFreeRow later overwrites the boss
        // bar's position, and from then on the second row could not be told from it.
        FirstLinePosition = Time.AnchoredPosition;
        SecondLinePosition = Health.Node.AnchoredPosition;
        WireButtons();
        WireDevButton();
    }

    private void ShowDungeon(DungeonInfo dungeon)
    {
        var content = dungeon.BattleContent;
        // At most one decoration matches the content. The others are switched off on the same
        // pass, so that the last dungeon's does not linger.
        UIDungeonDecoDiaWanted.SetActive(content == eBattleContent.DiaWanted);
        UIDungeonDecoGoldCave.SetActive(content == eBattleContent.GoldCave);
        UIDungeonDecoPuddingRush.SetActive(content == eBattleContent.PuddingRush);
        UIDungeonDecoDiceRage.SetActive(content == eBattleContent.DiceRage);
        UIDungeonDecoTrialChamber.SetActive(content == eBattleContent.TrialChamber);
        UIDungeonDecoFaraway.SetActive(content == eBattleContent.FarawayExpedition);
        if (dungeon.TrialChamberData is { } chamber)
            TrialChamberEmblemImage.Sprite = GameDef.GetSprite(chamber.IconName);

        var expedition = UserContainer.UserExpedition;
        DungeonDescText.Key = Localizing.GetKey(content, isName: false);
        // Area and stage count from 0, so area 0 with stage 4 reads "1 - 5". Other dungeons show
        // their difficulty unchanged.
        DungeonNameText.Set("dungeon", new TextEntry(Localizing.GetKey(content))).Set("level", content == eBattleContent.FarawayExpedition
            ? $"{expedition.PlayerCurrentArea + 1} - {expedition.PlayerCurrentStage + 1}"
            : $"{dungeon.Difficulty}");

        AutoTryButton.SetActive(content.IsStandardDungeon());
        AutoTryOn.SetActive(UserContainer.Dungeon.IsAutoTry);
        BalloonLuckyDrop.SetActive(false);
        // The content test comes first, so Dungeons is looked up only for standard dungeons and
        // the others need no entry there.
        ShowOnLuckyDrop.SetActive(content.IsStandardDungeon() && UserContainer.Dungeon.Dungeons[content].IsLuckyDrop);
        // The multiplier is shown as a percentage: 1.5 gives 150. Without display data the text
        // stays as it was.
        if (dungeon.DisplayData is { } entry)
            BalloonText.Set("0", entry.LuckyDropMult * 100).Key = "dungeon_lucky_event_0003";
    }
}
