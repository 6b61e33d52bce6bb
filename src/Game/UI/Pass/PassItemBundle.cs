namespace Quorvan;

/// <summary>All that the paid track of a pass gives of one currency.</summary>
/// <param name="First">The first slot that gives it.</param>
public readonly record struct PassItemBundle(PassItemData First, int Amount)
{
    /// <summary>In the order of their first slots. Whatever is no currency falls into one bundle.</summary>
    public static IEnumerable<PassItemBundle> Of(int group) => DataTable.I.GetPassItemDataList(group)
        .Where(slot => !slot.IsFree)
        .GroupBy(slot => slot.GetItemData()!.GetCurrencyType())
        .Select(slots => new PassItemBundle(slots.First(), slots.Sum(slot => slot.Amount)));
}
