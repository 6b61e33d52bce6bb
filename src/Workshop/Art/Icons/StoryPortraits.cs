/*
 * Paints three round portraits by zooming each speaker's resting figure in on its face.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>Those who speak in stories: round cuts of their figures, each before a sky of its own.</summary>
public sealed class StoryPortraits : IPainter
{
    public IEnumerable<Picture> Paint() =>
    [
        Profile("hero", new Lamplighter(), (8, -118), .54, Vertical("#8F5DA6", "#FFB688", "#FFE4AA")),
        Profile("ember", new Ember(), (24, -94), .66, Vertical("#2F8FA8", "#8FE0C8", "#FFF0C4")),
        Profile("snuff", new KingSnuff(), (-4, -270), .33, Vertical("#A8407E", "#F08E8E", "#FFC49A")),
    ];

    /// <summary>
    /// Moving the figure by minus face times zoom brings the face to the origin: for the hero, 8 *
    /// .54 - 4.32 = 0. First throws if the speaker has no figures.
    /// </summary>
    private static Picture Profile(string name, FigurePainter speaker, (double X, double Y) face, double zoom, Ink sky)
    {
        var disc = Ellipse(0, 0, 53);
        var bust = speaker.Figures().First().AtRest().At(-face.X * zoom, -face.Y * zoom, zoom);
        return Picture.Icon($"profile_{name}", Fill(disc, sky) + bust.Clipped(disc)) with { Density = 2.2, Sheet = "Story" };
    }
}
