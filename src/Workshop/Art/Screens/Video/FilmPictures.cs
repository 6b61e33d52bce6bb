/*
 * Builds the material of three films out of other painters' work. Figures recasts existing figures
 * under film names, and Paint adds sets, finales and props to what the base class paints. Cast and
 * Outdoors fetch figures and landscapes from their own painters, so a change made there shows up
 * in the films too. Set and Finale give full backgrounds the same frame.
 */
using static Quorvan.Workshop.Borrowed;
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>
/// Sets, props and cast of the three films, a sheet for each film. Sets are drawn in the film's measures, 920 x 1150; the cast are the
/// game's figures, drawn large enough for a close-up.
/// </summary>
public sealed class FilmPictures : FigurePainter
{
    /// <summary>
    /// Each name is used both as the Sheet of the cast and as the atlas of the sets and props,
    /// which brings a film's pictures together.
    /// </summary>
    private const string FlanFilm = "FilmFlan", PillowFilm = "FilmPillow", LampFilm = "FilmLamp";

    private static readonly Area Frame = new(0, 0, 920, 1150);

    /// <summary>
    /// One actor may be cast more than once, as Flan is at densities 3 and 2, but the role has to
    /// differ because the figure's name is made from it.
    /// </summary>
    public override IEnumerable<Figure> Figures() =>
    [
        Cast(FlanFilm, "Simmer", new Simmer(), 2.4).Wearing("happy"),
        Cast(FlanFilm, "Flan", new Flan(), 3).Wearing("happy"),
        Cast(FlanFilm, "Flan_straining", new Flan(), 2).Wearing("angry"),
        Cast(FlanFilm, "Beacon", new Beacon(), 2).Wearing("happy"),
        Cast(PillowFilm, "King_sad", new KingSnuff(), 1.6).Wearing("sad", without: "shadow tool cape"),
        Cast(PillowFilm, "King_awake", new KingSnuff(), 1.6).Wearing("bored", without: "shadow tool cape"),
        Pink(Cast(PillowFilm, "Pillowpuff", new Pillowpuff(), 1.8)).Wearing("happy", without: "shadow"),
        Pink(Cast(PillowFilm, "Pillowpuff_asleep", new Pillowpuff(), 2.2)).Wearing("shut bored", without: "shadow"),
        Cast(LampFilm, "Lamplighter", new TitleFigures(), 1.85),
        Cast(LampFilm, "Pending", new Pending(), 2.3).Wearing("special happy"),
        Cast(LampFilm, "Wickmoth", new Wickmoth(), 1.4).Wearing("happy", without: "shadow"),
    ];

    /// <summary>
    /// The spread of base.Paint() has to stay, or whatever the base class paints for this class
    /// would be lost. Where no Box is given, as for the sweat drop, the sprite takes the extent of
    /// what is painted.
    /// </summary>
    public override IEnumerable<Picture> Paint() =>
    [
        .. base.Paint(),
        Set(FlanFilm, "film_kitchen", Outdoors(new MidnightKitchen())),
        Set(FlanFilm, "film_meadow", Outdoors(new LamppostMeadow(), 80)),
        Finale(FlanFilm, "film_orange", "#FFD070", "#F0703C"),
        new(FlanFilm, "film_speed", Line("M150 10h-90M120 54h-110M150 98h-90", White, 12, .85)) { Box = new(0, 0, 160, 108) },
        new(FlanFilm, "film_sweat", Piece(Drop(44, 30), "#8FD0FF")),
        Set(PillowFilm, "film_bedroom", Outdoors(new BlanketCastle()) + Headboard),
        Finale(PillowFilm, "film_lilac", "#B7A0F0", "#6A5AC8"),
        new(PillowFilm, "film_blanket", Blanket) { Box = new(70, 676, 780, 434) },
        new(PillowFilm, "film_star", DrawingOf(new SkillProps(), "prop_star")) { Box = Area.Centred(220), Density = 1.9 },
        Set(LampFilm, "film_street", Outdoors(new ShutterStreet()) + DrawingOf(new ShutterStreet(), "lamp_lit").At(610, 920, 2.3)),
        Set(LampFilm, "film_square", Outdoors(new ShutterStreet(), 200)),
        Finale(LampFilm, "film_teal", "#7FE0C8", "#1F8A9A"),
        new(LampFilm, "film_patent_lamp", PatentLamp) { Box = new(-250, -520, 500, 530), Density = 1.3 },
    ];

