/*
 * Changes all treasures in the user's record at once and redraws the treasure screen above. Each
 * button pairs one call on the record with its redraw: the reset uses ClearOwn, the others
 * Refresh. Nothing is kept in the panel itself.
 */
namespace Quorvan;

/// <summary>Sets the copies, levels and grades of all treasures.</summary>
public sealed class UIDevTreasure : UIDevPopupBase
{
    [Bind(From.Above)] private readonly UITreasure Parent = null!;
    [Bind] private readonly Button ResetALL = null!;
    [Bind] private readonly Button GetOwn1 = null!;
    [Bind] private readonly Button GetOwnMax = null!;
    [Bind] private readonly Button SetLevel1 = null!;
    [Bind] private readonly Button SetLevelMax = null!;
    [Bind] private readonly Button GradeUpAll = null!;
    [Bind] private readonly Button GradeDownAll = null!;

    private static UserTreasureData Record => UserContainer.Treasure;

    protected override void Start()
    {
        // Read once and captured by the buttons. It serves as the number of copies for GetOwnMax
        // and as the level for SetLevelMax.
        int maxLevel = DataTable.Info.TreasureMaxLevel;
        Wire(ResetALL, () => Record.DEBUG_Reset(), Parent.ClearOwn);
        Wire(GetOwn1, () => Record.DEBUG_OwnAll(1), Parent.Refresh);
        Wire(GetOwnMax, () => Record.DEBUG_OwnAll(maxLevel), Parent.Refresh);
        Wire(SetLevel1, () => Record.DEBUG_LevelAll(1), Parent.Refresh);
        Wire(SetLevelMax, () => Record.DEBUG_LevelAll(maxLevel), Parent.Refresh);
        Wire(GradeUpAll, () => Record.DEBUG_GradeUpAll(), Parent.Refresh);
        Wire(GradeDownAll, () => Record.DEBUG_GradeDownAll(), Parent.Refresh);
    }
}
