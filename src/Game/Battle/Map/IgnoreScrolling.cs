namespace Quorvan;

/// <summary>Keeps its place on the screen although its parent scrolls.</summary>
public sealed class IgnoreScrolling : Component
{
    protected override void Update()
    {
        if (ScrollHandler.Offset is not 0 and var offset)
            Node.Position += new Vector2(offset, 0);
    }
}
