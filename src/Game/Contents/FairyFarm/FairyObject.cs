/*
 * Runs one fairy as a small state machine that Update drives in real time. She alternates between
 * Idle and Move on one countdown, while a second one times her flourishes; SetState is where each
 * state gets its timer and animation. Bounce hands her to a routine that glides her to a spot and
 * ends in Idle, and Pick lasts until a caller changes the state. In UI mode Update does nothing,
 * so she only plays her idle animation.
 */
namespace Quorvan;

public enum eFairyState { Idle, Move, Bounce, Pick }

/// <summary>A fairy who idles and strolls on the field, or a copy of one that only stands in a popup.</summary>
public sealed class FairyObject : FarmObject
{
    private const float Tiny = 0.00001f;

    /// <summary>
    /// The walk's velocity per second: a FairyMoveDistance of 20 with a FairyMoveTime of 3 carries
    /// her about 60 units.
    /// </summary>
    private Vector2 GoalDirect;

    /// <summary>The seconds until her next flourish.</summary>
    private float IdleWaitTime;

    public FairyData Data { get; private set; } = null!;
    public int Level => Data.TID;
    public bool IsUIMode { get; private set; }
    public eFairyState State { get; private set; }

    /// <summary>She can be picked up, and another can be dropped on her.</summary>
    public bool IsReachable => !IsUIMode && State is (eFairyState.Idle or eFairyState.Move);

    /// <summary>
    /// A point at the very centre has no direction, and normalising it would give NaN; she then
    /// walks on the spot.
    /// </summary>
    public static Vector2 RandomDirection() => Chance.InUnitDisc is var point && point.Length() > Tiny ? Vector2.Normalize(point) : default;

    public void Init(FairyData data)
    {
        Data = data;
        SetState(eFairyState.Idle);
    }

    public void InitUIMode()
    {
        IsUIMode = true;
        Node.LocalPosition = Vector2.Zero;
        SetState(eFairyState.Idle);
    }

    /// <param name="isSub">Idle begins with a flourish, and a bounce has its own animation.</param>
    public void SetState(eFairyState state, bool isSub = false)
    {
        var look = FairyGraphics.I;
        State = state;
        switch (state)
        {
            case eFairyState.Idle when isSub:
                IdleWaitTime = Chance.Range(look.FairyIdle2Time.X, look.FairyIdle2Time.Y);
                Anim.Play(0, "idle_2");
                Anim.Queue(0, "idle_1", loop: true);
                break;
            case eFairyState.Idle:
                MoveWaitTime = Chance.Range(look.FairyWaitTime.X, look.FairyWaitTime.Y);
                Anim.Play(0, "idle_1", loop: true);
                break;
            case eFairyState.Move:
                MoveWaitTime = look.FairyMoveTime;
                GoalDirect = RandomDirection() * look.FairyMoveDistance;
                Anim.Play(0, "move", loop: true);
                break;
            // A bounce without isSub matches no case, so the state changes while the current
            // animation plays on.
            case eFairyState.Bounce when isSub:
                Anim.Play(0, "bounce", loop: true);
                break;
            case eFairyState.Pick:
                // A line-up that is under way would pull her out of the player's hand.
                Tweens.Stop(Node);
                Anim.Play(0, "pick", loop: true);
                FairyFarm.I.UIFairy?.ShowFairyInfo(this, eFairyHeadUp.Pick);
                break;
        }
    }

    /// <summary>Glides to a spot of the field and idles there.</summary>
    public void Bounce(Vector2 spot, bool withAnim)
    {
        if (Vector2.Distance(Node.LocalPosition, spot) < Tiny || !IsActive)
            return;

        StopRoutines();
        Run(CoBounce(spot, withAnim));
    }

    public void Drag(Vector2 worldPoint) => Node.Position = worldPoint;

    protected override void OnEnabled() => SetState(eFairyState.Idle);

    protected override void Update()
    {
        if (IsUIMode)
            return;

        MoveWaitTime -= Clock.RealDelta;
        if (State == eFairyState.Move)
            Walk();
        else if (State == eFairyState.Idle)
            Idle();
    }

    private void Walk()
    {
        Node.LocalPosition += GoalDirect * Clock.RealDelta;
        FairyFarm.I.Controller?.Place(this, isFindNewPos: false, withBounce: false);
        // State is tested again so that a change made during Place is not overwritten with Idle.
        if (MoveWaitTime <= 0 && State == eFairyState.Move)
            SetState(eFairyState.Idle);
    }

    private void Idle()
    {
        IdleWaitTime -= Clock.RealDelta;
        if (MoveWaitTime <= 0 && FairyFarm.I.MovableFairy)
            SetState(eFairyState.Move);
        // If both waits end in one frame, this overrides the Move just set, and the next walk
        // comes FairyMoveTime later.
        if (IdleWaitTime < 0)
            SetState(eFairyState.Idle, isSub: true);
    }

    private IEnumerator<Wait> CoBounce(Vector2 spot, bool withAnim)
    {
        SetState(eFairyState.Bounce, withAnim);
        while (Vector2.Distance(Node.LocalPosition, spot) > GlobalGraphics.I.RectTransformMinDistance)
        {
            // Each frame covers a share of what is left: at a lerp of 10 and 0.02 seconds, 100
            // units become 80, then 64. The cap of 1 keeps a long frame from overshooting, and the
            // loop ends by distance because the steps keep shrinking.
            Node.LocalPosition = Vector2.Lerp(Node.LocalPosition, spot, Math.Min(FairyGraphics.I.ObjectBounceLerp * Clock.RealDelta, 1));
            yield return Wait.NextFrame;
        }

        Node.LocalPosition = spot;
        SetState(eFairyState.Idle);
    }
}
