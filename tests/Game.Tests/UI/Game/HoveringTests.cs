namespace Quorvan.Tests;

/// <summary>What appears over the battle for a while keeps clear of what else appears there.</summary>
public sealed class HoveringTests
{
    [Fact]
    public void The_power_banner_makes_way_for_the_title_of_an_announcement_and_never_names_one_number_twice()
    {
        using var game = new GameScene();
        Toast.I.ShowCombatPower(UserContainer.I.CombatPower);
        game.Await("UIToastCombatPower/AfterText");
        Assert.False(game.Host.IsShown("UIToastCombatPower/BeforeText"));

        UI.ShowPopup<UINewBasicUpgrade>(popup => popup.Show(eStatus.CriticalRate));
        game.Await("UINewBasicUpgrade/Title");
        Assert.False(RectOf(game, "UIToastCombatPower/Ground").Overlaps(RectOf(game, "UINewBasicUpgrade/Title")));
    }

    [Fact]
    public void The_bonus_box_sways_beside_the_card_of_a_finished_research()
    {
        using var game = GameScene.Advanced();
        UI.Game!.UIGameMainStage.AddContentAlarm(eToastContentType.Lab);
        UI.Game.Node.GetBelow<UIBonusBox>()!.Show();
        game.Await("UIToastContentAlarm/Card1");
        for (int i = 0; i < 30; i++)
        {
            game.Host.Run(0.1f);
            Assert.False(RectOf(game, "BonusBox/Bob").Overlaps(RectOf(game, "UIToastContentAlarm/Card1")));
        }
    }

    private static Rect RectOf(GameScene game, string path) => game.Host.Find(path).WorldRect;
}
