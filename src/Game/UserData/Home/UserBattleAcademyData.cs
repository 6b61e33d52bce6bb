namespace Quorvan;

/// <summary>The academy: bonuses bought in order along two tracks. When both tracks of a step are complete, the next step opens.</summary>
public sealed class UserBattleAcademyData : UserDataBase
{
    public int Step = 1;

    /// <summary>The order of the last entry bought in this step; 0 for none.</summary>
    public int CommonOrder;

    public int UncommonOrder;

    private readonly Dictionary<eStatus, long> Statuses = [];

    public BattleAcademyData? NextCommonData => NextOf(false);
    public BattleAcademyData? NextUncommonData => NextOf(true);

    public override void Init()
    {
        StepUp();
        Calc(true);
    }

    public long GetStatus(eStatus status) => Statuses.TryGetValue(status, out long total) ? total : 0;

    /// <summary>It is the next of its track, in this step, and the player has come far enough.</summary>
    public bool Visible(BattleAcademyData row) =>
        row.Step == Step && UserContainer.Basic.HighestStage >= row.Stage && row == NextOf(row.IsUncommon);

    public bool Payable(BattleAcademyData? row) => row is not null && Visible(row) && UserContainer.I.Check(row.CostType, row.Cost);

    public bool Payable(bool isUncommon) => Payable(NextOf(isUncommon));

    /// <summary>Buys the entry. The caller has asked <see cref="Payable(BattleAcademyData)"/>.</summary>
    public void Unlock(BattleAcademyData row)
    {
        UserContainer.I.Add(row.CostType, -row.Cost);
        SetOrder(row.IsUncommon, row.Order);
        GuideQuestObserver.I.Observe(eQuest.BattleAcademy);
        StepUp();
        UserContainer.I.Recalc(eRecalc.None, Apply(row));
    }

    /// <summary>A cheat: takes a track up to this entry without paying.</summary>
    public void Unlock(bool isUncommon, int order)
    {
        if (IsComplete(isUncommon))
            return;

        SetOrder(isUncommon, order);
        StepUp();
        Calc(false);
    }

    /// <summary>A cheat: nothing bought.</summary>
    public void Reset()
    {
        Step = 1;
        CommonOrder = 0;
        UncommonOrder = 0;
        Calc(false);
    }

    /// <summary>A cheat: everything bought.</summary>
    public void StepUpAll()
    {
        Step = DataTable.I.BattleAcademyLastStep;
        DataTable.I.GetLastOrderedBattleAcademies(Step, out CommonOrder, out UncommonOrder);
        Calc(false);
    }

    private int OrderOf(bool isUncommon) => isUncommon ? UncommonOrder : CommonOrder;

    private void SetOrder(bool isUncommon, int order) => (isUncommon ? ref UncommonOrder : ref CommonOrder) = order;

    private bool IsComplete(bool isUncommon) => NextOf(isUncommon)?.Step != Step;

    /// <summary>A track that is complete in this step looks ahead to the first entry of the next.</summary>
    private BattleAcademyData? NextOf(bool isUncommon) =>
        DataTable.I.GetBattleAcademyDataList(Step, isUncommon)?.Find(row => row.Order > OrderOf(isUncommon))
        ?? DataTable.I.GetBattleAcademyDataList(Step + 1, isUncommon)?[0];

    private void StepUp()
    {
        if (Step < DataTable.I.BattleAcademyLastStep && IsComplete(false) && IsComplete(true))
        {
            Step++;
            CommonOrder = 0;
            UncommonOrder = 0;
        }
    }

    private void Calc(bool isInit)
    {
        HashSet<eStatus> touched = [.. Statuses.Keys];
        Statuses.Clear();
        foreach (var row in DataTable.I.GetBattleAcademyDataList())
        {
            if (row.Step < Step || (row.Step == Step && row.Order <= OrderOf(row.IsUncommon)))
                touched.Add(Apply(row));
        }

        if (!isInit)
            UserContainer.I.Recalc(eRecalc.None, [.. touched]);
    }

    /// <summary>Adds the entry to its status, and answers which that is.</summary>
    private eStatus Apply(BattleAcademyData row)
    {
        var status = DataTable.I.GetBattleAcademyPartData(row.PartTID)!.SubKind;
        Statuses.Increase(status, row.Value);
        return status;
    }
}
