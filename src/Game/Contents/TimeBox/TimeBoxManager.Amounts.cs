namespace Quorvan;

// How much a line of a box's content gives.
public sealed partial class TimeBoxManager
{
    /// <summary>For the idle kinds, <paramref name="amount"/> is minutes of the player's present income.</summary>
    public BigValue CalculateAmount(eTimeBoxItem kind, int amount) => kind switch
    {
        eTimeBoxItem.IdleRewardGold => UserContainer.I.GetIdleRewardGold(amount),
        eTimeBoxItem.IdleRewardFairyJewel => UserContainer.I.GetIdleRewardFairyJewel(amount),
        eTimeBoxItem.IdleRewardBluePudding => UserContainer.I.GetIdleRewardBluePudding(amount),
        eTimeBoxItem.IdleRewardVantorPudding => UserContainer.I.GetIdleRewardVantorPudding(amount),
        eTimeBoxItem.FairyMergeReward => amount * FairyFarm.I.CalculateMergeReward(UserContainer.Fairy.DiscoveredFairyLevel),
        _ => amount,
    };

    public BigValue CalculateMaxAmount(eTimeBoxItem kind, int amount, float maxRate)
    {
        var least = CalculateAmount(kind, amount);
        return least + least * (maxRate / 100);
    }

    /// <summary>Both ends of the range that the box shows are possible.</summary>
    public BigValue CalculateRandomAmount(eTimeBoxItem kind, int amount, float maxRate) =>
        Well512.Range(CalculateAmount(kind, amount), CalculateMaxAmount(kind, amount, maxRate) + 1);

    /// <summary>What a line of random cards draws from; None for both if it is another kind.</summary>
    public (eCategory Category, eGrade Grade) ParseTimeBoxItem(eTimeBoxItem kind) => kind switch
    {
        eTimeBoxItem.RandomUncommonGear => (eCategory.Gear, eGrade.Uncommon),
        eTimeBoxItem.RandomUncommonSkill => (eCategory.Skill, eGrade.Uncommon),
        eTimeBoxItem.RandomUncommonBuddy => (eCategory.Buddy, eGrade.Uncommon),
        eTimeBoxItem.RandomRareGear => (eCategory.Gear, eGrade.Rare),
        eTimeBoxItem.RandomRareSkill => (eCategory.Skill, eGrade.Rare),
        eTimeBoxItem.RandomRareBuddy => (eCategory.Buddy, eGrade.Rare),
        eTimeBoxItem.RandomEpicGear => (eCategory.Gear, eGrade.Epic),
        eTimeBoxItem.RandomEpicSkill => (eCategory.Skill, eGrade.Epic),
        eTimeBoxItem.RandomEpicBuddy => (eCategory.Buddy, eGrade.Epic),
        _ => (eCategory.None, eGrade.None),
    };
}
