/*
 * Borrows the title screen's first figure under a new name, scale and set of animations, and adds
 * a garland, a star and an empty place for a star. The with expression makes a copy, so the
 * title's own settings stay as they are.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The request for a review: the lamplighter under a garland of stars that is one short.</summary>
public sealed class ReviewPictures : FigurePainter
{
    /// <summary>
    /// Serves both as the figure's name and as the atlas of the loose pictures.
    /// </summary>
    private const string Atlas = "review_lamplighter";

    public override IEnumerable<Figure> Figures() =>
    [
        new TitleFigures().Figures().First() with
        {
            Name = Atlas,
            Scale = 1.7,
            Density = 1.7,
            Plays = "idle1:idle idle3:skill idle4:face_sad_2",
        },
    ];

    /// <summary>
    /// Star and gap share thread, outline and box, so one can replace the other without a shift.
    /// </summary>
    public override IEnumerable<Picture> Paint() =>
    [
        .. base.Paint(),
        new(Atlas, "review_garland", Cord("M-20 10Q540 190 1100 10", Straw, 7, 2.5)) { Box = new(0, 0, 1080, 120) },
        new(Atlas, "review_star", Thread + Part(Star(0, 130, 72, 38, round: 9), Gold)) { Box = new(-80, 0, 160, 204) },
        new(Atlas, "review_gap", Thread + Seam(Star(0, 130, 72, 38, round: 9), Lilac, .8, 5)) { Box = new(-80, 0, 160, 204) },
    ];

    private static Drawing Thread => Line("M0 2V66", Straw, 4);
}
