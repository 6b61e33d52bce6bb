/*
 * Checks the finger that shows the player where to press: that each target in its table exists,
 * that hole and finger lie on the control, which presses get through, and when the finger goes
 * away. Most tests create one finger with Show, let it run for a given time, and then press at its
 * PressPoint or elsewhere. The level of the health upgrade serves as the measure of whether a
 * press arrived. The window test instead plays the shipped lessons through.
 */
using static Quorvan.UIGuideFinger;

namespace Quorvan.Tests;

public sealed class GuideFingerTests
{
    /// <summary>
    /// Keys of rows in the guide finger table, as Show passes them on.
    /// </summary>
    private const int HealthButton = 18, CharacterTab = 3, Merge = 42;

    private static int HealthLevel => UserContainer.I.BasicUpgrade.GetInfo(eStatus.Health).Level;

    [Fact]
    public void Every_finger_of_the_table_finds_its_parent_and_a_control_to_press()
    {
        using var game = ScreenSteps.Idling(() => UserContainer.UserExpedition.EventReset());
        // The table names parents that exist only while their screens are open, so these are
        // opened first.
        UI.ShowPopup<UIDungeonEnter>(popup => popup.Show(DataTable.I.GetDungeonDisplayDataList()[0]));
        UI.ShowPopup(nameof(UIMeditation));
        UI.Game!.Node.FindBelow("EventButton")!.Get<Button>()!.Click();
        game.Host.Run(1);

        // Rows whose path is "_" name no fixed control and are left out.
        Assert.All(DataTable.I.GetGuideFingerDataList().Where(row => row.TargetPath != "_"), row =>
        {
            Assert.NotNull(UI.Get(row.ParentName));
            Assert.NotNull(UI.Get(row.TargetParentName, row.TargetPath)?.Get<Control>());
        });
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(540, 1260)]
    [InlineData(1600, 900)]
    public void In_any_window_the_hole_lies_around_the_control_and_the_finger_beside_it(int width, int height)
    {
        foreach (var lesson in LessonTests.Shipped(eContentUnlockCondition.StageClear))
        {
            using var scene = new LessonScene(lesson.Key, window: new Vector2(width, height));
            while (ContentObserver.I.IsTutorialRunning)
            {
                // Ends a lesson that is stuck, which would otherwise keep the loop running for
                // ever.
                Assert.True(Clock.RealTime < 120, "The lesson does not end.");
                scene.Host.Run(1);
                // A finger without a press point, such as one that shows a drag, is passed over.
                if (ContentObserver.I.UITutorialFinger is { PressPoint: { } point } finger)
                    AssertPointsAt(finger, point, $"Lesson {lesson.Key}");
                scene.Follower.Act();
            }
        }

        static void AssertPointsAt(UIGuideFinger finger, Vector2 point, string where)
        {
            // Divided by the screen size, so a visible point has both parts between 0 and 1 in any
            // window.
            var onScreen = Camera.WorldToScreen(point) / Screen.Size;
            Assert.True(onScreen is { X: > 0 and < 1, Y: > 0 and < 1 }, $"{where} points off the screen.");
            Assert.True(finger.Node.FindBelow("FocusMask")!.WorldRect.Contains(point), $"{where} has its hole elsewhere.");
            Assert.InRange(DistanceOf("FingerPosition"), 0, 125);
            Assert.InRange(DistanceOf("Rings"), 0, 1);

            // Turns world units into sprite units, in which the limits of 125 and 1 are given.
            float DistanceOf(string name) => Vector2.Distance(finger.Node.FindBelow(name)!.Position, point) * Sprite.UnitsPerWorldUnit;
        }
    }

    /// <summary>
    /// Without flags only the target can be pressed. NoTouchTarget closes that too, while
    /// NoTouchLock added to it lets presses through to the target and to everything else.
    /// </summary>
    [Theory]
    [InlineData(eFlag.None, true, false)]
    [InlineData(eFlag.BlackFocus, true, false)]
    [InlineData(eFlag.NoTouchTarget, false, false)]
    [InlineData(eFlag.NoTouchTarget | eFlag.NoTouchLock, true, true)]
    public void The_flags_decide_which_presses_arrive(eFlag flags, bool reachesTarget, bool reachesOthers)
    {
        using var game = ScreenSteps.Idling(() => UserContainer.I.BasicUpgrade.SetLevel(eStatus.Health, 1000));
        var finger = Show(game, HealthButton, flags, seconds: 1);
        int level = HealthLevel;

        game.Host.Tap(finger.PressPoint!.Value);
        game.OpenTab(UIGameTab.eTab.Shop);

        Assert.Equal((reachesTarget ? 1 : 0, reachesOthers), (HealthLevel - level, UI.GameTab!.CurrentTab == UIGameTab.eTab.Shop));
        // With NoTouchTarget the press is not noted by the finger, even where the button beneath
        // receives it.
        Assert.Equal(!flags.HasFlag(eFlag.NoTouchTarget), finger.IsTargetPressed);
    }

