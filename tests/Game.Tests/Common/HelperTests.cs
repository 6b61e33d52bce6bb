/*
 * Covers small helpers that the rest of the game leans on: case changes in names, stepping through
 * an enum, reading table rows from JSON, vibration and the bobbing ornament. The tests are
 * independent of each other, and only the last two need a player or a host to run.
 */
using System.Text.Json;

namespace Quorvan.Tests;

public sealed class HelperTests
{
    /// <summary>
    /// Declared out of numeric order, so that the order of declaration and the order of values give
    /// different answers.
    /// </summary>
    private enum Unsorted { Third = 3, First = 1, Second = 2 }

    [Theory]
    [InlineData("", "", "", "")]
    [InlineData("gold Cave", "Gold Cave", "gold_cave", "Gold Cave")]
    [InlineData("_a__b_", "_a__b_", "_a__b_", "_A__B_")]
    public void Names_change_their_case(string text, string camel, string snake, string snakeCamel) =>
        Assert.Equal((camel, snake, snakeCamel), (text.ToCamelCase(), text.ToSnakeCase(), text.ToSnakeCamelCase()));

    /// <summary>
    /// After Second, the last declared, it wraps round to Third. The undeclared 9 also leads to
    /// Third, the first declared, where sorting by value would give First.
    /// </summary>
    [Fact]
    public void The_next_value_is_the_next_declared_one() =>
        Assert.Equal([1, 3, 3], ((Unsorted[])[Unsorted.Third, Unsorted.Second, (Unsorted)9]).Select(value => (int)value.EnumNext()));

    [Fact]
    public void A_row_is_read_from_json_and_what_it_lacks_is_zero()
    {
        var row = TableRow.Get<ExpeditionInfoData>("""{"a":{"TID":7,"Boss":true,"RewardTypeList":["Fairy"],"AmountList":[5,6]}}""")["a"];

        Assert.Equal((7, 0, true, eReward.Fairy), (row.TID, row.Area, row.Boss, row.RewardTypeList[0]));
        // A short list is filled up with zeros to the row's fixed length of three. A plain number
        // where a list belongs is refused instead.
        Assert.Equal([5, 6, 0], row.AmountList);
        Assert.Throws<JsonException>(() => TableRow.Get<ExpeditionInfoData>("""{"a":{"AmountList":5}}"""));
    }

    [Fact]
    public void The_players_switch_silences_every_vibration_but_the_test()
    {
        using var player = new TestPlayer();
        var felt = ((StandInDevice)Device.Current).Felt;
        foreach (bool isOn in (bool[])[true, false])
        {
            UserContainer.Setting.IsVibrate = isOn;
            VibrateManager.I.ViberateIOS();
            VibrateManager.I.ViberateAndroid(40);
        }

        // The loop has ended with the switch off, so this call shows that the test vibration
        // ignores it. The first two entries of the list come from the round with the switch on,
        // and the round with it off adds none.
        VibrateManager.I.TestViberate();
        Assert.Equal(["Success", "0 40 from -1", "0 500 from -1"], felt);
    }

    [Fact]
    public void An_ornament_bobs_around_its_place_and_sways()
    {
        using var host = new HeadlessHost();
        var ornament = new Node("Ornament", Scenes.Lasting) { LocalPosition = new Vector2(2, 3) };
        ornament.Add(new FloatingAndRotating { floatSpeed = MathF.PI, floatRange = 4, rotateSpeedZ = MathF.PI, loopRange = 10 });

        // After half a second at speed pi the sine is at its peak of 1, so the height is 3 + 4 = 7
        // and the angle is the full loopRange of 10.
        host.Run(0.5f);

        Assert.Equal(7, ornament.LocalPosition.Y, 0.05f);
        Assert.Equal(10, ornament.Rotation, 0.05f);
    }
}
