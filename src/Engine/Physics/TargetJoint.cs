using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Quorvan.Engine;

/// <summary>A spring that pulls the dynamic body on its node towards a point of the world, at first the one where it stands.</summary>
public sealed class TargetJoint : Component
{
    [Bind(From.Self)] private readonly RigidBody rigid = null!;

    private FixedMouseJoint joint = null!;

    /// <summary>Swings a second.</summary>
    public float Frequency { get; init; } = 5;

    /// <summary>From 0, which swings on, to 1, which arrives without a swing.</summary>
    public float Damping { get; init; } = 1;

    public float MaxForce { get; init; } = 10_000;

    public Vector2 Target { get => joint.WorldAnchorB.ToEngine(); set => joint.WorldAnchorB = value.ToPhysics(); }

    /// <summary>The joint ends with its body.</summary>
    protected override void OnCreated()
    {
        joint = new FixedMouseJoint(rigid.Body, rigid.Body.Position) { Frequency = Frequency, DampingRatio = Damping, MaxForce = MaxForce };
        rigid.Body.World.Add(joint);
    }
}
