using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A rosebud for a hat. Counts the layers of her gown; she asks her own petals and always wins.</summary>
public sealed class PetalFairy() : Fairy("petal")
{
    private const string Rose = "#F2609A", Hair = "#F7BC42";

    protected override Outfit Wear(int step) => new(Hair, Green, Stem)
    {
        Wings = new(Smooth("0,0! 26,-52 62,-72 80,-56! 92,-34 56,-2"), Smooth("0,4! 44,0 68,12 60,26! 48,38 20,26"), "#FFD3E4", "#C8558C"),
        Locks = Locks(Smooth("36,-128! 52,-104 50,-84 60,-68! 42,-62 24,-80!"), Hair),
        Fringe = "56,-96! 40,-110 26,-121 14,-132! -6,-120 -26,-112 -60,-88!",
        Dress = Repeat(step, i => Flounce(step - 1 - i))
            + Piece(Smooth("-13,-76! 13,-76! 17,-54! 7,-56! 0,-49! -7,-56! -17,-54!"), Stem, shade: 2),
        Hat = Piece(Smooth("-18,-160! -18,-196 6,-214! 26,-194 26,-160!"), "#D8437E", Line("M-8 -196Q6 -184 16 -198", "#FFC2DA", 3))
            + Part(Smooth("40,-200! 46,-160 30,-134 -10,-136! 4,-174"), "#FF8FBC")
            + Part(Smooth("-32,-202! 2,-178 26,-136! -20,-134 -38,-160"), Rose)
            + Fan(4, i => Detail(Smooth("0,-4! 13,10 0,40! -13,10").At(4 + i * 12, -146, i * i > 1 ? 1.1 : .62, -i * 42), Stem)),
        Brow = -146,
        Charm = Blossom(19, Ivory),
    };

    /// <summary>A row of petals; each lies lower and is wider than the one before.</summary>
    private static Drawing Flounce(int layer) => Fan(3 + layer, i =>
        Detail(Drop(36, 24).At(i * 12.5, -60 + layer * 9.5 - i * i * .7, 1, 180 - i * 44 / (1 + layer * .6)), layer % 2 == 0 ? Rose
            : "#FFD9E4",
            outline: OutlineOf(Rose), edge: 2.4));
}
