/*
 * Exercises single UI controls, from buttons, tabs and toggles to recycling lists, balloons,
 * badges and floating texts, in a headless scene. Show builds a small page from a layout string
 * and returns the component under test; the tests then feed input, advance frames or seconds
 * through Host, and compare what is shown or what callbacks wrote to heard. Exact positions and
 * frame numbers follow from the sizes and times given in the set-up.
 */
namespace Quorvan.Tests;

public sealed class ControlTests : InterfaceScene
{
    private readonly List<string> heard = [];

    /// <summary>
    /// At 1/16 s a frame the 0.5 s delay is 8 frames and the 0.25 s interval 4, hence 9, 13, 17;
    /// after the second pause the 0.125 s interval gives 26, 28, 30, 32. Sliding off before the
    /// release drops the update at 33, but "up" is still reported.
    /// </summary>
    [Theory]
    [InlineData(false, "9 13 17 26 28 30 32 33 up")]
    [InlineData(true, "9 13 17 26 28 30 32 up")]
    public void A_held_button_repeats_faster_after_a_second_pause(bool slidesOff, string frames)
    {
        var button = Show<UILongPressButton>("Held size=200 | UILongPressButton");
        new TestTables().Rows<LongPressData>(new
        {
            TID = 1, DefaultDelay = 0.5f, DefaultInterval = 0.25f, PressCountList = new[] { 3, 0 }, IntervalList = new[] { 0.125f, 0 },
        }).Use();
        long start = Clock.Frame;
        button.OnUpdate = () => heard.Add($"{Clock.Frame - start}");
        button.OnUp = () => heard.Add("up");

        Input.FeedMove(Screen.Size / 2);
        Input.FeedButton(isDown: true);
        Host.Step(32, 1f / 16);
        if (slidesOff)
            Host.Move(new Vector2(4));
        Host.Release();
        Assert.Equal(frames, string.Join(' ', heard));
    }

    [Fact]
    public void A_button_hidden_while_sunk_comes_back_at_its_full_size()
    {
        var button = Show<ButtonEx>("Ok use=GoldButton");
        Host.Press("Ok");
        Host.Run(0.3f);
        Assert.Equal(0.95f, button.Node.Scale.X, 0.001f);

        button.SetActive(false);
        button.SetActive(true);
        Host.Release();
        Host.Tap("Ok");
        Host.Run(0.3f);
        Assert.Equal(1, button.Node.Scale.X, 0.001f);
    }

    [Fact]
    public void A_locked_tab_and_the_current_one_do_not_answer()
    {
        var tabs = Show<UITabGroup>("Pages use=Choice\n    First use=ChoiceTab\n    Second use=ChoiceTab");
        // Current is read inside the callback and still names the tab being left: nothing on the
        // first tap, First on the last.
        tabs.OnTab = index => heard.Add($"{index} after {tabs.Current?.Name}");
        tabs.Lock(1);
        Array.ForEach(["First", "First", "Second"], Host.Tap);
        tabs.Unlock(1);
        Host.Tap("Second");

        Assert.Equal(["0 after ", "1 after First"], heard);
        Assert.Equal((false, true), (Host.IsShown("First/On"), Host.IsShown("Second/On")));
    }

    [Fact]
    public void A_switch_reports_taps_but_not_what_code_sets()
    {
        var toggle = Show<UIToggle>("Auto use=Switch");
        // The callback runs after the picture has changed, so both words agree; Set(true) adds no
        // entry.
        toggle.OnToggle = isOn => heard.Add($"{isOn} {Host.IsShown("Auto/On")}");
        toggle.Set(true);
        Host.Tap("Auto");
        Host.Tap("Auto");
        Assert.Equal(["False False", "True True"], heard);
    }

    [Fact]
    public void A_long_list_shows_any_row_with_a_handful_of_cells()
    {
        var source = Show<LoopScrollCellSource>(
            "List use=ScrollList | RecyclingList Step=112 | LoopScrollCellSource Prefab=GalleryListRow");
        var view = source.Node.Get<ScrollView>()!;
        source.SetTotalCount(1000);
        // Rows are 112 high: offset 150 lies in the second, 56,000 is exactly 500 rows, and
        // 999,999 is held at the end, where rows 996 to 1000 fill the view.
        foreach (var (offset, top) in new[] { (0, 1), (150, 2), (56_000, 501), (55_900, 500), (999_999, 996) })
        {
            view.Offset = offset;
            Host.Step();
            var cells = view.Content.Children.OrderByDescending(cell => cell.Position.Y).Select(cell => cell.GetBelow<Text>()!.Content);
            Assert.Equal(Enumerable.Range(top, 5).Select(row => $"Row {row}"), cells.Take(5));
        }

        source.SetTotalCount(2);
        Assert.Equal(2, view.Content.Children.Count);
        // Spare cells stay below the list's node instead of being destroyed, though only two
        // remain in the content.
        Assert.InRange(source.Node.GetAllBelow<GalleryListRow>().Count, 5, 7);
    }

