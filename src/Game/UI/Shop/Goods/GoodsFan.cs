namespace Quorvan;

/// <summary>Lays the contents of a package side by side around its node, the smaller the more there are, and fans them out.</summary>
public sealed class GoodsFan : Component
{
    private const float Pitch = 1.06f;
    private const float SagPerDegree = 1.2f;

    /// <summary>The room for the whole row.</summary>
    public required float Width { get; init; }

    /// <summary>The size of a tile while there is room.</summary>
    public required float Tile { get; init; }

    /// <summary>Degrees from one tile to the next.</summary>
    public float Turn { get; init; } = 5;

    /// <summary>Shows these in place of what it has shown. Its cells are used again.</summary>
    public void Show(IReadOnlyList<ShopItemData> contents)
    {
        while (Node.Children.Count < contents.Count)
            Assets.CreateNow<UIGridCellShopItemSmall>(Node);

        float tile = Math.Min(Tile, Width / Pitch / contents.Count);
        foreach (var (index, cell) in Node.Children.Index())
        {
            cell.SetActive(index < contents.Count);
            if (index >= contents.Count)
                continue;

            float place = index - (contents.Count - 1) / 2f;
            cell.Get<UIGridCellShopItemSmall>()!.Init(contents[index]);
            cell.Scale = new Vector2(tile / cell.Size.X);
            cell.LocalRotation = -place * Turn;
            cell.AnchoredPosition = new Vector2(place * tile * Pitch, -place * place * Turn * SagPerDegree);
        }
    }
}
