/*
 * Lists samples of the time box shelf, its inventory, the popups and the drop in battle. Screens
 * holds the samples themselves, and Samples gives each the same Prepare, FillShelf, so they all
 * open on one known shelf. The slot numbers and grades in Screens therefore depend on what
 * FillShelf puts there.
 */
namespace Quorvan;

/// <summary>The shelf with a box in every state, its drawer, the box's popup and the drop.</summary>
public sealed class TimeBoxSamples : IScreenSamples
{
    private static TimeBoxManager Boxes => TimeBoxManager.I;

    /// <summary>
    /// The copy replaces Prepare, so one set inside Screens would be lost.
    /// </summary>
    public IEnumerable<ScreenSample> Samples() => Screens().Select(sample => sample with { Prepare = FillShelf });

    private static ScreenSample[] Screens() =>
    [
        new("TimeBox", () => Boxes.InstantiateTimeBoxMainStage(Box(eTimeBoxGrade.Magic))) { Seconds = 0.45f },
        new("UITimeBox", () => { }),
        new("UITimeBoxInventory", () => Boxes.UITimeBox!.OnTimeBoxInventoryButton()),
        ScreenSample.Popup<UIPopupTimeBox>(popup => popup.ShowRemainPopup(1)),
        ScreenSample.Popup<UIPopupTimeBox>(popup => popup.ShowRemainPopup(2), "soon"),
        ScreenSample.Popup<UIPopupTimeBox>(popup => popup.ShowInfoPopup(Box(eTimeBoxGrade.Mystic).TID), "stored"),
        ScreenSample.Popup<UIPopupTimeBox>(popup => popup.ShowInfoPopup(Box(eTimeBoxGrade.Fairy).TID), "none"),
        ScreenSample.Popup<UIPopupRandomRewardRate>(popup => popup.Show(eCategory.Gear, eGrade.Rare)),
    ];

    /// <summary>
    /// The grade must have a row in the data, as the null result is not handled.
    /// </summary>
    private static TimeBoxData Box(eTimeBoxGrade grade) => DataTable.I.GetTimeBoxDataByGrade(grade)!;

    private static void FillShelf()
    {
        // The order matters: with slots filled from the first, Lucky takes slot 0, Magic 1 and
        // Normal 2, and the popup samples ask for slots 1 and 2.
        foreach (var grade in (eTimeBoxGrade[])[eTimeBoxGrade.Lucky, eTimeBoxGrade.Magic, eTimeBoxGrade.Normal])
        {
            Boxes.AddTimeBox(Box(grade));
            Boxes.AddTimeBoxSlot(Box(grade));
        }

        // An unlock time of now makes the first box ready at once. It has to follow the loop,
        // which puts a box into that slot.
        Boxes.SetTimeBoxUnlockTime(0, Clock.Now);
        // Assigned last, so these counts stand whatever the loop added. Mystic is stored without
        // being in a slot, for the "stored" popup, and Fairy is not given at all, for "none".
        UserContainer.TimeBox.TimeBoxInventory[eTimeBoxGrade.Normal] = 3;
        UserContainer.TimeBox.TimeBoxInventory[eTimeBoxGrade.Lucky] = 1;
        UserContainer.TimeBox.TimeBoxInventory[eTimeBoxGrade.Mystic] = 1;
    }
}
