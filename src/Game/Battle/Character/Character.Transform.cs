namespace Quorvan;

// Where a fighter stands and how much room it takes.
public sealed partial class Character
{
    private const float FeverScaleSeconds = 0.2f, HeadRoom = 0.15f;

    [Bind(From.Self)] private readonly Box Collider = null!;

    private Tween? feverScaleLerp;

    /// <summary>Where the health bar floats.</summary>
    [Bind] public Node HeadUp { get; private set; } = null!;

    /// <summary>Where shots and casting effects start.</summary>
    [Bind] public Node Trigger { get; private set; } = null!;

    /// <summary>Only the hero has these two, and each shows only while his costume has its bone.</summary>
    [Bind] public BoneFollower? SubTrigger1 { get; private set; }

    [Bind] public BoneFollower? SubTrigger2 { get; private set; }

    /// <summary>The share of the figure's width that counts as its body; the rest is tails, wings and weapons.</summary>
    public float BodyShare { get; init; } = 1;

    /// <summary>The part of the figure at which the trigger sits, such as its mouth or a spout.</summary>
    public string? TriggerSlot { get; init; }

    /// <summary>Its place without such a part, in shares of the figure's size from its middle, forward and upward.</summary>
    public Vector2 TriggerShare { get; init; }

    /// <summary>Of its feet. Whoever stands lower is drawn in front, and the drone before all.</summary>
    public Vector2 SelfPosition
    {
        get => Node.Position;
        set
        {
            Node.Position = value;
            Node.Depth = Kind == eCharacterKind.Drone ? 0 : value.Y;
        }
    }

    public Rect Bounds => Collider.Bounds;
    public Vector2 Center => Bounds.Center;
    public Vector2 SkeletonScale => Anim.Node.Scale;

    /// <summary>Damage numbers start at the height that the head had when the fighter was shown.</summary>
    public float DamageTextHeight { get; private set; }

    public void MoveTo(float offset) => Node.LocalPosition += new Vector2(offset, 0);

    /// <param name="tight">Without it, being less than its own width outside the picture still counts.</param>
    public bool IsBoundsInScreen(bool tight = true)
    {
        var bounds = Bounds;
        float edge = Global.HalfWidth + (tight ? 0 : bounds.Width);
        return bounds.Max.X > -edge && bounds.Min.X < edge;
    }

    public bool IsInBounds(Rect bounds) => Bounds.Overlaps(bounds);

    /// <summary>How far beyond the edge of the picture its kind waits. Ask before it is placed.</summary>
    public float GetSkeletonLeftPosition()
    {
        var figure = Anim.Bounds;
        return figure.Center.X + figure.Width;
    }

    public void SetScaleForFeverMode(float scale)
    {
        feverScaleLerp?.Stop();
        feverScaleLerp = Node.TweenScale(scale, FeverScaleSeconds).WithEase(Ease.Linear);
    }

    /// <summary>Measured from the figure at rest, so that a redrawn figure needs no new numbers. No costume changes the box.</summary>
    private void FitBodyToFigure()
    {
        var figure = LocalFigureBounds();
        Collider.Size = new Vector2(figure.Width * BodyShare, figure.Max.Y);
        Collider.Offset = new Vector2(0, figure.Max.Y / 2);
    }

    private Rect LocalFigureBounds()
    {
        var world = Anim.Bounds;
        return new Rect(Node.WorldToLocal(world.Min), Node.WorldToLocal(world.Max));
    }

    private void FitAnchorsToFigure()
    {
        var figure = LocalFigureBounds();
        HeadUp.LocalPosition = new Vector2(0, figure.Max.Y + HeadRoom);
        Trigger.LocalPosition = TriggerSlot is not null && Anim.BoundsOf(TriggerSlot) is { } part
            ? Node.WorldToLocal(part.Center)
            : new Vector2(0, figure.Center.Y) + figure.Size * TriggerShare * new Vector2(Anim.Data?.Facing ?? 1, 1);
    }
}
