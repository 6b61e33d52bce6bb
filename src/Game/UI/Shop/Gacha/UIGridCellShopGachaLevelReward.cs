/*
 * Fills one row of the gift list from a level's reward and the player's progress in the category.
 * Init reads both once, so an open row does not follow later changes.
 */
namespace Quorvan;

/// <summary>The gift of one level. The next level shows how far it is; those reached are covered.</summary>
public sealed class UIGridCellShopGachaLevelReward : Component
{
    [Bind] private readonly Text LevelText = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Node Cover = null!;
    [Bind] private readonly Node Exp = null!;
    [Bind] private readonly Image ExpProgressImage = null!;
    [Bind] private readonly Text ExpText = null!;
    [Bind] private readonly UIGridCellReward UIGridCellReward = null!;

    public void Init(GachaLevelUpRewardData data, eCategory category)
    {
        var kind = data.GetRewardCategory();
        UIGridCellReward.SetReward(new Reward(kind, data.RewardTID, data.RewardAmount));
        // A reward without a draw category is a plain item; the others get their name through
        // DrawnItem.
        NameText.Key = kind == eCategory.None ? DataTable.I.GetItemData(data.RewardTID)?.Name : DrawnItem.Of(kind, data.RewardTID).NameKey;
        LevelText.Set("0", data.Level);

        var gacha = UserContainer.Shop.Gachas[category];
        Cover.SetActive(data.Level <= gacha.Level);
        // At level 4 the rows 1 to 4 are covered, row 5 shows the bar, and later rows show
        // neither.
        Exp.SetActive(data.Level == gacha.Level + 1);
        if (gacha.NextData is not { } next)
            return;

        ExpProgressImage.Fill = (float)gacha.Exp / next.NeedExp;
        ExpText.Content = $"{gacha.Exp}/{next.NeedExp}";
    }
}
