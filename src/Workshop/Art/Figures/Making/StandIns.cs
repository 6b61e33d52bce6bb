/*
 * Yields a name and a description for borrowers in a fixed table whose model has been drawn while
 * they themselves have not.
 */
namespace Quorvan.Workshop;

/// <summary>Figures that are not drawn yet borrow a drawn one of their rig. An entry has no effect once its figure exists.</summary>
public static class StandIns
{
    /// <summary>
    /// Ten families with steps 1 to 5 give fifty names. The model fairy_dewdrop_1 is among them and
    /// drops out as already drawn.
    /// </summary>
    private static readonly string[] FairyFamilies = "dewdrop clover berry feather petal bubble candle snowflake comet moonbeam".Split(' ');

    private static readonly Loan[] Loans =
    [
        new("chest", """
            timebox:timebox_normal,timebox_lucky,timebox_magic,timebox_mystic,timebox_fairy fairy_bucket:summon,moonlight
            bonus_box
            """),
        new("fairy_dewdrop_1", string.Join(' ', FairyFamilies.SelectMany(family => "12345".Select(step => $"fairy_{family}_{step}")))),
        new("monster_Bramble", "obj_slime01 obj_slime02", Growth: .5, Plays: "Idle:idle Hope:idle Sad:idle Rebound:damage"),
    ];

    /// <summary>
    /// In "timebox:timebox_normal,timebox_lucky" the first word is the figure's name and the rest
    /// go to Describe as skins. Splitting at line breaks can leave empty entries, hence the test.
    /// Growth multiplies the model's scale: .98 for the bramble becomes .49.
    /// </summary>
    public static IEnumerable<(string Name, string Text)> Describe(List<Figure> drawn) =>
        from loan in Loans
        from model in drawn.Where(figure => figure.Name == loan.Model)
        from entry in loan.Borrowers.Split()
        let words = entry.Split(':', ',')
        where entry != "" && !drawn.Exists(figure => figure.Name == words[0])
        select (words[0], (model with { Scale = model.Scale * loan.Growth, Plays = $"{model.Plays} {loan.Plays}" }).Describe(words[1..]));

    /// <param name="Borrowers">"name:skin,skin ..."</param>
    private sealed record Loan(string Model, string Borrowers, double Growth = 1, string Plays = "");
}
