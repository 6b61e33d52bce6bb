/*
 * Strings a springy line between two draggable end handles and turns it into a bouncing edge. Sort
 * derives the joint targets, the collider and the colour from where the handles rest, while
 * UpdateLineLocation draws the line through where the bodies really are, so the edge stays
 * straight while the line swings. OnCreated has to fill m_parts before anything else runs, since
 * its first and last entries are taken as the handles. Start then sorts once and begins the rise,
 * which a call of EndRise cuts short.
 */
namespace Quorvan.Glorbrin;

/// <summary>
/// A thread of wool. Pinned at both ends and not too long, it is green and has a straight edge on which slimes bounce; its parts only
/// show the swing. One that is stretched too far wears thin.
/// </summary>
public sealed class Rope : Component, IContactListener
{
    private const float AppearSpeed = 2, NeighbourShare = 0.5f, PartsPerUnit = 0.5f, OverstretchedThickness = 0.45f;
    private const int MostInnerParts = 9999;

    private static readonly Vector2 AppearFrom = new(0, -7), AppearTo = new(0, -5);

    [Bind(From.Above)] private readonly Process process = null!;
    [Bind(From.Self)] private readonly LineView m_lineRenderer = null!;
    [Bind(From.Self)] private readonly EdgeCollider m_collider = null!;

    /// <summary>
    /// Kept in order along the line, with a RopePartHandle at each end. The casts in FirstHandle
    /// and LastHandle fail if anything else gets there.
    /// </summary>
    private readonly List<RopePart> m_parts = [];
    private bool isRising = true;

    /// <summary>How it rises into the field.</summary>
    public required Curve AnimationCurve { get; init; }

    public IReadOnlyList<RopePart> Parts => m_parts;
    public RopePart FirstPart => m_parts[0];
    public RopePart LastPart => m_parts[^1];
    public RopePartHandle FirstHandle => (RopePartHandle)FirstPart;
    public RopePartHandle LastHandle => (RopePartHandle)LastPart;

    /// <summary>Whether slimes bounce on it.</summary>
    public bool IsWorking => m_collider.IsEnabled;

    /// <summary>
    /// Measured between rest positions, so a pinned end that swings after a bounce does not change
    /// the length.
    /// </summary>
    public float GetLineLength() => Vector2.Distance(FirstHandle.RestPosition, LastHandle.RestPosition);

    public bool IsLength() => GetLineLength() <= ResourceManager.I.RopeMaxLength;

    /// <summary>Fits parts, edge and colour to where the ends are.</summary>
    public void Sort()
    {
        SortPartJoint();
        SortColliderLocation();
        RefreshWork();
    }

    public void SortPartJoint()
    {
        // Spreads the targets evenly: with five parts, the second gets 1/4 of the way and the last
        // 4/4. It needs at least two parts, as one would divide zero by zero.
        for (int i = 0; i < m_parts.Count; i++)
            m_parts[i].Joint.Target = Vector2.Lerp(FirstHandle.RestPosition, LastHandle.RestPosition, i / (m_parts.Count - 1f));
    }

    public void SortColliderLocation()
    {
        m_collider.From = Node.WorldToLocal(FirstHandle.RestPosition);
        m_collider.To = Node.WorldToLocal(LastHandle.RestPosition);
    }

    public void RefreshWork()
    {
        // The collider is set first because IsWorking reads it back for the sprite and the event
        // below. OnActiveRope is invoked on each call that finds the rope working, not only when
        // it starts to work.
        m_collider.IsEnabled = IsLength() && FirstHandle.Combine && LastHandle.Combine;
        m_lineRenderer.Sprite = ResourceManager.I.GetMaterial(IsWorking ? "LineGreen" : "LineRed");
        m_lineRenderer.Thickness = IsLength() ? 1 : OverstretchedThickness;
        if (IsWorking)
            GlorbrinHandler.I.OnActiveRope?.Invoke();
    }

    public void UpdateLineLocation()
    {
        m_lineRenderer.Points.Clear();
        foreach (var part in m_parts)
            m_lineRenderer.Points.Add(part.Node.LocalPosition);
    }

