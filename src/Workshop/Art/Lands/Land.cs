using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>
/// A battlefield in layers, drawn in the screen's own measures: a sky that stands, five strips that slide past at their
/// own speeds, and ornaments strewn along the lane. The fighters' feet are near y = 810, the interface begins at 958.
/// </summary>
public abstract class Land(string sky, string hills, string ground, string lane, string accent) : IPainter
{
    private const double SkyTop = -300, Horizon = 760, Floor = 1000;

    /// <summary>The density of what lies in the haze, and of a middle strip so tall that it is a backdrop itself.</summary>
    private const double Distant = .75;

    protected string[] Air { get; } = sky.Split(' ');
    protected string[] Hills { get; } = hills.Split(' ');
    protected string[] Ground { get; } = ground.Split(' ');
    protected string[] Lane { get; } = lane.Split(' ');
    protected string Accent => accent;

    /// <summary>What stands still in the sky, or glows at the back of a room.</summary>
    protected abstract Drawing Light { get; }

    protected abstract Strip Far { get; }
    protected abstract Strip Middle { get; }
    protected abstract Strip Near { get; }

    /// <summary>The ground from y = 690 down, with the lane on it.</summary>
    protected abstract Drawing Road { get; }

    /// <summary>The border in front, from y = 840 down.</summary>
    protected abstract Drawing Edge { get; }

    /// <summary>Each around its foot.</summary>
    protected abstract (string Name, Drawing Drawing)[] Ornaments { get; }

    /// <summary>All layers as one still picture, <see cref="Scenery.Span"/> wide: for banners and postcards.</summary>
    public Drawing View => Sky(Span) + Far.Drawing + Middle.Drawing + Near.Drawing + Road + Edge;

    public Drawing Ornament(string name) => Ornaments.First(ornament => ornament.Name == name).Drawing;

    public IEnumerable<Picture> Paint()
    {
        string atlas = GetType().Name;
        return
        [
            new(atlas, "sky", Sky(1080)) { Box = new Area(0, SkyTop, 1080, Horizon - SkyTop), Origin = (540, 960), Density = Distant },
            Sliding("far", Far, Horizon) with { Density = Distant },
            Sliding("middle", Middle, Horizon) with { Density = Middle.Top < 0 ? Distant : 1 },
            Sliding("near", Near, Horizon),
            Sliding("road", new Strip(670, Road), 920),
            Sliding("edge", new Strip(830, Edge), Floor),
            .. Ornaments.Select(ornament => new Picture(atlas, ornament.Name, ornament.Drawing)),
        ];

        Picture Sliding(string name, Strip strip, double bottom) => new(atlas, name, strip.Drawing)
        {
            Box = new Area(0, strip.Top, Span, bottom - strip.Top),
            Origin = (Span / 2, 960),
            Repeats = true,
        };
    }

    /// <summary>The farther a thing is, the more it takes the colour of the air: 0 is at the lane, 1 gone.</summary>
    protected string Hazy(string colour, double distance = .3) => Mix(colour, Hills[0], distance);

    protected Drawing Hill(Ridge ridge, int shade, Drawing? pattern = null) =>
        Paper(ridge.Shape, Hills[shade], pattern, Linear([(0, Hills[shade]), (.35, Mix(Hills[shade], Air[2], .25))]));

    protected Drawing Clouds(int count = 4, double y = 330) => Along(count, site =>
        Cloud(Mix(Air[2], Air[4], .42 + site.Luck * .15)).At(0, y + site.Between(-50, 50), site.Between(.8, 1.5), flip: site.IsOdd))
            .Faded(.85);

    /// <summary>Ground with a winding lane; the pattern lies on the lane, the verge behind it.</summary>
    protected Drawing Path(Drawing? pattern = null, Drawing? verge = null)
    {
        var way = new Ridge(742, 8, 2).Shape - new Ridge(900, 4, 3).Shape;
        return Paper(new Ridge(693, 6, 3, 1).Shape, Ground[0], verge, Linear([(0, Ground[0]), (.3, Ground[1])]))
            + Fill(way.At(0, -5), Shifted(Ground[1], .86), .55)
            + Fill(way, Vertical(Lane))
            + (pattern ?? Scuffs).Clipped(way);
    }

    /// <summary>A built floor with straight edges.</summary>
    protected Drawing Paving(Drawing pattern, Drawing? verge = null) =>
        Paper(Band(696, 960), Ground[0], verge, Linear([(0, Ground[0]), (.3, Ground[1])]))
        + Fill(Band(730, 740), Shifted(Ground[1], .86), .6)
        + Fill(Band(736, 920), Vertical(Lane))
        + pattern.Clipped(Band(736, 920));

    protected string Wear => Shifted(Lane[1], .92, 1.15);

    protected Drawing Scuffs => Along(14, site => Fill(RoundBox(0, site.Between(760, 856), 30 + 60 * site.Luck, 8, 4), Wear, .6));

    /// <summary>Stones, boards or tiles in staggered rows.</summary>
    protected Drawing Courses(int inRow, double height, double round, double opacity = .45) => Repeat((int)(170 / height) + 1, row =>
        Tiled(inRow, site => Fill(RoundBox(row % 2 * Span / inRow / 2, 739 + row * height, Span / inRow - 6, height - 6, round),
            Wear, opacity * (.35 + (site.Index * 7 + row * 3) % 5 * .16))));

    protected Drawing Chequers(int inRow, double height, string colour, double opacity) => Repeat((int)(190 / height), row =>
        Tiled(inRow, _ => Fill(RoundBox(row % 2 * Span / inRow / 2, 736 + row * height, Span / inRow / 2, height), colour, opacity)));

    protected string Dusky => Shifted(Ground[1], .8);

    protected Drawing Bank(Drawing? pattern = null) =>
        Paper(new Ridge(878, 6, 3, 2).Shape, Ground[1], pattern,
            Linear([(0, Shifted(Ground[1], .98, 1.1)), (.25, Shifted(Ground[1], .74))]));

    protected Drawing Kerb(string colour, Drawing? pattern = null) =>
        Fill(Band(872, 884), Plum, .14) + Paper(Band(880, 1100), colour, pattern, Linear([(0, colour), (.5, Shifted(colour, .74))]));

    private Drawing Sky(double width) => Fill(RoundBox(0, SkyTop, width, Horizon - SkyTop),
        Linear([(0, Shifted(Air[0], .8)), (.283, Air[0]), (.436, Air[1]), (.608, Air[2]), (.762, Air[3]), (.915, Air[4])])) + Light;

    /// <summary>A layer that reaches up to <paramref name="Top"/> and repeats every <see cref="Scenery.Span"/> units.</summary>
    protected sealed record Strip(double Top, Drawing Drawing);
}
