namespace Quorvan.Engine;

/// <summary>
/// Moves the node "Content" up and down inside its own box, by drag, wheel or code. It does not clip: give the node a <see cref="Mask"/>.
/// Content that is shorter than the view stays at the top.
/// </summary>
public sealed class ScrollView : Control
{
    private const float WheelStep = 160, WheelSeconds = 0.15f;
    private const float SpeedLeftAfterASecond = 0.05f, LeastSpeed = 10;
    private const float OverpullShare = 0.35f, SpringRate = 14;

    private float offset, speed;
    private (float PointerY, float Offset)? grip;
    private Glide? glide;

    [Bind] public Node Content { get; private set; } = null!;

    /// <summary>Whether the player may scroll; code always can.</summary>
    public bool CanScroll { get; set; } = true;

    /// <summary>How far the content's top lies above the view's. Setting it ends any motion.</summary>
    public float Offset
    {
        get => offset;
        set
        {
            Halt();
            Show(Allowed(value));
        }
    }

    public float MaxOffset => Math.Max(0, Content.Size.Y - Node.Size.Y);

    /// <summary>1 at the top, 0 at the bottom.</summary>
    public float NormalizedPosition
    {
        get => MaxOffset > 0 ? 1 - Allowed(offset) / MaxOffset : 1;
        set => Offset = OffsetAt(value);
    }

    internal bool IsDragged => grip is not null;

    /// <summary>Glides to a normalised position in real time. The wait always ends: on arrival, by a touch or by hiding.</summary>
    public IWaitable ScrollTo(float position, float seconds) => GlideTo(OffsetAt(position), seconds);

    /// <summary>Glides until a node of the content is in the middle of the view, or as near as it gets.</summary>
    public IWaitable ScrollTo(Node cell, float seconds)
    {
        Node.RebuildLayout();
        return GlideTo(Content.Rect.Max.Y - cell.RectIn(Content).Center.Y - Node.Size.Y / 2, seconds);
    }

    /// <summary>The same for a node that is not wholly in view; for any other the list stays where it is.</summary>
    public IWaitable ScrollIntoView(Node cell, float seconds)
    {
        const float Tolerance = 1;
        Node.RebuildLayout();
        var place = cell.RectIn(Node);
        bool isInView = place.Min.Y >= Node.Rect.Min.Y - Tolerance && place.Max.Y <= Node.Rect.Max.Y + Tolerance;
        return isInView ? GlideTo(offset, seconds) : ScrollTo(cell, seconds);
    }

    /// <summary>Glides to an <see cref="Offset"/>, or as near as it gets.</summary>
    public IWaitable GlideTo(float target, float seconds)
    {
        Halt();
        glide = new Glide(offset, Allowed(target), seconds);
        if (seconds <= 0 || !IsActive || glide.To == offset)
            Offset = target;
        return glide;
    }

    public override void OnPointerDown(Vector2 point) => speed = 0;

    public override void OnPointerHeld(Vector2 point)
    {
        if (grip is not var (pointerY, start) || !CanScroll)
            return;

        float pulled = start + Node.WorldToLocal(point).Y - pointerY;
        float next = float.Lerp(Allowed(pulled), pulled, OverpullShare);
        if (Clock.RealDelta > 0)
            speed = float.Lerp(speed, (next - offset) / Clock.RealDelta, 0.5f);
        Show(next);
    }

    public override void OnPointerUp(Vector2 point) => grip = null;

    internal void BeginDrag(Vector2 point)
    {
        Halt();
        grip = (Node.WorldToLocal(point).Y, offset);
    }

    internal void Roll(float notches) => GlideTo((glide is { IsDone: false } ? glide.To : offset) - notches * WheelStep, WheelSeconds);

    protected override void OnCreated() => Show(0);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Offset = glide is { IsDone: false } ? glide.To : offset;
    }

    protected override void Animate()
    {
        if (grip is not null)
            return;

        // Cells that came or went in this frame must count, or the content would jump when the frame is laid out.
        Node.RebuildLayout();
        Show(glide is { IsDone: false } ? Allowed(glide.Advance(Clock.RealDelta)) : StepInertia(Clock.RealDelta));
    }

    private float StepInertia(float seconds)
    {
        float next = offset + speed * seconds, beyond = next - Allowed(next), spring = MathF.Exp(-SpringRate * seconds);
        speed *= beyond == 0 ? MathF.Pow(SpeedLeftAfterASecond, seconds) : spring * spring;
        if (Math.Abs(speed) < LeastSpeed)
            speed = 0;
        return Allowed(next) + (Math.Abs(beyond) < 0.5f ? 0 : beyond * spring);
    }

    private void Halt()
    {
        speed = 0;
        grip = null;
        glide?.IsDone = true;
    }

    private float OffsetAt(float position)
    {
        Node.RebuildLayout();
        return (1 - position) * MaxOffset;
    }

    private float Allowed(float wanted) => Math.Clamp(wanted, 0, MaxOffset);

    private void Show(float newOffset)
    {
        offset = newOffset;
        float top = Node.Rect.Max.Y + offset;
        Content.LocalPosition = Content.LocalPosition with { Y = top - Content.Rect.Max.Y };
    }

    private sealed class Glide(float from, float to, float seconds) : IWaitable
    {
        private float left = 1;

        public float To => to;
        public bool IsDone { get; set; }

        public float Advance(float delta)
        {
            left = Math.Max(0, left - delta / seconds);
            IsDone = left == 0;
            return float.Lerp(to, from, left * left);
        }
    }
}
