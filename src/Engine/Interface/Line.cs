/*
 * Lays children out one after another along one axis, 0 for x and 1 for y: Measure adds up sizes
 * and gaps, then Arrange walks the same list with a corner that advances right or down.
 */
namespace Quorvan.Engine;

/// <summary>Children from left to right.</summary>
public sealed class Row() : Line(along: 0);

/// <summary>Children from top to bottom.</summary>
public sealed class Column() : Line(along: 1);

/// <summary>What rows and columns share; they differ only in the axis.</summary>
public abstract class Line(int along) : LayoutGroup
{
    public float Spacing { get; set => Change(ref field, value); }

    private int Across => 1 - along;

    private protected override Vector2 Measure(List<Node> children)
    {
        var content = Vector2.Zero;
        // Without the Max, an empty group would measure minus one gap.
        content[along] = Spacing * Math.Max(0, children.Count - 1);
        foreach (var child in children)
        {
            content[along] += child.Size[along];
            // A child stretched across takes that size from the group, so counting it would feed
            // the group's size back into itself.
            if (child.AnchorMin[Across] == child.AnchorMax[Across])
                content[Across] = Math.Max(content[Across], child.Size[Across]);
        }

        return content;
    }

    private protected override void Arrange(List<Node> children, Vector2 corner, Vector2 content)
    {
        foreach (var child in children)
        {
            var own = corner;
            // With content 100 across, a child of 60 and a share of 0.5, it shifts by 20.
            own[Across] += (content - child.Size)[Across] * Align.Share()[Across];
            Place(child, own);
            corner[along] += child.Size[along] + Spacing;
        }
    }
}
