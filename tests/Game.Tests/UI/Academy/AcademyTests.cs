/*
 * Checks the academy in two ways. The theories build an AcademyPage straight from the tables and
 * the player's records and ask it for numbers, without a scene; the other tests open the page in a
 * running game and tap lessons. Both read and set progress through School, which belongs to the
 * current player, so a TestPlayer or a GameScene must exist first.
 */
using static Quorvan.Tests.GameScene;
using static Quorvan.Tests.ScreenSteps;

namespace Quorvan.Tests;

// The first step has common lessons at the orders 1 to 10 and uncommon ones at 2, 5, 8 and 10; 4 asks for stage 30, 8 for stage 35.
public class AcademyTests
{
    private static UserBattleAcademyData School => UserContainer.BattleAcademy;

    /// <summary>
    /// The orders hold the last lesson bought, not a count. After common 6 and uncommon 2 the next
    /// are 7 and 5: the goal is 7 if only the common one can be paid and 5 if both can. With all
    /// ten common lessons bought, it stays at 10.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false, false, 1)]
    [InlineData(0, 0, false, true, 2)]
    [InlineData(6, 2, true, false, 7)]
    [InlineData(6, 2, true, true, 5)]
    [InlineData(10, 10, false, false, 10)]
    [InlineData(10, 5, true, false, 10)]
    public void The_page_scrolls_to_the_next_lesson_that_can_be_paid(int common, int uncommon, bool paysCommon, bool paysUncommon, int goal)
    {
        using var player = new TestPlayer();
        School.CommonOrder = common;
        School.UncommonOrder = uncommon;

        Assert.Equal(goal, FirstPage().ScrollTarget(paysCommon, paysUncommon));
    }

    /// <summary>
    /// Stage 31 reaches no marker of the second step and gives 0, stage 32 reaches the one at order
    /// 3, and stage 40 gives null instead of an order.
    /// </summary>
    [Theory]
    [InlineData(31, 0)]
    [InlineData(32, 3)]
    [InlineData(40, null)]
    public void The_stage_line_lies_at_the_last_marker_that_was_reached(int highestStage, int? order)
    {
        using var player = new TestPlayer();

        Assert.Equal(order, Page(2).StageLineOrder(highestStage));
    }

    [Fact]
    public void A_lesson_is_bought_once_and_only_in_its_turn_and_with_enough_pudding()
    {
        using var game = OpenAcademy(() => Progress.Currencies[eCurrency.BluePudding] = 30);
        game.Tap("Lesson_102/RootButton");
        Assert.Equal((true, false), (game.Host.IsShown("InfoPopup"), game.Host.IsShown("UnlockButton")));

        game.Tap("Lesson_101/RootButton");
        // The button is kept and clicked twice with no frame run in between, as a hasty double tap
        // would do.
        var buy = game.Host.Find("UnlockButton").Get<Button>()!;
        buy.Click();
        buy.Click();
        game.Tap("Lesson_102/RootButton");
        game.Tap("UnlockButton");

        // One purchase takes 29 of the 30. The remaining 1 shows that neither the second click nor
        // lesson 102 was paid.
        Assert.Equal((1, 1), (School.CommonOrder, Progress.Currencies[eCurrency.BluePudding]));
        Assert.Equal((0, 0), (game.Host.Find("CommonLineForeImage").Size.Y, game.Host.Find("UncommonLineForeImage").Size.Y));
    }

    [Fact]
    public void The_last_lesson_of_a_step_announces_the_next_whose_page_can_be_turned_back()
    {
        using var game = OpenAcademy(() =>
        {
            // Only the common lesson at order 10 is left, so a single purchase completes the step.
            School.CommonOrder = 9;
            School.UncommonOrder = 10;
        });
        game.Tap("Lesson_110/RootButton");
        game.Tap("UnlockButton");
        game.Await("UIBattleAcademyStepUp/OkButton");
        game.Tap("UIBattleAcademyStepUp/OkButton");
        Assert.Equal(("2", false), (game.Host.Read("UIBattleAcademy/StepText"), game.Host.IsShown("UIBattleAcademy/Fill")));

        game.Tap("UIBattleAcademy/LeftButton");
        Assert.Equal((true, false), (game.Host.IsShown("CompleteAll"), game.Host.IsShown("Lesson_201")));

        game.Tap("UIBattleAcademy/CloseButton");
        // Closing must also put the currency bar back to the diamonds alone.
        Assert.Equal([eCurrency.Dia], UI.I.UICurrency!.UIGridCellCurrencies.Where(cell => cell.Value.IsActive).Select(cell => cell.Key));
        game.AssertBackOnTheRoad();
    }

    [Fact]
    public void The_page_makes_room_for_a_balloon_that_would_reach_under_the_cap()
    {
        using var game = OpenAcademy();
        game.Tap("Lesson_106/RootButton");

        // The 0.01 allows for rounding in the layout.
        Assert.True(game.Host.Find("InfoPopup").WorldRect.Max.Y <= game.Host.Find("InfoLimit").WorldRect.Max.Y + 0.01f);
    }

    private static AcademyPage FirstPage() => Page(1);

    private static AcademyPage Page(int step) => new(step, DataTable.I.GetBattleAcademyDataList(step)!, School);

    /// <summary>
    /// The callback sets the records before the page is opened, so that the page is built from
    /// them.
    /// </summary>
    private static GameScene OpenAcademy(Action? prepare = null)
    {
        var game = Idling(prepare);
        game.OpenTab(UIGameTab.eTab.Agit);
        game.Tap("BattleAcademy/RootButton");
        return game;
    }
}
