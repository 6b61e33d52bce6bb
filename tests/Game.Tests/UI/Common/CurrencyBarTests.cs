/*
 * Tests the currency bar while gained amounts fly to it as icons: the numbers it shows on the way,
 * which cells are visible, and how high they are drawn. The constructor initialises the UI and
 * leaves Dia as the cell asked for. Tests then change the balance through UserContainer, start a
 * flight with Attract or Add, and let Host run until the cell's AttractCount is 0 or a set time
 * has passed.
 */
namespace Quorvan.Tests;

public sealed class CurrencyBarTests : InterfaceScene
{
    public CurrencyBarTests()
    {
        Finish(UI.I.CoInit());
        Bar.Set(eCurrency.Dia);
    }

    private static UICurrency Bar => UI.I.UICurrency!;
    /// <summary>
    /// Follows CurrencyOrders, so expected lists must be written in that order, not in the order
    /// the cells came up.
    /// </summary>
    private static IEnumerable<eCurrency> Shown => GameDef.CurrencyOrders.Where(currency => Bar.UIGridCellCurrencies[currency].IsActive);

    /// <summary>
    /// A gain of 7 over three icons is 2 each, and the remainder of 1 comes last: 10, 12, 14, 16,
    /// 17. For FairyJewel, 3000 splits evenly into thousands, written with A.
    /// </summary>
    [Theory]
    [InlineData(eCurrency.Dia, 10, 7, "10 12 14 16 17")]
    [InlineData(eCurrency.FairyJewel, 1000, 3000, "1A 2A 3A 4A")]
    public void The_number_climbs_with_the_icons_and_ends_exact_also_in_the_pause(eCurrency currency, int before, int gain, string numbers)
    {
        Clock.Scale = 0;
        // The balance holds the gain before the icons start, so the bar has to begin at the
        // balance less the gain.
        UserContainer.I.Set(currency, before + gain);
        UI.I.Attract(currency, gain, Vector2.Zero, eAttractLocation.Popup, count: 3);

        // Icons that land in one frame show as one step.
        var seen = Watch(currency);
        Assert.Subset(numbers.Split(' ').ToHashSet(), seen.ToHashSet());
        Assert.Equal((numbers.Split(' ')[0], numbers.Split(' ')[^1]), (seen[0], seen[^1]));
        Assert.True(seen.Count > 2);
        Assert.Empty(UI.I.PopupRoot.Children);
    }

    [Fact]
    public void Gold_climbs_from_what_there_was_before()
    {
        UserContainer.I.SetGold(900);
        UI.I.AttractGold(500, Vector2.Zero, eAttractLocation.Popup, count: 1);
        Assert.Equal(["400", "900"], Watch(eCurrency.Gold));

        Assert.Contains(eCurrency.Gold, Shown);
        Bar.StayOff();
        Assert.Equal([eCurrency.Dia], Shown);
    }

    [Fact]
    public void A_cell_shown_for_a_fly_in_outlasts_a_change_of_screen_and_then_goes_alone()
    {
        UserContainer.I.Add(eCurrency.FairyJewel, 5, Vector2.Zero, eAttractLocation.Popup, isStay: false, isWaitDelay: false);
        Host.Run(0.3f);
        // The flight is still under way at 0.3 s; a new set of cells must not cut off the one it
        // is heading for.
        Bar.Set(eCurrency.Dia, eCurrency.Gold);
        Assert.Equal([eCurrency.Dia, eCurrency.Gold, eCurrency.FairyJewel], Shown);

        Host.Run(3);
        Assert.Equal([eCurrency.Dia, eCurrency.Gold], Shown);
    }

    [Fact]
    public void A_screen_that_asks_for_a_cell_during_its_fly_in_keeps_it()
    {
        UserContainer.I.Add(eCurrency.FairyJewel, 5, Vector2.Zero, eAttractLocation.Popup, isStay: false, isWaitDelay: false);
        Bar.Set(eCurrency.Dia, eCurrency.FairyJewel);
        Host.Run(3);
        Assert.Equal([eCurrency.Dia, eCurrency.FairyJewel], Shown);
    }

