namespace Quorvan;

/// <summary>The chest of one area: closed, glowing once the area is passed, then empty.</summary>
public sealed class UIExpeditionReward : Component
{
    [Bind("RewardButton")] private readonly Image Reward = null!;
    [Bind] private readonly Node effect_faraway_active = null!;
    [Bind] private readonly Node effect_faraway_touch = null!;
    [Bind] private readonly Image Number = null!;
    [Bind("Number/Label")] private readonly Text NumberText = null!;

    private int Index;

    /// <summary>The numbers end the names of the chest's pictures.</summary>
    public enum eState { off = 1, on, complete }

    [Bind] public ButtonEx RewardButton { get; private set; } = null!;

    public eState State => Record.ExpeditionRewardList[Index] ? eState.complete : Index < Record.PlayerCurrentArea ? eState.on : eState.off;

    private static UserExpeditionData Record => UserContainer.UserExpedition;

    /// <summary>Puddings are given for each stage that the player has reached.</summary>
    public static int CalculateRewardAmount(ExpeditionZoneRewardData rewardData) =>
        DataTable.I.GetItemData(rewardData.RewardTID)!.GetCurrencyType() is eCurrency.BluePudding or eCurrency.VantorPudding
            ? rewardData.Amount * UserContainer.Basic.HighestStage
            : rewardData.Amount;

    public void Refresh(int index)
    {
        Index = index;
        Reward.Sprite = GameDef.GetSprite($"faraway_reward_{(int)State}");
        RewardButton.IsInteractable = RewardButton.WithTweenPlay = State == eState.on;
        effect_faraway_active.SetActive(State == eState.on);
        effect_faraway_touch.SetActive(false);
        Number.SetGrayscale(State == eState.off);
        NumberText.Content = $"{index + 1}";
    }

    /// <summary>Draws and grants the reward, if the chest is open for it.</summary>
    public void GiveReward()
    {
        if (State != eState.on)
            return;

        var row = DataTable.I.GetExpeditionZoneRewardData(last: Index == UserExpeditionData.MAX_AREA - 1);
        Record.ExpeditionRewardList[Index] = true;
        UserContainer.I.AddItem(row.RewardTID, CalculateRewardAmount(row), divide: true);
        Refresh(Index);
        effect_faraway_touch.SetActive(true);
    }
}
