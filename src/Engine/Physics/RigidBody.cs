using nkast.Aether.Physics2D.Dynamics;

namespace Quorvan.Engine;

/// <summary>A static body stands still, a kinematic one moves as it is told, a dynamic one falls and bounces.</summary>
public enum BodyKind { Static, Kinematic, Dynamic }

/// <summary>
/// Puts its node and the colliders on it into the <see cref="PhysicsWorld"/> above. Contacts never turn it. Moving the node moves the
/// body there at once.
/// </summary>
public sealed class RigidBody : Component
{
    [Bind(From.Above)] private readonly PhysicsWorld world = null!;

    private (Vector2 Position, float Rotation) previous, shown;

    public BodyKind Kind { get; init; }
    public float Mass { get; init; } = 1;
    public float GravityScale { get; init; } = 1;

    /// <summary>Bodies of one group pass through each other; 0 is none.</summary>
    public short Group
    {
        get;
        set
        {
            field = value;
            Colliders.ForEach(static collider => collider.Invalidate());
        }
    }

    /// <summary>Where the last step has left it, which is a little ahead of the node. Setting it keeps the motion smooth.</summary>
    public Vector2 Position
    {
        get
        {
            FollowNode();
            return Body.Position.ToEngine();
        }
        set
        {
            previous.Position += value - Position;
            Body.Position = value.ToPhysics();
        }
    }

    public Vector2 Velocity { get => Body.LinearVelocity.ToEngine(); set => Body.LinearVelocity = value.ToPhysics(); }

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float AngularVelocity
    {
        get => float.RadiansToDegrees(Body.AngularVelocity);
        set => Body.AngularVelocity = float.DegreesToRadians(value);
    }

    internal Body Body => field ??= CreateBody();
    internal List<Collider> Colliders { get; } = [];

    private float Rotation => float.RadiansToDegrees(Body.Rotation);

    public void AddImpulse(Vector2 impulse) => Body.ApplyLinearImpulse(impulse.ToPhysics());

    /// <summary>Gives a kinematic body the velocity that takes it there in the coming step.</summary>
    public void MoveTo(Vector2 position) => Velocity = (position - Position) / Stage.FixedStepSeconds;

    /// <summary>Takes over what has been done to the node and the colliders since the last step.</summary>
    internal void Prepare()
    {
        FollowNode();
        foreach (var collider in Colliders)
            collider.Prepare();
    }

    internal void BeginStep(float gravity)
    {
        Prepare();
        previous = (Body.Position.ToEngine(), Rotation);
        if (Kind == BodyKind.Dynamic)
            Body.ApplyForce(new Vector2(0, -gravity * GravityScale * Mass).ToPhysics());
    }

    /// <summary>Puts the node that share of the way from the step before to the last one.</summary>
    internal void Show(float share)
    {
        if (Kind == BodyKind.Static)
            return;

        FollowNode();
        Node.Position = Vector2.Lerp(previous.Position, Body.Position.ToEngine(), share);
        Node.Rotation = float.Lerp(previous.Rotation, Rotation, share);
        shown = (Node.Position, Node.Rotation);
    }

    protected override void OnEnabled() => Body.Enabled = true;

    protected override void OnDisabled() => Body.Enabled = false;

    protected override void OnDestroyed()
    {
        world.Simulation.Remove(Body);
        world.Bodies.Remove(this);
    }

    private Body CreateBody()
    {
        previous = shown = (Node.Position, Node.Rotation);
        var type = Kind switch { BodyKind.Static => BodyType.Static, BodyKind.Kinematic => BodyType.Kinematic, _ => BodyType.Dynamic };
        var body = world.Simulation.CreateBody(shown.Position.ToPhysics(), float.DegreesToRadians(shown.Rotation), type);
        body.SleepingAllowed = false;
        body.FixedRotation = Kind == BodyKind.Dynamic;
        body.Mass = Mass;
        body.Enabled = IsActive;
        world.Bodies.Add(this);
        return body;
    }

    private void FollowNode()
    {
        if (shown == (Node.Position, Node.Rotation))
            return;

        previous = shown = (Node.Position, Node.Rotation);
        Body.SetTransform(shown.Position.ToPhysics(), float.DegreesToRadians(shown.Rotation));
    }
}
