using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Dynamics;
using Vector2 = System.Numerics.Vector2;

namespace Quorvan.Engine;

/// <summary>
/// A shape of the body on its node, without friction. It takes the scale that the node has at the first step after it was switched on
/// or changed.
/// </summary>
public abstract class Collider : Component
{
    [Bind(From.Self)] private readonly RigidBody rigid = null!;

    private Fixture? fixture;
    private bool isStale;

    /// <summary>A trigger reports who passes through it and stops nobody.</summary>
    public bool IsTrigger { get; init; }

    /// <summary>1 bounces without loss. Of two colliders the higher value counts.</summary>
    public float Bounciness { get; init; }

    internal void Invalidate() => isStale = true;

    internal bool Covers(Vector2 point)
    {
        var place = point.ToPhysics();
        return fixture?.TestPoint(ref place) ?? false;
    }

    internal void Prepare()
    {
        if (!isStale)
            return;

        isStale = false;
        if (fixture is not null)
            rigid.Body.Remove(fixture);
        fixture = IsActive && MakeShape(Vector2.Abs(Node.WorldScale)) is { } shape
            ? new Fixture(shape) { IsSensor = IsTrigger, Friction = 0, Restitution = Bounciness, Tag = this }
            : null;
        if (fixture is not null)
        {
            rigid.Body.Add(fixture);
            fixture.CollisionGroup = (short)-rigid.Group;
        }

        rigid.Body.Mass = rigid.Mass;
    }

    protected override void OnCreated() => rigid.Colliders.Add(this);

    protected override void OnEnabled() => Invalidate();

    protected override void OnDisabled() => Invalidate();

    /// <summary>Null for a shape without extent.</summary>
    private protected abstract Shape? MakeShape(Vector2 scale);

    private protected void Change<T>(ref T part, T value) where T : IEquatable<T>
    {
        isStale |= !part.Equals(value);
        part = value;
    }
}

public sealed class CircleCollider : Collider
{
    public required float Radius { get; init; }

    private protected override Shape? MakeShape(Vector2 scale) => scale.X > 0 ? new CircleShape(Radius * scale.X, 0) : null;
}

public sealed class BoxCollider : Collider
{
    public Vector2 Size { get; set => Change(ref field, value); }

    private protected override Shape? MakeShape(Vector2 scale) => Size * scale / 2 is { X: > 0, Y: > 0 } half
        ? new PolygonShape(PolygonTools.CreateRectangle(half.X, half.Y), 0)
        : null;
}

/// <summary>A straight line between two points of its node that stops bodies from either side.</summary>
public sealed class EdgeCollider : Collider
{
    private const float LeastLength = 0.01f;

    public Vector2 From { get; set => Change(ref field, value); }
    public Vector2 To { get; set => Change(ref field, value); }

    private protected override Shape? MakeShape(Vector2 scale) =>
        Vector2.Distance(From, To) > LeastLength ? new EdgeShape((From * scale).ToPhysics(), (To * scale).ToPhysics()) : null;
}
