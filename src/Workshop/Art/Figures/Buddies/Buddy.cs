namespace Quorvan.Workshop;

/// <summary>A friend of the hero. It looks right, keeps up with his run, and wears one skin, named after it.</summary>
public abstract class Buddy(int tid, string name, string rig) : FigurePainter
{
    public sealed override IEnumerable<Figure> Figures() =>
    [
        new($"buddy_{name}", rig)
        {
            Scale = Scale,
            Density = 2,
            Joints = Joints,
            Gains = Gains,
            Plays = rig == "Flutter" ? "" : "move:run",
            Skins = { [name.ToLowerInvariant()] = Parts },
            Portrait = new($"icon_buddy_{tid}", "Buddies", PortraitSlots),
        },
    ];

    protected abstract string Joints { get; }
    protected abstract Parts Parts { get; }
    protected virtual double Scale => .9;
    protected virtual string Gains => "";

    /// <summary>What its icon shows; all of it unless named.</summary>
    protected virtual string? PortraitSlots => null;
}
