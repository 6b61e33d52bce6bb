/*
 * Plays named screen samples in a headless host until they end with a layer open, presses the back
 * key once and checks that only the layer closes.
 */
namespace Quorvan.Tests;

public sealed class BackKeyLayerTests
{
    [Theory]
    [InlineData("UINotice-detail", "UINoticeDetail", "UINotice/Board")]
    [InlineData("UIAttendance-preview", "NextRewards", "UIAttendance/Root")]
    [InlineData("UITrialChamber-seals", "UITrialChamber/UIBalloon", "UITrialChamber/Root")]
    [InlineData("UICostumeDetail", "UICostumeDetail", "UICostume")]
    [InlineData("UISkill-swap", "UISkill/SelectCancelAreaButton", "UISkill")]
    [InlineData("UITreasure-swap", "UITreasure/SelectCancelAreaButton", "UITreasure")]
    [InlineData("UITimeBoxInventory", "UITimeBoxInventory", "UITimeBoxInventoryOpenButton")]
    public void The_back_key_puts_away_a_layer_and_leaves_its_screen_open(string sample, string layer, string screen)
    {
        using var host = new HeadlessHost();
        var shown = Assert.Single(ScreenSample.Named(sample)).Start();
        host.RunUntil(() => !shown.IsRunning, limitSeconds: 120);
        Assert.True(host.IsShown(layer));

        host.PressBack();
        host.Run(0.5f);

        // Half a second later the screen must still stand, and UIPopup, where the quit question
        // appears, must not have come up in answer to the press.
        Assert.Equal((false, true, false), (host.IsShown(layer), host.IsShown(screen), host.IsShown("UIPopup")));
    }
}
