namespace Quorvan.Engine;

/// <summary>
/// A component that takes the pointer's hits in its node's box; images and texts never do. The handlers are public because
/// code may press for the player. Points are world positions.
/// </summary>
public abstract class Control : Component
{
    /// <summary>How far beyond its box a small control can be hit.</summary>
    public Edges Reach { get; set; }

    /// <summary>True where a press that moves must not turn into scrolling the list around it.</summary>
    protected internal virtual bool KeepsPress => false;

    public virtual void OnPointerDown(Vector2 point) { }

    /// <summary>Every frame between down and up, wherever the pointer is.</summary>
    public virtual void OnPointerHeld(Vector2 point) { }

    /// <summary>The pressed control hears it also when the pointer is let go elsewhere, but not once it was hidden.</summary>
    public virtual void OnPointerUp(Vector2 point) { }

    /// <summary>The held pointer has left the control, or something has come between them.</summary>
    public virtual void OnPointerExit() { }

    /// <summary>After the up, if that was on the control.</summary>
    public virtual void OnPointerClick() { }

    public virtual void OnRightClick() { }

    /// <summary>Overrides must call it: a hidden control loses its press, even if it is shown again at once.</summary>
    protected override void OnDisabled() => Stage.Service<Pointer>().Forget(this);

    internal bool IsHit(Vector2 point)
    {
        if (!Matrix3x2.Invert(Node.ToWorld, out var toLocal))
            return false;

        var local = Vector2.Transform(point, toLocal);
        return Node.Get<Image>() is { HitsByAlpha: true } image ? image.Covers(local) : Node.Rect.Grown(Reach).Contains(local);
    }
}

/// <summary>Takes hits and does nothing with them, so that what lies behind gets none.</summary>
public sealed class Blocker : Control;
