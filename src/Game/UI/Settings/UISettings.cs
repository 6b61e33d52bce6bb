/*
 * Runs the settings window with its two tabs, its switches and the ways on to the language list
 * and the push menu. OnCreated wires the handlers and fits the panel to the device; Start then
 * picks the first tab and loads the current values. A switch writes straight to
 * UserContainer.Setting and then, where needed, makes the change take effect. RefreshLanguageText
 * is public because a language row calls it after a switch.
 */
namespace Quorvan;

/// <summary>The settings in two pages: account and help, and the game's switches. What is set here is written by the next save.</summary>
public sealed partial class UISettings : UIBase
{
    private const float UnavailableAlpha = 0.4f;
    private const float RowStep = 112;

    [Bind] private readonly UITabGroup Tabs = null!;
    [Bind] private readonly Node AccountView = null!;
    [Bind] private readonly Node HelpView = null!;
    [Bind] private readonly Node GameSettingsView = null!;
    [Bind] private readonly Node Vibration = null!;
    [Bind] private readonly UISettingToggle UISettingToggleBGM = null!;
    [Bind] private readonly UISettingToggle UISettingToggleSFX = null!;
    [Bind] private readonly UISettingToggle UISettingToggleVibrate = null!;
    [Bind] private readonly UISettingToggle UISettingToggleCameraShake = null!;
    [Bind] private readonly UISettingToggle UISettingTogglePushNotification = null!;
    [Bind] private readonly Button UISettingPushNotiPopupButton = null!;
    [Bind("UISettingPushNotiPopupButton/Icon")] private readonly Image PushNotiIcon = null!;
    [Bind] private readonly Button LanguageButton = null!;
    [Bind] private readonly Text LanguageText = null!;
    [Bind] private readonly Text VersionText = null!;

    private static UserSettingData Setting => UserContainer.Setting;
    /// <summary>
    /// The Base flag governs the way to the finer push switches: while it is off, their menu does
    /// not open.
    /// </summary>
    private static bool IsPushOn => Setting.HasPushFlag(ePushType.Base);

    public void RefreshLanguageText() => LanguageText.Content = Localizing.Get("language");

    protected override void OnCreated()
    {
        base.OnCreated();
        Tabs.OnTab = OnTab;
        LanguageButton.Clicked += OnClickLanguage;
        UISettingPushNotiPopupButton.Clicked += OnClickPushNotiPopupOpen;
        Vibration.SetActive(Device.Current.CanVibrate);
        // Has to run before the height check below, because it decides whether HelpButton is
        // active. The panel shrinks by 112 only if both rows are gone; with one left, that page
        // still needs the full height.
        ConnectAccountAndHelp();

        // With a row less on each page the panel needs less room.
        if (!Vibration.IsActive && !HelpButton.Node.IsActive)
            Root.Size -= new Vector2(0, RowStep);
    }

    protected override void Start()
    {
        // OnTab was assigned in OnCreated, so it is in place before the first tab is selected.
        Tabs.Select(0);
        Connect(UISettingToggleBGM, Setting.IsBGMOn, isOn => Setting.IsBGMOn = isOn, SoundManager.I.RefreshMuteBGM);
        Connect(UISettingToggleSFX, Setting.IsSFXOn, isOn => Setting.IsSFXOn = isOn, SoundManager.I.RefreshMuteSFX);
        // Vibration and camera shake pass no apply step, so a tap only stores the value.
        Connect(UISettingToggleVibrate, Setting.IsVibrate, isOn => Setting.IsVibrate = isOn);
        Connect(UISettingToggleCameraShake, Setting.IsCameraShake, isOn => Setting.IsCameraShake = isOn);
        Connect(UISettingTogglePushNotification, IsPushOn, isOn => Setting.SetPushFlag(ePushType.Base, isOn), RefreshPushButton);

        RefreshPushButton();
        VersionText.Content = Global.VersionLine;
        RefreshAccount();
        RefreshLanguageText();
    }

    /// <summary>
    /// The order of store before apply matters: RefreshPushButton reads the flag back through
    /// IsPushOn and would otherwise draw the old state. Set raises no callback, so loading a value
    /// triggers neither.
    /// </summary>
    private static void Connect(UISettingToggle toggle, bool value, Action<bool> store, Action? apply = null)
    {
        toggle.Set(value);
        toggle.OnToggle = isOn =>
        {
            store(isOn);
            apply?.Invoke();
        };
    }

    private static void OnClickPushNotiPopupOpen()
    {
        // The dimming in RefreshPushButton is only a look; this check is what keeps the menu shut.
        if (IsPushOn)
            UI.ShowPopup<UIPopupPushConfigMenu>(popup => popup.Show(withTween: true));
    }

    private void OnTab(int index)
    {
        // Index 0 shows two views together and index 1 shows one. Any other index would hide all
        // three, so a new tab needs its own line here.
        AccountView.SetActive(index == 0);
        HelpView.SetActive(index == 0);
        GameSettingsView.SetActive(index == 1);
    }

    private void RefreshPushButton()
    {
        PushNotiIcon.SetGrayscale(!IsPushOn);
        UISettingPushNotiPopupButton.Node.Get<Group>()!.Alpha = IsPushOn ? 1 : UnavailableAlpha;
    }

    /// <summary>
    /// The list runs its own coroutine and shows itself once its rows are added. It gets this
    /// window so that a row can refresh LanguageText.
    /// </summary>
    private void OnClickLanguage() => UI.ShowPopup<UISettingsLanguage>(list => list.Run(list.CoShow(this)));
}
