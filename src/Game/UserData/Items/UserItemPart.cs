namespace Quorvan;

/// <summary>
/// What the player has of one gear, skill or buddy. Spare copies pay for levels; at the last level they fuse into copies
/// of the next item of the line.
/// </summary>
public abstract class UserItemPart
{
    public const int NoNextItem = -1;

    public int TID;

    /// <summary>0 while it is not owned.</summary>
    public int Level;

    /// <summary>Spare copies.</summary>
    public int Card;

    public eCategory Category { get; private set; }
    public eGrade Grade { get; private set; }
    public ItemVariableIncreaseData IncreaseData { get; private set; } = null!;
    public int NextTID { get; private set; }
    public int MaxLevel { get; private set; }

    public bool IsOwned => Level > 0;
    public bool IsMaxLevel => Level >= MaxLevel;
    public int LevelUpCost => DataTable.I.GetItemLevelUpCost(Grade, Level);
    public bool AbleLevelUp => IsOwned && Card >= LevelUpCost && (!IsMaxLevel || NextTID != NoNextItem);

    /// <summary>Links the part to its row.</summary>
    public abstract void Init();

    /// <summary>The first copy makes it level 1 and is a spare copy as well. <see cref="UserContainer.RecalcItems"/> must follow.</summary>
    public virtual void Give(int copies)
    {
        Card += copies;
        if (IsOwned)
            RefreshPage();
        else
            SetLevel(1);
    }

    public virtual void SetLevel(int level)
    {
        Level = Math.Max(level, 1);
        RefreshPage();
    }

    /// <summary>Spends all it can, on levels first. Answers the copies that the next item got.</summary>
    public int LevelUp()
    {
        int fused = 0;
        while (AbleLevelUp)
        {
            Card -= LevelUpCost;
            if (IsMaxLevel)
                fused++;
            else
                Level++;
        }

        if (IsOwned)
            SetLevel(Level);
        if (fused > 0)
            UserContainer.I.GetItemPart(Category, NextTID)!.Give(fused);
        return fused;
    }

    /// <summary>A cheat. Answers whether the level changed.</summary>
    public bool AddLevel(int levels)
    {
        int before = Level;
        if (levels != 0)
            SetLevel(Math.Min(Level + levels, MaxLevel));
        return Level != before;
    }

    /// <summary>A cheat, for owned items only.</summary>
    public void SetCard(int copies)
    {
        Card = IsOwned ? copies : Card;
        RefreshPage();
    }

    /// <summary>A cheat: as if it had never been owned.</summary>
    internal virtual void Forget()
    {
        Level = Card = 0;
        RefreshPage();
    }

    /// <summary>If the last level of its grade has been lowered since the save, the levels above are paid back in copies.</summary>
    protected void Link(eCategory category, eGrade grade, bool hasNext)
    {
        Category = category;
        Grade = grade;
        NextTID = hasNext ? TID + 1 : NoNextItem;
        IncreaseData = DataTable.I.GetItemVariableIncreaseData(category, grade)!;
        for (MaxLevel = DataTable.I.GetItemMaxLevel(grade); Level > MaxLevel; Level--)
            Card += LevelUpCost;
    }

    /// <summary>The owned effect of skills and buddies; one that is not owned shows that of level 1.</summary>
    protected int Grown(float effect) =>
        (int)MathF.Round((IncreaseData.OwnedMultiplier * Math.Max(Level, 1) + 1) * effect) * MaxLevelFactor;

    protected int MaxLevelFactor => IsMaxLevel ? IncreaseData.MaxLevelMultiplier : 1;

    private void RefreshPage()
    {
        UIItemPage? page = Category switch
        {
            eCategory.Gear => UI.Gear,
            eCategory.Skill => UI.Skill,
            _ => UI.Buddy,
        };
        page?.Refresh(TID);
        page?.RefreshLevelUpButton();
    }
}
