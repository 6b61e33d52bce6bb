namespace Quorvan;

/// <summary>Lets an ornament bob and sway with the game's time. Speeds are in radians of the swing a second.</summary>
public sealed class FloatingAndRotating : Component
{
    private Vector2 originalPosition;
    private Vector2 originalScale;

    public float floatSpeed { get; init; } = 1;
    public float floatRange { get; init; } = 1;
    public float rotateSpeedX { get; init; } = 50;
    public float rotateSpeedY { get; init; }
    public float rotateSpeedZ { get; init; }

    /// <summary>The farthest that it turns to either side, in degrees.</summary>
    public float loopRange { get; init; } = 360;

    protected override void Start()
    {
        originalPosition = Node.LocalPosition;
        originalScale = Node.Scale;
    }

    protected override void Update()
    {
        Node.LocalPosition = Node.LocalPosition with { Y = originalPosition.Y + floatRange * Swing(floatSpeed) };
        Node.Rotation = loopRange * Swing(rotateSpeedZ);

        // A flat picture that turns about an axis in its own plane is seen narrower across that axis.
        Node.Scale = originalScale * new Vector2(Foreshortened(rotateSpeedY), Foreshortened(rotateSpeedX));
    }

    private static float Swing(float speed) => (float)Math.Sin(Clock.Time * speed);

    private float Foreshortened(float speed) => MathF.Cos(float.DegreesToRadians(loopRange * Swing(speed)));
}
