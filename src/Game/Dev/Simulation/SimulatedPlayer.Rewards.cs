/*
 * Collects rewards that are waiting. Each errand asks the red dots first, so that no screen is
 * opened for nothing, then opens its screen from the battlefield display and taps there. Where one
 * tap can uncover another button, TapAll repeats the search until it comes back empty.
 */
namespace Quorvan;

// What waits behind the badges around the battlefield, with and without a video.
public sealed partial class SimulatedPlayer
{
    /// <summary>
    /// HasBadge asks the records by key; this looks at the badges drawn inside one cell, to tell
    /// which cell of a list is meant.
    /// </summary>
    private static bool ShowsBadge(Component cell) => Hand.Shown<UIRedDot>(cell.Node).Any(badge => badge.IsShown);

    private Node? OpenFromDisplay<T>(string button) where T : UIBase => hand.Open<T>(Hand.Find(Display, button));

    private void Meditate()
    {
        if (!IsOpen(eContentUnlock.Meditation) || !HasBadge(RedDot.KEY_MEDITATION))
            return;

        var lake = OpenFromDisplay<UIMeditation>("MeditationButton");
        // What is ready is received before anything new is activated, and the choice is made anew
        // after each tap.
        TapAll(() => Hand.Find(lake, "ReceivableButton") ?? Hand.Find(lake, "ActiveButton"));
    }

    private void ClaimDailyQuests()
    {
        if (!HasBadge(RedDot.KEY_DAILY_QUEST))
            return;

        var list = OpenFromDisplay<UIDailyQuest>("DailyQuestButton");
        TapAll(() => Hand.Find(list, "ReceiveButton") ?? Hand.Find(list, "WatchAdsButton"));
    }

    private void ClaimMail()
    {
        if (!HasBadge(RedDot.KEY_MAIL))
            return;

        var box = OpenFromDisplay<UIMailBox>("MailBoxButton");
        hand.Tap(box, "ReceiveAllButton");
    }

    private void ClaimEvents()
    {
        if (!IsOpen(eContentUnlock.BulletinBoard) || !HasBadge(RedDot.KEY_NORMAL_ATTENDANCE, RedDot.KEY_NOTICE_REWARD))
            return;

        var board = OpenFromDisplay<UIBulletinBoard>("EventButton");
        foreach (var card in Hand.Shown<UIGridCellBulletin>(board).Where(card => card.BulletinInfo.HasWaitingReward))
            hand.Tap(card.Node, "OpenButton");

        // Asked again because the attendance badge alone may have brought him here, and then the
        // notices need no visit.
        if (!HasBadge(RedDot.KEY_NOTICE_REWARD))
            return;

        var notices = hand.Open<UINotice>(Hand.Find(board, "NoticeButton"));
        foreach (var notice in Hand.Shown<UIGridCellNotice>(notices).Where(ShowsBadge))
        {
            // The notice must be opened before its reward can be taken, and its detail closed
            // before the next one is tapped.
            hand.Tap(notice.Node);
            hand.Tap(notices, "ReceiveButton");
            hand.Tap(notices, "CloseNoticeDetailButton");
        }
    }

    private void ClaimPasses()
    {
        // Either badge leads to the same screen, where one run of ClaimSlots takes all it can.
        if (HasBadge(RedDot.KEY_VANTOR_PASS, RedDot.KEY_VANTOR_PASS_REPEAT) && hand.Tap(Display, "VantorPassButton"))
            ClaimSlots(UI.UIVantorPass?.Node);

        if (!HasBadge(RedDot.KEY_NORMAL_PASS) || !hand.Tap(Display, "NormalPassButton"))
            return;

        var screen = UI.UINormalPass?.Node;
        foreach (var category in Hand.Shown<UIPassListCell>(screen))
        {
            foreach (var pass in category.Waiting)
            {
                // Category first, then the pass inside it: ClaimSlots sees only the slots on show,
                // so each waiting pass has to be brought up in turn.
                hand.Tap(category.Node, "Btn");
                hand.Tap(category.Node, $"Pass_{pass.TID}");
                ClaimSlots(screen);
            }
        }
    }

    /// <summary>
    /// Slots that were refused are skipped; otherwise the same one would be found again and again
    /// until TapAll throws after 200 taps.
    /// </summary>
    private void ClaimSlots(Node? pass) =>
        TapAll(() => Hand.Shown<PassSlotFace>(pass)
            .FirstOrDefault(slot => Hand.Find(slot.Node, "SlotEffect") is not null && !hand.IsRefused(slot.Node))?.Node);
}
