namespace Quorvan;

/// <summary>A switch that owns one panel: it is on while the panel is there.</summary>
public sealed class UIDevToggle : Component
{
    [Bind(From.Self)] private readonly Button RootButton = null!;
    [Bind(From.Self)] private readonly Image ButtonImage = null!;

    private UIDevPopupBase? DevUI;

    public AssetRef Reference { get; set; }

    /// <summary>Where the panel goes.</summary>
    public Node? Parent { get; set; }

    public Action<bool>? OnToggle { get; set; }

    public UIDevPopupBase? UI => DevUI.IfAlive();

    /// <summary>Opens or closes the panel.</summary>
    public new void SetActive(bool active)
    {
        if (active)
        {
            GameDef.Instantiate<UIDevPopupBase>(Reference, Parent, panel =>
            {
                DevUI = panel;
                panel.Init(this);
            });
        }
        else
        {
            GameDef.Release(UI);
            DevUI = null;
        }

        ButtonImage.Color = UIDev.ColorOf(active);
        OnToggle?.Invoke(active);
    }

    protected override void OnCreated()
    {
        Node.SetActive(Global.IsAllowDevMode);
        RootButton.Clicked += () => SetActive(UI is null);
    }
}
