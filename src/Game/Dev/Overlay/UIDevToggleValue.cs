/*
 * Keeps a boolean, shows it as the button's colour and reports it to one listener.
 */
namespace Quorvan;

/// <summary>A developer's on and off switch.</summary>
public sealed class UIDevToggleValue : Component
{
    [Bind(From.Self)] private readonly Button RootButton = null!;
    [Bind(From.Self)] private readonly Image ButtonImage = null!;

    public bool Value { get; private set; }
    public Action<bool>? OnToggle { get; set; }

    public void SetValue(bool value)
    {
        // Stored before the report, so a listener that reads Value sees the new one. Setting the
        // same value again reports again.
        SetValueWithoutEvent(value);
        OnToggle?.Invoke(value);
    }

    /// <summary>
    /// For showing a state without setting off its effect.
    /// </summary>
    public void SetValueWithoutEvent(bool value)
    {
        Value = value;
        ButtonImage.Color = UIDev.ColorOf(value);
    }

    protected override void OnCreated()
    {
        Node.SetActive(Global.IsAllowDevMode);
        RootButton.Clicked += () => SetValue(!Value);
    }
}
