/*
 * Checks the collection book: which tab and row it shows, what a level promises and what it then
 * gives. The tests write collection levels straight into the player's record while the scene is
 * prepared, mostly through LeaveOnly, which leaves just the wanted rows able to level. They then
 * open the book and read its cells by list index, where index 0 is the first row of the chosen
 * tab.
 */
namespace Quorvan.Tests;

public sealed class CollectionBookTests : CharacterTabScene
{
    private static UserCollectionData Record => UserContainer.UserCollectionData;

    [Fact]
    public void The_book_opens_at_the_highest_grade_that_can_level_and_a_level_raises_the_hero()
    {
        Begin(() => LeaveOnly(RowsOf(eGrade.Rare)[0], RowsOf(eGrade.Epic)[0]));
        var row = RowsOf(eGrade.Epic)[0];
        long bonus = User.GetStatusPercent(row.CollectionBuff);
        Tap("CollectionButton");
        Assert.True(Host.IsShown("toggleGroup/Epic/On"));
        // Read before the tap, because levelling changes the cell's texts; the gain is then
        // measured against it.
        string promised = PromiseOf(0);

        Tap(CellOf(0).Find("LvupBtn")!);
        Assert.Equal(row.GetUpgradeableLevel(), row.GetCollectionLevel());
        long gained = User.GetStatusPercent(row.CollectionBuff) - bonus;
        Assert.True(gained > 0);
        Assert.Equal($" -> {gained}%", promised);
        Assert.EndsWith($"+{gained}%", CellOf(0).Find("Bonus/BuffInfo")!.Get<Text>()!.Content);
        Assert.Equal((false, true), (Host.IsShown("toggleGroup/Epic/Badge/Tween"), Host.IsShown("toggleGroup/Rare/Badge/Tween")));
    }

    [Fact]
    public void After_a_level_the_page_glides_to_the_next_collection_that_can_level_and_another_tab_starts_at_the_top()
    {
        Begin(() =>
        {
            // Puts the Rare rows on the Uncommon tab as well, which makes its list longer. It has
            // to come before RowsOf, which filters by the changed Tab.
            new TestTables().Change<CollectionData>(new { Tab = eGrade.Uncommon }, row => row.Tab == eGrade.Rare).Use();
            // Rows 0 and 2 can level, so after row 0 the list has to pass row 1 and stop with
            // index 2 on top.
            LeaveOnly(RowsOf(eGrade.Uncommon)[0], RowsOf(eGrade.Uncommon)[2]);
        });
        Tap("CollectionButton");

        Tap(CellOf(0).Find("LvupBtn")!);
        Assert.Equal(2, List.TopIndex);

        Tap("toggleGroup/Epic");
        Assert.Equal(0, List.View.Offset);
    }

    /// <summary>
    /// With step 5 and an item at 9, the level after 5 is 10, so the label reads 9 / 10 in red and
    /// the sticker is pale. At item level 10 the collection can go from 0 straight to 10, and the
    /// label asks for 10, not 5.
    /// </summary>
    [Theory]
    [InlineData(5, 10, 0, "10 / 10")]
    [InlineData(5, 9, 5, "<color=#E0303AFF>9</color> / 10")]
    [InlineData(1, 4, 3, "4 / 4")]
    [InlineData(0, 1, 0, "1 / 0")]
    public void A_sticker_asks_for_the_next_whole_step_whose_bonus_is_promised_and_one_that_is_met_is_never_pale(int step, int itemLevel, int level, string label)
    {
        Begin(() =>
        {
            new TestTables().Change<CollectionLevelStepData>(new { Step = step }).Use();
            var row = RowsOf(eGrade.Uncommon)[0];
            User.GetItemPart(row.CategoryList[0], row.ReqList[0])!.Level = itemLevel;

            // In the case of step 1 another item holds the collection back.
            User.GetItemPart(row.CategoryList[1], row.ReqList[1])!.Level = step == 1 ? level : 10;
            LeaveOnly();
            // Must follow LeaveOnly, which without arguments raises this row too.
            Record.CollectionLevel[row.TID] = level;
        });

        Tap("CollectionButton");

        var sticker = CellOf(0).Find("Items/Item1")!;
        Assert.Equal(label, sticker.Find("Text")!.Get<Text>()!.Content);
        Assert.Equal(label.StartsWith('<'), sticker.GetBelow<Group>()!.Alpha < 1);
        // The last word of the label is the level asked for; the promised bonus is BuffValue times
        // that number.
        int next = int.Parse(label.Split(' ')[^1]);
        Assert.Equal($" -> {(RowsOf(eGrade.Uncommon)[0].BuffValue * next).ToPercent1Text()}", PromiseOf(0));
    }

    private RecyclingList List => Host.Find("UIPopupItemCollection/sv").Get<RecyclingList>()!;

    private static List<CollectionData> RowsOf(eGrade tab) => DataTable.I.GetCollectionDataList().FindAll(row => row.Tab == tab);

    /// <summary>Raises all other collections as far as they go.</summary>
    private static void LeaveOnly(params CollectionData[] waiting)
    {
        foreach (var row in DataTable.I.GetCollectionDataList().Except(waiting))
            Record.CollectionLevel[row.TID] = row.GetUpgradeableLevel();
        // The loop writes levels directly into the record, so the totals are worked out afterwards
        // in one go.
        Record.Calc(null);
    }

    private Node CellOf(int index) => List.CellAt(index)!;

    private string PromiseOf(int index) => CellOf(index).Find("Bonus/BuffLevelUp")!.Get<Text>()!.Content;
}
