/*
 * Checks the popups that present a newly opened feature, from the event that raises them to the
 * state after OK. The fairy features are raised by announcing a fairy of the level that opens
 * them, the minigame by showing its popup directly.
 */
using static Quorvan.Tests.ScreenSteps;

namespace Quorvan.Tests;

public class OpenFeatureTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_fairy_of_the_right_level_presents_its_feature_and_two_taps_start_one_flight(bool isAutoMerge)
    {
        using var game = Idling(() => UserContainer.Fairy.IsAutoMerge = false);
        int level = isAutoMerge ? DataTable.Info.FairyOpenAutoMergeLevel : DataTable.Info.FairyOpenUpgradeLevel;
        string popup = isAutoMerge ? nameof(UIOpenFairyAutoMerge) : nameof(UIOpenFairyUpgrade);
        // One level short, so that the announced fairy is a new discovery.
        UserContainer.Fairy.DiscoveredFairyLevel = level - 1;
        game.OpenTab(UIGameTab.eTab.Fairy);
        FairyFarm.I.AlarmNewFairy(DataTable.I.GetFairyData(level)!);
        game.Await("UINewFairy/OkButton");
        game.Tap("UINewFairy/OkButton");
        game.Await($"{popup}/OkButton");

        // Back and a second tap must not disturb the presentation; the result is read two seconds
        // later, when the popup has gone and the button is shown.
        game.Host.PressBack();
        game.Host.Tap($"{popup}/OkButton");
        game.Host.Tap($"{popup}/OkButton");
        game.Host.Run(2);

        Assert.Equal((false, isAutoMerge), (UI.Exists(popup), UserContainer.Fairy.IsAutoMerge));
        Assert.True(game.Host.IsShown(isAutoMerge ? "AutoMergeButton" : "UpgradeButton"));
    }

    [Fact]
    public void The_presentation_of_the_minigame_leads_to_the_event_board()
    {
        using var game = Idling();
        UI.ShowPopup<UIOpenMinigame>(popup => popup.Show());
        game.Await("UIOpenMinigame/OkButton");
        game.Tap("UIOpenMinigame/OkButton");

        Assert.Equal((false, true), (UI.Exists<UIOpenMinigame>(), UI.Exists<UIBulletinBoard>()));
    }
}
