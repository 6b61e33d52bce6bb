/*
 * Fills a row from the list of the grade that the parent popup shows at that moment, so an index
 * has meaning only for that grade.
 */
namespace Quorvan;

/// <summary>A trait with the range of its value at each grade.</summary>
public sealed class UIGridCellBuddyTraitRate : Component, IScrollCell
{
    [Bind(From.Above)] private readonly UIBuddyTraitRate Parent = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text ValueText = null!;

    public void ScrollCellIndex(int index)
    {
        var trait = Parent.BuddyTraitDataList[index];
        NameText.Key = Localizing.GetKey(trait.Status);
        // Minima 1, 2 and maxima 3, 4 give "1-3%" and "2-4%", each in its grade's colour.
        ValueText.Content = UIBuddyTraitRate.ByGrade(trait.StatusMinList.Zip(trait.StatusMaxList, (min, max) => $"{min}-{max}"));
    }
}
