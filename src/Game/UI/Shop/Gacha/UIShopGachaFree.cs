/*
 * Shows whether a free draw is ready and starts the video that earns it. Show stores the panel
 * that opened the popup, and chances, cooldown and level are read live through it, so Update can
 * follow the clock. A tap gives RewardedCallback to AdsPlayer; once called, it closes the popup
 * and lets the panel draw. IsReservedTimeReset is set from outside when the day changes, and it
 * alters both the tap and the callback.
 */
namespace Quorvan;

/// <summary>Offers a draw for a video, and tells how that makes later draws larger.</summary>
public sealed class UIShopGachaFree : UIBase
{
    private const float BalloonSeconds = 3;

    [Bind] private readonly GachaPortrait Portrait = null!;
    [Bind] private readonly Text FreeNumberText = null!;
    [Bind] private readonly Text DescText = null!;
    [Bind] private readonly Button FreeGachaButton = null!;
    [Bind] private readonly Text FreeGachaText = null!;
    [Bind] private readonly Node Waiting = null!;
    [Bind] private readonly GachaGrowthRow FreeGacha = null!;
    [Bind] private readonly GachaGrowthRow SmallGacha = null!;
    [Bind] private readonly GachaGrowthRow LargeGacha = null!;
    [Bind] private readonly Button NoChanceButton = null!;
    [Bind] private readonly Button CooldownButton = null!;
    [Bind("CooldownButton/Line/Label")] private readonly Text CooldownText = null!;
    [Bind] private readonly UIBalloon UIBalloon = null!;

    private UIGridCellShopGacha GachaUI = null!;

    /// <summary>A new day has begun while it was open.</summary>
    public bool IsReservedTimeReset { get; set; }

    private UserShopGachaPart Gacha => GachaUI.Gacha;
    private bool HasChance => Gacha.AdsRemainedChance > 0;
    /// <summary>
    /// The end itself still counts as cooling down, as it does on the shop's panel.
    /// </summary>
    private bool IsCoolingDown => Gacha.AdsWaitingEndTime >= Clock.Now;

    public void Show(UIGridCellShopGacha ui)
    {
        // Must come first, because Gacha and all that is read through it depend on this field.
        GachaUI = ui;
        Portrait.Show(ui.Category);
        FreeNumberText.Content = $"x{Gacha.Numbers[eGachaQuantity.Free]}";
        Refresh();
        Show(withTween: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        FreeGachaButton.Clicked += OnClickFreeGacha;
        NoChanceButton.Clicked += () => Explain("shop_gacha_free_tomorrow");
        CooldownButton.Clicked += () => Explain("shop_gacha_free_wait");
    }

    protected override void Update()
    {
        // Without a live panel there is no state to read, and a closing popup needs no update.
        if (!GachaUI.IsAlive() || IsClosing)
            return;

        // The button for no chances is still on although there are chances, so they have come back
        // since the last refresh and the texts must change too. This has to be tested before
        // RefreshButtons, which turns that button off.
        if (HasChance && NoChanceButton.Node.IsActive)
            Refresh();
        RefreshButtons();
    }

    private void Refresh()
    {
        RefreshButtons();
        FreeGachaText.Set("current", Gacha.AdsRemainedChance).Set("max", DataTable.Info.GachaDailyAdChance);
        // The rows tell how the draws grow, so they are filled only while a chance and a higher
        // level remain.
        if (HasChance && Gacha.Level < Gacha.LastData.Level)
        {
            FreeGacha.Refresh(Gacha, eGachaQuantity.Free);
            SmallGacha.Refresh(Gacha, eGachaQuantity.Small, DataTable.Info.GachaSmallCost);
            LargeGacha.Refresh(Gacha, eGachaQuantity.Large, DataTable.Info.GachaLargeCost);
        }

        // Read from the row itself, so it must stay after the block above. Having no chance takes
        // precedence over both other texts.
        bool grows = FreeGacha.Node.IsActive;
        DescText.Key = !HasChance ? "shop_gacha_free_no_chance" : grows ? "shop_gacha_free" : "shop_gacha_free_max_level";
    }

    private void RefreshButtons()
    {
        // The three conditions exclude one another, and a lack of chances outranks the cooldown:
        // with 0 left, the countdown is hidden even while it runs.
        NoChanceButton.SetActive(!HasChance);
        CooldownButton.SetActive(HasChance && IsCoolingDown);
        FreeGachaButton.SetActive(HasChance && !IsCoolingDown);
        if (CooldownButton.Node.IsActive)
            CooldownText.Content = Gacha.AdsWaitingEndTime.ToStringWithColon();
    }

    private void Explain(string key)
    {
        UIBalloon.SetText(Localizing.Get(key));
        UIBalloon.Show(BalloonSeconds);
    }

    private void OnClickFreeGacha()
    {
        // The day has changed since the popup was filled, so the tap closes it with a message and
        // plays no video.
        if (IsReservedTimeReset)
        {
            IsReservedTimeReset = false;
            Hide();
            Toast.I.ShowKey("toast_0003");
        }
        else if (HasChance && !IsCoolingDown)
        {
            // Tested again at the tap, because the buttons show the state of the last update.
            AdsPlayer.Offer("Gacha", RewardedCallback, Waiting.SetActive, detail: $"{GachaUI.Category}");
        }
    }

    private void RewardedCallback()
    {
        Hide();
        if (!GachaUI.IsAlive())
            return;

        // The video was begun yesterday and must not use up a draw of today.
        if (IsReservedTimeReset)
            Gacha.AdsRemainedChance++;
        // Follows the added chance, because the draw uses one up: 3 left become 4 and then 3
        // again.
        GachaUI.StartGacha(eGachaQuantity.Free);
    }
}
