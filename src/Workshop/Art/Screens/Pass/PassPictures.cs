/*
 * Builds vector drawings for a season pass and hands them out through Paint, which wraps each in a
 * named picture with a size and a sheet. Drawings are joined with +, and what is added later lies
 * over what came before, so the order of the terms is the order of depth. The two scenes reach a
 * little past their canvas, so no bare edge shows. Marker and Lamp take what differs as
 * parameters, and the rest is drawn once.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The evening of a season, the lamp road and the ticket of a normal pass, and the markers of a track.</summary>
public sealed class PassPictures : IPainter
{
    private const string Atlas = "Pass";

    public IEnumerable<Picture> Paint() =>
    [
        Plain("pass_season_evening", 1080, 848, SeasonEvening(), "PassSeason") with { Density = .75 },
        Plain("pass_lamp_road", 1080, 724, LampRoad(), "PassRoad") with { Density = .75 },
        Plain("pass_ticket", 1000, 320, Ticket(), "PassRoad"),
        Marker("panel_pass_stage_vantor", Gold, "#FFE9A8", "#F5AE38"),
        Marker("panel_pass_stage", "#8FE0C8", "#D8FFE8", "#5CD0A8"),
        Marker("panel_pass_stage_off", Hairline, "#5F4278", "#3E2257"),
        Picture.Icon("pass_lantern", Glow(0, 0, 54) + Lantern(), Atlas),
        Round("pass_level", 128, Fill(Ellipse(0, 0, 62), Gold) + Fill(Ellipse(0, 0, 56), Vertical("#FF9AB8", "#C2366E")), Atlas),
        Round("pass_crown_place", 84, Fill(Ellipse(0, 0, 40), Plum0, .75) + Crown("#7A6590").At(0, -2, .62).Faded(.55), Atlas),
    ];

    /// <summary>
    /// One polygon three times: 6 units lower in half-opaque Night as a shadow, then at 68 in the
    /// rim colour, then at 60, which leaves a rim of 8 at the corners.
    /// </summary>
    private static Picture Marker(string name, string rim, string top, string foot) => Round(name, 148,
        Fill(Ngon(0, 6, 68, 6, round: 14), Night, .5) + Fill(Ngon(0, 0, 68, 6, round: 14), rim)
        + Fill(Ngon(0, 0, 60, 6, round: 12), Vertical(top, foot)), Atlas);

    private static Drawing SeasonEvening()
    {
        var sky = Linear([(0, "#5A4396"), (.27, "#8F5DA6"), (.59, "#E08699"), (.81, "#FFB688"), (1, "#FFE4AA")]);
        // Three faint discs shrink from 330 to 165 around one centre and overlap, so the glow
        // thickens towards the solid disc of 118.
        var sun = Fill(Ellipse(250, 430, 330), "#FFE7A6", .14) + Fill(Ellipse(250, 430, 240), "#FFE7A6", .18)
            + Fill(Ellipse(250, 430, 165), "#FFE7A6", .24) + Fill(Ellipse(250, 430, 118), Vertical("#FFFBE2", "#FFDD8C"));
        // The lawn is added last and cuts the wide halos at the horizon. The solid disc ends at y
        // 548, above the lawn.
        var lawn = Fill(Smooth("-60,900! -60,632! 240,596 560,630 860,610 1140,632! 1140,900!"), Vertical("#D3C66E", "#9BAA58"));
        return Fill(RoundBox(-4, -4, 1088, 856), sky) + Twinkles(new Area(10, 10, 1060, 320), 24) + sun + lawn;
    }

    private static Drawing LampRoad()
    {
        var sky = Linear([(0, "#2C2A72"), (.25, "#5A4A9E"), (.42, "#C8809E"), (.54, "#FFC496")]);
        var hills = Fill("M-4 300Q180 226 400 280T760 262T1084 270V730H-4Z", "#C8809E")
            + Fill("M-4 336Q260 280 520 322T1084 300V730H-4Z", Vertical("#5CA088", "#23505E"));
        var road = Fill("M900 296Q760 312 560 330T150 420T-4 560V730H520Q360 520 520 420T912 298Z", Vertical("#FFE6B0", "#C89A78"));
        // The lamps run from far to near, with the scale growing from .3 to 1.15, so nearer ones
        // cover farther ones.
        return Fill(RoundBox(-4, -4, 1088, 732), sky) + Twinkles(new Area(10, 10, 1060, 220), 26) + hills + road
            + Lamp(884, 296, .3) + Lamp(770, 306, .42) + Lamp(620, 322, .58) + Lamp(420, 350, .8) + Lamp(150, 420, 1.15);
    }

    /// <summary>
    /// Drawn with the foot of the post at the origin, so that x and y name the spot on the road and
    /// scaling keeps the foot there.
    /// </summary>
    private static Drawing Lamp(double x, double y, double scale) =>
        (Glow(0, -196, 130, opacity: .9) + Cord("M0 0V-170", Plum3, 10) + Lantern().At(0, -200, .8)).At(x, y, scale);

    /// <summary>The stub at the right is to be torn off.</summary>
    private static Drawing Ticket()
    {
        // The notches of 24 sit on the tear line at x 672, and those of 20 halfway down the outer
        // edges.
        var paper = RoundBox(4, 4, 992, 300, 28) - Ellipse(672, 4, 24) - Ellipse(672, 304, 24)
            - Ellipse(4, 154, 20) - Ellipse(996, 154, 20);
        // The stub's colour and the stitches start from the same x 672 as the notches, so the
        // three move together.
        var print = Fill(RoundBox(672, 0, 330, 310), Vertical("#5CC8B0", Teal))
            + Line(RoundBox(36, 22, 606, 262, 18), DeepGold, 2.5, .35) + Stitches("M672 42V270", Wine, .7, 6);
        return PaperSheet(paper, print);
    }
}
