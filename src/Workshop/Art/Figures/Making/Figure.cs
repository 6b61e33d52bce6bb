using System.Text;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A figure as it is drawn: around the point between its feet, cut into parts for the bones of a rig.</summary>
/// <param name="Name">Its key without "_SkeletonData", and the name of its atlas.</param>
/// <param name="Rig">A file of content/rigs.</param>
public sealed record Figure(string Name, string Rig)
{
    private const double SoftDensity = .5;

    public bool LooksLeft { get; init; }

    /// <summary>How much larger than drawn it stands on the battlefield.</summary>
    public double Scale { get; init; } = 1;

    /// <summary>Pixels to a drawing unit: the largest scale at which it is shown.</summary>
    public double Density { get; init; } = 1.5;

    /// <summary>The factor on all moves, for a figure much smaller or larger than its family.</summary>
    public double Stride { get; init; } = 1;

    /// <summary>"bone:x,y ...", points of this drawing; the other bones keep the rig's.</summary>
    public string Joints { get; init; } = "";

    /// <summary>"bone:factor ..." on moves and turns, below 1 for stiff parts.</summary>
    public string Gains { get; init; } = "";

    /// <summary>"name:animation ...": plays another animation of the rig under this name.</summary>
    public string Plays { get; init; } = "";

    /// <summary>The first is also worn as the default skin, and fills the slots that the others leave out.</summary>
    public OrderedDictionary<string, Parts> Skins { get; init; } = [];

    /// <summary>For a figure without skins.</summary>
    public Parts Parts { get => Skins.GetAt(0).Value; init => Skins[SkeletonData.DefaultSkin] = value; }

    /// <summary>Figures that name the same sheet are loaded together, and keep the parts they have in common once.</summary>
    public string? Sheet { get; init; }

    public Portrait? Portrait { get; init; }

    /// <summary>It stands still, without shadow and glow: for icons and scenes. With slots given ("a b c"), only those.</summary>
    public Drawing AtRest(string? slots = null) =>
        Each(Parts.Where(part => slots?.Split(' ').Contains(SlotOf(part.Key)) ?? !IsSoft(part.Key)), part => part.Value[Moods.Normal]);

    public IEnumerable<Picture> Pictures()
    {
        for (int skin = 0; skin < Skins.Count; skin++)
        {
            foreach (var (slot, mood, drawing) in Worn(skin))
                yield return new(Name, SpriteName(skin, slot, mood), drawing) { Density = DensityOf(slot), Sheet = Sheet };
        }

        if (Portrait is var (icon, sheet, slots, density))
            yield return Picture.Icon(icon, AtRest(slots).FittedTo(Area.Centred(104))) with { Density = density, Sheet = sheet };
    }

    /// <summary>The text that <see cref="SkeletonData"/> reads.</summary>
    public string Describe()
    {
        var text = new StringBuilder($"rig {Rig} scale={Scale} stride={Stride}{(LooksLeft ? " left" : "")}\n");
        var order = Order();
        Write("joint", Joints.Split());
        Write("gain", Gains.Split());
        Write("play", Plays.Split());
        Write("slot", order.Where(slot => slot.Contains(':')));
        text.Append($"order {string.Join(' ', order.Select(SlotOf))}\n");

        WriteSkin(SkeletonData.DefaultSkin, 0);
        foreach (var (index, name) in Skins.Keys.Index().Where(skin => skin.Item != SkeletonData.DefaultSkin))
            WriteSkin(name, index);
        return text.ToString();

        void Write(string kind, IEnumerable<string> pairs) =>
            text.AppendJoin("", pairs.Where(pair => pair != "").Select(pair => $"{kind} {pair.Replace(':', ' ')}\n"));

        void WriteSkin(string name, int skin)
        {
            text.Append($"skin {name}\n");
            foreach (var (slot, mood, _) in Worn(skin))
                text.Append($"picture {slot} {mood} {Name} {SpriteName(skin, slot, mood)}\n");
        }
    }

    private static string SlotOf(string key) => key.Split(':')[0];

    private static bool IsSoft(string key) => SlotOf(key) is "shadow" or "glow";

    private static string SpriteName(int skin, string slot, string mood) => $"{slot}.{mood}.{skin}";

    private double DensityOf(string slot) => IsSoft(slot) ? SoftDensity : Density;

    private IEnumerable<(string Slot, string Mood, Drawing Drawing)> Worn(int skin) =>
        Skins.GetAt(skin).Value.SelectMany(part => part.Value.Select(mood => (SlotOf(part.Key), mood.Key, mood.Value)));

    /// <summary>A slot that only a later skin has lies above the one written before it there.</summary>
    private List<string> Order()
    {
        List<string> order = [];
        foreach (var parts in Skins.Values)
        {
            int next = 0;
            foreach (string slot in parts.Keys)
            {
                if (!order.Contains(slot))
                    order.Insert(next, slot);
                next = order.IndexOf(slot) + 1;
            }
        }

        return order;
    }
}

/// <summary>A figure's icon in the atlas "Main".</summary>
/// <param name="Sheet">Shared with the portraits that are listed beside it.</param>
/// <param name="Slots">What of it is shown, as "a b c"; without them, all.</param>
public sealed record Portrait(string Icon, string Sheet, string? Slots = null, double Density = 1.5);
