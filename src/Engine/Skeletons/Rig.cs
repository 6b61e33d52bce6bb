using System.Text;

namespace Quorvan.Engine;

/// <summary>
/// A skeleton with its animations, shared by a family of figures. It is written for a figure that looks right, in drawing
/// units from the point between the feet, with y downward and angles clockwise, as the pictures are drawn.
/// </summary>
public sealed class Rig : IAsset<Rig>
{
    internal const int NoPicture = -1, RestPicture = 0;

    private readonly List<RigBone> bones = [];
    private readonly List<RigSlot> slots = [];
    private readonly List<SkeletonAnimation> animations = [];
    private readonly List<string> pictureNames = ["normal"];

    /// <exception cref="LayoutException">The text has a mistake.</exception>
    public Rig(string name, string text, string file)
    {
        Name = name;
        RigLine.ReadAll(text, file, Read);
    }

    public static string Kind => "rig";

    public string Name { get; }

    /// <summary>Parents come first.</summary>
    public IReadOnlyList<RigBone> Bones => bones;

    /// <summary>From back to front.</summary>
    public IReadOnlyList<RigSlot> Slots => slots;

    public IReadOnlyList<SkeletonAnimation> Animations => animations;

    /// <summary>Every picture that an animation asks a slot to show; the first is worn at rest.</summary>
    public IReadOnlyList<string> PictureNames => pictureNames;

    public static Rig Read(string key, byte[] bytes) => new(key, Encoding.UTF8.GetString(bytes), key);

    internal int Bone(string name) => Known(bones.FindIndex(bone => bone.Name == name), "bone", name);

    internal int Slot(string name) => Known(slots.FindIndex(slot => slot.Name == name), "slot", name);

    internal SkeletonAnimation Animation(string name) =>
        animations[Known(animations.FindIndex(one => one.Name == name), "animation", name)];

    internal int AddPicture(string name)
    {
        if (!pictureNames.Contains(name))
            pictureNames.Add(name);
        return pictureNames.IndexOf(name);
    }

    private int Known(int index, string kind, string name) =>
        index >= 0 ? index : throw new FormatException($"{Name} has no {kind} '{name}'");

    private void Read(RigLine line)
    {
        if (line.IsIndented)
        {
            (animations.LastOrDefault() ?? throw new FormatException("keys belong below an animation")).Read(line, this);
            return;
        }

        switch (line.Word(0))
        {
            case "bone":
                bones.Add(new RigBone(line.Word(1), line.Take("on") is { } parent ? Bone(parent) : -1, line.TakePoint("at")));
                break;
            case "slot":
                slots.Add(new RigSlot(line.Word(1), Bone(line.Take("on") ?? line.Word(1)), line.TakeFlag("hidden"), TakeGrip(line)));
                break;
            case "animation" when animations.Exists(other => other.Name == line.Word(1)):
                throw new FormatException($"there are two animations '{line.Word(1)}'");
            case "animation":
                animations.Add(new SkeletonAnimation(line));
                break;
            default:
                throw new FormatException($"'{line.Word(0)}' is neither bone, slot nor animation");
        }

        line.ExpectEnd(line.Word(0) == "animation" ? 3 : 2);
    }

    private static Matrix3x2 TakeGrip(RigLine line) =>
        Matrix3x2.CreateTranslation(line.TakePoint("grip") * new Vector2(-1, 1))
        * Matrix3x2.CreateScale(line.TakeNumber("scale", 1))
        * Matrix3x2.CreateRotation(float.DegreesToRadians(-line.TakeNumber("turn", 0)));
}

/// <param name="Parent">-1 for the root.</param>
/// <param name="Joint">Where it turns, in the drawing; not relative to its parent.</param>
public sealed record RigBone(string Name, int Parent, Vector2 Joint);

/// <summary>A place on a bone that wears one picture at a time.</summary>
/// <param name="Grip">Lays a foreign picture, such as a weapon's icon, onto the bone's joint.</param>
public sealed record RigSlot(string Name, int Bone, bool IsHiddenAtRest, Matrix3x2 Grip);
