/*
 * Ties a banner to one dungeon row in Init, which sets the fixed pictures and texts and registers
 * the badge, and draws keys, luck, video offer and badge in Refresh. A tap is ignored while the
 * content is locked or a wave is changing. Otherwise it offers a video, whose RewardedCallback
 * adds a key and redraws the banner, or opens UIDungeonEnter for the same row. Init must come
 * before Refresh, since the player's dungeon is found through DisplayData.
 */
namespace Quorvan;

/// <summary>The banner of one dungeon. Its door leads to the entry popup, or offers a video for a key when none is left.</summary>
public sealed class UIGridCellDungeon : Component
{
    [Bind] private readonly Button EnterButton = null!;
    [Bind("EnterButton")] private readonly ContentLock ContentLock = null!;
    [Bind] private readonly Image DungeonImage = null!;
    [Bind] private readonly SkeletonView Boss = null!;
    [Bind] private readonly Image LeftImage = null!;
    [Bind] private readonly Image RightImage = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Image PrizeImage = null!;
    [Bind] private readonly Text PrizeText = null!;
    [Bind] private readonly Node EnterCost = null!;
    [Bind] private readonly Image OwnedCostImage = null!;
    [Bind] private readonly Text OwnedCostText = null!;
    [Bind] private readonly Node EnterAds = null!;
    [Bind] private readonly Text EnterAdsText = null!;
    [Bind] private readonly Image AdsCostImage = null!;
    [Bind] private readonly Text AdsCostText = null!;
    [Bind] private readonly UIRedDot UIRedDotFreeEnter = null!;
    [Bind] private readonly Node Waiting = null!;
    [Bind] private readonly Node ShowOnLuckyDrop = null!;
    [Bind] private readonly Text LockText = null!;

    private DungeonDisplayData DisplayData = null!;

    public Node Root => EnterButton.Node;

    private UserDungeonPart Dungeon => UserContainer.Dungeon.Dungeons[DisplayData.Type];

    public void Init(DungeonDisplayData displayData)
    {
        DisplayData = displayData;
        ContentLock.Value = displayData.TID;
        NameText.Key = Localizing.GetKey(displayData.Type);
        PrizeText.Key = $"dungeon_prize_{displayData.Type}";
        // The first reward at difficulty 1 stands for the dungeon, so that list must not be empty;
        // an item without a row leaves the picture null.
        PrizeImage.Sprite = DataTable.I.GetItemData(DungeonInfo.Of(displayData, 1).Data.RewardTIDList[0])?.GetIcon();
        OwnedCostImage.Sprite = AdsCostImage.Sprite = displayData.CostType.GetIcon();
        AdsCostText.Content = $"+{DataTable.Info.DungeonAdKey}";
        DungeonImage.Sprite = GameDef.GetSprite($"image_dungeon_banner_{displayData.Type.ToString().ToLowerInvariant()}");
        Boss.LoadBoss(DungeonInfo.Of(displayData, 1).WaveData.BossMonsterTID);
        // Comes before Refresh, whose RefreshType works on the registered key. A currency without
        // a badge key registers nothing.
        if (BadgeKeyOf(displayData.CostType) is { } key)
            UIRedDotFreeEnter.RegisterKeyWithRedDot(key);
        Refresh();
    }

    public void Refresh()
    {
        var dungeon = Dungeon;
        bool hasKey = dungeon.UsableKeyCount > 0;
        // The lucky covers need a key as well as the luck, while ShowOnLuckyDrop below follows the
        // luck alone. Without a key the plain covers are used and turned grey.
        string luck = hasKey && dungeon.IsLuckyDrop ? "_luck" : "";
        LeftImage.Sprite = GameDef.GetSprite($"panel_slice_dungeon_enter_cover_left{luck}");
        RightImage.Sprite = GameDef.GetSprite($"panel_slice_dungeon_enter_cover_right{luck}");
        LeftImage.SetGrayscale(!hasKey);
        RightImage.SetGrayscale(!hasKey);
        ShowOnLuckyDrop.SetActive(dungeon.IsLuckyDrop);

        // One of the two is shown, never both, by the same test that OnClickEnter makes, so the
        // door shows what a tap will do.
        EnterCost.SetActive(!dungeon.WatchableAd);
        EnterAds.SetActive(dungeon.WatchableAd);
        EnterAdsText.Set("current", dungeon.AdsRemainedChance).Set("max", DisplayData.DailyAdChance);
        OwnedCostText.Content = $"{dungeon.UsableKeyCount}/{dungeon.DailyKeyCount}";
        // A dungeon without an unlock row gets an empty text.
        LockText.Content = DataTable.I.GetContentUnlockData(eContentUnlock.Dungeon, DisplayData.TID)?.GetLockToastMessage() ?? "";
        // Has the rule of the key checked again before the badge takes its state, so a change in
        // the keys shows at once.
        UIRedDotFreeEnter.RefreshType();
    }

    protected override void OnCreated() => EnterButton.Clicked += OnClickEnter;

    private static string? BadgeKeyOf(eCurrency key) => key switch
    {
        eCurrency.DungeonKey_DiaWanted => RedDot.KEY_DUNGEON_TICKET_DIA,
        eCurrency.DungeonKey_GoldCave => RedDot.KEY_DUNGEON_TICKET_GOLD,
        eCurrency.DungeonKey_PuddingRush => RedDot.KEY_DUNGEON_TICKET_PUDDING,
        eCurrency.DungeonKey_DiceRage => RedDot.KEY_DUNGEON_TICKET_DICE,
        _ => null,
    };

    private void OnClickEnter()
    {
        if (ContentLock.IsLock || GameProcess.I.IsWaveChanging)
            return;

        // The switch of the Waiting node is handed over as a callback, so AdsPlayer can turn it on
        // and off.
        if (Dungeon.WatchableAd)
            AdsPlayer.Offer("DungeonTicket", RewardedCallback, Waiting.SetActive, detail: $"{DisplayData.Type}");
        else
            UI.ShowPopup<UIDungeonEnter>(entry => entry.Show(DisplayData));
    }

    private void RewardedCallback()
    {
        // The key is added before the test for life: the player gets it even if the banner has
        // gone while the video ran.
        Dungeon.AddFreeKey();
        if (!this.IsAlive())
            return;

        Refresh();
        // Follows Refresh, which decides whether EnterCost is active now that the key count has
        // changed.
        UI.Bump(EnterCost);
    }
}
