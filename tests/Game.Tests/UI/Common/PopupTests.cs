/*
 * Checks the life of popups, messages and toasts, and the touch lock and back key state that Front
 * keeps for them. Popups hold the lock while loading or closing and have to give it back exactly
 * once, so many tests end by comparing TouchLockCount; others follow callbacks through heard. Open
 * gives a popup at once, whereas ShowPopup and EnqueuePopup need frames to run before the popup
 * exists.
 */
namespace Quorvan.Tests;

public sealed class PopupTests : InterfaceScene
{
    private readonly List<string> heard = [];

    [Fact]
    public void In_the_pause_a_popup_ignores_the_first_tap_and_closes_on_a_later_one()
    {
        Clock.Scale = 0;
        var popup = Open<PlainPopup>();
        // A tap at 0.27 s comes too early and is ignored, while one at 0.34 s closes the popup;
        // with Scale 0 these times must run on unscaled time.
        Host.Run(0.27f);
        TapBackground();
        Assert.False(popup.IsClosing);

        Host.Run(0.07f);
        TapBackground();
        Assert.Equal(1, Front.I.TouchLockCount);

        Host.Run(0.3f);
        Assert.False(popup.IsAlive());
        Assert.Equal((0, 0), (Front.I.TouchLockCount, UI.GetCount()));
    }

    [Fact]
    public void A_popup_that_is_closing_when_the_touch_lock_is_cleared_does_not_weaken_later_locks()
    {
        var popup = Open<PlainPopup>();
        popup.Hide();
        // The closing popup's lock is wiped here. Were it given back again at the end, the count
        // would go to -1 and the next lock would only reach 0.
        Front.I.ClearTouckLock();
        Host.Run(1);

        Front.I.SetTouchLock(true);
        Open<PlainPopup>();

        Assert.Equal((1, true), (Front.I.TouchLockCount, Host.IsShown("TouchLock")));
    }

    [Fact]
    public void A_popup_closes_once_however_often_it_is_told()
    {
        var popup = Open<PlainPopup>();
        // OnHide runs while the popup is alive, CloseCallback once it is gone and no longer
        // counted. The later calls to Hide, in mid-closing and after the end, add nothing.
        popup.OnHide = () => heard.Add($"hide {popup.IsAlive()}");
        popup.CloseCallback = () => heard.Add($"closed {popup.IsAlive()} {UI.GetCount()}");
        popup.Hide();
        popup.Hide();
        Host.Run(1);
        popup.Hide();

        Assert.Equal(["hide True", "closed False 0"], heard);
        Assert.Equal(0, Front.I.TouchLockCount);
    }

    [Fact]
    public void A_popup_still_counts_as_open_when_a_namesake_above_it_has_closed()
    {
        var first = Open<PlainPopup>();
        Open<PlainPopup>();
        Host.PressBack();
        Host.Run(1);

        Assert.Same(first, UI.Get<PlainPopup>());
    }

    [Fact]
    public void A_scene_that_ends_during_the_closing_gets_its_touch_lock_back()
    {
        var popup = Open<PlainPopup>();
        popup.CloseCallback = () => heard.Add("closed");
        popup.Hide();
        Scene.DestroyNow();
        Host.Run(1);

        Assert.Empty(heard);
        Assert.Equal(0, Front.I.TouchLockCount);
    }

    [Fact]
    public void A_loading_popup_is_reserved_and_a_failed_one_gives_everything_back()
    {
        UI.ShowPopup<PlainPopup>(null);
        UI.ShowPopup("UIMisspelt");
        Assert.Equal((false, true), (UI.Exists<PlainPopup>(), UI.Exists<PlainPopup>(incluedReserved: true)));
        // One lock for each of the two loads, the misspelt one included, until the next frame
        // settles them.
        Assert.Equal((2, false), (Front.I.TouchLockCount, Front.I.Quitable));

        Host.Step();
        Assert.Contains("UIMisspelt", Assert.Single(Host.TakeErrors()).Message);
        Assert.Equal((0, 0, true), (Front.I.TouchLockCount, UI.GetCountReserved(), Front.I.Quitable));
    }

