/*
 * Checks what pointers do to controls: taps, drags, blockers, scrolling and sliders. The
 * constructor builds one page for all tests, and the Key control and the buttons write into the
 * same list, so the order of events across controls can be compared. The host presses, moves and
 * releases at nodes or points. Drag distances given to the host are in layout units, while points
 * are in world units, a hundred times larger.
 */
using System.Collections;

namespace Quorvan.Tests;

public sealed class PointerTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly List<string> heard = [];
    private readonly Node page;

    public PointerTests()
    {
        page = host.Show("""
            Page fill | Canvas
              Lifted box=800,0,200,200 | Canvas | Blocker
              Key box=0,0,200,200
              List box=0,400,400,400 | ScrollView | Mask
                Content size=400,0 pivot=0.5,1 | Column Fit=Height
                  First size=400,300 | Button
                  Second size=400,300 | Button
                  Third size=400,300 | Button
              Volume box=0,1000,400,50 | Slider Max=4 WholeNumbers
              Cover fill hidden | Blocker
            """);
        // Added in code because it needs the list that it writes to.
        page.Find("Key")!.Add(new Key(heard));
        foreach (var button in page.GetAllBelow<Button>())
            button.Clicked += () => heard.Add(button.Name);
        // Lets the column and the canvas take their places before a test points at anything.
        host.Step();
    }

    private ScrollView List => page.GetBelow<ScrollView>()!;

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(540, 1200)]
    [InlineData(1920, 1080)]
    public void A_tap_is_down_up_and_click_on_any_screen(int width, int height)
    {
        Screen.Size = new Vector2(width, height);
        host.Step();
        host.Tap("Key");
        Assert.Equal(["down", "up", "click"], heard);
    }

    [Fact]
    public void A_press_let_go_outside_gets_its_up_but_no_click()
    {
        // The key reaches 100 units from its middle, so 300 to the side is well outside. The up
        // still goes to the control that was pressed.
        host.Drag("Key", new Vector2(300, 0));
        Assert.Equal(["down", "exit", "up"], heard);
    }

    [Fact]
    public void A_blocker_appearing_over_a_held_control_ends_the_hold_under_a_still_pointer()
    {
        host.Press("Key");
        page.Find("Cover")!.SetActive(true);
        // The pointer does not move; the frame itself must notice that something now lies above
        // the key. After the exit the hold is over, so the release brings no click.
        host.Step();
        Assert.Equal(["down", "exit"], heard);

        host.Release();
        Assert.Equal(["down", "exit", "up"], heard);
        Assert.Equal(["Cover", "Key"], Pointer.HitAll(host.Find("Key").Position).Select(hit => hit.Name));
    }

    [Fact]
    public void A_control_hidden_for_a_moment_has_lost_its_press()
    {
        host.Press("Key");
        // No frame runs while the page is hidden. The press is dropped all the same, with neither
        // exit nor up.
        page.SetActive(false);
        page.SetActive(true);
        host.Release();
        Assert.Equal(["down"], heard);
    }

    [Fact]
    public void An_inner_canvas_with_an_order_lies_above_its_later_siblings()
    {
        page.Find("Cover")!.SetActive(true);
        var lifted = host.Find("Lifted");
        // Without an order the inner canvas follows the tree, and the later Cover lies on top.
        Assert.Equal("Cover", Pointer.Hit(lifted.Position)!.Name);

        lifted.Get<Canvas>()!.Order = 1;
        Assert.Equal(["Lifted", "Cover"], Pointer.HitAll(lifted.Position).Select(hit => hit.Name));
    }

    [Fact]
    public void Hits_fall_through_the_transparent_half_of_an_image()
    {
        var key = host.Find("Key");
        // One row of two cells, of which only the left takes hits. The points 50 units to either
        // side are the middles of the two halves.
        var leftHalf = new AlphaMask(2, 1, new BitArray([true, false]));
        key.Add(new Image { Sprite = Sprites.White with { Mask = leftHalf }, HitsByAlpha = true });

        Assert.NotNull(Pointer.Hit(key.LocalToWorld(new Vector2(-50, 0))));
        Assert.Null(Pointer.Hit(key.LocalToWorld(new Vector2(50, 0))));
    }

    [Fact]
    public void A_press_that_moves_in_a_list_scrolls_and_clicks_nothing()
    {
        // Eight units are too few to scroll, so this still counts as a click and accounts for the
        // single "First" at the end. The longer drag scrolls and does not click.
        host.Drag("First", new Vector2(0, 8));
        Assert.Equal(0, List.Offset);

        host.Drag("First", new Vector2(0, 100));
        Assert.InRange(List.Offset, 100, 120);
        // The list glides on after the release, but comes to rest before its end at 500.
        host.Run(3);
        Assert.InRange(List.Offset, 150, 400);
        Assert.Equal(["First"], heard);
    }

    [Fact]
    public void A_drag_goes_on_from_where_code_has_scrolled_the_list()
    {
        var start = host.Find("First").Position;
        host.Press(start);
        host.Move(start + new Vector2(0, 1));
        host.Move(start + new Vector2(0, 2));
        Assert.Equal(200, List.Offset, 0.1f);

        // The drag goes on from the new offset: 0.2 and 0.1 world units add 20 and 10 to 250.
        // Measuring from where the press began would give 230 instead.
        List.Offset = 250;
        host.Move(start + new Vector2(0, 2.2f));
        host.Move(start + new Vector2(0, 2.3f));
        Assert.Equal(280, List.Offset, 0.1f);
    }

    [Fact]
    public void A_list_pulled_beyond_its_end_springs_back_and_what_is_scrolled_away_takes_no_hits()
    {
        host.Drag("First", new Vector2(0, -200));
        Assert.True(List.Offset < 0);
        host.Run(1);
        Assert.Equal(0, List.Offset);

        // Second has its middle at 450, below the view of 400, so the mask keeps the tap from it.
        // Rolled to the end, the view shows 500 to 900 and Third, with its middle at 750, can be
        // hit.
        host.Tap("Second");
        host.Roll("List", -10);
        host.Run(0.5f);
        host.Tap("Third");
        Assert.Equal(["Third"], heard);
        Assert.Equal(0, List.NormalizedPosition);
    }

    [Theory]
    [InlineData(false, false, 375)]
    [InlineData(true, false, 0)]
    [InlineData(false, true, 375)]
    public void Scrolling_to_a_place_always_ends(bool isShort, bool isHidden, float offset)
    {
        if (isShort)
            List.Content.ReleaseChildren();
        // With the clock's scale at zero, the scroll must run on time that does not stand still
        // with it.
        Clock.Scale = 0;
        var scroll = List.ScrollTo(0.25f, 0.3f);
        List.SetActive(!isHidden);

        host.RunUntil(() => scroll.IsDone, 1);
        // The position counts from the bottom, so 0.25 means (1 - 0.25) * 500 = 375. A list with
        // nothing to scroll ends at 0, and a hidden one still arrives.
        Assert.Equal(offset, List.Offset);
    }

    [Theory]
    [InlineData(6, 0, true)]
    [InlineData(30, 0, false)]
    [InlineData(6, 50, false)]
    public void A_click_on_what_has_just_come_up_is_stray_only_at_once_and_in_place(int framesLater, float aside, bool isStray)
    {
        var first = host.Find("First").Get<Button>()!;
        // The first click hides First, and the column moves Second up under the same point. The
        // next tap there may have been meant for the button that is gone.
        first.Clicked += () => first.SetActive(false);
        host.Find("Second").Get<Button>()!.Clicked += () => heard.Add($"{Pointer.IsStrayClick}");
        var point = first.Node.Position;

        host.Tap(point);
        host.Step(framesLater);
        // The distance is given in layout units, but points are in world units. Fifty units aside
        // still hit the button, which is 400 wide.
        host.Tap(point + new Vector2(aside / Sprite.UnitsPerWorldUnit, 0));
        host.Tap(point);
        // A stray click is delivered all the same and only marked as such. The tap after it, on
        // the same button, no longer counts as stray.
        Assert.Equal(["First", "Second", $"{isStray}", "Second", "False"], heard);
    }

    [Fact]
    public void A_slider_that_writes_itself_back_reports_each_step_once()
    {
        var slider = page.GetBelow<Slider>()!;
        // The assignment inside the text sets the slider while it is reporting, which must not
        // cause another report.
        slider.Changed += value => heard.Add($"{slider.Value = value}");
        // Starts in the middle, which is 2 of 4, and ends beyond the right edge, where the value
        // stays at 4.
        host.Drag("Volume", new Vector2(400, 0));
        slider.SetSilently(1);
        Assert.Equal(["2", "3", "4"], heard);
    }

    private sealed class Key(List<string> heard) : Control
    {
        public override void OnPointerDown(Vector2 point) => heard.Add("down");

        public override void OnPointerUp(Vector2 point) => heard.Add("up");

        public override void OnPointerExit() => heard.Add("exit");

        public override void OnPointerClick() => heard.Add("click");
    }
}
