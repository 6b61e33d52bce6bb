/*
 * Changes the stored expedition progress and keys, then redraws the window above it and, where
 * progress moved, UIExpedition too. Areas are changed through UIDevExpedition.MoveTo, which puts
 * the stage back to 0 and caps the area.
 */
namespace Quorvan;

/// <summary>Starts the shown area over, refills the keys, or wins a stage or an area without a battle.</summary>
public sealed class UIDevExpeditionInfo : UIDevPopupBase
{
    [Bind(From.Above)] private readonly UIExpeditionInfo UIExpeditionInfo = null!;
    [Bind] private readonly Button ResetExpeditionButton = null!;
    [Bind] private readonly Button ResetEnterKeyButton = null!;
    [Bind] private readonly Button EnterButton = null!;
    [Bind] private readonly Button ClearButton = null!;

    private static UserExpeditionData Record => UserContainer.UserExpedition;

    protected override void Start()
    {
        Wire(ResetExpeditionButton, ResetExpeditionArea, RedrawBoth);
        Wire(ResetEnterKeyButton, ResetEnterKey, UIExpeditionInfo.Refresh);
        Wire(EnterButton, BulletinBoardManager.I.VictoryExpedition, RedrawBoth);
        Wire(ClearButton, ClearArea, RedrawBoth);
    }

    private static void ResetEnterKey()
    {
        Record.FreeKeyCount = DataTable.Info.ExpeditionFreeKeyCount;
        Record.AdsTicket = DataTable.Info.ExpeditionAdsKeyCount;
    }

    /// <summary>
    /// An area counts as won once the player stands on the next; at MAX_AREA the cap keeps the
    /// number where it is.
    /// </summary>
    private static void ClearArea() => UIDevExpedition.MoveTo(Record.PlayerCurrentArea + 1);

    private void ResetExpeditionArea() => UIDevExpedition.MoveTo(UIExpeditionInfo.Area);

    /// <summary>
    /// Either window may be absent, and is then skipped.
    /// </summary>
    private void RedrawBoth()
    {
        UIExpeditionInfo.IfAlive()?.Refresh();
        BulletinBoardManager.I.UIExpedition?.Refresh();
    }
}
