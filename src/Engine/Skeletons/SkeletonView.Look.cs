namespace Quorvan.Engine;

// How the figure looks: skin, colours, attached pictures, and all that needs its pose.
public sealed partial class SkeletonView
{
    private readonly Dictionary<string, Sprite> attached = [];
    private SkeletonPose? pose;
    private bool isPoseStale;
    private int skin;
    private string? startingSkin;

    /// <summary>Multiplies its colours.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Lifts its dark parts towards this colour; black changes nothing.</summary>
    public Color Glow { get; set; }

    /// <summary>From 0 to 1, where it is a white shape.</summary>
    public float White { get; set; }

    public float Grey { get; set; }

    /// <summary>One of <see cref="SkeletonData.Skins"/>. An unknown name is logged and changes nothing.</summary>
    public string Skin
    {
        get => Data?.Skins[skin] ?? SkeletonData.DefaultSkin;
        set
        {
            if (!isReady)
                startingSkin = value;
            else if (Data?.FindSkin(value) is >= 0 and int index)
                skin = index;
            else
                Log.Error($"{Data?.Key ?? "A view without data"} has no skin '{value}'.", Node);
        }
    }

    /// <summary>The box around its pictures as they stand now, in world units.</summary>
    public Rect Bounds => BoundsOf(null) ?? Rect.Around(Node.Position, default);

    private Matrix3x2 ToNode =>
        Matrix3x2.CreateScale((Data?.Scale ?? 1) / (Node.GetAbove<Canvas>() is null ? Sprite.UnitsPerWorldUnit : 1));

    /// <summary>
    /// Shows a foreign picture in a slot, attached at the slot's grip; null gives the slot its own again. It outlasts a change of data.
    /// </summary>
    public void AttachPicture(string slot, Sprite? picture)
    {
        if (picture is null)
            attached.Remove(slot);
        else
            attached[slot] = picture;
    }

    /// <summary>Takes the bone's own space, in drawing units from its joint, to the world; null if there is no such bone.</summary>
    public Matrix3x2? BoneToWorld(string bone) =>
        Data?.FindBone(bone) is >= 0 and int index ? CurrentPose()!.Bone(index) * ToNode * Node.ToWorld : null;

    /// <summary>The box around what one slot shows, or all of them, in world units; null if that is nothing.</summary>
    public Rect? BoundsOf(string? slot)
    {
        var toWorld = ToNode * Node.ToWorld;
        Rect? bounds = null;
        foreach (int index in CurrentPose()?.Order ?? [])
        {
            if ((slot is null || Data!.Slots[index].Name == slot) && PictureOf(index, out var place) is { } sprite
                && sprite.Bounds.Transformed(place * toWorld) is var box)
                bounds = bounds?.Union(box) ?? box;
        }

        return bounds;
    }

    public override void Draw(ISurface surface, in DrawState state)
    {
        if (CurrentPose() is not { } posed)
            return;

        var paint = new Paint(Color.WithAlpha(Color.A * state.Alpha), Grey, White, Glow);
        var toWorld = Matrix3x2.CreateScale(Data!.Scale * state.UnitScale) * Node.ToWorld;
        foreach (int slot in posed.Order)
        {
            if (PictureOf(slot, out var place) is { } sprite)
                surface.Draw(sprite, place * toWorld, paint);
        }
    }

    private SkeletonPose? CurrentPose()
    {
        if (isPoseStale)
            pose?.WorkOut(tracks);
        isPoseStale = false;
        return pose;
    }

    private Sprite? PictureOf(int index, out Matrix3x2 place)
    {
        var slot = Data!.Slots[index];
        if (attached.Count > 0 && attached.TryGetValue(slot.Name, out var foreign))
        {
            place = slot.Grip * pose!.Bone(slot.Bone);
            return foreign;
        }

        place = pose!.Carry(slot.Bone);
        return Data.Picture(skin, index, pose.Picture(index));
    }
}
