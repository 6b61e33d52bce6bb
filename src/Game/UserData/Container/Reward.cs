namespace Quorvan;

/// <summary>One line of the reward popup: an item, or the total of a currency.</summary>
/// <param name="tid">Of the gear, skill or buddy in those categories; otherwise of the item, also for costumes and time boxes.</param>
public sealed class Reward(eCategory category, int tid, int amount)
{
    public Reward(int amount) : this(default, 0, amount)
    {
    }

    public Reward(BigValue gold) : this(0) => Gold = gold;

    public eCategory Category => category;
    public int TID => tid;
    public int Amount { get; private set; } = amount;
    public BigValue Gold { get; private set; }
    public string GoldText => Gold.ToText();

    public void Add(int amount) => Amount += amount;

    public void Add(BigValue gold) => Gold += gold;
}
