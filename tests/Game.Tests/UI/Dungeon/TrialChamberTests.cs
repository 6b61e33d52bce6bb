/*
 * Checks the trial chambers at two levels: the pure rules for a chamber's state and the colour of
 * its recommended power, and the hall as a player walks through it. The hall tests start from
 * OpenHall, which sets the last cleared chamber before the scene is up and then taps through to
 * the list. From there an exam is passed, failed or refused, and the outcome is read from the
 * screen and from the stored progress.
 */
using static Quorvan.eTrialChamberState;
using static Quorvan.Tests.GameScene;
using static Quorvan.Tests.ScreenSteps;

namespace Quorvan.Tests;

public class TrialChamberTests
{
    /// <summary>
    /// With 0 cleared, chamber 1 is open, 2 is locked and 3 is hidden. Everything up to the cleared
    /// number counts as cleared, as 2 does when 7 are done.
    /// </summary>
    [Theory]
    [InlineData(1, 0, Open)]
    [InlineData(2, 0, Locked)]
    [InlineData(3, 0, Hidden)]
    [InlineData(7, 7, Cleared)]
    [InlineData(2, 7, Cleared)]
    public void The_chamber_after_the_last_cleared_is_open_and_one_more_is_in_sight(int tid, int cleared, eTrialChamberState state) =>
        Assert.Equal(state, TrialChambers.StateOf(tid, cleared));

    /// <summary>
    /// For a recommended 1000 both 800 and 1200 are still yellow, and 1201 is already green.
    /// </summary>
    [Theory]
    [InlineData(790, "red")]
    [InlineData(800, "yellow")]
    [InlineData(1200, "yellow")]
    [InlineData(1201, "green")]
    public void The_recommended_power_is_yellow_within_its_band(int power, string colour)
    {
        using var player = new TestPlayer();
        var looks = GlobalGraphics.I;
        var expected = colour == "red" ? looks.RedColor : colour == "green" ? looks.GreenColor : looks.YellowColor;

        Assert.Equal(expected, TrialChambers.ColorOf(1000, power));
    }

    [Fact]
    public void A_passed_exam_seals_its_skills_grants_its_bonus_and_is_announced_once()
    {
        using var game = OpenHall(cleared: 0);
        game.Tap("UIGridCellTrialChamber_1/BalloonButton");
        int worn = game.Host.Find("SkillRoot").Children.Count(cell => cell.FindBelow("EquippedMark")!.IsActive);
        // The marks in the balloon have to match the fire skills in the player's slots, since the
        // first chamber is about fire.
        Assert.Equal(UserContainer.Skill.Slots.Count(tid => DataTable.I.GetSkillData(tid)!.Element == eSkillElement.Fire), worn);
        game.Tap("HideBalloonButton");

        game.Tap("UIGridCellTrialChamber_1/ChallengeButton");
        Assert.Equal(eBattleContent.TrialChamber, Battle.BattleContent);
        game.Await("UIAwakenTrialChamber/OkButton");
        game.Host.PressBack();
        game.Host.Run(SettleSeconds);
        Assert.Equal($"Attack +{DataTable.I.GetTrialChamberData(1)!.AttackEffect}%", game.Host.Read("OwnedEffectAttackText"));
        Assert.Equal("Done", game.Host.Read("UIGridCellTrialChamber_1/ChallengeButton"));

        // Leaves the hall and enters it again, because a second visit is where a repeated
        // announcement would appear.
        game.Tap("UITrialChamber/CloseButton");
        game.Tap("EnterTrialChamberButton");
        Assert.False(UI.Exists<UIAwakenTrialChamber>());
        game.Tap("UITrialChamber/CloseButton");
        game.AssertBackOnTheRoad();
    }

    [Fact]
    public void The_list_opens_at_the_locked_chamber_whose_button_does_nothing()
    {
        using var game = OpenHall(cleared: 60);
        // Clicks the button object itself, so the locked chamber has to refuse the click even if
        // no touch could reach it.
        game.Host.Find("UIGridCellTrialChamber_62/ChallengeButton").Get<Button>()!.Click();
        game.Host.Run(1);

        // Sixty cleared chambers, the open one and the locked one make 62 entries.
        Assert.Equal((true, 62), (Battle.IsMainStage, UI.Get<UITrialChamber>()!.Chambers.Count));
        // Far fewer cells than entries may exist, as the list builds cells just for the part in
        // view.
        Assert.InRange(game.Host.Find("UITrialChamber").GetAllBelow<UIGridCellTrialChamber>().Count, 4, 12);
    }

    [Fact]
    public void Closing_the_tips_after_a_failed_exam_leads_back_into_the_hall()
    {
        using var game = OpenHall(cleared: 60);
        game.Tap("UIGridCellTrialChamber_61/ChallengeButton");
        game.AwaitFight();
        Kill(Hero);
        game.Await("UIDefeatTip");
        game.Tap("UIDefeatTip/CloseButton");

        // A failed exam must not move the progress on from 60.
        Assert.Equal((true, 60), (game.Host.IsShown("UITrialChamber"), UserContainer.Dungeon.ClearedTrialChamberTID));
    }

    /// <summary>
    /// The caller owns the returned scene and has to dispose it.
    /// </summary>
    private static GameScene OpenHall(int cleared)
    {
        var game = Idling(() => UserContainer.Dungeon.ClearedTrialChamberTID = cleared);
        game.OpenTab(UIGameTab.eTab.Dungeon);
        game.Tap("EnterTrialChamberButton");
        return game;
    }
}
