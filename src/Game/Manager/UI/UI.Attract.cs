/*
 * Plays the flight of reward icons as coroutines that the public methods start without waiting for
 * them. The overloads find the item or the bar's cell and pack the rest into a Flight. CoAttract
 * sends icons to the place GoalOf names, while CoAttractToBar also holds the cell's number back
 * and lets it climb as they land. Both leave the flying to CoFly, which makes a layer of its own
 * for each flight and releases it at the end.
 */
namespace Quorvan;

/// <summary>The layer on which the icons of a fly-in are drawn.</summary>
public enum eAttractLocation { Battle, Tab, Popup }

// Icons that fly from a gain to where it is counted. The gain is booked before; this only shows it.
// Starts are world positions, and a count of 0 means the usual number of icons.
public sealed partial class UI
{
    /// <summary>
    /// QuitChecker passes over children of this name when it looks for the top popup, so flying
    /// icons do not use up a press of the back key.
    /// </summary>
    public const string AttractRootName = "Attract";

    /// <summary>
    /// Some item must have this reward type, since First throws when none does.
    /// </summary>
    public void Attract(eReward reward, Vector2 start, eAttractLocation location, bool isWaitDelay = false, int count = 0) =>
        Run(CoAttract(DataTable.I.GetItemDataList().First(item => item.RewardType == reward),
            new Flight(start, location, isWaitDelay, count)));

    public void Attract(int itemTID, Vector2 start, eAttractLocation location, bool isWaitDelay = false, int count = 0) =>
        Run(CoAttract(DataTable.I.GetItemData(itemTID)!, new Flight(start, location, isWaitDelay, count)));

    public void Attract(eCurrency currency, Vector2 start, eAttractLocation location, bool isWaitDelay = false, int count = 0) =>
        Run(CoAttract(currency.GetItemData()!, new Flight(start, location, isWaitDelay, count)));

    /// <summary>To the currency bar, whose number climbs with every icon.</summary>
    /// <param name="isStay">Leaves a cell that was shown for this flight on the bar.</param>
    public void Attract(
        eCurrency currency, int value, Vector2 start, eAttractLocation location,
        bool isStay = false, bool isWaitDelay = false, int count = 0)
    {
        // Only the currencies in this list have their value shown on the bar. For the others just
        // the icons fly, and value and isStay play no part.
        if (GameDef.CurrencyOrders.Contains(currency))
            Attract(currency.GetItemData()!.TID, value, start, location, isStay, isWaitDelay, count);
        else
            Attract(currency, start, location, isWaitDelay: false, count);
    }

    public void Attract(
        int rewardTID, int value, Vector2 start, eAttractLocation location, bool isStay = false, bool isWaitDelay = false, int count = 0)
    {
        var item = DataTable.I.GetItemData(rewardTID)!;
        // Without a cell the value sets the number of icons, up to the maximum: with a maximum of
        // 20, a value of 3 sends 3 icons and 500 sends 20. A value of 0 ends up at the default
        // number through Flight.Icons. In the expedition nothing flies.
        if (CellOf(item.GetCurrencyType()) is { } cell)
            Run(CoAttractToBar(cell, value, isStay, new Flight(start, location, isWaitDelay, count)));
        else if (GameProcess.Existing?.BattleContent != eBattleContent.FarawayExpedition)
            Run(CoAttract(item, new Flight(start, location, false, Math.Min(value, AttractSettings.I.MaxSweepAttractCount))));
    }

    public void AttractGold(BigValue gold, Vector2 start, eAttractLocation location, int count = 0)
    {
        // Without a gold cell nothing flies at all.
        if (CellOf(eCurrency.Gold) is { } cell)
            Run(CoAttractToBar(cell, gold, isStay: true, new Flight(start, location, false, count)));
    }

    /// <summary>
    /// Whoever calls this has to release the node. It fills its parent, and falls back to the main
    /// canvas when the screen for that location is not there.
    /// </summary>
    public Node CreateAttractRoot(eAttractLocation location)
    {
        var parent = location switch
        {
            eAttractLocation.Battle => Game?.Node,
            eAttractLocation.Tab => UICurrency?.Node,
            _ => PopupRoot,
        };
        return new Node(AttractRootName, parent ?? MainCanvas.Node) { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One };
    }

