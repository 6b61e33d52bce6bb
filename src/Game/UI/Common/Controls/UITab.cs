namespace Quorvan;

/// <summary>One button of a <see cref="UITabGroup"/>; its child "On" shows while it is selected.</summary>
public sealed class UITab : Component
{
    [Bind(From.Above)] private readonly UITabGroup Parent = null!;
    [Bind(From.Self)] private readonly Button RootButton = null!;
    [Bind] private readonly Node On = null!;

    public void Select() => Parent.Select(this);

    public void Set(bool isOn) => On.SetActive(isOn);

    protected override void OnCreated() => RootButton.Clicked += Select;
}
