/*
 * Edits normal passes in the user's record, either the one selected on the pass screen or all of
 * them. Quest counts are stored by condition kind, apart from the passes, so the reset and clear
 * buttons must set both the count and the pass. Each button pairs its edit with a redraw through
 * PassManager. StartOver is also the first step of the season panel's own reset.
 */
namespace Quorvan;

/// <summary>Resets or completes the selected normal pass, or all of them.</summary>
public sealed class UIDevPass : UIDevPopupBase
{
    private const int LessonTID = 30001;

    [Bind(From.Above)] private readonly UINormalPass Parent = null!;
    [Bind] private readonly Button ResetPassPaid = null!;
    [Bind] private readonly Button ResetPassReceived = null!;
    [Bind] private readonly Button SetPassClear = null!;
    [Bind] private readonly Button AllPassUnlock = null!;
    [Bind] private readonly Button StartTutorial = null!;
    [Bind] private readonly Button ResetAllClearPass = null!;
    [Bind] private readonly Button AllReset = null!;

    private static UserPassData Record => UserContainer.Pass;

    /// <summary>Back to before its first reward; what was paid stays paid.</summary>
    public static void StartOver(UserPassPart pass)
    {
        pass.ResetReceived();
        pass.IsClear = false;
        pass.IsAllClear = false;
        // Callers that need another starting level must set it after this, as the season panel
        // does.
        pass.Level = 0;
    }

    protected override void Start()
    {
        Wire(ResetPassPaid, () => EditSelected(pass => pass.IsPaid = false), () => Redraw(scrolls: false, renewsList: false));
        Wire(ResetPassReceived, () => EditSelected(StepBeforeFirst), () => Redraw(scrolls: false, renewsList: true));
        Wire(SetPassClear, () => EditSelected(StepPastLast), () => Redraw(scrolls: true, renewsList: false));
        Wire(AllPassUnlock, UnlockAll, () => Redraw(scrolls: false, renewsList: true));
        Wire(ResetAllClearPass, ResetFinished, () => Redraw(scrolls: false, renewsList: true));
        Wire(AllReset, ResetAll, () => Redraw(scrolls: true, renewsList: true));
        StartTutorial.Clicked += () => ContentObserver.I.PlayTutorial(LessonTID);
    }

    private static void Redraw(bool scrolls, bool renewsList) => PassManager.I.UIRefresh(isVantorPass: false, scrolls, renewsList);

    private static void StepBeforeFirst(UserPassPart pass)
    {
        var first = DataTable.I.GetPassItemDataList(pass.Group)[0];
        // Leaves the count one short: if the first reward needs 10, it becomes 9 and the next
        // event reaches it. The count belongs to the kind, so other passes with the same condition
        // see it too.
        Record.PassQuestCounts[first.ConditionKind] = first.ConditionValue - 1;
        StartOver(pass);
    }

    private static void StepPastLast(UserPassPart pass)
    {
        var last = DataTable.I.GetPassItemDataList(pass.Group)[^1];
        // One more than the last reward asks for, so its condition is surely met; this relies on
        // the list ending with the highest one.
        Record.PassQuestCounts[last.ConditionKind] = last.ConditionValue + 1;
        pass.SetLevel(pass.MaxLevel);
    }

    private static void UnlockAll()
    {
        foreach (var row in DataTable.I.GetShopDataList())
        {
            // Such a product opens once another pass is cleared, and UnlockValue is that pass's
            // TID. Marking that pass as clear fulfils the condition.
            if (row is { Kind: eShopProduct.NormalPass, UnlockKind: eContentUnlockCondition.PassClear })
                Record.PassContainer[row.UnlockValue].IsClear = true;
        }
    }

    private static void ResetFinished()
    {
        foreach (var pass in Record.PassContainer.Values.Where(pass => pass.IsAllClear))
            StartOver(pass);
    }

    private static void ResetAll()
    {
        foreach (var pass in Record.PassContainer.Values)
            pass.AllReset();
        // Goes over a copy of the keys, because the loop writes to the dictionary they come from.
        foreach (var kind in Record.PassQuestCounts.Keys.ToList())
            Record.PassQuestCounts[kind] = 0;
    }

    private void EditSelected(Action<UserPassPart> edit)
    {
        // The selection is read at the click; with none, no pass is edited.
        if (Parent.Selected is { } row)
            edit(Record.PassContainer[row.TID]);
    }
}
