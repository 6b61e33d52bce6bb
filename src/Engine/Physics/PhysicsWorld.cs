using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Contacts;

namespace Quorvan.Engine;

/// <summary>
/// Simulates the bodies below its node, after everybody's fixed step. Contacts are reported when the step has been solved, and every
/// frame the nodes are shown between their last two steps.
/// </summary>
[FrameOrder(FrameTurn.Followers)]
public sealed class PhysicsWorld : Component
{
    private readonly List<(Collider Own, Collision Collision, bool HasBegun)> contacts = [];

    /// <summary>Downward, in world units per second squared.</summary>
    public float Gravity { get; init; } = 9.81f;

    public int BodyCount => Simulation.BodyList.Count;

    internal World Simulation { get; } = new(Vector2.Zero.ToPhysics());
    internal List<RigidBody> Bodies { get; } = [];

    /// <summary>The colliders that cover a point of the world, triggers too, the youngest body first.</summary>
    public List<Collider> CollidersAt(Vector2 point)
    {
        Bodies.ForEach(static body => body.Prepare());
        return [.. Enumerable.Reverse(Bodies).SelectMany(body => body.Colliders).Where(collider => collider.Covers(point))];
    }

    protected override void OnCreated()
    {
        Simulation.ContactManager.BeginContact += contact =>
        {
            Note(contact, hasBegun: true);
            return true;
        };
        Simulation.ContactManager.EndContact += contact => Note(contact, hasBegun: false);
    }

    protected override void OnFixedStep()
    {
        foreach (var body in Bodies)
            body.BeginStep(Gravity);
        Simulation.Step(Stage.FixedStepSeconds);

        // A listener that switches a collider off adds to the list.
        for (int i = 0; i < contacts.Count; i++)
            Report(contacts[i].Own, contacts[i].Collision, contacts[i].HasBegun);
        contacts.Clear();
    }

    protected override void Update()
    {
        float share = Stage.Current.FixedStepShare;
        foreach (var body in Bodies)
            body.Show(share);
    }

    private static void Report(Collider own, Collision collision, bool hasBegun)
    {
        if (!own.IsAlive() || !collision.Other.IsAlive())
            return;

        bool isTrigger = own.IsTrigger || collision.Other.IsTrigger;
        foreach (var component in own.Node.ComponentSpan)
        {
            if (component is not IContactListener listener)
                continue;

            if (isTrigger && hasBegun)
                listener.OnTriggerEnter(collision.Other);
            else if (isTrigger)
                listener.OnTriggerExit(collision.Other);
            else if (hasBegun)
                listener.OnCollisionEnter(collision);
        }
    }

    private void Note(Contact contact, bool hasBegun)
    {
        var first = (Collider)contact.FixtureA.Tag;
        var second = (Collider)contact.FixtureB.Tag;
        contact.GetWorldManifold(out _, out var points);
        var point = points[0].ToEngine();
        var approach = (contact.FixtureB.Body.LinearVelocity - contact.FixtureA.Body.LinearVelocity).ToEngine();
        contacts.Add((first, new Collision(second, point, approach), hasBegun));
        contacts.Add((second, new Collision(first, point, -approach), hasBegun));
    }
}

/// <param name="RelativeVelocity">How the other body moved against one's own before the bounce.</param>
public readonly record struct Collision(Collider Other, Vector2 Point, Vector2 RelativeVelocity);

/// <summary>A component that hears the contacts of the colliders on its node.</summary>
public interface IContactListener
{
    void OnCollisionEnter(Collision collision) { }

    void OnTriggerEnter(Collider other) { }

    void OnTriggerExit(Collider other) { }
}
