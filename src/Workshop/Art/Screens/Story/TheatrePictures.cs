/*
 * Gathers a toy theatre out of other painters' work and its own. Sets, lamps and stars are fetched
 * as drawings and rescaled, the cast are copies of existing figures, and curtains, stage front and
 * audience are drawn here. Large pieces use the coordinates of a screen 1080 wide, with the stage
 * starting at y 180, and their boxes tell where they belong. Small props are drawn around the
 * origin. Cloth gives curtain, drape and valance one velvet, and Prop puts drawings into the
 * shared atlas.
 */
using static Quorvan.Workshop.Borrowed;
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The toy theatre in which the prologue is played, with its sets and its cast, in the screen's measures.</summary>
public sealed class TheatrePictures : FigurePainter
{
    private const string Atlas = "Theatre", Velvet = "#D23B4E", Fold = "#7A1838", Dark = "#170A26";

    /// <summary>
    /// Both sets are cut to this one area, so one can take the other's place without a shift.
    /// </summary>
    private static readonly Area StageArea = new(0, 180, 1080, 1230);

    /// <summary>
    /// The role becomes part of the figure's name, as in theatre_Ember, so renaming a role renames
    /// the figure.
    /// </summary>
    public override IEnumerable<Figure> Figures() =>
    [
        Cast("Lamplighter", new TitleFigures(), 1.5),
        Cast("Ember", new Ember(), 1.4).Wearing("bored"),
        Cast("King", new KingSnuff(), 1.8).Wearing("bored"),
        Cast("Flan", new Flan(), 1.3).Wearing("happy"),
    ];

    /// <summary>
    /// The drape's box is 570 wide although half the screen is 540, so a mirrored twin overlaps it
    /// in the middle and leaves no slit.
    /// </summary>
    public override IEnumerable<Picture> Paint() =>
    [
        .. base.Paint(),
        new(Atlas, "theatre_meadow", ViewOf(new LamppostMeadow()).At(-10, 176, 1.28)) { Box = StageArea, Density = .8 },
        new(Atlas, "theatre_castle", ViewOf(new BlanketCastle()).At(-10, 150, 1.32)) { Box = StageArea, Density = .8 },
        Prop("theatre_lamp", DrawingOf(new LamppostMeadow(), "lamp").Scaled(1.6), new Area(-160, -480, 320, 500)),
        Prop("theatre_lamp_lit", DrawingOf(new LamppostMeadow(), "lamp_lit").Scaled(1.6), new Area(-260, -580, 520, 600)),
        Prop("theatre_star", DrawingOf(new SkillProps(), "prop_star").Scaled(1.4), Area.Centred(308)),
        Prop("theatre_missing_star", DrawingOf(new TitleScenery(), "title_missing_star").Scaled(1.3), Area.Centred(164)),
        Prop("theatre_plate", Plate, new Area(-104, -30, 208, 60)),
        Prop("theatre_curtain", Curtain, new Area(0, 180, 230, 1240)),
        Prop("theatre_drape", Drape, new Area(0, 180, 570, 1240)) with { Density = .6 },
        Prop("theatre_valance", Valance, new Area(0, 170, 1080, 170)),
        Prop("theatre_stars", Twinkles(new Area(0, 0, 1080, 170), 22), new Area(0, 0, 1080, 176)) with { Density = .6 },
        Prop("theatre_apron", Apron, new Area(0, 1360, 1080, 100)),
        Prop("theatre_audience", Audience, new Area(0, 1600, 1080, 320)) with { Density = .7 },
        Prop("theatre_sign", PaperSheet(RoundBox(0, 0, 660, 170, 60), Stitches(RoundBox(18, 18, 624, 134, 46))), new(-6, -6, 672, 190)),
        Prop("theatre_card", PaperSheet(RoundBox(0, 0, 1000, 300, 44), Stitches(RoundBox(18, 18, 964, 264, 32))), new(-6, -6, 1012, 320)),
        Prop("theatre_medallion", DropShadow(Ellipse(0, 0, 126), 8, .3) + Piece(Ellipse(0, 0, 122), Gold), Area.Centred(272)),
        Prop("theatre_more", Line(More, Plum, 8) + Fill(More, Coral), Area.Centred(48)),
    ];

    private static Shape More => Polygon("-17,-11,4 17,-11,4 0,14,4");

    private static Drawing Plate => Part(Ellipse(0, 0, 96, 22), Ivory, Line(Ellipse(0, -1, 62, 12), "#C9A890", 3))
        + Sparkle(-24, -6, 15, Gold) + Sparkle(16, -10, 10, Gold) + Sparkle(40, 0, 8, Gold);