    [Fact]
    public void A_gain_that_flew_to_a_tab_is_on_the_bar_when_a_screen_shows_its_cell()
    {
        UserContainer.I.Add(eCurrency.BluePudding, 5, withRefresh: false);
        // The gain was added without a refresh and the flight goes to the battle location, so Set
        // has to bring the cell up to the balance.
        UI.I.Attract(eCurrency.BluePudding, Vector2.Zero, eAttractLocation.Battle);
        Host.Run(3);
        Bar.Set(eCurrency.BluePudding);
        Assert.Equal("5", Host.Read("UICurrency"));
    }

    [Fact]
    public void A_fly_in_does_not_lower_a_bar_that_a_screen_has_lifted()
    {
        Bar.SetFront(true);
        UI.I.Attract(eCurrency.Dia, 5, Vector2.Zero, eAttractLocation.Popup);
        Host.Run(3);
        // Order 2 is the lift from SetFront; a cell that stays for a popup has only 1, and the
        // flight must not put that in its place.
        Assert.Equal(2, Bar.UIGridCellCurrencies[eCurrency.Dia].Node.Get<Canvas>()!.Order);
    }

    [Fact]
    public void A_cell_that_a_screen_has_lifted_during_its_fly_in_does_not_stay_lifted_when_it_goes()
    {
        UI.I.Attract(eCurrency.FairyJewel, 5, Vector2.Zero, eAttractLocation.Popup);
        Host.Run(0.3f);
        Bar.SetFront(true);
        Host.Run(3);
        Assert.Null(Bar.UIGridCellCurrencies[eCurrency.FairyJewel].Node.Get<Canvas>()!.Order);
    }

    [Fact]
    public void A_cell_that_stays_for_a_popup_lies_under_the_next_one()
    {
        UI.I.Attract(eCurrency.Dia, 5, Vector2.Zero, eAttractLocation.Popup, isStay: true);
        Host.Run(3);
        Assert.Equal(1, Bar.UIGridCellCurrencies[eCurrency.Dia].Node.Get<Canvas>()!.Order);

        Bar.StayOff();
        Assert.Null(Bar.UIGridCellCurrencies[eCurrency.Dia].Node.Get<Canvas>()!.Order);
    }

    [Fact]
    public void A_fly_in_on_a_hidden_layer_still_ends()
    {
        UI.I.Attract(eCurrency.Dia, 5, Vector2.Zero, eAttractLocation.Battle);
        // AttractCount must return to 0 even with UI.Game switched off in mid-flight, or whoever
        // waits for the end would wait for ever.
        UI.Game!.SetActive(false);
        Host.RunUntil(() => Bar.UIGridCellCurrencies[eCurrency.Dia].AttractCount == 0, 3);
    }

    [Fact]
    public void The_chest_swallows_a_time_box_and_slides_out_again()
    {
        var chest = UIItemBox.I.Node;
        var box = new Node("Box", UI.I.TimeBoxRoot);
        UIItemBox.I.PullItemToInventoryUI(box);
        Host.Run(1.7f);
        Assert.True(Host.IsShown("UIItemBoxOn"));
        Assert.InRange(Vector2.Distance(chest.Position, box.Position), 0, 0.01f);

        Host.Run(1.1f);
        Assert.False(box.IsAlive());
        Assert.False(chest.WorldRect.Overlaps(Camera.View));
    }

    /// <summary>The different numbers that a cell shows until its fly-in has ended.</summary>
    private List<string> Watch(eCurrency currency)
    {
        var cell = Bar.UIGridCellCurrencies[currency];
        List<string> seen = [];
        Host.RunUntil(() =>
        {
            seen.Add(cell.Node.GetBelow<Text>()!.Content);
            return cell.AttractCount == 0;
        });
        // Distinct keeps first appearances in order, so the first and last entries are the
        // starting and final number.
        return [.. seen.Distinct()];
    }
}
