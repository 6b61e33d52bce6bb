/*
 * Shows the state of one category's draws and starts them. Refresh sets the level, the experience
 * bar and the buttons; between refreshes, Update keeps only the waiting state of the free draw
 * current. The paid buttons pass through CanPay to StartGacha, while the popup for free draws is
 * handed this panel and calls StartGacha itself. The tutorial draw has its own path. Both paths
 * store the level before they draw, because RefreshExp compares it with the present level to
 * decide on the level-up popup.
 */
namespace Quorvan;

/// <summary>The shop's panel for the draws of one category, with its level and the gifts that the levels bring.</summary>
public sealed class UIGridCellShopGacha : Component
{
    [Bind] private readonly Text LevelText = null!;
    [Bind] private readonly Image ExpProgressImage = null!;
    [Bind] private readonly Node ExpProgressMax = null!;
    [Bind] private readonly Text ExpText = null!;
    [Bind] private readonly Button InfoButton = null!;
    [Bind] private readonly Button GiftButton = null!;
    [Bind("GiftButton/Icon")] private readonly Image GiftImage = null!;
    [Bind] private readonly UIRedDot GiftBadge = null!;
    [Bind] private readonly Button FreeGachaButton = null!;
    [Bind] private readonly Text FreeNumberText = null!;
    [Bind] private readonly Node FreeChances = null!;
    [Bind] private readonly Text FreeChanceText = null!;
    [Bind] private readonly Node FreeComplete = null!;
    [Bind] private readonly Node FreeWaiting = null!;
    [Bind] private readonly Text FreeWaitingTimeText = null!;
    [Bind] private readonly GachaButton SmallGachaButton = null!;
    [Bind] private readonly GachaButton LargeGachaButton = null!;
    [Bind] private readonly Button TutorialGachaButton = null!;
    [Bind] private readonly Button NoInternetButton = null!;

    /// <summary>The level before the draw that opened the result.</summary>
    private int LevelBackUp;

    public required eCategory Category { get; init; }

    public float Height => Node.Size.Y;
    /// <summary>
    /// Looked up on each use, so the panel keeps no state of its own about the draws except
    /// LevelBackUp.
    /// </summary>
    public UserShopGachaPart Gacha => UserContainer.Shop.Gachas[Category];

    public void Init() => Refresh(isShowLevelUpPopup: false);

    public void Refresh(bool isShowLevelUpPopup)
    {
        RefreshExp(isShowLevelUpPopup);
        RefreshButtons();
    }

    /// <summary>
    /// Pass true only after a draw has stored LevelBackUp. That field starts at 0 and is not reset
    /// here, so true opens the popup whenever the stored level is below the present one.
    /// </summary>
    public void RefreshExp(bool isShowLevelUpPopup)
    {
        int level = Gacha.Level;
        LevelText.Content = $"Lv {level}";
        ExpProgressMax.SetActive(Gacha.NextData is null);
        ExpProgressImage.SetActive(Gacha.NextData is not null);
        if (Gacha.NextData is { } next)
        {
            // The cast comes before the division: 30 of 120 fills 0.25, where a whole-number
            // division would give 0.
            ExpProgressImage.Fill = (float)Gacha.Exp / next.NeedExp;
            ExpText.Content = $"{Gacha.Exp}/{next.NeedExp}";
        }

        if (isShowLevelUpPopup && LevelBackUp < level)
            UI.ShowPopup<UIShopGachaLevelUp>(popup => popup.Show(Category, LevelBackUp, level));
    }

    public void RefreshButtons()
    {
        SmallGachaButton.Refresh(Category, eGachaQuantity.Small);
        LargeGachaButton.Refresh(Category, eGachaQuantity.Large);
        GiftImage.SetGrayscale(!Gacha.IsSummonRewardAvailable);
        GiftBadge.SetActive(Gacha.IsSummonRewardAvailable);

        // With the RemoveAds effect no video has to load, so the connection is not even tested.
        bool isReachable = UserContainer.Shop.ExistsEffect(eItemEffect.RemoveAds) || Utility.ValidateInternetConnection();
        bool hasChance = Gacha.AdsRemainedChance > 0;
        NoInternetButton.SetActive(!isReachable);
        FreeComplete.SetActive(isReachable && !hasChance);
        // This node's active state is also the record that a free draw is offered. RefreshWait
        // reads it back, so it must be set before the call below.
        FreeNumberText.SetActive(isReachable && hasChance);
        FreeNumberText.Set("number", Gacha.Numbers[eGachaQuantity.Free]);
        FreeChanceText.Content = $"{Gacha.AdsRemainedChance}/{DataTable.Info.GachaDailyAdChance}";
        RefreshWait();
    }

