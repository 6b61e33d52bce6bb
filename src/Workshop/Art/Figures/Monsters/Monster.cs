namespace Quorvan.Workshop;

/// <summary>One of the king's household, about 180 high and named after its class. It looks left and is drawn once for each skin.</summary>
/// <param name="skins">"name:colour name:colour"</param>
public abstract class Monster(string rig, string skins) : FigurePainter
{
    public sealed override IEnumerable<Figure> Figures() =>
    [
        new($"monster_{GetType().Name}", rig)
        {
            LooksLeft = true,
            Scale = Scale,
            Joints = Joints,
            Gains = Gains,
            Skins = new(skins.Split(' ').Select(skin => skin.Split(':')).Select(skin => KeyValuePair.Create(skin[0], Draw(skin[1])))),
        },
    ];

    protected abstract string Joints { get; }
    protected virtual string Gains => "";
    protected virtual double Scale => .98;

    protected abstract Parts Draw(string colour);
}
