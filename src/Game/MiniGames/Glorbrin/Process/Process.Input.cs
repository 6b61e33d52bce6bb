namespace Quorvan.Glorbrin;

// The pointer drags rope ends and fires cannons; the back key leads to the lobby.
public sealed partial class Process
{
    /// <summary>A rope end that lies nearer to a jar than the second takes the presses that are meant for the jar.</summary>
    private const float SnapDistance = 1, JarDistance = 1.5f;

    /// <summary>The margins of the view in which a rope end could not be taken up again: behind the bars and the shop.</summary>
    private static readonly Edges OutOfReach = new(0.2f, 1.4f, 0.2f, 3);

    [Bind(From.Self)] private readonly PhysicsWorld physics = null!;

    private RopePartHandle? m_ropeHandle;

    /// <summary>The nearest pin, free or not, if it is near enough; of equally near ones the first.</summary>
    public RopeHole? GetHoleNearHandle(RopePartHandle handle)
    {
        return RopeHoles.MinBy(DistanceTo) is { } nearest && DistanceTo(nearest) < SnapDistance ? nearest : null;

        float DistanceTo(RopeHole hole) => Vector2.Distance(hole.Node.Position, handle.Node.Position);
    }

    protected override void Update()
    {
        if (Input.IsPressed)
            Press(Input.Position);
        else if (Input.IsReleased)
            Drop();
        else if (Input.IsHeld)
            Drag(Input.Position);
        else if (Input.IsBackPressed && HighestStage > 0)
            GoBack();
    }

    private void Press(Vector2 point)
    {
        if (Pointer.Hit(point) is not null)
            return;

        foreach (var collider in physics.CollidersAt(point))
        {
            if (collider.Node.Get<RopePartHandle>() is { } handle)
            {
                m_ropeHandle = handle;
                handle.SetHole(null);
                return;
            }

            if (collider.Node.Get<SlimeCannon>() is { } cannon)
            {
                cannon.ThrowSlime();
                Handler.OnUseSlimeCannon?.Invoke();
                return;
            }
        }
    }

    private void Drag(Vector2 point)
    {
        if (!m_ropeHandle.IsAlive())
            return;

        m_ropeHandle.Move(point);
        LightPin(GetHoleNearHandle(m_ropeHandle));
    }

    private void Drop()
    {
        if (m_ropeHandle.IfAlive() is not { } handle)
            return;

        m_ropeHandle = null;
        LightPin(null);
        handle.SetHole(GetHoleNearHandle(handle));
        if (handle.Combine)
            return;

        var place = WithinReach(handle.Node.Position);
        foreach (var jar in SlimeCannons.Select(static cannon => cannon.Node.Position))
        {
            if (Vector2.Distance(jar, place) < JarDistance)
                place = BesideJar(jar, place);
        }

        handle.Move(place);
    }

    private static Vector2 WithinReach(Vector2 place)
    {
        var least = Camera.View.Min + new Vector2(OutOfReach.Left, OutOfReach.Bottom);
        var most = Camera.View.Max - new Vector2(OutOfReach.Right, OutOfReach.Top);
        return Vector2.Clamp(place, least, most);
    }

    /// <summary>On the side on which it lies, or on the other if the field ends there.</summary>
    private static Vector2 BesideJar(Vector2 jar, Vector2 place)
    {
        var aside = place == jar ? Vector2.UnitY : Vector2.Normalize(place - jar);
        var near = jar + aside * JarDistance;
        return near == WithinReach(near) ? near : jar - aside * JarDistance;
    }

    private void LightPin(RopeHole? lit) => RopeHoles.ForEach(hole => hole.SetGlow(hole == lit));

    private void GoBack()
    {
        Lobby();
        DeletePopup();
    }
}
