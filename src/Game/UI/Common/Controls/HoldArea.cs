namespace Quorvan;

/// <summary>A box that tells when it is pressed and when it is let go or hidden.</summary>
public sealed class HoldArea : Control
{
    public event Action<bool>? HeldChanged;

    public override void OnPointerDown(Vector2 point) => HeldChanged?.Invoke(true);

    public override void OnPointerUp(Vector2 point) => HeldChanged?.Invoke(false);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        HeldChanged?.Invoke(false);
    }
}
