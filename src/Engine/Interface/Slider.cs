namespace Quorvan.Engine;

/// <summary>A value that is set by pressing or dragging along the node's width. Children named "Fill" and "Handle" show it.</summary>
public sealed class Slider : Control
{
    [Bind] private readonly Image? Fill = null;
    [Bind] private readonly Node? Handle = null;

    private float current;

    /// <summary>Not raised when the value is set to what it is, so a listener may write it back.</summary>
    public event Action<float>? Changed;

    public float Min { get; set; }
    public float Max { get; set; } = 1;
    public bool WholeNumbers { get; set; }
    public bool IsInteractable { get; set; } = true;

    public float Value
    {
        get => Allowed(current);
        set
        {
            float before = Value;
            SetSilently(value);
            if (Value != before)
                Log.Guard(Changed, Value, Node);
        }
    }

    protected internal override bool KeepsPress => true;

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetSilently(float value) => current = Allowed(value);

    public override void OnPointerHeld(Vector2 point)
    {
        if (IsInteractable)
            Value = float.Lerp(Min, Max, (Node.WorldToLocal(point).X - Node.Rect.Min.X) / Node.Size.X);
    }

    protected override void Animate()
    {
        float share = Max > Min ? (Value - Min) / (Max - Min) : 0;
        Fill?.Fill = share;
        Handle?.Position = Node.LocalToWorld(Node.Rect.At(new Vector2(share, 0.5f)));
    }

    private float Allowed(float value) => Math.Clamp(WholeNumbers ? MathF.Round(value) : value, Min, Math.Max(Min, Max));
}
