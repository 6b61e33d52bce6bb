namespace Quorvan;

/// <summary>What the records of gear, skills and buddies have in common: a part for every row, and levelling many at once.</summary>
public abstract class UserItemData<TPart> : UserDataBase where TPart : UserItemPart, new()
{
    /// <summary>In the order of the table. Saved parts whose row is gone stay in the save, but are not among these.</summary>
    public List<TPart> Parts { get; } = [];

    public bool AbleLevelUp => Parts.Exists(part => part.AbleLevelUp);

    /// <summary>
    /// Levels one item, or with 0 all that can. One that can only through copies fused now has to wait for the next call.
    /// </summary>
    public bool LevelUp(int tid)
    {
        var able = Parts.FindAll(part => part.AbleLevelUp && (tid == 0 || part.TID == tid));
        if (able.Count == 0)
            return false;

        new UserItemLevelUpInfo().LevelUp(able[0].Category, able.ConvertAll(part => part.TID));
        UserContainer.I.RecalcItems(able[0].Category, eRecalc.None);
        return true;
    }

    protected void InitParts(Dictionary<int, TPart> saved, IEnumerable<TableRow> rows)
    {
        Parts.Clear();
        foreach (var row in rows)
        {
            var part = saved.GetValueOrDefault(row.TID) ?? (saved[row.TID] = new TPart());
            part.TID = row.TID;
            part.Init();
            Parts.Add(part);
        }
    }

    /// <summary>What a saved slot holds now: an item whose row is gone leaves it empty.</summary>
    protected int IfStillListed(int tid) => tid <= 0 || Parts.Exists(part => part.TID == tid) ? tid : 0;
}
