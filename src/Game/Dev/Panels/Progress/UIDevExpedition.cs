namespace Quorvan;

/// <summary>Ends the expedition's term, brings its rewards back, or clears all its areas.</summary>
public sealed class UIDevExpedition : UIDevPopupBase
{
    private const int SecondsLeft = 5;

    [Bind(From.Above)] private readonly UIExpedition UIExpedition = null!;
    [Bind] private readonly Button ResetExpeditionButton = null!;
    [Bind] private readonly Button ResetRewardButton = null!;
    [Bind] private readonly Button ClearAllButton = null!;

    private static UserExpeditionData Record => UserContainer.UserExpedition;

    /// <summary>Puts the player on the first stage of an area. Past the last one, all are cleared; a save holds nothing beyond.</summary>
    public static void MoveTo(int area)
    {
        Record.PlayerCurrentArea = Math.Min(area, UserExpeditionData.MAX_AREA);
        Record.PlayerCurrentStage = 0;
    }

    protected override void Start()
    {
        ResetExpeditionButton.Clicked += () => Record.NextResetTime = Clock.Now.AddSeconds(SecondsLeft);
        Wire(ResetRewardButton, () => Record.ResetReward(), UIExpedition.Refresh);
        Wire(ClearAllButton, () => MoveTo(UserExpeditionData.MAX_AREA), UIExpedition.Refresh);
    }
}