    /// <summary>The left one, gathered by a golden cord.</summary>
    private static Drawing Curtain
    {
        // Narrows from 200 at the top to a waist of 54 at y 1010, where the cord ties it, and
        // widens again below.
        get
        {
            Shape cloth = "M-10 170H200C196 560 130 860 54 1010C96 1120 112 1280 104 1440H-10Z";
            // The three numbers are a fold's x at the top, at the waist and at the foot. The first
            // fold starts at 140, bends by way of 93 (140 * 2 / 3 in whole numbers) to 36, and
            // ends at 70. The waist values must stay below the cloth's 54.
            var folds = Each([(140, 36, 70), (80, 20, 34), (26, 4, 4)], fold => Line(
                $"M{fold.Item1} 180C{fold.Item1} 560 {fold.Item1 * 2 / 3} 860 {fold.Item2} 1010"
                + $"C{fold.Item3 * 4 / 5} 1120 {fold.Item3} 1280 {fold.Item3} 1440", Fold, 9, .4));
            // The same shape moved 16 to the right goes first as a shadow on the stage. Cord and
            // tassel go last, over the folds they gather.
            return Fill(cloth.At(16, 0), Night, .3) + Cloth(cloth, folds)
                + Cord("M-10 1030Q40 1036 64 1004", Gold, 14) + Piece(Smooth("58,1016! 76,1070 58,1096! 40,1070"), Gold);
        }
    }

    /// <summary>The left half of what closes between the scenes.</summary>
    private static Drawing Drape => Cloth(
        "M-20 160H556Q548 800 560 1440H-20Z",
        Repeat(7, i => Line($"M{60 + 72 * i} 160Q{48 + 72 * i} 800 {66 + 72 * i} 1440", Fold, 20, .3)
            + Line($"M{90 + 72 * i} 160Q{80 + 72 * i} 800 {96 + 72 * i} 1440", "#FF8A8A", 10, .22))
        + Fill(RoundBox(-20, 160, 600, 1280), Vertical(Alpha(Night, .5), Alpha(Night, .12), Alpha(Night, 0)))
        + Stitches("M-20 1330H560", PaleGold, .95, 8));

    private static Drawing Valance
    {
        get
        {
            // Seven scallops over a width of 1120 are 160 wide each. The golden trim repeats an
            // arc of 160 seven times to follow them, so width, count and arc change together.
            var cloth = Scallops(-20, 170, 1120, 80, 7);
            return DropShadow(cloth, 16, .3) + Cloth(cloth, null)
                + Line("M-20 238" + string.Concat(Enumerable.Repeat("a80 56 0 0 0 160 0", 7)), PaleGold, 8, .95, (1, 20))
                + Slab(RoundBox(-10, 176, 1100, 22, 4), Vertical(PaleGold, Gold), DeepGold, edge: 2.5);
        }
    }

    /// <summary>
    /// Five lights at x 180 to 900, with the same 180 left free at both ends. They come after the
    /// plank and stand before it.
    /// </summary>
    private static Drawing Apron => Plank(-10, 1400, 1100, 56, Pine, 4) + Repeat(5, i => Footlight.At(180 + 180 * i, 1408));

    /// <summary>
    /// A half dome on the origin with four ribs. Each is the same upright line turned about the
    /// origin, so they fan out from the middle of the base.
    /// </summary>
    private static Drawing Footlight => Piece("M-38 0a38 36 0 0 1 76 0Z", Gold,
        Each([-50, -18, 18, 50], turn => Line("M0 -8V-34", DeepGold, 3).Turned(turn)));

    /// <summary>
    /// The whole row is tinted at once, which turns the coloured figures into dark shapes. The bar
    /// from y 1860 fills the gaps between them down to the picture's foot.
    /// </summary>
    private static Drawing Audience =>
        (Seated(new Dandy(), 80) + Seated(new Simmer(), 320) + Seated(new Floss(), 520) + Seated(new Curfew(), 740)
            + Seated(new Daybreak(), 990) + Fill(RoundBox(0, 1860, 1080, 80), Dark)).Tinted(Dark);

    /// <summary>
    /// The pattern may be null, as for the valance, which gets its trim on top instead.
    /// </summary>
    private static Drawing Cloth(Shape shape, Drawing? pattern) =>
        Slab(shape, Vertical("#E0525E", Velvet, "#B82E4A"), Fold, pattern, light: "#FF9A9A");

    /// <summary>
    /// The figure stands at y 1950, below the picture's foot at 1920, so its lowest part is cut off
    /// as if it were seated.
    /// </summary>
    private static Drawing Seated(FigurePainter buddy, double x) => buddy.Figures().First().AtRest().At(x, 1950, 1.5);

    private static Picture Prop(string name, Drawing drawing, Area box) => new(Atlas, name, drawing) { Box = box };

    /// <summary>
    /// Takes the actor's first figure and copies it, so the original keeps its name and scale.
    /// Scale goes back to 1 and the portrait is dropped, while the density is chosen for each role.
    /// </summary>
    private static Figure Cast(string role, FigurePainter actor, double density) =>
        actor.Figures().First() with { Name = $"theatre_{role}", Sheet = "TheatreCast", Scale = 1, Density = density, Portrait = null };
}
