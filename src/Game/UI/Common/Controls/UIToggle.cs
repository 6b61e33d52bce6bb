namespace Quorvan;

/// <summary>A switch drawn by its children "On" and "Off". A click changes the look first and then tells the owner.</summary>
public sealed class UIToggle : Component
{
    [Bind(From.Self)] private readonly Button RootButton = null!;
    [Bind] private readonly Node On = null!;
    [Bind] private readonly Node Off = null!;

    public Action<bool>? OnToggle { get; set; }

    public bool IsOn { get; private set; }

    /// <summary>Without animation or callback.</summary>
    public void Set(bool value)
    {
        IsOn = value;
        On.SetActive(value);
        Off.SetActive(!value);
    }

    protected override void OnCreated()
    {
        Set(IsOn);
        RootButton.Clicked += Toggle;
    }

    private void Toggle()
    {
        Set(!IsOn);
        (IsOn ? On : Off).GetBelow<Tweener>()?.Restart();
        OnToggle?.Invoke(IsOn);
    }
}