    [Fact]
    public void The_queue_asks_about_draw_results_only_before_it_starts()
    {
        // PlainPopup opens first and holds up the rest; Unshipped fails with one error and is
        // passed over. The draw result that appears meanwhile does not stop OtherPopup, because
        // the queue is already running.
        UI.EnqueuePopup<PlainPopup>(popup => popup.Show(false));
        UI.EnqueuePopup<Unshipped>(null);
        UI.EnqueuePopup<OtherPopup>(popup => popup.Show(false));
        Host.Step(5);
        UI.ShowPopup("UIShopGachaResult");
        Host.Step(5);
        Assert.False(UI.Exists<OtherPopup>());

        UI.Get<PlainPopup>()!.Hide();
        Host.Step(5);
        UI.Get<OtherPopup>()!.Hide();
        Assert.Single(Host.TakeErrors());

        Host.Step(5);
        // The queue has run empty, so this entry counts as a new start and waits until the draw
        // result is closed.
        UI.EnqueuePopup<PlainPopup>(popup => popup.Show(false));
        Host.Run(1);
        Assert.False(UI.Exists<PlainPopup>());

        Host.Tap("UIShopGachaResult/CloseButton");
        Host.RunUntil(() => UI.Exists<PlainPopup>(), 1);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_is_hidden_or_ends_in_the_middle_of_a_step_blocks_neither_touches_nor_the_back_key(bool isReleased)
    {
        var popup = Open<PlainPopup>();
        var touches = Front.I.BlockTouches(popup);
        Front.I.BlockBackKey(popup);
        Front.I.SetTouchLock(true);
        Front.I.SetQuit(true);
        Assert.Equal((2, false), (Front.I.TouchLockCount, Front.I.Quitable));

        if (isReleased)
            popup.Node.Release();
        else
            popup.SetActive(false);
        // The block on touches ended with its owner, so disposing it must not take away the plain
        // lock as well, and a back key block asked for by a hidden or dead owner has no effect.
        touches.Dispose();
        Front.I.BlockBackKey(popup);
        Assert.Equal((1, true), (Front.I.TouchLockCount, Front.I.Quitable));
    }

    [Fact]
    public void The_touch_lock_has_no_floor()
    {
        // Five steps lead to 1, 2, 1, 0, -1. The next lock brings the count only to 0, yet the
        // overlay shows. Select is lazy, so the steps happen while Assert.Equal reads them.
        var states = new[] { true, true, false, false, false, true, true, false }.Select(take =>
        {
            Front.I.SetTouchLock(take);
            return (Front.I.TouchLockCount, Host.IsShown("TouchLock"));
        });
        Assert.Equal([(1, true), (2, true), (1, true), (0, false), (-1, false), (0, true), (1, true), (0, false)], states);
    }

    [Fact]
    public void The_overlay_belongs_to_the_scene_that_asked_for_it_not_to_the_newest()
    {
        Front.I.Clear();
        var cover = Host.Show("Cover");
        Finish(Front.I.CoInit(Front.eScene.Main, Scene));
        cover.DestroyNow();

        Toast.I.Show("Hello");
        Host.Step();
        Assert.Equal("Hello", Host.Read("UIToast"));
    }

    [Theory]
    [InlineData("OkButton", "ok")]
    [InlineData("CancelButton", "cancel")]
    public void A_question_is_answered_at_once_and_only_once(string button, string answer)
    {
        Popup.I.ShowOkCancel("popup_quit", () => heard.Add("ok"), () => heard.Add("cancel"));
        Host.Step();
        TapBackground();
        Host.Tap(button);
        // In the cancel case this taps the other button after the answer; it must not be heard as
        // ok.
        Host.Tap("OkButton");
        Host.Run(0.4f);

        Assert.Equal([answer], heard);
        Assert.False(Host.IsShown("UIPopup"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_background_closes_a_plain_message_without_its_callback_but_not_one_that_must_be_answered(bool isClosable)
    {
        (isClosable ? Popup.I.Show : (Action<string, Action>)Popup.I.ShowOKNonClosable)("toast_0013", () => heard.Add("ok"));
        Host.Run(1);
        Assert.False(Host.IsShown("CancelButton"));
        TapBackground();
        Host.Run(1);

        Assert.Empty(heard);
        Assert.Equal(!isClosable, Host.IsShown("UIPopup"));
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(5, 5)]
    public void A_toast_stays_its_time_also_in_the_pause_and_locks_nothing(float asked, float seconds)
    {
        Clock.Scale = 0;
        Toast.I.Show("first", asked);
        // Dropped, because a toast is showing: its text does not appear beside the first, nor does
        // its single second shorten the stay.
        Toast.I.Show("second", 1);
        Assert.Equal(0, Front.I.TouchLockCount);

        Host.Run(seconds - 0.1f);
        Assert.Equal(["first"], Host.Draw().Texts.Select(text => text.Text).Intersect(["first", "second"]));
        Host.Run(0.2f);
        Assert.False(Host.IsShown("UIToast"));
    }

    [Fact]
    public void Anchors_reach_into_open_popups_and_name_what_is_missing()
    {
        var popup = Open<PlainPopup>();
        Assert.Equal(popup.GetCloseButton()!.Node, UI.Get("PopupRoot", "PlainPopup/Root/CloseButton"));
        Assert.Null(UI.Get("UIGearDetail"));
        Assert.Null(UI.Get("PopupRoot", "Nowhere"));
        Assert.Collection(
            Host.TakeErrors(),
            error => Assert.Contains("[UI] Not found UIGearDetail", error.Message),
            error => Assert.Contains("[UI] Not found Nowhere", error.Message));
    }

    /// <summary>
    /// Has no popup to load, which makes its place in the queue fail.
    /// </summary>
    private sealed class Unshipped : UIBase;
}