    /// <summary>
    /// Laid over the castle in the frame's coordinates, with board and pillow both centred on x
    /// 460, half of 920. The board ends at y 900, behind the blanket, which starts near 686.
    /// </summary>
    private static Drawing Headboard =>
        Part(RoundBox(130, 380, 660, 520, 120), Brown, Line(RoundBox(164, 414, 592, 500, 96), PaleGold, 9, .8, (1, 28)), 5, 10, 5)
        + Part(Smooth("220,450! 460,470 700,450! 680,600 700,760! 220,760! 240,600"), "#9CC8F0", edge: 5, shade: 10);

    /// <summary>
    /// A picture of its own, yet drawn in the frame's coordinates, so the position of its box is
    /// its place in the bedroom.
    /// </summary>
    private static Drawing Blanket => CheckedCloth(
        Smooth("90,790! 280,750 460,686 640,750 830,790! 840,1100! 80,1100!"), new Area(80, 670, 760, 440), Periwinkle, 44);

    /// <summary>
    /// The arms come first, so the post covers their inner ends. Side only enters the x values: the
    /// arms end at -130 and 130 with a lantern above each.
    /// </summary>
    private static Drawing PatentLamp =>
        BothSides(side => Cord($"M0 -150Q{side * 130} -150 {side * 130} -250", Gold, 9, 2.5)
            + DrawingOf(new SkillProps(), "prop_lantern").At(side * 130, -280, 1.1))
        + Part(RoundBox(-12, -250, 24, 240, 8), Teal, edge: 5) + Part(RoundBox(-80, -30, 160, 34, 14), Teal, edge: 5)
        + DrawingOf(new LoadingCover(), "cover_lantern").At(0, -350, .9);

    /// <summary>
    /// Copies the actor's first figure and overrides only what the film needs, leaving the actor's
    /// own as it was. Role "Flan" becomes "film_Flan". An actor without figures throws.
    /// </summary>
    private static Figure Cast(string film, string role, FigurePainter actor, double density) =>
        actor.Figures().First() with { Name = $"film_{role}", Sheet = film, Scale = 1, Density = density, Portrait = null };

    /// <summary>
    /// The copy gets a new table with a single entry, so the pink skin is worn by default and the
    /// others are dropped. The figure must have a skin called "pink".
    /// </summary>
    private static Figure Pink(Figure figure) => figure with { Skins = new() { [SkeletonData.DefaultSkin] = figure.Skins["pink"] } };

    /// <summary>
    /// Enlarged by 1.2 and shifted, the view fills the frame with its part from x 125 to about 892
    /// and y 33 to 992.
    /// </summary>
    private static Drawing Outdoors(Land land, double walked = 0) => ViewOf(land, walked).At(-150, -40, 1.2);

    private static Picture Set(string film, string name, Drawing drawing) => new(film, name, drawing) { Box = Frame, Density = .85 };

    /// <summary>
    /// At density .2 the frame takes only 184 x 230 pixels, enough for a gradient and a glow. The
    /// fill runs 20 past the frame, so its edges stay outside.
    /// </summary>
    private static Picture Finale(string film, string name, string top, string foot) =>
        new(film, name, Fill(RoundBox(-20, -20, 960, 1190), Vertical(top, foot)) + Glow(460, 600, 420, Ivory, .7))
        {
            Box = Frame,
            Density = .2,
        };
}
