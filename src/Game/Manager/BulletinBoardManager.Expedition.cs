namespace Quorvan;

// The way into the faraway expedition, and back to its map after a battle.
public sealed partial class BulletinBoardManager
{
    /// <summary>The open map, also while it has made way for a battle.</summary>
    public UIExpedition? UIExpedition => UI.Get<UIExpedition>();

    public void OpenExpedition() => UI.ShowPopup<UIExpedition>(map => map.Show());

    /// <summary>Moves the player on. It belongs into the same save as the stage's reward, or that could be won twice.</summary>
    public void VictoryExpedition()
    {
        var record = UserContainer.UserExpedition;
        record.CloseEntry();
        if (record.PlayerCurrentArea >= UserExpeditionData.MAX_AREA)
            return;

        var area = DataTable.I.GetExpeditionData(record.PlayerCurrentArea + 1)!;
        AnalyticsManager.I.LogEvent(
            "PlayContent", "Category", nameof(eBattleContent.FarawayExpedition), "Step", area.DungeonTIDList[record.PlayerCurrentStage]);
        if (++record.PlayerCurrentStage < ExpeditionRoute.StagesPerArea)
        {
            UIExpedition.UIExpeditionInfo?.SelectStage(record.PlayerCurrentStage);
            return;
        }

        record.PlayerCurrentArea++;
        record.PlayerCurrentStage = 0;
        UIExpedition.UIExpeditionInfo?.Hide();
    }

    /// <summary>After any expedition battle, won or not.</summary>
    public void DefeatExpedition()
    {
        UserContainer.UserExpedition.CloseEntry();
        if (UIExpedition is { IsClosing: false } map)
            map.Resume();
        else
            GameProcess.I.StartMainStage();
    }
}
