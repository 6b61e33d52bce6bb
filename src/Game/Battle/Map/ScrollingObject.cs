namespace Quorvan;

/// <summary>Something that lies on the ground and slides away with it.</summary>
public class ScrollingObject : Component
{
    private const float Leeway = 100;

    /// <summary>Released left of this x, or as far to the right; at 0 never.</summary>
    public float DestroyPointX { get; set; }

    public float SpeedMultiplier { get; set; } = 1;

    public void InitDestroyPointX(float width) => DestroyPointX = -Leeway - (Global.HalfWidth + Math.Abs(Node.Scale.X) * width / 2);

    protected override void Update()
    {
        if (ScrollHandler.Offset is not 0 and var offset)
            Node.Position -= new Vector2(offset * SpeedMultiplier, 0);

        if (DestroyPointX != 0 && Math.Abs(Node.Position.X) > -DestroyPointX)
            GameDef.Release(Node);
    }
}
