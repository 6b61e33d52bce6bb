/*
 * Lists the samples of plain messages, toasts, the currency question and the reward windows. Each
 * sample opens its window directly through Popup.I, Toast.I, Front.I or UI, without a Prepare
 * step. The reward samples fill the shared player first, and the window then shows what was put
 * there.
 */
namespace Quorvan;

/// <summary>Messages, toasts and rewards.</summary>
public sealed class CommonSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> Samples() =>
    [
        new("UIPopup", () => Popup.I.ShowOkCancel("popup_quit", null)),
        new("UIPopup-icon", () => Popup.I.ShowIcon("toast_0011")),
        new("UIPopupUseCurrency", () => Popup.I.ShowUseCurrency(eCurrency.Dia, 120, Localizing.Get("popup_0033"), null)),
        new("UIToast", () => Toast.I.ShowKey("toast_0013")) { Seconds = 0.6f },
        new("UIToastCombatPower", () => ShowPower("1.18B", "1.23B", isUp: true)),
        new("UIToastCombatPower-down", () => ShowPower("1.23B", "1.09B", isUp: false)),
        new("UIItemReward", () => ShowRewards(gears: 8, withEffect: true)) { Seconds = 3 },
        new("UIItemReward-few", () => ShowRewards(gears: 0, withEffect: false)),
        new("UIItemReward-many", () => ShowRewards(gears: 24, withEffect: false)),
        ScreenSample.Popup<UIPopupItemDesc>(popup => popup.Show(eCurrency.GachaSkill.GetItemData()!.TID, 5)),
        ScreenSample.Popup<UIRemainedTimeBalloon>(balloon => balloon.Show("toast_0013", isPositionChecked: true)),
        new("UIIdleReward", ShowIdleReward),
    ];

    /// <summary>
    /// The two powers are ready-made texts that are not compared here, so the caller must pass an
    /// isUp that fits them.
    /// </summary>
    private static void ShowPower(string before, string after, bool isUp) =>
        Front.I.Create<UIToastCombatPower>(isToast: true, banner => banner.Show(before, after, isUp));

    private static void ShowRewards(int gears, bool withEffect)
    {
        var user = UserContainer.I;
        // Drops what an earlier sample left, so the window holds only the rewards added below.
        user.ClearRewards();
        user.AddReward(BigValue.FromText("45.6C"));
        user.AddReward(eCurrency.Dia, 150);
        user.AddReward(eCurrency.FairyJewel, 1200);
        user.AddReward(eCurrency.GachaSkill, 5);
        // Every third gear row, two of each: with the four currencies, 8 gears make 12 entries, 0
        // make 4 and 24 make 28.
        foreach (var gear in DataTable.I.GetGearDataList().Where((_, i) => i % 3 == 0).Take(gears))
            user.AddReward(eCategory.Gear, gear.TID, 2);
        UI.ShowPopup<UIItemReward>(popup => popup.Show(withEffect, withSFX: withEffect));
    }

    private static void ShowIdleReward()
    {
        // Four hours of absence in ticks, stored before the popup opens because Show takes no
        // arguments.
        UserContainer.Basic.AccumulatedNonPlayedTime = TimeSpan.FromHours(4).Ticks;
        UI.ShowPopup<UIIdleReward>(popup => popup.Show());
    }
}
