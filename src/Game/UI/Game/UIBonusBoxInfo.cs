/*
 * Show draws a random row and count into picked and recvCount, and SetUI puts both on screen. The
 * receive button leads to RecvReward, directly or as the callback of AdsPlayer.Offer. RecvReward
 * records the claim, then either starts the fever or has Give book the item, closes the popup and
 * saves. The two fields carry the draw from Show to the payout, so the click handlers rely on Show
 * having found a row.
 */
namespace Quorvan;

/// <summary>Draws what a bonus box holds and hands it over, for some rows only after a video. Closing it forfeits the draw.</summary>
public sealed partial class UIBonusBoxInfo : UIBase
{
    private const int Sayings = 10;

    [Bind] private readonly Image sprItem = null!;
    [Bind] private readonly Text itemName = null!;
    [Bind] private readonly Text itemDesc = null!;
    [Bind] private readonly Text itemCount = null!;
    [Bind] private readonly Text descCount = null!;
    [Bind] private readonly Text descAds = null!;
    [Bind] private readonly Button btnIcon = null!;
    [Bind] private readonly Button ReceiveButton = null!;
    [Bind] private readonly Node Waiting = null!;
    private BonusBoxData? picked;
    private int recvCount;

    public required Node[] ShowOnAds { get; init; }
    public required Node[] HideOnAds { get; init; }

    private static string FlameShoesGoldRate => $"{BonusBoxManager.Content.FlameShoesGoldRate}";

    /// <summary>The flame shoes, which start the fever instead of going into the bag.</summary>
    public bool IsBattleItem() => picked?.ItemID == DataTable.Info.BattleItemFlameShoesTID;

    public override void Show(bool withTween)
    {
        picked = BonusBoxManager.PickRandomItem();
        if (picked is null)
        {
            Hide();
            return;
        }

        base.Show(withTween: true);
        // SetUI reads recvCount, so the count has to be drawn first.
        recvCount = BonusBoxManager.GetRandomCount(picked);
        SetUI(picked);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ReceiveButton.Clicked += OnClickRecv;
        btnIcon.Clicked += OnClickItem;
    }

    private void SetUI(BonusBoxData row)
    {
        var item = DataTable.I.GetItemData(row.ItemID)!;
        itemName.Key = item.Name;
        sprItem.Sprite = item.GetIcon();
        // A count of 0 or 1 shows no number.
        itemCount.Content = recvCount < 2 ? "" : $"{recvCount}";
        // The flame shoes show their own description, which can take the gold rate. Other items
        // show a random saying, so a draw of 7 gives the key bonus_box_0007.
        itemDesc.Set("0", FlameShoesGoldRate).Key = IsBattleItem() ? item.Desc : $"bonus_box_00{Well512.Range(1, Sayings + 1):00}";

        Array.ForEach(ShowOnAds, node => node.SetActive(row.IsAd));
        Array.ForEach(HideOnAds, node => node.SetActive(!row.IsAd));
        // A DailyCount of 0 or less takes a key of its own. The counter below tells what is left:
        // with a limit of 5 and 2 used, "current" is 3.
        descCount.Key = row.DailyCount <= 0 ? "common0050" : "common_free_count";
        (row.IsAd ? descAds : descCount)
            .Set("current", row.DailyCount - UserContainer.UserBonusBox.GetCurrentCount(row.TID)).Set("max", row.DailyCount);
    }

    private void OnClickItem() => UI.ShowPopup<UIPopupItemDesc>(popup => popup.Show(picked!.ItemID, recvCount, FlameShoesGoldRate));

    private void OnClickRecv()
    {
        if (picked!.IsAd)
            AdsPlayer.Offer("BonusBox", RecvReward, Waiting.SetActive);
        else
            RecvReward();
    }

    private void RecvReward()
    {
        // The ad callback or another tap can arrive while the popup is already closing, and must
        // not pay out then.
        if (IsClosing)
            return;

        UserContainer.UserFirstPlayData.Upsert(UserFirstPlayData.BonusBox, 1);
        if (!AdsPlayer.I.IsPayingForYesterday)
            UserContainer.UserBonusBox.CountRecved(picked!.TID);
        if (IsBattleItem())
            PutOnFlameShoes();
        else
            Give(DataTable.I.GetItemData(picked!.ItemID)!);

        Hide();
        UserContainer.I.Save(true);
    }

    private static void PutOnFlameShoes()
    {
        SoundManager.I.PlayBattleSFX("sfx_bonus_box_crystal_shoose");
        SoundManager.I.PlayBattleSFX("sfx_bonus_box_crystal_shoose_boost");
        GameProcess.I.StartFeverMode();
    }

    /// <summary>
    /// There are three ways to book: ordinary items go in by AddItem, Dia is added together with
    /// the icon's position in one call, and other currencies are added without a refresh before
    /// Attract is called from that position.
    /// </summary>
    private void Give(ItemData item)
    {
        var currency = item.GetCurrencyType();
        var start = btnIcon.Node.Position;
        if (!item.IsCurrencyType())
        {
            UserContainer.I.AddItem(item, recvCount);
        }
        else if (currency == eCurrency.Dia)
        {
            UserContainer.I.Add(currency, recvCount, start, eAttractLocation.Battle, isStay: false, isWaitDelay: false);
        }
        else
        {
            UserContainer.I.Add(currency, recvCount, withRefresh: false);
            UI.I.Attract(item.TID, start, eAttractLocation.Battle);
        }
    }
}
