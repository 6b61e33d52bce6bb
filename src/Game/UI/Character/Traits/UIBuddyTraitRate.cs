/*
 * Keeps one piece of state, Index, from which the grade, its title and its list of traits are
 * derived. The arrows step it round in a circle, and the cells read BuddyTraitDataList back from
 * here when the list fills them. The line of probabilities is set by Show alone and stays the same
 * for each grade.
 */
namespace Quorvan;

/// <summary>The odds of each grade of trait, and the values that the traits of one grade of buddy can have.</summary>
public sealed class UIBuddyTraitRate : UIBase
{
    [Bind] private readonly Text GradeText = null!;
    [Bind] private readonly Button LeftButton = null!;
    [Bind] private readonly Button RightButton = null!;
    [Bind] private readonly Text ProbabilityText = null!;
    [Bind(From.Below)] private readonly LoopScrollCellSource Rows = null!;

    private int Index;

    public ReadOnlyList<BuddyTraitData> BuddyTraitDataList => DataTable.I.GetBuddyTraitDataList(Grade);

    /// <summary>
    /// Serves as the number of grades, so the last row of the buddy data must hold the highest one.
    /// </summary>
    private static int LastIndex => (int)DataTable.I.GetBuddyDataList()[^1].Grade;

    private eGrade Grade => (eGrade)(Index + 1);

    public void Show(eGrade buddyGrade)
    {
        Show(withTween: true);
        var rolled = DataTable.I.GetBuddyTraitGradeDataList().TakeWhile(row => row.Probability > 0);
        ProbabilityText.Set("probabilities", ByGrade(rolled.Select(row => $"{row.Probability}")));
        Refresh((int)buddyGrade - 1);
    }

    /// <summary>Percentages side by side, in the colours of the grades from the lowest on.</summary>
    internal static string ByGrade(IEnumerable<string> values) => string.Join(" / ", values.Select((value, index) =>
        $"<color={((eGrade)(index + 1)).GetColorString()}><material=\"MainFont OutlineThin\">{value}%</material></color>"));

    protected override void OnCreated()
    {
        base.OnCreated();
        // Adding LastIndex first keeps the remainder from going negative: with 5 grades, index 0
        // steps to (0 + 5 - 1) % 5 = 4.
        LeftButton.Clicked += () => Refresh((Index + LastIndex - 1) % LastIndex);
        RightButton.Clicked += () => Refresh((Index + 1) % LastIndex);
    }

    private void Refresh(int index)
    {
        Index = index;
        GradeText.Key = $"grade_{Grade}";
        GradeText.Color = Color.Parse(GameExtension.GetBuddyTraitColorString((int)Grade));
        Rows.SetTotalCount(BuddyTraitDataList.Count);
    }
}
