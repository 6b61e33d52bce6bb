namespace Quorvan;

/// <summary>A thing on the farm's field. Its pivot lies in the middle of its box, so its position is the middle of its rectangle.</summary>
public abstract class FarmObject : Component
{
    [Bind] public SkeletonView Anim { get; private set; } = null!;

    /// <summary>Arrives a frame after the object.</summary>
    public Node? Shadow { get; set; }

    /// <summary>The seconds until a standing fairy walks, or until a walking one stops.</summary>
    public float MoveWaitTime { get; set; }

    /// <summary>Its box on the field.</summary>
    public Rect Rect => Rect.Around(Node.LocalPosition, Node.Size);

    public void MoveToPosition(Vector2 position, float duration, Action onArrived)
    {
        Tweens.Stop(Node);
        Node.TweenMove(position, duration).WithEase(Ease.InOutQuad).OnComplete(onArrived);
    }
}
