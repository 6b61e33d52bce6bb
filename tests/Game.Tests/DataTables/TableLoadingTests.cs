/*
 * Feeds hand-built bytes or replaced columns to the table loader through `TestTables` and checks
 * which rows, lists and errors come out. `Use` makes the altered tables those of the current
 * stage, so the `HeadlessHost` in the field must exist first; xUnit builds a new instance, and so
 * a new host, for each test case, and disposes it afterwards.
 */
using System.Globalization;

namespace Quorvan.Tests;

public sealed class TableLoadingTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void Rows_without_a_number_of_their_own_are_dropped_and_logged()
    {
        // 25 bytes: the TID as a little-endian int, four zeros, a flag byte, the item and 15
        // zeros. The flag is 2, not 1, and must still be read as true.
        static byte[] Box(byte tid, byte item) => [tid, 0, 0, 0, 0, 0, 0, 0, 2, item, .. new byte[15]];

        var tables = new TestTables().Bytes<BonusBoxData>([.. Box(5, 1), .. Box(0, 2), .. Box(5, 3)]).Use();

        var box = Assert.Single(tables.GetBonusBoxDataList());
        Assert.Equal((1, true), (box.ItemID, box.IsAd));
        Assert.Same(box, tables.GetBonusBoxData(5));
        Assert.Null(tables.GetBonusBoxData(0));
        Assert.Null(tables.GetBonusBoxData(9));
        Assert.Equal(
            ["TID is 0 in BattleItem", "The duplicate TID: 5 in BattleItem", "Can not find TID of BonusBoxData: <9>"],
            host.TakeErrors().Select(line => line.Message));
    }

    [Fact]
    public void A_row_is_its_fields_back_to_back()
    {
        // TID 7, enum value 2, length 2 with the bytes of "ab", then length 0 for the empty
        // string.
        byte[] bytes = Convert.FromHexString("07000000" + "02000000" + "020000006162" + "00000000");

        var row = Assert.Single(new TestTables().Bytes<ShopItemEffectData>(bytes).Use().GetShopItemEffectDataList());

        Assert.Equal((7, eItemEffect.FairyBlessing, "ab", ""), (row.TID, row.Group, row.NameKey, row.IconName));
        Assert.Equal(bytes, new RowFormat(typeof(ShopItemEffectData)).Write([row]));
    }

    [Fact]
    public void Neighbouring_lists_are_stored_side_by_side_with_their_zeros()
    {
        // After three single ints come pairs of item and count: (11, 21), (0, 0), (13, 23) and so
        // on. The zero pair must keep its place, or later rewards would move up.
        int[] stored = [1, 0, 0, 11, 21, 0, 0, 13, 23, 14, 24, 15, 25];

        var notice = new TestTables().Bytes<NoticeData>([.. stored.SelectMany(BitConverter.GetBytes)]).Use().GetNoticeData(1)!;

        Assert.Equal([11, 0, 13, 14, 15], notice.RewardItemList);
        Assert.Equal([21, 0, 23, 24, 25], notice.RewardItemCountList);
    }

    /// <summary>
    /// The cases end inside the second field, give a string length of -1, and claim 2147483647
    /// bytes where one is left.
    /// </summary>
    [Theory]
    [InlineData("070000000200")]
    [InlineData("0700000002000000FFFFFFFF00000000")]
    [InlineData("070000000200000000000000FFFFFF7F61")]
    public void A_damaged_table_is_refused_by_name(string hex)
    {
        var failure = Assert.Throws<InvalidDataException>(new TestTables().Bytes<ShopItemEffectData>(Convert.FromHexString(hex)).Use);

        Assert.Contains("ShopItemEffectData", failure.Message);
    }

    [Fact]
    public void A_new_stage_has_the_shipped_tables_again_without_reading_them_twice()
    {
        var shipped = DataTable.I;
        new TestTables().Tune(new { MaxWave = 99 }).Use();
        Assert.Equal(99, DataTable.Info.MaxWave);

        // Starting a second host drops the tuned tables; `Assert.Same` then proves that the
        // shipped instance is reused rather than loaded anew.
        using var restarted = new HeadlessHost();

        Assert.Same(shipped, DataTable.I);
    }

    [Fact]
    public void A_season_starts_on_the_same_day_under_any_calendar()
    {
        var before = CultureInfo.CurrentCulture;
        var odd = (CultureInfo)before.Clone();
        // With the day before the month, a culture-bound parse would take "2024-05-01" for 5
        // January.
        odd.DateTimeFormat.ShortDatePattern = "yyyy-dd-MM";
        odd.DateTimeFormat.DateSeparator = "-";
        var tables = new TestTables().Rows<ContentDateTimeData>(new { TID = 1, StartDate = "2024-05-01" }).Use();
        try
        {
            CultureInfo.CurrentCulture = odd;
            Assert.Equal(new DateTime(2024, 5, 1), tables.GetContentDateTimeData(1)!.StartDay);
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }
}
