/*
 * Hands work on slots, boxes and the tutorial to TimeBoxManager, and edits the started count in
 * the user's record itself. A typed count is held in the panel until ChangeCountButton writes it.
 * Start makes the panel reachable through I, so that other code can call SetCount to change the
 * number shown.
 */
namespace Quorvan;

/// <summary>Gives time boxes, hurries or empties their slots, and sets how many have been started.</summary>
public sealed class UIDevTimeBox : UIDevPopupBase
{
    private const int SecondsLeft = 3;

    [Bind] private readonly Button Slot0Button = null!;
    [Bind] private readonly Button Slot1Button = null!;
    [Bind] private readonly Button Slot2Button = null!;
    [Bind] private readonly Button Slot3Button = null!;
    [Bind] private readonly Button NormalBoxButton = null!;
    [Bind] private readonly Button LuckyBoxButton = null!;
    [Bind] private readonly Button MagicBoxButton = null!;
    [Bind] private readonly Button MysticBoxButton = null!;
    [Bind] private readonly Button FairyBoxButton = null!;
    [Bind] private readonly Button DeleteAllSlot = null!;
    [Bind] private readonly Button DeleteAllInventory = null!;
    [Bind] private readonly Button PlayTutorial = null!;
    [Bind] private readonly Button ChangeCountButton = null!;
    [Bind] private readonly UIDevPart_Input UIDevPart_Input_TimeBox = null!;

    private int Count;

    /// <summary>
    /// Set in Start, so callers have to allow for null.
    /// </summary>
    public static UIDevTimeBox? I => DevInstance<UIDevTimeBox>.Value;

    private static TimeBoxManager Boxes => TimeBoxManager.I;

    /// <summary>Only the editor's number; the record follows on a press.</summary>
    public void SetCount(int count)
    {
        Count = count;
        UIDevPart_Input_TimeBox.SetText(count);
    }

    protected override void Start()
    {
        DevInstance<UIDevTimeBox>.Value = this;
        SetCount(UserContainer.TimeBox.Count);
        UIDevPart_Input_TimeBox.Edit(() => Count, SetCount);
        // Buttons 0 to 3 match the slot numbers. The end time is worked out at the press, so it is
        // 3 seconds from then, not from Start.
        foreach (var (slot, button) in ((Button[])[Slot0Button, Slot1Button, Slot2Button, Slot3Button]).Index())
            button.Clicked += () => Boxes.SetTimeBoxUnlockTime(slot, Clock.Now.AddSeconds(SecondsLeft));
        NormalBoxButton.Clicked += () => Give(eTimeBoxGrade.Normal);
        LuckyBoxButton.Clicked += () => Give(eTimeBoxGrade.Lucky);
        MagicBoxButton.Clicked += () => Give(eTimeBoxGrade.Magic);
        MysticBoxButton.Clicked += () => Give(eTimeBoxGrade.Mystic);
        FairyBoxButton.Clicked += () => Give(eTimeBoxGrade.Fairy);
        // A method group fixes the manager at this moment, unlike the lambdas, which ask for it at
        // each press.
        DeleteAllSlot.Clicked += Boxes.DeleteAllSlot;
        DeleteAllInventory.Clicked += Boxes.DeleteAllInventory;
        Wire(PlayTutorial, Close, Boxes.PlayTutorial);
        // The count is written straight into the record, so the guide quest display, if there is
        // one, is told to refresh.
        Wire(ChangeCountButton, () => UserContainer.TimeBox.Count = Count, () => UI.GuideQuest?.RefreshImmediate());
    }

    /// <summary>
    /// A grade without a row in the table gives nothing.
    /// </summary>
    private static void Give(eTimeBoxGrade grade)
    {
        if (DataTable.I.GetTimeBoxDataByGrade(grade) is { } box)
            Boxes.AddTimeBox(box);
    }
}
