namespace Quorvan.Engine;

/// <summary>Calls its listeners, in the order in which they were added, when it is pressed and let go.</summary>
public class Button : Control
{
    public event Action? Clicked;

    /// <summary>The right mouse button went down on it, interactable or not.</summary>
    public event Action? RightClicked;

    /// <summary>When false it still takes hits but does not answer. How it looks is another matter: grey buttons may answer.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Replaces all listeners.</summary>
    public void SetListener(Action? listener) => Clicked = listener;

    /// <summary>Clicks from code, whether the button could be reached or not.</summary>
    public void Click()
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Clicked))
            Log.Guard(listener, Node);
    }

    public override void OnRightClick() => RightClicked?.Invoke();

    public override void OnPointerClick()
    {
        if (IsInteractable && IsActive)
            Click();
    }
}
