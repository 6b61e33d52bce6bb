namespace Quorvan;

/// <summary>The line from a study down to one that it requires. It lights up when that one is at its maximum.</summary>
public sealed class UILabNode : Component
{
    /// <summary>How far from the middle of its study a line begins.</summary>
    private const float N_CENTER_ADJ = 70;

    [Bind] private readonly Node FG = null!;

    private UIGridCellLab To = null!;

    /// <summary>The length that reaches the rim of the other study, by how many degrees the line leans.</summary>
    public static float LengthAt(float degrees) => Math.Abs(degrees) switch
    {
        > 57 => 540,
        > 53 => 468,
        > 38 => 310,
        > 31 => 270,
        > 11 => 220,
        _ => 210,
    };

    public void Init(UIGridCellLab from, UIGridCellLab to)
    {
        To = to;
        var start = from.Node.RectIn(Node.Parent!).Center;
        var direction = Vector2.Normalize(to.Node.RectIn(Node.Parent!).Center - start);
        float degrees = float.RadiansToDegrees(MathF.Atan2(direction.X, -direction.Y));
        Node.Size = Node.Size with { Y = LengthAt(degrees) };
        Node.LocalRotation = degrees;
        Node.LocalPosition = start + direction * N_CENTER_ADJ;
        Refresh();
    }

    public void Refresh() => FG.SetActive(To.Data.IsResearchMaxLevel());
}
