namespace Quorvan;

/// <summary>Hands out the rewards of passes. A slot is marked only together with its grant.</summary>
public static class PassRewardProvider
{
    /// <summary>Whether <see cref="UserContainer.AddItem(ItemData, int, bool, bool, bool)"/> gives an item of this kind.</summary>
    public static bool CanProvide(ItemData? item) =>
        item?.RewardType is eReward.Currency or eReward.Costume or eReward.TimeBox or eReward.Moonlight or eReward.Fairy;

    public static void Provide(IEnumerable<PassReward> passRewardList)
    {
        var user = UserContainer.I;
        user.ClearRewards();
        foreach (var reward in passRewardList.Where(reward => reward != default))
        {
            var item = DataTable.I.GetItemData(reward.ItemID)!;
            if (!CanProvide(item))
            {
                FenwixLog.LogWarning($"[PassRewardProvider] Provide item type {item.RewardType} not implemented");
                continue;
            }

            user.AddItem(item, reward.Amount);
            UserContainer.Pass.Find(reward.Group)?.ReceiveProduct(reward.Hash);
        }

        if (!user.RewardIsEmpty)
            UI.ShowPopup<UIItemReward>(popup => popup.Show(withEffect: false, withSFX: false));
    }
}
