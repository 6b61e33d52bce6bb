namespace Quorvan;

/// <summary>The small menu that drops from the battle's settings button.</summary>
public sealed class UISettingTogglePopup : UIBase
{
    [Bind] private readonly Button ToggleButton = null!;
    [Bind] private readonly Button OptionButton = null!;
    [Bind] private readonly Button SleepModeButton = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        ToggleButton.Clicked += Hide;
        OptionButton.Clicked += OnClickSettings;
        SleepModeButton.Clicked += OnClickSleepMode;
    }

    private void OnClickSleepMode()
    {
        // A lesson that waits for this menu to close must not begin while the sleep screen loads.
        UI.ShowSleepPopup<UIPopupSleepMode>(popup =>
        {
            popup.Show();
            Hide();
        });
    }

    private void OnClickSettings()
    {
        UI.ShowPopup<UISettings>();
        Hide();
    }
}
