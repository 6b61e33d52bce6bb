/*
 * Spends what he has on lessons and studies. Both errands first ask the records whether the
 * building is unlocked and something can be done there, and only then does EnterBuilding switch to
 * the kingdom tab and open the popup.
 */
namespace Quorvan;

// The academy and the lab.
public sealed partial class SimulatedPlayer
{
    /// <summary>
    /// The common lesson goes first and the uncommon one only when that cannot be paid; null means
    /// neither, which ends the tapping in Study.
    /// </summary>
    private static BattleAcademyData? PayableLesson => UserContainer.BattleAcademy is var academy && academy.Payable(isUncommon: false)
        ? academy.NextCommonData
        : academy.Payable(isUncommon: true) ? academy.NextUncommonData : null;

    private static bool IsBuilt(UIAgitKingdomContentLock.eKingdomType building) =>
        UserContainer.Basic.IsUnlock(DataTable.I.GetContentUnlockData(eContentUnlock.Agit, (int)building)!);

    private Node? EnterBuilding<T>(UIAgitKingdomContentLock.eKingdomType building) where T : UIKingdomPopup =>
        OpenTab(UIGameTab.eTab.Agit) ? hand.Open<T>(Hand.Find(UI.Agit!.Node, $"{building}/RootButton")) : null;

    private void Study()
    {
        const UIAgitKingdomContentLock.eKingdomType Academy = UIAgitKingdomContentLock.eKingdomType.BattleAcademy;
        if (!IsBuilt(Academy) || PayableLesson is null)
            return;

        var jar = EnterBuilding<UIBattleAcademy>(Academy);
        // Each search picks the payable lesson afresh, taps it to select it and hands its
        // UnlockButton to TapAll, so one round buys one lesson.
        TapAll(() => PayableLesson is { } row && hand.Tap(jar, $"Lesson_{row.TID}/RootButton") ? Hand.Find(jar, "UnlockButton") : null);
    }

    /// <summary>He starts the shortest study that he can pay, and hurries each by its one video.</summary>
    private void Research()
    {
        const UIAgitKingdomContentLock.eKingdomType Lab = UIAgitKingdomContentLock.eKingdomType.Lab;
        if (!IsBuilt(Lab) || RedDot.I.GetType_Lab() != RedDot.eType.Normal || EnterBuilding<UILab>(Lab) is not { } lab)
            return;

        // Cells are read only after the lab has set itself up; a lab that closes meanwhile also
        // ends the wait.
        host.RunUntil(() => !lab.IsAlive() || lab.Get<UILab>()!.Inited);
        var next = Hand.Shown<UIGridCellLab>(Hand.Find(lab, "ScrollView")).Where(cell => cell.Data.CanResearch())
            .MinBy(cell => cell.Data.GetResearchTime());
        // The video button is sought only after the study has started, and finishing at once is
        // preferred to halving the time.
        if (hand.Tap(next?.Node, "RootButton") && hand.Tap(lab, "ResearchButton"))
            hand.Tap(Hand.Find(lab, "QuickFinishADButton") ?? Hand.Find(lab, "HalfCutButton"));
    }
}
