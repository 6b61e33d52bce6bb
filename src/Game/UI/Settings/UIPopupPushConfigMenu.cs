/*
 * Ties four switches to the push flags in UserContainer.Setting and explains the night switch in a
 * balloon. Show reads the flags afresh, so a reopened menu has current values. A toggle writes its
 * flag at once, without waiting for the menu to close.
 */
namespace Quorvan;

/// <summary>The switches for the kinds of notification. What is set here is written by the next save.</summary>
public sealed class UIPopupPushConfigMenu : UIBase
{
    [Bind] private readonly UISettingToggle UISettingTogglePushNotificationNight = null!;
    [Bind] private readonly UISettingToggle UISettingToggleAFK = null!;
    [Bind] private readonly UISettingToggle UISettingToggleTimeBox = null!;
    [Bind] private readonly UISettingToggle UISettingToggleLab = null!;
    [Bind] private readonly Button UISettingTogglePushNotificationNightButton = null!;
    [Bind] private readonly UIBalloon UISettingTogglePushNotificationNightBalloon = null!;
    [Bind] private readonly Image SubBG = null!;

    private Vector2 balloonPosition;

    private UIBalloon Balloon => UISettingTogglePushNotificationNightBalloon;

    public override void Show(bool withTween)
    {
        base.Show(withTween);
        Connect(UISettingTogglePushNotificationNight, ePushType.Night);
        Connect(UISettingToggleAFK, ePushType.AFK);
        Connect(UISettingToggleTimeBox, ePushType.TimeBox);
        Connect(UISettingToggleLab, ePushType.Lab);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Recorded before ExplainNight can move the balloon, so this is the place the layout gave
        // it.
        balloonPosition = Balloon.GetBG().AnchoredPosition;
        Balloon.SetActive(false);
        UISettingTogglePushNotificationNightButton.Clicked += ExplainNight;
    }

    private static void Connect(UISettingToggle toggle, ePushType type)
    {
        // Set changes only the look and raises no callback, so loading a flag does not write it
        // back. OnToggle is assigned rather than added to, so a second Show leaves one handler.
        toggle.Set(UserContainer.Setting.HasPushFlag(type));
        toggle.OnToggle = isOn => UserContainer.Setting.SetPushFlag(type, isOn);
    }

    private void ExplainNight()
    {
        Balloon.SetText(Localizing.Get("push_night_info").Replace("{range}", DataTable.Info.NightTimeNotificationRange));
        Balloon.Show();
        // Goes back to the recorded place first, so that AdjustPosition does not start from where
        // the last tap left the balloon.
        Balloon.SetBackgroundPosition(balloonPosition);
        Balloon.AdjustPosition(SubBG);
    }
}
