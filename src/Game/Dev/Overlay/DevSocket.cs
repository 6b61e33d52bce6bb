namespace Quorvan;

/// <summary>
/// Lets a screen's layout carry developer controls that players never load: beside the overlay, the switches of
/// <see cref="Panels"/> or the layout <see cref="Piece"/> are put on this node.
/// </summary>
public sealed class DevSocket : Component
{
    private const float SwitchStep = 96;

    public AssetRef[] Panels { get; init; } = [];
    public AssetRef Piece { get; init; }

    /// <summary>Of the first switch, from the node's upper left corner, downward.</summary>
    public Vector2 At { get; init; }

    protected override void Start()
    {
        if (UIDev.I is null)
            return;

        if (!Piece.IsEmpty)
            Assets.Instantiate(Piece.Key, Node);
        foreach (var (index, panel) in Panels.Index())
        {
            Assets.Instantiate<UIDevToggle>("DevSocketSwitch", Node, toggle =>
            {
                toggle.Node.Name = $"{panel.Key}Toggle";
                toggle.Node.AnchoredPosition = new Vector2(At.X + index * SwitchStep, -At.Y);
                toggle.Reference = panel;
                toggle.Parent = Node;
            });
        }
    }
}
