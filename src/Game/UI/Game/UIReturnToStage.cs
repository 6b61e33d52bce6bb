namespace Quorvan;

/// <summary>Offers a player who is far ahead to go back to an earlier stage, once, for diamonds.</summary>
public sealed class UIReturnToStage : UIBase
{
    [Bind] private readonly Text MessageText = null!;
    [Bind] private readonly Node RewardIcon = null!;
    [Bind] private readonly Text RewardText = null!;
    [Bind] private readonly Button CancelButton = null!;
    [Bind] private readonly Button OkButton = null!;

    private int RewardValue;

    private static GameInfoData Info => DataTable.Info;

    /// <summary>The diamonds for each whole step of stages that is given up.</summary>
    public static int RewardAt(int stage) =>
        (stage - Info.ReturnToStageTarget).Div(Info.ReturnToStagePer) * Info.ReturnToStageRewardPer;

    public void Show()
    {
        RewardValue = RewardAt(UserContainer.Basic.Stage);
        MessageText.Set("stage", Info.ReturnToStageTarget);
        RewardText.Content = $"{RewardValue}";
        Show(withTween: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CancelButton.Clicked += Hide;
        OkButton.Clicked += OnClickOk;
    }

    private void OnClickOk()
    {
        if (IsClosing)
            return;

        Hide();

        // First, so that a fight that is decided in this very frame cannot move the stage again afterwards.
        GameProcess.I.StartMainStage();
        UserContainer.I.Add(eCurrency.Dia, RewardValue, RewardIcon.Position, eAttractLocation.Popup, isStay: false, isWaitDelay: false);
        UserContainer.Basic.IsReturnedToStage = true;
        UserContainer.I.SetStage(Info.ReturnToStageTarget);
        UserContainer.I.Save(isCloud: true);
    }
}