    public void SetLineAlpha(float alpha)
    {
        SetLineColor(m_lineRenderer.Color.WithAlpha(alpha));
        FirstHandle.Bead.Color = LastHandle.Bead.Color = Color.White.WithAlpha(alpha);
    }

    public void SetLineColor(Color color) => m_lineRenderer.Color = color;

    /// <summary>Puts it where it would rise to. A rope that went on rising would carry a grabbed end away.</summary>
    public void EndRise()
    {
        // Only the movement ends here; CoAppear goes on with the fade. RopePartHandle.Move calls
        // this before it places the end, because shifting this node afterwards would take the end
        // along.
        isRising = false;
        Node.LocalPosition = AppearTo;
    }

    /// <summary>Gives it as many parts as suit its length.</summary>
    public void ElasticPart()
    {
        // One inner part for every two units, rounded down, plus the two handles: a length of 5
        // gives 2 + 2 = 4 parts. The limit is applied before the cast, so a huge length cannot
        // overflow the int.
        int wanted = (int)Math.Min(GetLineLength() * PartsPerUnit, MostInnerParts) + 2;
        bool isChanged = m_parts.Count != wanted;
        // Takes the part just before the last handle each time, so both handles survive. The body
        // destroys its node before the loop step drops it from the list.
        for (; m_parts.Count > wanted; m_parts.RemoveAt(m_parts.Count - 2))
            m_parts[^2].Node.Destroy();
        while (m_parts.Count < wanted)
        {
            var part = Utility.CreateClone<RopePart>(ResourceManager.I.GetObject(nameof(RopePart)), Node)!;
            part.Node.SiblingIndex = LastPart.Node.SiblingIndex;
            // Inserting before the last entry keeps the handle at the end.
            m_parts.Insert(m_parts.Count - 1, part);
        }

        // The share of the way that belongs to each part depends on their number, so the targets
        // are worked out again after a change.
        Sort();
        if (isChanged)
            m_parts[^2].Node.Position = m_parts[^2].Joint.Target;
    }

    public void OnCollisionEnter(Collision collision)
    {
        if (Slime.Of(collision.Other) is not { } slime)
            return;

        // Looks for the nearest resting place rather than the nearest body, so a rope that is
        // still swinging is hit where its straight edge was struck.
        int hit = m_parts.Index().MinBy(part => Vector2.Distance(part.Item.Joint.Target, collision.Point)).Index;
        // The bounds keep a hit at an end inside the list: a hit on part 0 pushes only parts 0 and
        // 1, the latter with half the impulse.
        for (int i = Math.Max(hit - 1, 0); i <= Math.Min(hit + 1, m_parts.Count - 1); i++)
            m_parts[i].Rigid.AddImpulse(collision.RelativeVelocity * (i == hit ? 1 : NeighbourShare));
        slime.PlayAnimation("Rebound");
        SoundManager.I.Play("sfx_bounceOnTheRope");
    }

    protected override void OnCreated()
    {
        process.Ropes.Add(this);
        m_parts.AddRange(Node.GetAllBelow<RopePart>());
        // The handles need their rope before they can be dragged, since Move does nothing without
        // one.
        FirstHandle.Init(this);
        LastHandle.Init(this);
        Node.LocalPosition = AppearFrom;
        SetLineAlpha(0);
    }

    protected override void Start()
    {
        Sort();
        Run(CoAppear());
    }

    protected override void Animate() => UpdateLineLocation();

    protected override void OnDestroyed() => process.Ropes.Remove(this);

    private IEnumerator<Wait> CoAppear()
    {
        // At a speed of 2 the appearance takes half a second. The progress is capped at 1, so the
        // last step lands on full opacity.
        for (float progress = 0; progress < 1;)
        {
            yield return Wait.NextFrame;
            progress = Math.Min(1, progress + AppearSpeed * Clock.Delta);
            SetLineAlpha(progress);
            if (!isRising)
                continue;

            // A curve that overshoots is cut off at 1. The joint targets are world positions and
            // must follow the node, whereas the edge is stored in local space and moves with it.
            Node.LocalPosition = Vector2.Lerp(AppearFrom, AppearTo, Math.Min(1, AnimationCurve.Evaluate(progress)));
            SortPartJoint();
        }
    }
}
