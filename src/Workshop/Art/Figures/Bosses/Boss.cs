using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A giant about 400 high, named after its class. It looks left and has no skins.</summary>
public abstract class Boss(string rig = "Brute") : FigurePainter
{
    public sealed override IEnumerable<Figure> Figures() =>
    [
        new($"boss_{GetType().Name}", rig)
        {
            LooksLeft = true,
            // Its entrance shows it a third larger than this, but only for a moment and in motion: not worth twice the memory.
            Density = 1.7,
            // The other rigs are made for figures of half its size.
            Stride = rig == "Brute" ? 1 : 1.5,
            Joints = Joints,
            Gains = Gains,
            Parts = Parts,
        },
    ];

    protected abstract Parts Parts { get; }
    protected virtual string Joints => "";
    protected virtual string Gains => "";

    protected static Drawing Bulk(Shape shape, string colour, Drawing? pattern = null) => Part(shape, colour, pattern, shade: 12, rim: 5);

    protected static Drawing Arm(Shape path, string colour, double width = 44, Drawing? pattern = null) =>
        Part(path.Thick(width), colour, pattern, shade: 8);

    protected static Drawing Fist(double x, double y, string colour, double r = 28) => Part(Ellipse(x, y, r * 1.08, r), colour,
        Line(((Shape)"M-15 12V22M0 16V26M15 12V22").At(x, y, r / 28), OutlineOf(colour), 3.6, .7));

    protected static Drawing Boot(double x, string colour, Drawing? pattern = null) =>
        Part(Smooth("-52,-4 -46,-30 -22,-40! -20,-78! 28,-78! 32,-36 34,0! -10,3").At(x, 0), colour, pattern);
}