    [Fact]
    public void Rows_of_different_heights_are_reached_by_index_and_a_reload_keeps_the_place()
    {
        var source = Show<LoopScrollCellSource>(
            "List use=ScrollList | RecyclingList Step=112 | LoopScrollCellSource Prefab=GalleryListRow");
        var list = source.ScrollList;
        string word = "old";
        source.FillWith<GalleryListRow>((row, index) => row.Node.Name = $"{word} {index}", index => index % 2 == 0 ? 100 : 300);
        source.SetTotalCount(100);

        list.JumpTo(11);
        // Rows 0 to 10 are five pairs of 100 + 300 and one more 100, which makes 2100.
        Assert.Equal(2100, list.View.Offset);
        Assert.Equal(list.Node.WorldRect.Max.Y - 3, list.CellAt(12)!.WorldRect.Max.Y, 0.001f);

        word = "new";
        source.Reload(50);
        Assert.Equal("new 11", list.CellAt(list.TopIndex)!.Name);

        var glide = list.GlideTo(40, seconds: 0.2f, share: 1);
        Host.Step();
        // Reloading in mid-glide must not lose the goal. Row 40 starts at 20 × 400 = 8000 and ends
        // at 8100; share 1 sets that end on the lower edge of a view 536 high.
        source.Reload(50);
        Host.Run(0.3f);
        Assert.True(glide.IsDone);
        Assert.Equal(8100 - 536, list.View.Offset);

        source.Reload(0);
        Assert.Empty(list.View.Content.Children);
    }

    [Fact]
    public void A_balloon_slides_onto_the_screen_and_a_touch_ends_it_for_good()
    {
        var balloon = Show<UIBalloon>("Hint use=Balloon at=500,0");
        balloon.OnHide = () => heard.Add("hidden");
        balloon.SetText("A rather long explanation");
        balloon.Show(2);
        balloon.AdjustPosition();
        Host.Run(1);
        Assert.Equal(5.4f, balloon.GetBG().WorldRect.Max.X, 0.001f);
        // The body is pushed back until its right edge is at 5.4, while the tail stays over the
        // anchor at 500 units, 5 in the world.
        Assert.Equal(5, Host.Find("Hint/Tail").Position.X, 0.001f);

        Host.Tap("Hint/BG");
        // Runs past the two seconds asked for in Show, so a timer still alive would report a
        // second hiding.
        Host.Run(2);
        Assert.Equal(["hidden"], heard);
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(-6, false)]
    public void A_time_balloon_hangs_below_a_high_anchor_and_goes_at_any_touch(float height, bool hangs)
    {
        var balloon = Show<UIRemainedTimeBalloon>("Hint use=UIRemainedTimeBalloon");
        balloon.Show("common_unlock_days", isPositionChecked: false, stringVariable: 3);
        balloon.Show(new Vector2(0, height));
        Assert.Equal("Opens in 3d", Host.Read("Hint"));
        Assert.Equal(hangs, Host.Find("Hint/BG").WorldRect.Center.Y < height);

        Host.Step();
        TapBackground();
        Assert.False(Host.IsShown("Hint"));
    }

    [Fact]
    public void Of_two_badges_on_a_button_only_the_one_for_the_highest_state_shows()
    {
        Show<UIRedDot>("""
            Button
                Dot use=Badge | UIRedDot Type=Normal Keys=[gear lab]
                Video use=Badge | UIRedDot Type=Ads Keys=[gear lab]
            """);
        (bool, bool) Shown() => (Host.IsShown("Dot/Tween"), Host.IsShown("Video/Tween"));
        Assert.Equal((false, false), Shown());

        RedDot.I.Set(RedDot.KEY_GEAR, true);
        Assert.Equal((true, false), Shown());
        // Ads outranks Normal, so the plain badge gives way although gear is still set.
        RedDot.I.Set(RedDot.KEY_LAB, RedDot.eType.Ads);
        RedDot.I.Check(RedDot.KEY_LAB);
        Assert.Equal((false, true), Shown());
    }

    [Fact]
    public void A_floating_text_reaches_its_goal_as_it_fades_out_and_ends_once()
    {
        var flight = Show<UITweenCurveAndFade>(
            "Number | UITweenCurveAndFade GoalRange=50,80,50,80 FadeDelay=0.5\n    Words | Text Content=7");
        flight.OnComplete = () => heard.Add("done");
        flight.Play();
        Host.Run(0.5f);
        Assert.Equal(1, flight.Target.Color.A);

        Host.Run(1);
        Assert.Equal(0, flight.Target.Color.A);
        Assert.InRange(Vector2.Distance(Vector2.Abs(flight.Target.Node.AnchoredPosition), new Vector2(50, 80)), 0, 2);
        Assert.Equal(["done"], heard);
    }

    /// <summary>
    /// Without axes the size stays 100; padding is added after the minimum, 300 + 10; where the
    /// limits cross, the maximum of 10 wins over the minimum of 20.
    /// </summary>
    [Theory]
    [InlineData("ControlAxes=None", 100, 100)]
    [InlineData("Padding=10 MinSize=300,0", 310, 60)]
    [InlineData("ControlAxes=Horizontal MinSize=20 MaxSize=10", 10, 100)]
    public void A_sizer_keeps_its_limits(string values, float width, float height)
    {
        var sizer = Show<TextRectSizer>($"Label size=100 | Text Content=Lamp Size=40 | TextRectSizer {values}");
        Assert.Equal(new Vector2(width, height), sizer.Node.Size);
    }

    private T Show<T>(string layout) where T : Component
    {
        // Only the first line of the layout is indented here, so lines for children need more than
        // two leading spaces of their own.
        var page = Host.Show($"Page fill | Canvas\n  {layout}");
        Host.Step();
        return page.GetBelow<T>()!;
    }
}
