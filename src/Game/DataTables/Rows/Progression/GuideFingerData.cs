namespace Quorvan;

/// <summary>A finger that points at a control.</summary>
public sealed class GuideFingerData : TableRow
{
    [Ref<GuideFingerData>, Optional] public readonly int SubFingerTID;  // the one that follows
    public readonly eGuideFinger Type;
    public readonly float Space;                                        // from the target
    public readonly bool IsShowBlackBackground;                         // darkens all but the mask around the target
    public readonly float MaskWidth;
    public readonly float MaskHeight;
    public readonly float FingerLatency;                                // seconds until it appears
    public readonly string ParentName = "";                             // the screen that the finger is placed under
    public readonly string TargetParentName = "";                       // the screen that holds the target
    public readonly string TargetPath = "";
}
