/*
 * Presses the back key against stacks of popups and checks which one takes the press, down to the
 * quit question once nothing is left to close.
 */
namespace Quorvan.Tests;

public sealed class BackKeyTests : InterfaceScene
{
    [Fact]
    public void The_back_key_peels_off_one_layer_at_a_time_and_leaves_the_touch_lock_even()
    {
        Open<PlainPopup>();
        Open<OtherPopup>();
        Popup.I.Show("toast_0013");
        _ = new Node("Pass", UI.I.PassRoot);
        Host.Run(1);

        string[] layers = ["UIPopup", "OtherPopup", "PlainPopup", "Pass"];
        // After two presses, for example, layers[2..] leaves PlainPopup and Pass; the lock count
        // must be back at 0 after every step.
        for (int peeled = 1; peeled <= layers.Length; peeled++)
        {
            Host.PressBack();
            Host.Run(0.4f);
            Assert.Equal(layers[peeled..], layers.Where(Host.IsShown));
            Assert.Equal(0, Front.I.TouchLockCount);
        }

        Host.PressBack();
        Host.Run(0.4f);
        Assert.Equal(Localizing.Get("popup_quit"), Host.Read("UIPopup"));
        Host.Tap("OkButton");
        Assert.True(Host.Stage.HasQuit);
    }

    [Fact]
    public void A_second_press_during_the_closing_does_not_reach_the_popup_below()
    {
        Open<PlainPopup>();
        Open<OtherPopup>(withTween: true);
        // No frame runs between the presses, so the second arrives while OtherPopup is still
        // closing and must be swallowed.
        Host.PressBack();
        Host.PressBack();
        Host.Run(1);
        Assert.True(UI.Exists<PlainPopup>());
    }

    [Fact]
    public void A_message_that_must_be_answered_uses_the_press_up()
    {
        Open<PlainPopup>();
        Popup.I.ShowOKNonClosable("popup_account_0001", null);
        Host.Run(1);
        Host.PressBack();
        Host.Run(1);
        Assert.Equal(2, UI.GetCount());
    }
}
