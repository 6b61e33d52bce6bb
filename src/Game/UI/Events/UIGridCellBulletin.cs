/*
 * Hangs one event on the bulletin board and keeps its look in step with the entry. The board calls
 * Init as it builds the cards and Refresh again and again from its timer, so fixed looks belong in
 * Init and what changes with time in Refresh.
 */
namespace Quorvan;

/// <summary>The poster of one event; it hangs there only while the event is running.</summary>
public sealed class UIGridCellBulletin : Component
{
    [Bind] private readonly Button OpenButton = null!;
    [Bind] private readonly Image BulletinCoverImage = null!;
    [Bind] private readonly Image TitleCoverImage = null!;
    [Bind] private readonly Text BulletinTitleText = null!;
    [Bind] private readonly Node RemainTime = null!;
    [Bind] private readonly TimeLeftText RemainTimeText = null!;
    [Bind] private readonly Node Lasting = null!;
    [Bind] private readonly Node Jellies = null!;
    [Bind] private readonly UIRedDot UIRedDot = null!;
    [Bind] private readonly UIRedDot UIRedDotOrange = null!;

    private UIBulletinBoard Parent = null!;

    public BulletinBoardManager.BulletinInfo BulletinInfo { get; private set; } = null!;

    public void Init(BulletinBoardManager.BulletinInfo bulletinInfo, UIBulletinBoard parent)
    {
        var row = bulletinInfo.Data;
        BulletinInfo = bulletinInfo;
        Parent = parent;
        Node.Name = $"{nameof(UIGridCellBulletin)}_{row.Type1}";
        BulletinTitleText.Key = row.NameKey;
        BulletinCoverImage.Sprite = GameDef.GetSprite(row.ResourceName);
        TitleCoverImage.Sprite = GameDef.GetSprite($"panel_slice_cover_event_{row.CoverColor}");
        Jellies.SetActive(row.Type1 == eBulletinType.Minigame);

        // Only the minigame's card goes on to register the orange badge; its key is checked
        // afterwards, when the badge is already listening.
        if (row.Type1 != eBulletinType.Minigame)
            return;

        UIRedDotOrange.RegisterKeyWithRedDot(RedDot.KEY_GLORBRIN);
        RedDot.I.Check(RedDot.KEY_GLORBRIN);
    }

    public void Refresh()
    {
        // The board refreshes hidden cards too, so an event that starts while the board is open
        // brings its card back.
        SetActive(BulletinInfo.IsActive());
        // Set first, because IsFarOff below is read from the same text.
        RemainTimeText.End = BulletinInfo.NextTurn;
        // A far end shows Lasting in place of the time. A minigame with a near end shows neither.
        RemainTime.SetActive(!RemainTimeText.IsFarOff && !Jellies.IsActive);
        Lasting.SetActive(RemainTimeText.IsFarOff);

        // Not by the key "normal_attendance", which also lights for the other boards.
        UIRedDot.SetActive(BulletinInfo.HasWaitingReward);
    }

    protected override void OnCreated() => OpenButton.Clicked += OnClickOpenEvent;

    private void OnClickOpenEvent()
    {
        // Taps are dropped while the cards are still being built or one is being pointed out.
        if (Parent.IsReady)
            BulletinBoardManager.I.OnClickButton(BulletinInfo);
    }
}
