namespace Quorvan;

/// <summary>The time boxes in store and those that are opening.</summary>
public sealed class UserTimeBoxData : UserDataBase
{
    public Dictionary<eTimeBoxGrade, int> TimeBoxInventory = [];
    public Dictionary<int, UserTimeBoxPart> TimeBoxSlots = [];

    /// <summary>Boxes ever put into a slot.</summary>
    public int Count;

    public override void Init()
    {
        foreach (var box in DataTable.I.GetTimeBoxDataList())
            TimeBoxInventory.TryAdd(box.BoxGrade, 0);
        foreach (var slot in TimeBoxSlots.Values)
            slot.Init(DataTable.I.GetTimeBoxData(slot.id)?.AdMaxViewCount ?? 0);
    }

    public void DeleteAllInventory()
    {
        foreach (var box in DataTable.I.GetTimeBoxDataList())
            TimeBoxInventory[box.BoxGrade] = 0;
    }
}
