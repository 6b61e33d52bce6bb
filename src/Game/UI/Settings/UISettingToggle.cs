namespace Quorvan;

/// <summary>A switch of the settings. A tap tells the owner at once; the look changes when the knob has slid over.</summary>
public sealed class UISettingToggle : Component
{
    [Bind(From.Self)] private readonly Button RootButton = null!;
    [Bind] private readonly Node On = null!;
    [Bind] private readonly Node Off = null!;
    [Bind("On/Knob")] private readonly Tweener OnTween = null!;
    [Bind("Off/Knob")] private readonly Tweener OffTween = null!;

    public Action<bool>? OnToggle { get; set; }

    /// <summary>Without animation or callback.</summary>
    public void Set(bool value)
    {
        On.SetActive(value);
        Off.SetActive(!value);
    }

    protected override void OnCreated()
    {
        RootButton.Clicked += OnClickRoot;
        OnTween.Completed += () => OnValueChanged(false);
        OffTween.Completed += () => OnValueChanged(true);
    }

    private void OnClickRoot()
    {
        (On.IsActive ? OnTween : OffTween).Play();
        OnToggle?.Invoke(!On.IsActive);
    }

    private void OnValueChanged(bool value)
    {
        OnTween.Rewind();
        OffTween.Rewind();
        Set(value);
    }
}
