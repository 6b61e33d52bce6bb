namespace Quorvan;

/// <summary>Opens one more panel at every press; each has to close itself.</summary>
public sealed class UIDevButton : Component
{
    [Bind(From.Self)] private readonly Button RootButton = null!;

    public required AssetRef Reference { get; init; }
    public Node? Parent { get; init; }

    protected override void OnCreated()
    {
        Node.SetActive(Global.IsAllowDevMode);
        RootButton.Clicked += () => Assets.Instantiate(Reference.Key, Parent.IfAlive() ?? Node);
    }
}
