namespace Quorvan.Engine;

// How particles look and move. Lengths are drawing units, so an effect has the same size on the battlefield and under a canvas.
// A pair of numbers is the range from which each particle draws its own; curves run over a particle's life.
public sealed partial class Particles
{
    private static readonly Curve FadeAtTheEnd = Curve.Parse("0.65:1,1:0");
    private static readonly Color[] Untinted = [Engine.Color.White];

    /// <summary>The particles take these in turn.</summary>
    public Sprite[] Sprites { get; set; } = [];

    public Sprite Sprite { set => Sprites = [value]; }

    /// <summary>Width and height of the box in which particles are born.</summary>
    public Vector2 Area { get; set; }

    /// <summary>Directions in degrees, 0 to the right and 90 up.</summary>
    public Vector2 Angle { get; set; } = new(0, 360);

    /// <summary>A burst is laid out in equal steps, over the angle and over the width of the area.</summary>
    public bool Even { get; set; }

    /// <summary>How far along its direction a particle is born.</summary>
    public Vector2 Radius { get; set; }

    public Vector2 Speed { get; set; }

    /// <summary>Slows particles down; they come to rest after speed / drag.</summary>
    public float Drag { get; set; }

    /// <summary>Pulls downward; negative rises.</summary>
    public float Gravity { get; set; }

    /// <summary>Falling particles come to lie at this height.</summary>
    public float Floor { get; set; } = float.NegativeInfinity;

    /// <summary>Degrees a second by which a particle's direction turns around its birthplace.</summary>
    public float Orbit { get; set; }

    /// <summary>Below 1, circles lie on the ground instead of facing the viewer.</summary>
    public float Flat { get; set; } = 1;

    /// <summary>How far particles waver from side to side.</summary>
    public float Sway { get; set; }

    /// <summary>A path that is added to all other motion.</summary>
    public Curve X { get; set; } = Curve.Zero;

    public Curve Y { get; set; } = Curve.Zero;

    /// <summary>Particles stay where they were born while the node moves on.</summary>
    public bool Trail { get; set; }

    /// <summary>Makes the system a beam to the right: particles are born anywhere along it.</summary>
    public float Length { get; set; }

    /// <summary>Each picture is stretched over the whole <see cref="Length"/> instead.</summary>
    public bool Spans { get; set; }

    /// <summary>Times the picture's own size.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    public Curve Grow { get; set; } = Curve.One;
    public Curve Wide { get; set; } = Curve.One;
    public Curve Tall { get; set; } = Curve.One;

    /// <summary>Turns a second about the upright axis, like a falling scrap of paper or a tossed coin.</summary>
    public float Flutter { get; set; }

    /// <summary>Degrees at birth.</summary>
    public Vector2 Turn { get; set; }

    /// <summary>Degrees a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>Degrees over life.</summary>
    public Curve Rock { get; set; } = Curve.Zero;

    /// <summary>The picture's right side points where the particle is going.</summary>
    public bool Aim { get; set; }

    /// <summary>An aimed picture is longer by the way that it makes in these seconds.</summary>
    public float Stretch { get; set; }

    /// <summary>The particles take these in turn.</summary>
    public Color[] Colors { get => field ??= ThemeAt(Node); set; }

    /// <summary>The colours of the systems here and below that have none of their own, so that one line recolours a whole effect.</summary>
    public Color[]? Theme { get; set; }

    public Gradient Color { get; set; } = Gradient.White;
    public Curve Fade { get; set; } = FadeAtTheEnd;
    public bool Additive { get; set; }

    private static Color[] ThemeAt(Node? node) => node is null ? Untinted : node.Get<Particles>()?.Theme ?? ThemeAt(node.Parent);
}
