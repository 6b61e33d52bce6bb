namespace Quorvan.Glorbrin;

/// <summary>A point of a rope: a body that a spring pulls to its place between the ends.</summary>
public class RopePart : Component
{
    [Bind(From.Self)] public RigidBody Rigid { get; private set; } = null!;
    [Bind(From.Self)] public TargetJoint Joint { get; private set; } = null!;
}
