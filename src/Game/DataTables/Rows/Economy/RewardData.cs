namespace Quorvan;

/// <summary>Shipped with the others, but nothing reads it.</summary>
public sealed class RewardData : TableRow
{
    public readonly eReward RewardType;
    public readonly eCurrency CurrencyType;
}
