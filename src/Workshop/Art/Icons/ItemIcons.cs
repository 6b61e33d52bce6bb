/*
 * Paints the icons of currencies and items by pairing names with drawings from Motifs. The same
 * motif serves as an icon of its own and, made smaller, as the stamp of a ticket or the bow of a
 * key, so a change to it shows in several icons. Item gives them all the same prefix, density and
 * second atlas.
 */
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>Currencies and items.</summary>
public sealed class ItemIcons : IPainter
{
    /// <summary>
    /// Gold and diamonds stay outside the call to Apart, while the others go through it. A new
    /// entry in Rarer is treated like those others.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
        [Item("currency_gold", Coin()), Item("currency_dia", Diamond()), .. Rarer().Apart()];

    /// <summary>
    /// In the pair of boots the darker, smaller one comes first, so that the front one covers part
    /// of it.
    /// </summary>
    private static IEnumerable<Picture> Rarer() =>
    [
        Item("currency_dice", Die()),
        Item("currency_vantorpudding", CaramelPudding()),
        Item("currency_bluepudding", BerryPudding()),
        Item("currency_gachagear", Ticket(Blue, Sword())),
        Item("currency_gachaskill", Ticket(Pink, GoldStar(Sunlight))),
        Item("currency_gachabuddy", Ticket(Orange, Paw(Cream, Gold))),
        Item("currency_expedition", Ticket(Green, Balloon())),
        Item("currency_key_diawanted", DungeonKey(Steel, Diamond())),
        Item("currency_key_goldcave", DungeonKey(Gold, Coin())),
        Item("currency_key_puddingrush", DungeonKey(Pink, CaramelPudding())),
        Item("currency_key_dicerage", DungeonKey(Coral, Die())),
        Item("currency_fairydew", Dew()),
        Item("currency_fairyjewel", Crystals()),
        Item("currency_superfenwix", Spool()),
        Item("currency_rainbowstone", RainbowStone()),
        Item("item_moonlight", MoonJar()),
        Item("item_fairysummon", Bud()),
        Item("item_flameshoes", Boot("#C93A3C", Orange).At(9, -8, .82) + Boot(Coral, Gold).At(-3, 9, .88)),
    ];

    // Shown large in rewards; the shop and the time boxes look for them in their own atlas.
    private static Picture Item(string name, Drawing drawing) =>
        Picture.Icon($"icon_{name}", drawing) with { Density = 1.5, AlsoIn = "Shop" };
}
