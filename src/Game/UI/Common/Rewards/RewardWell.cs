namespace Quorvan;

/// <summary>A sunken grid of reward cells that scrolls when they are many and shrinks when they are few.</summary>
public sealed class RewardWell : Component
{
    [Bind(From.Below)] public ScrollView ScrollView { get; private set; } = null!;

    public Cells<UIGridCellReward> Cells => field ??= new(ScrollView.Content);

    /// <summary>For when the cells have arrived. A well that holds them all does not clip, because glows reach beyond it.</summary>
    public void FitToCells()
    {
        Node.RebuildLayout();
        ScrollView.Node.Get<Mask>()!.IsEnabled = ScrollView.MaxOffset > 0;
        Node.Size = Vector2.Min(Node.Size, ScrollView.Content.Size);
        SetActive(ScrollView.Content.Children.Count > 0);
    }
}