    /// <summary>
    /// Refresh leaves this button alone; it stays until it is tapped.
    /// </summary>
    public void ShowTutorialButton() => TutorialGachaButton.SetActive(true);

    /// <summary>Pays, draws and opens the result. The caller has tested that the draw can be paid.</summary>
    public void StartGacha(eGachaQuantity kind)
    {
        // Must be read before the draw, which can raise the level.
        LevelBackUp = Gacha.Level;
        // Also read before the draw, since paying can bring the currency down to 0 and change the
        // answer.
        bool isNotUsedDia = UserContainer.I.GetCurrency(Category) > 0;
        UserContainer.I.Gacha(Category, kind);
        // The panel takes on the new level, but the level-up popup is held back because the result
        // opens next.
        Refresh(isShowLevelUpPopup: false);
        UI.ShowPopup<UIShopGachaResult>(popup => popup.Show(this, kind, isNotUsedDia));
    }

    protected override void OnCreated()
    {
        InfoButton.Clicked += () => UI.ShowPopup<UIShopGachaRate>(popup => popup.Show(Category, Gacha.Level));
        GiftButton.Clicked += OnClickGift;
        FreeGachaButton.Clicked += () => UI.ShowPopup<UIShopGachaFree>(popup => popup.Show(this));
        SmallGachaButton.Clicked += () => OnClickPaidGacha(eGachaQuantity.Small);
        LargeGachaButton.Clicked += () => OnClickPaidGacha(eGachaQuantity.Large);
        TutorialGachaButton.Clicked += OnClickTutorialGacha;
        NoInternetButton.Clicked += () => Popup.I.ShowIcon("toast_0011");
    }

    protected override void OnEnabled() => Refresh(isShowLevelUpPopup: false);

    /// <summary>
    /// The wait runs out without any event, so it is tested each frame.
    /// </summary>
    protected override void Update() => RefreshWait();

    private void RefreshWait()
    {
        bool isOffered = FreeNumberText.Node.IsActive;
        // The end itself still counts as waiting: with an end at 12:00:00 the draw opens just
        // after it. UIShopGachaFree uses the same test, and the two must agree.
        bool isWaiting = isOffered && Gacha.AdsWaitingEndTime >= Clock.Now;
        // Without an offer both nodes are off; with one, exactly one of them is on.
        FreeChances.SetActive(isOffered && !isWaiting);
        FreeWaiting.SetActive(isWaiting);
        if (isWaiting)
            FreeWaitingTimeText.Content = Gacha.AdsWaitingEndTime.ToStringWithColon();
    }

    private void OnClickPaidGacha(eGachaQuantity kind)
    {
        // StartGacha does not test the price, so it has to be done here.
        if (GachaButton.CanPay(Category, kind))
            StartGacha(kind);
        else
            ShopManager.I.ShowDiaShortage();
    }

    private void OnClickTutorialGacha()
    {
        // Stored here as well, because this path does not go through StartGacha.
        LevelBackUp = Gacha.Level;
        UserContainer.I.GachaTutorial(Category);
        TutorialGachaButton.SetActive(false);
        UI.ShowPopup<UIShopGachaResult>(popup => popup.Show(this, eGachaQuantity.Free, isNotUsedDia: false));
    }

    private void OnClickGift()
    {
        // The same button gives a gift while one is due and otherwise lists the gifts of all
        // levels.
        if (Gacha.IsSummonRewardAvailable)
            GiveLevelUpRewards();
        else
            UI.ShowPopup<UIShopGachaLevelReward>(popup => popup.Show(Category));
    }

    /// <summary>One gift for each tap, the lowest level first.</summary>
    private void GiveLevelUpRewards()
    {
        UserContainer.I.GiveGachaLevelUpReward(Category);
        UI.ShowPopup<UIItemReward>(popup => popup.Show(withEffect: false, withSFX: false));
        UI.UIShop?.RefreshGacha();
    }
}
