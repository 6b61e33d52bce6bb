namespace Quorvan;

// How he gets rid of a popup: he takes what it gives, declines what it asks, and leaves it by its own buttons.
public sealed partial class Hand
{
    private static readonly string[] WaysOut = ["CancelButton", "OkButton", "ExitButton", "CloseButton", "BlackBackgroundButton"];

    /// <summary>The popup in front of all others. The banners of a draw go by themselves and do not count.</summary>
    public static UIBase? TopPopup => TopOf(Front.I.PopupRoot) ?? TopOf(UI.Existing?.PopupRoot);

    /// <summary>One tap, if the popup is ready for it.</summary>
    public void Answer(UIBase popup)
    {
        if (popup is { IsOpened: true, IsClosing: false })
            _ = Answers(popup).Any(TapIfFree);
    }

    /// <summary>One tap that leaves the open pass, drawer or tab, if there is one.</summary>
    public bool CloseScreen() => TapIfFree(Find(UI.I.PassRoot, "CloseButton"))
        || TapIfFree(Find(TimeBoxManager.I.UITimeBox?.UITimeBoxInventory?.Node, "UITimeBoxInventoryCloseButton"))
        || (UI.GameTab is { CurrentTab: not UIGameTab.eTab.None } bar && TapIfFree(bar.GetTab(bar.CurrentTab)));

    private static bool IsOnOpenScreen(Node node) =>
        UI.Existing is not { } ui || node.IsWithin(ui.SubRoot) || node.IsWithin(ui.PassRoot) || node.IsWithin(ui.PopupRoot);

    private static UIBase? TopOf(Node? layer)
    {
        for (int i = (layer?.Children.Count ?? 0) - 1; i >= 0; i--)
        {
            if (layer!.Children[i].Get<UIBase>() is { IsActive: true } popup and not UIGachaBanner)
                return popup;
        }

        return null;
    }

    private static IEnumerable<Node?> Answers(UIBase popup) => popup switch
    {
        UIAttendance => Shown<UIAttendanceButton>(popup.Node).Select(GiftOfDay).Concat(Buttons(popup, WaysOut)),
        UIExpedition => Shown<UIExpeditionReward>(popup.Node).Where(chest => chest.State == UIExpeditionReward.eState.on)
            .Select(chest => chest.RewardButton.Node).Concat(Buttons(popup, WaysOut)),
        UIIdleReward => Buttons(popup, "MuchGoldButton", "ReceiveButton"),
        UIBonusBoxInfo => Buttons(popup, "ReceiveButton", "CloseButton"),
        UIFairyBucket => Buttons(popup, "AdsButton", "CloseButton"),
        UIPopupCurrencyPackage => Buttons(popup, ["ADButton", .. WaysOut]),
        UINotice => Buttons(popup, ["CloseNoticeDetailButton", .. WaysOut]),
        UIReview => Buttons(popup, "NoButton", "YesButton"),
        UINewContent or UIDungeonReward => Buttons(popup, "OkButton"),
        _ => Buttons(popup, WaysOut),
    };

    private static IEnumerable<Node?> Buttons(UIBase popup, params string[] names) => names.Select(name => Find(popup.Node, name));

    private static Node? GiftOfDay(UIAttendanceButton day) => Find(day.Node, "ReceiveCover") is not null
        ? Find(day.Node, "AdsButton")
        : Find(day.Node, "AttendanceButton") is { } gift && gift.Get<Button>()!.IsInteractable ? gift : null;
}
