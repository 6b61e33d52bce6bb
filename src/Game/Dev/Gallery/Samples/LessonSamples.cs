/*
 * Lists samples of the tutorial line and of the guide finger, both created under UI.I.TutorialRoot
 * on top of the running battle.
 */
namespace Quorvan;

/// <summary>The finger and the spoken line of lessons.</summary>
public sealed class LessonSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> Samples() =>
    [
        new("UITutorialLine", () => UI.Create<UITutorialLine>(UI.I.TutorialRoot, line => line.Show("story_star_2"))),
        new("UIGuideFinger", () => ShowFinger(18, UIGuideFinger.eFlag.BlackFocus)),
        new("UIGuideFinger-down", () => ShowFinger(3, UIGuideFinger.eFlag.BlackFocus)),
        new("UIGuideFinger-right", () => ShowFinger(26, UIGuideFinger.eFlag.NoTouchLock)),
    ];

    /// <summary>
    /// The tid picks the row of finger data and must exist there, as the result is used without a
    /// null check.
    /// </summary>
    private static void ShowFinger(int tid, UIGuideFinger.eFlag flags) =>
        UI.Create<UIGuideFinger>(UI.I.TutorialRoot, finger => finger.Init(DataTable.I.GetGuideFingerData(tid)!, flags));
}
