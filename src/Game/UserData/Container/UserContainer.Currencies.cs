/*
 * Gold is a BigValue in its own field, while the other balances are ints in the Currencies
 * dictionary, so Check and Add branch on Gold first. Add books the amount, then updates dependent
 * badges and price labels, and last the bar, unless the caller holds that back. The dictionary
 * lookups throw for a missing key; UserBasicData.Init supplies the entries, so it has to run
 * before them.
 */
namespace Quorvan;

// The wallet. Nothing here refuses or saves: whoever spends asks Check first, then adds minus the price.
public sealed partial class UserContainer
{
    public void SetGold(BigValue amount)
    {
        BasicData.Gold = amount;
        UI.Existing?.Refresh(eCurrency.Gold);
    }

    public void AddGold(BigValue amount, bool withRefresh = true)
    {
        BasicData.Gold += amount;
        if (withRefresh)
            UI.Existing?.Refresh(eCurrency.Gold);
    }

    public void MultiplyGold() => SetGold(BasicData.Gold * 1000);

    public int GetCurrency(eCategory category) => BasicData.Currencies[category.ToCurrency()];

    public bool Check(eCurrency currency, int amount) =>
        currency == eCurrency.Gold ? BasicData.Gold >= amount : BasicData.Currencies[currency] >= amount;

    /// <summary>
    /// Writes the balance only; badges and the bar are left to the caller, as Add and Multiply do.
    /// </summary>
    public void Set(eCurrency currency, int amount) => BasicData.Currencies[currency] = amount;

    public void Add(eCurrency currency, int amount, bool withRefresh = true)
    {
        // Other currencies are summed as long and clamped: 2,000,000,000 plus 500,000,000 stops at
        // 2,147,483,647 instead of wrapping below zero.
        if (currency == eCurrency.Gold)
            BasicData.Gold += amount;
        else
            Set(currency, int.CreateSaturating((long)BasicData.Currencies[currency] + amount));

        // Runs even when the bar is held back, since badges follow the booked balance and not the
        // icons.
        RefreshAfterCurrencyGain(currency);
        if (withRefresh)
            UI.Existing?.Refresh(currency);
    }

    /// <summary>Books the gain at once and lets <paramref name="count"/> icons fly to the bar, whose number follows as they land.</summary>
    public void Add(eCurrency currency, int amount, Vector2 start, eAttractLocation location, bool isStay, bool isWaitDelay, int count = 0)
    {
        Add(currency, amount, false);
        // Zero means one icon per unit, up to the default count; for Dia the zero goes to Attract
        // unchanged.
        if (currency != eCurrency.Dia && count == 0)
            count = Math.Min(amount, AttractSettings.I.DefaultCount);
        UI.Existing?.Attract(currency, amount, start, location, isStay, isWaitDelay, count);
    }

    /// <summary>A cheat. An empty purse counts as 1.</summary>
    public void Multiply(eCurrency currency, int rate)
    {
        // A product that wraps below zero is caught by its sign: 1,500,000,000 times 2 becomes
        // -1,294,967,296, and 2,147,483,646 is stored.
        int product = unchecked(Math.Max(BasicData.Currencies[currency], 1) * rate);
        Set(currency, product < 0 ? int.MaxValue - 1 : product);
        RefreshAfterCurrencyGain(currency);
        UI.Existing?.Refresh(currency);
    }

    /// <summary>Badges and price labels that depend on a balance; after spending too.</summary>
    public void RefreshAfterCurrencyGain(eCurrency currency)
    {
        switch (currency)
        {
            case eCurrency.DungeonKey_DiaWanted: RedDot.I.Check(RedDot.KEY_DUNGEON_TICKET_DIA); break;
            case eCurrency.DungeonKey_GoldCave: RedDot.I.Check(RedDot.KEY_DUNGEON_TICKET_GOLD); break;
            case eCurrency.DungeonKey_PuddingRush: RedDot.I.Check(RedDot.KEY_DUNGEON_TICKET_PUDDING); break;
            case eCurrency.DungeonKey_DiceRage: RedDot.I.Check(RedDot.KEY_DUNGEON_TICKET_DICE); break;
            case eCurrency.BluePudding or eCurrency.VantorPudding: UI.Get<UIBattleAcademy>()?.RefreshCost(); break;
            case eCurrency.FairyJewel: RedDot.I.Check(RedDot.KEY_LAB); break;
            case eCurrency.FairyDew or eCurrency.SuperFenwix: UI.Costume?.RefreshCost(); break;
            case eCurrency.RainbowStone: RedDot.I.Check(RedDot.KEY_TREASUREGACHA); break;
        }
    }
}