    [Fact]
    public void No_press_counts_before_the_hole_has_closed()
    {
        using var game = ScreenSteps.Idling();
        // Stops while the hole is still closing, so the first press is refused; by the second it
        // has closed.
        var finger = Show(game, CharacterTab, eFlag.BlackFocus, seconds: 0.3f);

        game.OpenTab(UIGameTab.eTab.Character);
        Assert.False(finger.IsTargetPressed);

        game.OpenTab(UIGameTab.eTab.Character);
        Assert.Equal((true, UIGameTab.eTab.Character), (finger.IsTargetPressed, UI.GameTab!.CurrentTab));
    }

    [Fact]
    public void A_passing_finger_goes_at_any_press_or_after_three_seconds()
    {
        using var game = ScreenSteps.Idling();
        var tapped = Show(game, HealthButton, eFlag.RemovableSelf, seconds: 0.1f);
        game.Host.Tap(Vector2.Zero);
        Assert.False(tapped.IsAlive());

        // The time runs to 2.9 seconds and then to 3.1, one check on each side of the limit of
        // three.
        var ignored = Show(game, HealthButton, eFlag.RemovableSelf, seconds: 2.9f);
        Assert.True(ignored.IsAlive());
        game.Host.Run(0.2f);
        Assert.False(ignored.IsAlive());
    }

    [Fact]
    public void A_press_where_a_passing_finger_points_buys_until_it_is_let_go()
    {
        using var game = ScreenSteps.Idling(() => UserContainer.I.BasicUpgrade.SetLevel(eStatus.Health, 1000));
        var finger = Show(game, HealthButton, eFlag.RemovableSelf, seconds: 0.1f);
        // Kept before the press, because a passing finger goes away at any press.
        var button = finger.PressPoint!.Value;

        game.Host.Press(button);
        game.Host.Run(1.5f);
        // At least two levels, so the hold has gone on buying after the finger went; a single tap
        // would give 1001.
        Assert.InRange(HealthLevel, 1002, int.MaxValue);

        game.Host.Release();
        int level = HealthLevel;
        game.Host.Run(1.5f);
        Assert.Equal(level, HealthLevel);
    }

    [Fact]
    public void A_press_on_an_open_tab_does_not_reach_the_button_that_a_finger_behind_it_points_at()
    {
        using var game = ScreenSteps.Idling(() => UserContainer.I.BasicUpgrade.SetLevel(eStatus.Health, 1000));
        game.OpenTab(UIGameTab.eTab.Shop);
        // Placed under the upgrade list rather than the tutorial root, so the open shop tab lies
        // in front of it.
        var finger = Show(game, HealthButton, eFlag.RemovableSelf, seconds: 0.1f, UI.BasicUpgrade!.Node);

        game.Host.Tap(finger.PressPoint!.Value);

        Assert.Equal((false, 1000), (finger.IsTargetPressed, HealthLevel));
    }

    /// <summary>
    /// Two fairies of level 2 make a pair and give a drag with no press point; levels 2 and 3 make
    /// none, so the finger points at the summon button.
    /// </summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void The_hint_to_merge_glides_between_a_pair_and_without_one_points_at_the_summon(int otherLevel, bool isDrag)
    {
        using var game = ScreenSteps.Idling(() => UserContainer.Fairy.FieldTIDs = [2, otherLevel]);
        game.OpenTab(UIGameTab.eTab.Fairy);

        var finger = Show(game, Merge, eFlag.None, seconds: 0.1f);

        Assert.Equal(isDrag, finger.DragWay is not null);
        Assert.Equal(isDrag ? null : game.Host.Find("SummonLongPressButton").WorldRect.Center, finger.PressPoint);
    }

    /// <summary>
    /// Init comes before any time passes, so the finger runs with its row and flags from its first
    /// frame. The seconds decide how far it has got when the test goes on: too few, and its hole
    /// has not closed.
    /// </summary>
    private static UIGuideFinger Show(GameScene game, int tid, eFlag flags, float seconds, Node? parent = null)
    {
        var finger = Assets.CreateNow<UIGuideFinger>(parent ?? UI.I.TutorialRoot);
        finger.Init(DataTable.I.GetGuideFingerData(tid)!, flags);
        game.Host.Run(seconds);
        return finger;
    }
}
