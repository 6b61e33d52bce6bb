namespace Quorvan;

// The finger that points at where the quest is done: for a moment after a tap, or lastingly for a newcomer.
public sealed partial class GuideQuestObserver
{
    /// <summary>Counts the wishes for a finger, so that one which arrives after a newer wish is dropped.</summary>
    private int fingerRequest;

    private UIGuideFinger? heldFinger;

    public UIGuideFinger? UIGuideFinger => heldFinger.IfAlive();

    /// <summary>The quest gets a finger that stays.</summary>
    public bool IsCreateNotRemovaleSelfGuide => Quest switch
    {
        { Kind: eQuest.ContentUnlock } => true,
        { Kind: eQuest.DroneAmmo } or { SubKind_BasicUpgrade: eStatus.Attack or eStatus.Health or eStatus.HealthRecovery } =>
            Data.GetOrder() <= DataTable.Info.NewbieGuideQuestOrder,
        _ => false,
    };

    /// <summary>A lasting finger steps aside for lessons, popups and tabs.</summary>
    public bool IsShowNotRemovaleSelfGuide => !ContentObserver.I.IsTutorialRunning
        && (UIGuideFinger is { IsRemovaleSelf: true } || UI.IsBattleInView);

    /// <param name="isSub">Points at the row's other target.</param>
    public void ShowGuideFinger(bool removableSelf, bool isQuiestComplete = false, bool isSub = false)
    {
        if (Running is not null && removableSelf && UIGuideFinger is { IsRemovaleSelf: false })
            return;

        RemoveGuideFinger();
        if (Running is null || !(removableSelf || IsCreateNotRemovaleSelfGuide) || FingerRow(isQuiestComplete, isSub) is not { } row)
            return;

        if (UI.Get(row.ParentName) is { } anchor)
            CreateFinger(anchor, row, FingerFlags(removableSelf));
        else
            FenwixLog.LogError($"[GUIDEFINGER] Not found {row.ParentName}");
    }

    public void RemoveGuideFinger()
    {
        fingerRequest++;
        UIGuideFinger?.Remove();
        heldFinger = null;
    }

    /// <summary>In every frame. Where the quest's upgrade is out of view, the finger asks the player to scroll.</summary>
    public void UpdateGuideFinger()
    {
        if (UIGuideFinger is not { } finger)
            return;

        finger.SetActive(GameProcess.I.IsMainStage && Quest is not null);
        if (!finger.Node.IsActive)
            return;

        // It would swallow a tap, or press along with the finger of a lesson that leads to the same control.
        if (finger is { IsRemovaleSelf: true, HasLostTarget: true })
        {
            RemoveGuideFinger();
            return;
        }

        finger.ActiveFinger(IsShowNotRemovaleSelfGuide);
        if (finger.IsRemovaleSelf || Quest is not { Kind: eQuest.BasicUpgrade, IsComplete: false })
            return;

        if (UI.BasicUpgrade!.VisibleItem(Quest.SubKind_BasicUpgrade))
            finger.SetDragToTarget();
        else
            finger.SetTargetToDrag();
    }

    private GuideFingerData? FingerRow(bool isComplete, bool isSub)
    {
        var row = DataTable.I.GetGuideFingerData(isComplete ? DataTable.Info.GuideQuestCompleteFingerTID : Quest!.PartData!.GuideFingerTID);
        return isSub && row is not null ? DataTable.I.GetGuideFingerData(row.SubFingerTID) : row;
    }

    private UIGuideFinger.eFlag FingerFlags(bool removableSelf)
    {
        const UIGuideFinger.eFlag OnlyPoints = UIGuideFinger.eFlag.NoTouchTarget | UIGuideFinger.eFlag.NoTouchLock;
        if (removableSelf)
            return UIGuideFinger.eFlag.RemovableSelf;

        return Quest!.IsKind(eQuest.BasicUpgrade) ? OnlyPoints | UIGuideFinger.eFlag.NoHideDrag : OnlyPoints;
    }

    private void CreateFinger(Node anchor, GuideFingerData row, UIGuideFinger.eFlag flags)
    {
        int request = fingerRequest;
        UI.Create<UIGuideFinger>(anchor, finger =>
        {
            if (request != fingerRequest)
            {
                finger.Remove();
                return;
            }

            heldFinger = finger;
            finger.Init(row, flags);
        });
    }
}
