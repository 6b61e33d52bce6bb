namespace Quorvan;

/// <summary>A set of up to five items whose levels together raise a status.</summary>
public sealed class CollectionData : TableRow
{
    public readonly eGrade Tab;
    [TextKey] public readonly string Name = "";
    [Columns(5)] public readonly IReadOnlyList<eCategory> CategoryList = [];
    [Columns(5)] public readonly IReadOnlyList<int> ReqList = [];  // TIDs within those categories; 0: unused
    public readonly eStatus CollectionBuff;
    [Positive] public readonly float BuffValue;                    // for each level of the collection

    /// <summary>The percent in force at a level: whole ones only.</summary>
    public int GetBonus(int level) => (int)MathF.Floor(BuffValue * level);
}
