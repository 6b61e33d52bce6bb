namespace Quorvan;

/// <summary>Counts the quests of the passes, and knows which are on offer and what may be claimed.</summary>
public sealed partial class PassManager : Singleton<PassManager>
{
    private static UserPassData Record => UserContainer.Pass;

    public int GetPassQuest(eQuest kind) => Record.PassQuestCounts[kind];

    public void CountPassQuest(eQuest kind, int count)
    {
        if (kind == eQuest.BossMonsterKill && Season is { HasAllCrownsOfTheDay: false } season)
        {
            for (int kill = 0; kill < count; kill++)
                season.AddExp();
            UI.UIVantorPass?.Refresh(useRefreshViewScroll: false);
        }

        UpdatePassQuest(kind, GetPassQuest(kind) + count);
    }

    public void UpdatePassQuest(eQuest kind, int value)
    {
        Record.PassQuestCounts[kind] = value;
        UpdatePassLevel(kind, value);
        RedDot.I.Check(RedDot.KEY_NORMAL_PASS);
        UI.UINormalPass?.RefreshProgress();
    }

    /// <summary>Raises the one pass whose slot is the last in the table that the count reaches.</summary>
    public void UpdatePassLevel(eQuest kind, int count)
    {
        if (DataTable.I.GetPassItemData(kind, count) is { } reached && Record.PassContainer[reached.Group].SetLevel(reached.Level))
            UIRefresh(isVantorPass: false, useRefreshViewScroll: false, renewCategory: false);
    }

    public bool IsAllNormalPassAllClear() => Record.CheckAllNormalPassAllClear();

    /// <summary>Whether a normal pass is on offer: not over, and not waiting for the one before it.</summary>
    public bool CheckPassCondition(ShopData pass) => !Record.PassContainer[pass.TID].IsAllClear && pass.UnlockKind switch
    {
        eContentUnlockCondition.None => true,
        eContentUnlockCondition.PassClear => Record.PassContainer[pass.UnlockValue].IsClear,
        _ => false,
    };

    public bool CheckPassPaid(int id) => Record.Find(id)?.IsPaid ?? false;

    public bool CheckPassSlotCondition(PassItemData slot) => slot.IsPremium
        ? Record.Find(slot.Group)!.Level >= slot.ConditionValue
        : GetPassQuest(slot.ConditionKind) >= slot.ConditionValue;

    public bool CheckTakePassSlotItem(PassItemData slot) => Record.Find(slot.Group)!.PassItemStates[slot.Hash] == ePassItemState.Received;

    /// <param name="isAdReward">A video has been watched for it.</param>
    public bool CanReceiveReward(PassItemData slot, bool isAdReward) =>
        CheckPassSlotCondition(slot) && Record.Find(slot.Group)!.IsOpen(slot)
        && (!slot.IsAdViewable || isAdReward || UserContainer.Shop.ExistsEffect(eItemEffect.RemoveAds))
        && PassRewardProvider.CanProvide(slot.GetItemData());

    /// <summary>Empty if the slot can no longer be claimed.</summary>
    public PassReward GetAdReward(PassItemData slot) => CanReceiveReward(slot, slot.IsAdViewable) ? new PassReward(slot) : default;

    /// <summary>All of a pass that can be claimed without a video.</summary>
    public List<PassReward> GetRewards(int group) =>
        [.. DataTable.I.GetPassItemDataList(group).Where(slot => CanReceiveReward(slot, false)).Select(slot => new PassReward(slot))];

    /// <summary>One tap claims all that waits in the slot's pass, on both tracks.</summary>
    public void OnPassSlotClicked(PassItemData slot)
    {
        if (GetRewards(slot.Group) is not { Count: > 0 } rewards)
            return;

        ProvideRewards(rewards);
        UIRefresh(slot.IsPremium, useRefreshViewScroll: false, renewCategory: false);
    }

    public void ProvideRewards(IEnumerable<PassReward> passRewardList)
    {
        PassRewardProvider.Provide(passRewardList);
        CheckBadges();
    }

    /// <summary>Buys the paid track of a normal pass or a season.</summary>
    public void Purchase(ShopData pass, Action? onPurchased = null) => UserContainer.I.Purchase(pass, (_, _) =>
    {
        UIRefresh(pass.Kind == eShopProduct.VantorPass, useRefreshViewScroll: false, renewCategory: false);
        onPurchased?.Invoke();
    });

    public void UIRefresh(bool isVantorPass, bool useRefreshViewScroll, bool renewCategory)
    {
        if (isVantorPass)
            UI.UIVantorPass?.Refresh(useRefreshViewScroll);
        else
            UI.UINormalPass?.Refresh(useRefreshViewScroll, renewCategory);
    }

    /// <summary>For the badge of the normal passes.</summary>
    public bool HasWaitingNormalPass() => Record.PassContainer.Values
        .Any(pass => pass.IsListed && CheckPassCondition(DataTable.I.GetShopData(pass.Group)!) && UINormalPass.HasReddot(pass.Group));

    public void CheckBadges()
    {
        RedDot.I.Check(RedDot.KEY_NORMAL_PASS);
        RedDot.I.Check(RedDot.KEY_VANTOR_PASS);
        RedDot.I.Check(RedDot.KEY_VANTOR_PASS_REPEAT);
    }
}
