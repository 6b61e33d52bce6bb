using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>Other painters' drawings, for pictures that show a land or a figure of the game.</summary>
public static class Borrowed
{
    private static readonly string[] Layers = ["sky", "far", "middle", "near", "road", "edge"];

    public static Drawing DrawingOf(IPainter painter, string name) => painter.Paint().First(picture => picture.Name == name).Drawing;

    /// <summary>A land as the battle shows it, after <paramref name="walked"/> units.</summary>
    public static Drawing ViewOf(Land land, double walked = 0)
    {
        var pictures = land.Paint().ToList();
        return Each(Layers.Select(layer => pictures.First(picture => picture.Name == layer)),
            layer => layer.Drawing.Clipped(BoxOf(layer.Box!.Value)).At(layer.Repeats ? -walked : 0, 0));
    }

    /// <summary>The figure wearing a mood at rest, in each slot the first of <paramref name="moods"/> that it has.</summary>
    public static Figure Wearing(this Figure figure, string moods, string without = "")
    {
        OrderedDictionary<string, Parts> skins = [];
        foreach (var (name, parts) in figure.Skins)
            skins[name] = Parts.Of(parts.Select(part => (part.Key, without.Split().Contains(part.Key) ? null : Wear(part.Value))));
        return figure with { Skins = skins };

        Moods Wear(Moods slot) => moods.Split().FirstOrDefault(slot.ContainsKey) is { } mood ? slot.Usually(mood) : slot;
    }

    private static Shape BoxOf(Area area) => RoundBox(area.X, area.Y, area.Width, area.Height);
}
