/*
 * Shows a drag as a finger that glides along a way worked out anew each frame. TryGuideDrag picks
 * the way by the data's type, and SetTargetToDrag gives a fixed one; both go through GuideDrag,
 * which rewinds the pointing tween and runs CoDrag. Press hides the finger through PauseDrag
 * unless NoHideDrag is set, and Release starts the glide again. SetDragToTarget returns to
 * pointing.
 */
namespace Quorvan;

// The finger as a hint to drag: it glides from one place to another and fades, once a second.
public sealed partial class UIGuideFinger
{
    public const float FADE_SCALE = 2, GUIDE_DRAG_DURATION = 1;

    /// <summary>
    /// A function and not two points, so that ends which move or vanish are noticed at each call.
    /// </summary>
    private Func<(Vector2 From, Vector2 To)?>? dragWay;

    public bool IsDragGuide { get; private set; }

    /// <summary>The drag that is shown, as long as both of its ends exist.</summary>
    public (Vector2 From, Vector2 To)? DragWay => IsDragGuide ? dragWay?.Invoke() : null;

    /// <summary>Says "scroll" instead of pointing, for a target that is out of view.</summary>
    public void SetTargetToDrag()
    {
        // A repeated call leaves the running glide alone instead of starting it over.
        if (IsDragGuide)
            return;

        float y = Root.Position.Y;
        GuideDrag(() => (new Vector2(0, y + Root.Size.Y / 2 / Sprite.UnitsPerWorldUnit), new Vector2(0, y)));
    }

    public void SetDragToTarget()
    {
        RefreshPositionToTarget();
        // The glide may have left the finger half faded. An alpha of exactly 0 is kept.
        if (FingerImage.Alpha != 0)
            FingerImage.Alpha = 1;
        if (!IsDragGuide)
            return;

        IsDragGuide = false;
        // IsDragGuide is false by now, so this brings the rings back if the finger is showing.
        ActiveFinger(FingerImage.Node.IsActive);
        FingerMoveTween.Play();
        StopRoutines();
    }

    /// <summary>False for a finger that points.</summary>
    private bool TryGuideDrag()
    {
        switch (Data.Type)
        {
            case eGuideFinger.MinigameRope:
                GuideDrag(() => WayBetween(ContentObserver.I.MinigameRopeHandle, ContentObserver.I.MinigameHole));
                break;
            case eGuideFinger.FairyEquip:
                GuideDrag(FairyFarm.I.Controller?.GetFirstFairy()?.Node, UI.Get(Data.TargetParentName, Data.TargetPath));
                break;
            case eGuideFinger.FairyMerge when FairyFarm.I.Controller?.GetSameLevelFairies(forAutoMerge: false) is [var first, var second]:
                GuideDrag(first.Node, second.Node);
                break;
            // Reached when there is no pair to merge. It starts no drag, so Init goes on to Point
            // with the substitute data.
            case eGuideFinger.FairyMerge:
                Data = DataTable.I.GetGuideFingerData(Data.SubFingerTID)!;
                break;
        }

        return IsDragGuide;
    }

    /// <summary>
    /// Null as soon as either end is missing or gone, which ends the loop in CoDrag.
    /// </summary>
    private static (Vector2, Vector2)? WayBetween(Node? start, Node? end) =>
        start.IsAlive() && end.IsAlive() ? (start.WorldRect.Center, end.WorldRect.Center) : null;

    private void GuideDrag(Node? start, Node? end) => GuideDrag(() => WayBetween(start, end));

    private void GuideDrag(Func<(Vector2, Vector2)?> way)
    {
        // Set before StartDrag: ActiveFinger reads it to keep the rings off, and CoDrag would end
        // at once without it.
        IsDragGuide = true;
        dragWay = way;
        FingerMoveTween.Rewind();
        StartDrag();
    }

    private void StartDrag()
    {
        ActiveFinger(true);
        Run(CoDrag());
    }

    private void PauseDrag()
    {
        StopRoutines();
        ActiveFinger(false);
    }

    private IEnumerator<Wait> CoDrag()
    {
        for (float time = 0; DragWay is var (from, to);)
        {
            FingerPosition.Position = Vector2.Lerp(from, to, time);
            // With FADE_SCALE at 2 the finger is opaque for the first half and then fades: at 0.75
            // its alpha is 0.5.
            FingerImage.Alpha = Math.Min(1, (1 - time) * FADE_SCALE);
            yield return Wait.NextFrame;
            // The time doubles as the share of the way, which holds because GUIDE_DRAG_DURATION is
            // 1. At the end it restarts from 0.
            time = time + Clock.RealDelta < GUIDE_DRAG_DURATION ? time + Clock.RealDelta : 0;
        }
    }
}
