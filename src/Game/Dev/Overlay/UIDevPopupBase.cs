namespace Quorvan;

/// <summary>What all developer panels share: the switch that opened them, and "CloseButton" where the layout has one.</summary>
public abstract class UIDevPopupBase : Component
{
    [Bind] private readonly Button? CloseButton = null;

    /// <summary>Null for a panel that no switch has opened.</summary>
    public UIDevToggle? Toggle { get; private set; }

    protected static UserContainer User => UserContainer.I;

    /// <summary>After a jump in the player's progress: opens what he would have opened on the way. It neither saves nor redraws.</summary>
    public static void Migration()
    {
        var basic = UserContainer.Basic;
        var rows = DataTable.I.GetContentUnlockDataList();
        foreach (var row in rows.Where(row => row.IsActive && row.ConditionType != eContentUnlockCondition.None && !basic.IsUnlock(row)))
        {
            basic.ContentUnlockStates[row.TID] = ContentObserver.I.Check(row.ConditionType, row.ConditionValue);
            ContentObserver.I.UnlockObjects(row);
        }

        foreach (int slot in OpenedSlots(eContentUnlock.SkillSlot))
            UserContainer.Skill.UnlockSlot(slot);
        var treasures = UserContainer.Treasure.Slots;
        foreach (int slot in OpenedSlots(eContentUnlock.TreasureSlot).Where(slot => treasures[slot] == UserPresetGroup.Locked))
            treasures[slot] = UserPresetGroup.Empty;
        UserContainer.Fairy.MoveSlotsToField();
    }

    public void Init(UIDevToggle toggle) => Toggle = toggle;

    protected static void Notify(string message) => Toast.I.ShowDev(message);

    /// <summary>Copies a hidden row to the end of its list and shows it.</summary>
    protected static T CopyOf<T>(T template) where T : Component
    {
        var copy = template.Node.Clone(template.Node.Parent!);
        copy.SetActive(true);
        return copy.Get<T>()!;
    }

    /// <summary>The button does the edit and then what all edits of its kind end with.</summary>
    protected static void Wire(Button button, Action edit, Action then) => button.Clicked += () =>
    {
        edit();
        then();
    };

    protected override void OnCreated() => CloseButton?.Clicked += Close;

    protected void Close()
    {
        if (Toggle.IsAlive())
            Toggle.SetActive(false);
        else
            Node.Release();
    }

    private static IEnumerable<int> OpenedSlots(eContentUnlock kind) =>
        DataTable.I.GetContentUnlockDataList(kind).Where(UserContainer.Basic.IsUnlock).Select(row => row.KindValue);
}
