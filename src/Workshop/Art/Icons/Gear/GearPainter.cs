namespace Quorvan.Workshop;

/// <summary>One type of gear: each of its four silhouettes in the kit of each grade, numbered as in the table.</summary>
public abstract class GearPainter(string type, params Func<GearKit, Drawing>[] silhouettes) : IPainter
{
    public virtual IEnumerable<Picture> Paint() => GearKit.All
        .SelectMany(kit => silhouettes.Select(draw => kit.Shining(Placed(draw(kit))))).Select((piece, i) => Icon(i + 1, piece));

    protected virtual Drawing Placed(Drawing piece) => piece;

    protected Picture Icon(int number, Drawing piece) =>
        Picture.Icon($"image_equip_{type}_{number:000}", piece, "IconGear") with { Density = 1.6, Sheet = $"Gear_{type}" };
}
