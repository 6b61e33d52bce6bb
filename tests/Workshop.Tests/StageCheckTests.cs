/*
 * Checks what StageCheck says about a minigame stage and how StageMaker compares stage files with
 * table rows. The faults are made by replacing a bit of text in one good stage, and each must
 * bring exactly one report.
 */
using Quorvan.Workshop;

namespace Quorvan.Tests;

public sealed class StageCheckTests
{
    /// <summary>
    /// The lines count, since the tests expect faults by number: Items is on 3, Objects on 4, and
    /// the three objects on 5 to 7.
    /// </summary>
    private const string Sound = """
        {
          "Money": 0,
          "Items": ["SlimeBlue"],
          "Objects": [
            {"ID": "SlimeCannon", "SlimeType": "Blue", "SlimeCount": 4, "Position": [-4, 0, 0], "Rotation": [0, 0, -15]},
            {"ID": "Money", "Position": [1, 1, 0], "Rotation": [0, 0, 0]},
            {"ID": "SlimeHouse", "SlimeType": "Blue", "FullSlimeCount": 4, "Position": [3, 2, 0]}
          ],
          "StartWithRope": 1
        }
        """;

    [Fact]
    public void As_many_slimes_as_the_houses_want_are_enough() => Assert.Empty(StageCheck.Of(Sound));

    [Theory]
    [InlineData("\"SlimeCount\": 4", "\"SlimeCount\": 1", 4, "SlimeCount of the Blue cannons is 3 short")]
    [InlineData("[\"SlimeBlue\"]", "[\"SlimeBlue\", \"SlimePink\"]", 4, "no SlimeCannon of the SlimeType Pink")]
    [InlineData("[\"SlimeBlue\"]", "[\"Jam\"]", 3, "Items must be")]
    [InlineData("\"Blue\", \"Full", "\"Pink\", \"Full", 4, "no SlimeCannon of the SlimeType Pink")]
    [InlineData("\"SlimeHouse\", \"SlimeType\": \"Blue\", \"FullSlimeCount\": 4", "\"RopeHole\"", 4, "no SlimeHouse")]
    [InlineData("[3, 2, 0]", "[6, 2, 0]", 7, "Objects[2].Position must be")]
    [InlineData("\"SlimeCount\": 4", "\"SlimeCount\": 4.5", 5, "Objects[0].SlimeCount must be")]
    [InlineData("\"SlimeCount\": 4,", "", 5, "Objects[0].SlimeCount is missing")]
    [InlineData("\"SlimeCount\": 4,", "\"SlimeCount\": 4, \"Skin\": 1,", 5, "Objects[0].Skin is not known")]
    [InlineData("\"ID\": \"Money\"", "\"ID\": \"Coin\"", 6, "Objects[1].ID must be")]
    [InlineData("  ],", "  ]", 9, "invalid")]
    public void A_mistake_is_named_with_its_line_and_field(string good, string bad, int line, string named)
    {
        var fault = Assert.Single(StageCheck.Of(Sound.Replace(good, bad)));

        Assert.Equal(line, fault.Line);
        Assert.Contains(named, fault.Message);
    }

    [Fact]
    public void Files_and_table_rows_must_match()
    {
        var problems = StageMaker.CompareWithRows(["content/minigame/Stage_1.json", "content/minigame/Stage_3.json"], [1, 2]);

        // Stage 2 has a row but no file, and stage 3 a file but no row. Both are reported under
        // the file's name, while stage 1 matches and stays silent.
        Assert.Equal(["Stage_2.json", "Stage_3.json"], problems.Select(problem => Path.GetFileName(problem.File)));
    }
}