    /// <summary>
    /// The first matching arm wins, so a currency is tried before the reward type in most cases.
    /// Null, from the last arm or from a screen that is not there, sends the icons to the middle.
    /// </summary>
    private static Node? GoalOf(ItemData item) => (item.GetCurrencyType(), item.RewardType) switch
    {
        (eCurrency.FairyJewel or eCurrency.VantorPudding, _) or (_, eReward.Moonlight) => GameTab?.GetTab(UIGameTab.eTab.Fairy),
        (eCurrency.Gold, _) => Game?.BattleGoldIcon,
        (eCurrency.DungeonKey_DiaWanted or eCurrency.DungeonKey_GoldCave or eCurrency.DungeonKey_PuddingRush
            or eCurrency.DungeonKey_DiceRage, _) =>
            GameTab?.GetTab(UIGameTab.eTab.Dungeon),
        (eCurrency.BluePudding, _) => GameTab?.GetTab(UIGameTab.eTab.Agit),
        (_, eReward.TimeBox) => UIItemBox.Existing?.Node,
        _ => null,
    };

    public static void Bump(Node goal)
    {
        // Icons can land faster than a punch lasts. Without stop and reset the next punch would
        // start from a half-scaled node, and the goal could keep a wrong size.
        Tweens.Stop(goal);
        goal.Scale = Vector2.One;
        goal.PunchScale(AttractSettings.I.Punch, AttractSettings.I.PunchDuration);
    }

    private UIGridCellCurrency? CellOf(eCurrency currency) => UICurrency?.UIGridCellCurrencies.GetValueOrDefault(currency);

    private IEnumerator<Wait> CoAttract(ItemData item, Flight flight)
    {
        yield return Wait.For(CoFly(item.GetIcon(), GoalOf(item), flight));
        Refresh(item.GetCurrencyType());
    }

    private IEnumerator<Wait> CoAttractToBar(UIGridCellCurrency cell, BigValue value, bool isStay, Flight flight)
    {
        if (flight.Location == eAttractLocation.Popup)
        {
            cell.Show(isTempShow: true);
            cell.SetFront(1, force: false);
        }

        // Counts the flights under way to this cell, since several can overlap.
        cell.AddAttractCount();
        // Has to come before the flight: the whole value is held back, then each landing icon
        // counts up one share. A value of 100 with 5 icons gives five steps of 20.
        cell.HoldBack(value);
        var goal = cell.CurrencyIconImage.Node;
        var share = value / flight.Icons;
        yield return Wait.For(CoFly(cell.CurrencyIconImage.Sprite, goal, flight, () => cell.CountUp(share)));
        // The last icon has just bumped the goal, so the cell stays as it is until that punch has
        // ended.
        yield return Wait.Until(() => !Tweens.IsRunning(goal));

        cell.SubtractAttractCount();
        // Only the last of overlapping flights tidies up: of two, the first to end leaves the
        // count at 1 and skips this.
        if (cell.AttractCount <= 0)
        {
            if (!isStay)
                cell.SetFront(0, force: cell.IsTempShow);
            Refresh(cell.Currency);
        }

        if (!isStay)
            cell.Hide(isTempShow: true);
    }

    /// <summary>Without a goal the icons fly to the middle of the screen.</summary>
    private IEnumerator<Wait> CoFly(Sprite? picture, Node? goal, Flight flight, Action? onArrival = null)
    {
        var layer = CreateAttractRoot(flight.Location);
        var icons = new Cells<UICurrencyAttract>(layer, GlobalGraphics.I.UICurrencyAttract.Key);
        for (int i = 0; i < flight.Icons; i++)
            icons.Add();
        // The icons have to be loaded before CoPlay gets them.
        yield return Wait.For(icons);

        // A cell shown just now may have shifted the bar, so the layout is brought up to date
        // before the goal is measured.
        MainCanvas.Node.RebuildLayout();
        var target = goal?.RectIn(layer).Center ?? Vector2.Zero;
        yield return Wait.For(UICurrencyAttract.CoPlay([.. icons.All], picture, flight.Start, target, flight.IsWaitDelay, icon =>
        {
            onArrival?.Invoke();
            // The goal may be missing from the start or go away during the flight. The icon is
            // released either way.
            if (goal.IsAlive())
                Bump(goal);
            icon.Release();
        }));
        layer.Release();
    }

    private readonly record struct Flight(Vector2 Start, eAttractLocation Location, bool IsWaitDelay, int Count)
    {
        /// <summary>
        /// A count of 0 or less gives the default, so the division into shares does not meet a zero
        /// from the caller.
        /// </summary>
        public int Icons => Count > 0 ? Count : AttractSettings.I.DefaultCount;
    }
}
