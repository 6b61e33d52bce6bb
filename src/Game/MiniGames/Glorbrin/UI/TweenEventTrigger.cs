namespace Quorvan.Glorbrin;

/// <summary>A silent button that is a little smaller while it is held; the mini-game plays its own sounds.</summary>
public sealed class TweenEventTrigger : Button
{
    private const float PressedScale = 0.95f;

    private Vector2 originScale;

    public override void OnPointerDown(Vector2 point) => Node.Scale = originScale * PressedScale;

    public override void OnPointerUp(Vector2 point) => Node.Scale = originScale;

    protected override void OnCreated() => originScale = Node.Scale;

    protected override void OnEnabled() => Node.Scale = originScale;
}
