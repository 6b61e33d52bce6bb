namespace Quorvan;

/// <summary>Puddings grow with the best clear of the pudding rush, and never fall below the row's amount.</summary>
public sealed class ShopItemAmountPuddingDungeon : IShopItemAmountModule
{
    public eShopItemAmountModule ModuleType => eShopItemAmountModule.PuddingDungeon;

    public int GetAmount(ShopItemData content)
    {
        var rush = UserContainer.Dungeon.Dungeons[eBattleContent.PuddingRush];
        if (DataTable.I.GetDungeonData(rush.DisplayData.DungeonIdentifier, rush.HighestDifficulty) is not { } cleared)
            return content.Amount;

        int index = Math.Max(cleared.RewardTIDList.ToList().IndexOf(content.ItemTID), 0);
        return Math.Max(cleared.GetRewardValue(index, rush.HighestDifficulty) * content.AmountAdjustValue, content.Amount);
    }
}
