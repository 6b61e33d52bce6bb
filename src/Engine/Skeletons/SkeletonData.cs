using System.Text;

namespace Quorvan.Engine;

/// <summary>A figure: the joints and pictures that it brings to its rig.</summary>
public sealed class SkeletonData : IAsset<SkeletonData>
{
    public const string DefaultSkin = "default", KeyEnding = "_SkeletonData";

    private readonly Dictionary<string, SkeletonAnimation> animations = [];
    private readonly List<string> skins = [];
    private readonly List<Sprite?[,]> wardrobes = [];

    /// <param name="findSprite">By atlas and name.</param>
    /// <exception cref="LayoutException">The text has a mistake.</exception>
    public SkeletonData(string key, string text, Func<string, Rig> findRig, Func<string, string, Sprite?> findSprite)
    {
        Key = key;
        RigLine.ReadAll(text, key, line =>
        {
            if (line.Word(0) == "rig")
                Begin(findRig(line.Word(1)), line);
            else
                Read(line, findSprite);
        });
        if (skins.Count == 0)
            AddSkin(DefaultSkin);
    }

    public static string Kind => "skeleton";

    public string Key { get; }
    public Rig Rig { get; private set; } = null!;

    /// <summary>1 if it looks right, -1 if left. Pictures are never mirrored for this: their light comes from the upper left.</summary>
    public int Facing { get; private set; }

    /// <summary>How much larger than drawn it stands on the battlefield. Every view applies this by itself.</summary>
    public float Scale { get; private set; }

    /// <summary>The first is <see cref="DefaultSkin"/>.</summary>
    public IReadOnlyList<string> Skins => skins;

    public IEnumerable<string> AnimationNames => animations.Keys;

    /// <summary>World units a second at which the feet of "move" hold on the ground; 0 if it does not walk.</summary>
    public float WalkSpeed => (FindAnimation("move")?.Ground ?? 0) * Stride * Scale / Sprite.UnitsPerWorldUnit;

    /// <summary>The factor on all moves, for a figure much smaller than its family.</summary>
    internal float Stride { get; private set; }

    internal Vector2[] Joints { get; private set; } = [];

    /// <summary>Per bone, the factor on moves and turns; below 1 for stiff parts.</summary>
    internal float[] Gains { get; private set; } = [];

    /// <summary>The rig's slots, then the figure's own.</summary>
    internal List<RigSlot> Slots { get; } = [];

    /// <summary>Slots from back to front.</summary>
    internal int[] Order { get; private set; } = [];

    public static SkeletonData Read(string key, byte[] bytes) =>
        new(key, Encoding.UTF8.GetString(bytes), AssetLibrary.Current.Get<Rig>, Sprites.Find);

    public static SkeletonData Parse(string key) =>
        AssetLibrary.Current.Find<SkeletonData>(key) ?? throw new FormatException($"there is no skeleton '{key}'");

    public SkeletonAnimation? FindAnimation(string name) => animations.GetValueOrDefault(name);

    public bool HasAnimation(string name) => animations.ContainsKey(name);

    /// <summary>In seconds; 0 if there is none of that name.</summary>
    public float DurationOf(string animation) => FindAnimation(animation)?.Duration ?? 0;

    public bool HasBone(string name) => FindBone(name) >= 0;

    internal int FindBone(string name)
    {
        int index = Joints.Length - 1;
        while (index >= 0 && Rig.Bones[index].Name != name)
            index--;
        return index;
    }

    internal int FindSkin(string name) => skins.IndexOf(name);

    /// <summary>A slot that the skin leaves out is the default skin's; a picture that the slot lacks is the one it wears at rest.</summary>
    internal Sprite? Picture(int skin, int slot, int picture)
    {
        var wardrobe = wardrobes[wardrobes[skin][slot, Rig.RestPicture] is null ? 0 : skin];
        return picture == Rig.NoPicture ? null : wardrobe[slot, picture] ?? wardrobe[slot, Rig.RestPicture];
    }

    private void Begin(Rig rig, RigLine line)
    {
        Rig = rig;
        Facing = line.TakeFlag("left") ? -1 : 1;
        Scale = line.TakeNumber("scale", 1);
        Stride = line.TakeNumber("stride", 1);
        Joints = [.. rig.Bones.Select(bone => bone.Joint * new Vector2(Facing, 1))];
        Gains = [.. rig.Bones.Select(_ => 1f)];
        Slots.AddRange(rig.Slots);
        Order = [.. Enumerable.Range(0, Slots.Count)];
        foreach (var animation in rig.Animations)
            animations[animation.Name] = animation;
    }

    private void Read(RigLine line, Func<string, string, Sprite?> findSprite)
    {
        switch (line.Word(0))
        {
            case "joint": Joints[Rig.Bone(line.Word(1))] = RigLine.Point(line.Word(2)); break;
            case "gain": Gains[Rig.Bone(line.Word(1))] = RigLine.Number(line.Word(2)); break;
            case "order": Order = [.. line.From(1).Select(Slot)]; break;
            case "slot": Slots.Add(new RigSlot(line.Word(1), Rig.Bone(line.Word(2)), IsHiddenAtRest: false, Matrix3x2.Identity)); break;
            case "play": animations[line.Word(1)] = Rig.Animation(line.Word(2)); break;
            case "skin": AddSkin(line.Word(1)); break;
            case "picture": AddPicture(Slot(line.Word(1)), line.Word(2), findSprite(line.Word(3), line.Word(4))); break;
            default: throw new FormatException($"'{line.Word(0)}' means nothing here");
        }
    }

    private int Slot(string name) =>
        Slots.FindIndex(slot => slot.Name == name) is >= 0 and int index ? index
            : throw new FormatException($"{Rig.Name} has no slot '{name}'");

    private void AddSkin(string name)
    {
        skins.Add(name);
        wardrobes.Add(new Sprite?[Slots.Count, Rig.PictureNames.Count]);
    }

    private void AddPicture(int slot, string name, Sprite? sprite)
    {
        for (int picture = 0; picture < Rig.PictureNames.Count; picture++)
        {
            if (Rig.PictureNames[picture] == name)
                wardrobes[^1][slot, picture] = sprite;
        }
    }
}
