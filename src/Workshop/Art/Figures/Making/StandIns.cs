namespace Quorvan.Workshop;

/// <summary>Figures that are not drawn yet borrow a drawn one of their rig. An entry has no effect once its figure exists.</summary>
public static class StandIns
{
    private static readonly string[] FairyFamilies = "dewdrop clover berry feather petal bubble candle snowflake comet moonbeam".Split(' ');

    private static readonly Loan[] Loans =
    [
        new("monster_Bramble", """
            monster_Sulkbeet:pink,violet monster_Dozecap:periwinkle,blue monster_Tumbleburr:green,teal monster_Lidsnap:blue,green
            monster_Pillowpuff:blue,pink monster_Wobblet:teal,pink monster_Sloshpot:teal,violet
            """),
        new("monster_Wickmoth", """
            monster_Shushbat:violet,teal monster_Dripwing:teal,violet monster_Puffcheek:steel,violet monster_Tockoo:green,blue
            monster_Curtsy:violet,teal
            """),
        new("monster_Tusker", """
            monster_Muffleback:steel,blue monster_Snipwick:blue,violet monster_Tallowgoat:periwinkle,steel
            monster_Cogbeetle:teal,blue monster_Tossturn:periwinkle,violet monster_Crustling:orange,brown
            """),
        new("monster_Pilfer", """
            monster_Stiltbeak:steel,pink monster_Tiptoe:violet,blue monster_Whiskerbroom:teal,violet
            monster_Squintmole:periwinkle,violet monster_Jinglemouse:steel,periwinkle
            """),
        new("boss_KingSnuff", """
            boss_BaronBucket boss_Gourdon boss_Drowsebear boss_AdmiralSoak boss_Coughstack boss_GrandpaHalfpast
            boss_HeadmistressSlate boss_EmperorOverbake
            """),
        new("monster_Wickmoth", "boss_MadameWhoosh", Growth: 2),
        new("monster_Tusker", "boss_Bankbelly", Growth: 2),
        new("monster_Pilfer", "boss_DuchessSwipe", Growth: 2),
        new("monster_Bramble", "boss_QueenQuiver boss_CountSixagain", Growth: 2),
        new("chest", """
            timebox:timebox_normal,timebox_lucky,timebox_magic,timebox_mystic,timebox_fairy fairy_bucket:summon,moonlight
            bonus_box
            """),
        new("fairy_dewdrop_1", string.Join(' ', FairyFamilies.SelectMany(family => "12345".Select(step => $"fairy_{family}_{step}")))),
        new("monster_Bramble", "obj_slime01 obj_slime02", Growth: .5, Plays: "Idle:idle Hope:idle Sad:idle Rebound:damage"),
    ];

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
