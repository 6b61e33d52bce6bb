/*
 * Layers the tracks' animations, in list order, into offsets from the rest pose and turns those
 * into one matrix per bone. WorkOut drives it: each track blends its offsets over those of the
 * tracks before it, then switches pictures and drawing order, and the bones are placed last.
 * Matrices, pictures and order live in buffers that WorkOut overwrites, so it must run before the
 * first reading and again once tracks have moved.
 */
namespace Quorvan.Engine;

/// <summary>
/// Where a figure's bones stand and what its slots wear, worked out from its tracks. Its results have y upward, like sprites.
/// </summary>
internal sealed class SkeletonPose(SkeletonData data)
{
    private static readonly Vector2 Upward = new(1, -1);

    private readonly Matrix3x2[] bones = new Matrix3x2[data.Joints.Length];
    private readonly int[] pictures = new int[data.Slots.Count];
    private readonly List<int> order = [];

    /// <summary>Slots from back to front.</summary>
    public List<int> Order => order;

    public int Picture(int slot) => pictures[slot];

    /// <summary>Takes the bone's own space, which begins at its joint, to the figure's.</summary>
    public ref readonly Matrix3x2 Bone(int bone) => ref bones[bone];

    /// <summary>Moves a picture, drawn where it lies at rest, with its bone.</summary>
    public Matrix3x2 Carry(int bone)
    {
        var matrix = bones[bone];
        // Shifts the joint to the origin before the bone turns and scales the picture. At rest
        // both shifts cancel: a joint at (10, -20) puts the bone at (10, 20), which leaves a
        // translation of (0, 0).
        matrix.Translation = Vector2.Transform(-data.Joints[bone] * Upward, matrix);
        return matrix;
    }

    public void WorkOut(List<SkeletonTrack> tracks)
    {
        Span<Offset> offsets = stackalloc Offset[bones.Length];
        offsets.Fill(Offset.None);
        WearRest();
        foreach (var track in tracks)
        {
            if (track.Layers.IsEmpty)
                continue;

            Blend(track, offsets);
            // Pictures and order cannot be blended, so the newest layer alone decides them,
            // whatever its weight.
            if (Shown(track, track.Layers[^1]) is { } animation)
                Switch(animation, track.Layers[^1].PoseTime);
        }

        // Place reads the parent's finished matrix, so a parent needs a lower index than its
        // children.
        for (int bone = 0; bone < bones.Length; bone++)
            bones[bone] = Place(bone, offsets[bone]);
    }

    /// <summary>
    /// On a track above 0 a rest animation counts as nothing, so the tracks below show through.
    /// </summary>
    private static SkeletonAnimation? Shown(SkeletonTrack track, in TrackEntry entry) =>
        entry.Animation is { IsRest: true } && track.Index > 0 ? null : entry.Animation;

    /// <summary>Keyed values are blended, not matrices, so that a turning limb keeps its length.</summary>
    private static void Blend(SkeletonTrack track, Span<Offset> offsets)
    {
        var layers = track.Layers;
        Span<Offset> below = stackalloc Offset[offsets.Length], incoming = stackalloc Offset[offsets.Length];
        offsets.CopyTo(below);
        Apply(track, layers[0], offsets);
        // Each layer starts from what lay below the track, not from the layer before it. With a
        // turn of 10 below, an empty first layer and a second one keying 30 at weight 0.25, the
        // result is 15.
        foreach (ref readonly var layer in layers[1..])
        {
            below.CopyTo(incoming);
            Apply(track, layer, incoming);
            for (int bone = 0; bone < offsets.Length; bone++)
                offsets[bone] = Offset.Lerp(offsets[bone], incoming[bone], layer.Weight);
        }
    }

    private static void Apply(SkeletonTrack track, in TrackEntry entry, Span<Offset> offsets)
    {
        if (Shown(track, entry) is not { } animation)
            return;

        // An overlay keeps the lower tracks' values wherever it has no curve; any other animation
        // hides them all.
        if (!animation.IsOverlay)
            offsets.Fill(Offset.None);

        float time = entry.PoseTime;
        foreach (var curve in animation.Curves)
        {
            ref var offset = ref offsets[curve.Bone];
            var value = curve.At(time);
            offset = curve.Channel switch
            {
                BoneChannel.Move => offset with { Move = value },
                BoneChannel.Rotate => offset with { Turn = value.X },
                _ => offset with { Scale = value },
            };
        }
    }

    private void WearRest()
    {
        for (int slot = 0; slot < pictures.Length; slot++)
            pictures[slot] = data.Slots[slot].IsHiddenAtRest ? Rig.NoPicture : Rig.RestPicture;
        order.Clear();
        order.AddRange(data.Order.AsSpan());
    }

    private void Switch(SkeletonAnimation animation, float time)
    {
        if (!animation.IsOverlay)
            WearRest();

        foreach (var switches in animation.Pictures)
            pictures[switches.Slot] = switches.At(time, animation.IsLoop ? switches.Keys[^1].Value : pictures[switches.Slot]);

        foreach (var lift in animation.Lifts)
        {
            int neighbour = lift.At(time, -1);
            // The neighbour is checked first, so that a slot is not removed without a place to
            // return to, and its index is taken after the removal has shifted the list. Lifting 0
            // over 2 in [0, 1, 2, 3] gives [1, 2, 0, 3].
            if (order.Contains(neighbour) && order.Remove(lift.Slot))
                order.Insert(order.IndexOf(neighbour) + 1, lift.Slot);
        }
    }

    private Matrix3x2 Place(int bone, Offset offset)
    {
        int parent = data.Rig.Bones[bone].Parent;
        float gain = data.Gains[bone];
        // With y upward a negative angle is clockwise, so a positive Turn is clockwise while gain
        // and Facing are positive.
        var (sin, cos) = offset.Turn == 0 ? (0, 1) : MathF.SinCos(float.DegreesToRadians(-offset.Turn * gain * data.Facing));
        var move = offset.Move * new Vector2(data.Facing, 1) * (data.Stride * gain);
        var at = (data.Joints[bone] - (parent < 0 ? default : data.Joints[parent]) + move) * Upward;
        var local = new Matrix3x2(cos * offset.Scale.X, sin * offset.Scale.X, -sin * offset.Scale.Y, cos * offset.Scale.Y, at.X, at.Y);
        return parent < 0 ? local : local * bones[parent];
    }

    private readonly record struct Offset(Vector2 Move, float Turn, Vector2 Scale)
    {
        /// <summary>
        /// A default Offset would not do, as its zero scale collapses the bone.
        /// </summary>
        public static readonly Offset None = new(default, 0, Vector2.One);

        /// <summary>
        /// Turns mix as plain numbers, not by the shorter way round: halfway from 350 to 10 is 180.
        /// </summary>
        public static Offset Lerp(Offset a, Offset b, float t) =>
            new(Vector2.Lerp(a.Move, b.Move, t), float.Lerp(a.Turn, b.Turn, t), Vector2.Lerp(a.Scale, b.Scale, t));
    }
}
