namespace Quorvan.Engine;

/// <summary>Keeps its node on the joint of a figure's bone. Without such a bone the node stays where it is.</summary>
[FrameOrder(FrameTurn.Followers)]
public sealed class BoneFollower : Component
{
    /// <summary>The nearest view above the node unless named.</summary>
    public SkeletonView? View { get; set; }

    public string Bone { get; set; } = "root";

    public bool FollowsRotation { get; set; }

    /// <summary>Catches up at once instead of at the end of the frame.</summary>
    public void Follow()
    {
        View ??= Node.Parent?.GetAbove<SkeletonView>();
        if (View.IfAlive()?.BoneToWorld(Bone) is not { } bone)
            return;

        Node.Position = bone.Translation;
        if (FollowsRotation)
            Node.Rotation = float.RadiansToDegrees(MathF.Atan2(-bone.M21, bone.M22));
    }

    protected override void Animate() => Follow();
}
