/*
 * Learns battle academy skills in the user's record and redraws the academy screen above the
 * panel. Two buttons go through Learn, which works on the page on show; the other two change the
 * whole record. All end in Finish, which takes the step to display: the shown one after Learn, the
 * player's own after a change to everything.
 */
namespace Quorvan;

/// <summary>Learns a track of the step that the academy shows, or everything, or nothing.</summary>
public sealed class UIDevBattleAcademy : UIDevPopupBase
{
    [Bind(From.Above)] private readonly UIBattleAcademy Parent = null!;
    [Bind] private readonly Button CommonAllOnButton = null!;
    [Bind] private readonly Button UncommonAllOnButton = null!;
    [Bind] private readonly Button StepAllOnButton = null!;
    [Bind] private readonly Button StepAllOffButton = null!;

    private static UserBattleAcademyData Record => UserContainer.BattleAcademy;

    protected override void Start()
    {
        CommonAllOnButton.Clicked += () => Learn(isUncommon: false, "전투학원 현재 단계 일반 기술 습득");
        UncommonAllOnButton.Clicked += () => Learn(isUncommon: true, "전투학원 현재 단계 고급 기술 습득");
        Wire(StepAllOnButton, () => Record.StepUpAll(), () => Finish("전투학원 기술 모두 습득", UIBattleAcademy.PlayersStep));
        Wire(StepAllOffButton, () => Record.Reset(), () => Finish("전투학원 기술 초기화", UIBattleAcademy.PlayersStep));
    }

    private void Learn(bool isUncommon, string message)
    {
        var page = Parent.Page;
        // On the last step or beyond, or on a page already past, the click ends here without a
        // message.
        if (page.Step >= DataTable.I.BattleAcademyLastStep || page.IsPast)
            return;

        // A single call with the track's last order covers the track.
        Record.Unlock(isUncommon, isUncommon ? page.LastUncommonOrder : page.LastCommonOrder);
        Finish(message, UIBattleAcademy.ShownStep);
    }

    private void Finish(string message, int step)
    {
        Notify(message);
        Parent.Refresh(step);
    }
}
