namespace Quorvan;

/// <summary>A switch with a knob. A tap tells the owner at once; the look changes when the knob has slid over.</summary>
public sealed class UISettingToggle : Component
{
    [Bind(From.Self)] private readonly Button RootButton = null!;
    [Bind] private readonly Node On = null!;
    [Bind] private readonly Node Off = null!;
    [Bind("On/Knob")] private readonly Tweener slideOff = null!;
    [Bind("Off/Knob")] private readonly Tweener slideOn = null!;

    public Action<bool>? OnToggle { get; set; }

    /// <summary>Without animation or callback.</summary>
    public void Set(bool value)
    {
        slideOff.Rewind();
        slideOn.Rewind();
        On.SetActive(value);
        Off.SetActive(!value);
    }

    protected override void OnCreated()
    {
        RootButton.Clicked += OnClickRoot;
        slideOff.Completed += () => Set(false);
        slideOn.Completed += () => Set(true);
    }

    private void OnClickRoot()
    {
        (On.IsActive ? slideOff : slideOn).Play();
        OnToggle?.Invoke(!On.IsActive);
    }
}
