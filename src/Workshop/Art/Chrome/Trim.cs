using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>What the pictures of the interface share. They fill their box, shadow included, from its upper left corner.</summary>
public static class Trim
{
    public static readonly Ink GoldRim = Diagonal("#FFF0B8", Gold, DeepGold);

    /// <summary>By grade: none, green, blue, purple, gold, red, deep red, deep blue.</summary>
    public static readonly string[] GradeColours = ["#9A86B4", "#5CCB6C", "#45A3F2", "#A765EE", "#F9B62F", "#F0503F", "#A3143A", "#2536A0"];

    /// <summary>The round button beside the battlefield, around the origin.</summary>
    public static Drawing SideButton =>
        Fill(Ellipse(0, 4, 43), Night, .4) + Fill(Ellipse(0, 0, 43), Gold) + Fill(Ellipse(0, 0, 39.5), Vertical(Plum3, Plum1));

    public static Picture Plain(string name, double width, double height, Drawing drawing, string atlas = "Main") =>
        new(atlas, name, drawing) { Box = new Area(0, 0, width, height), Origin = (width / 2, height / 2) };

    public static Picture Sliced(string name, double width, double height, Edges border, Drawing drawing, string atlas = "Main") =>
        Plain(name, width, height, drawing, atlas) with { Border = border };

    public static Picture Sliced(string name, double width, double height, float border, Drawing drawing, string atlas = "Main") =>
        Sliced(name, width, height, new Edges(border, border, border, border), drawing, atlas);

    /// <summary>A shape with round ends that stay round at any height.</summary>
    public static Picture Capsule(string name, float height, Drawing drawing, string atlas = "Main") =>
        Sliced(name, height + 16, height, height / 2 - .5f, drawing, atlas) with { Density = 1.5 };

    /// <summary>A picture drawn around the origin.</summary>
    public static Picture Round(string name, double size, Drawing drawing, string atlas = "Main") =>
        new(atlas, name, drawing) { Box = Area.Centred(size), Density = 1.25 };

    public static Shape Inset(double width, double height, double round, double by) =>
        RoundBox(by, by, width - 2 * by, height - 2 * by, Math.Max(0, round - by));

    /// <summary>A thin line just inside a rounded box.</summary>
    public static Drawing Hair(double width, double height, double round, Ink ink, double pen = 2.5, double opacity = 1,
        double inset = 0) =>
        Line(Inset(width, height, round, inset + pen / 2), ink, pen, opacity);

    /// <summary>A gradient that changes only between the borders, so that it is even however far the middle is stretched.</summary>
    public static Ink Between(string top, string bottom, double border, double height) =>
        Linear([(border / height, top), (1 - border / height, bottom)]);

    /// <summary>A face on a darker base with light along its upper edge: buttons, plates and ribbons.</summary>
    public static Drawing Key(double width, double height, KeyColours colours, double round = 24, double depth = 9)
    {
        var face = RoundBox(0, 0, width, height - depth, round);
        return Fill(RoundBox(0, 1, width, height - 1, round), colours.Base) + Fill(face, Vertical(colours.Top, colours.Bottom))
            + Fill(face.At(2, 3.5).Outside(), colours.Light, .95).Clipped(face);
    }

    /// <summary>The round form of <see cref="Key"/>, around the origin.</summary>
    public static Drawing Knob(double radius, KeyColours colours) =>
        Fill(Ellipse(0, 1.5, radius), colours.Base) + Fill(Ellipse(0, -1.5, radius), Vertical(colours.Top, colours.Bottom));
}

public sealed record KeyColours(string Top, string Bottom, string Base, string Light)
{
    public static readonly KeyColours Golden = new("#FFDB7A", "#F5AE38", DeepGold, "#FFF3C4");
    public static readonly KeyColours Purple = new("#8A63AE", "#6C4791", "#3E2257", "#B592D6");
    public static readonly KeyColours Grey = new("#6C5C7C", "#594969", "#38294A", "#8B7B9C");
    public static readonly KeyColours Leaf = new("#8BE58A", "#46BE72", "#1F7A5A", "#D4FFCB");
    public static readonly KeyColours Red = new("#FF8A6E", "#EB4F44", "#A02A3C", "#FFC4B0");
    public static readonly KeyColours Dark = new("#523868", "#432B5A", "#2A1640", "#7A5A96");

    public static KeyColours Of(string colour) => new(Paler(colour, .22), colour, Deeper(colour, .6), Paler(colour, .65));
}
