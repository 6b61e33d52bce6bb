/*
 * Lists samples of the kingdom tab, the academy, the lab and meditation. Study, Research, LockLab
 * and Meditate write straight into the player's records; as Prepare steps they run after the
 * player is loaded and before the scene is, so the screens find the values when they open. The
 * samples called "empty" have no Prepare and show the records as loaded.
 */
namespace Quorvan;

/// <summary>The kingdom with its academy and lab, and meditation.</summary>
public sealed class KingdomSamples : IScreenSamples
{
    /// <summary>
    /// TID of the lab study that Research leaves unfinished; the rows with a lower TID count as
    /// done.
    /// </summary>
    private const int Running = 402;

    public IEnumerable<ScreenSample> Samples() =>
    [
        new("UIAgit", OpenTab),
        new("UIAgit-locked", OpenTab) { Prepare = LockLab },
        new("UIBattleAcademy", CoSelectLesson) { Prepare = () => Study(step: 3, common: 5, uncommon: 2) },
        ScreenSample.Popup<UIBattleAcademy>(academy => academy.Show(), "empty"),
        ScreenSample.Popup<UIBattleAcademy>(ShowFirstTerm, "full") with { Prepare = () => Study(step: 2, common: 0, uncommon: 0) },
        ScreenSample.Popup<UIBattleAcademyStepUp>(popup => popup.Show(parent: null, step: 4)),
        ScreenSample.Popup<UILab>(lab => lab.Show()) with { Prepare = () => Research(seconds: 1500) },
        ScreenSample.Popup<UILab>(lab => lab.Show(), "empty"),
        ScreenSample.Popup<UILabolatoryReserachComplete>(popup => popup.Show(Running)) with { Prepare = () => Research(seconds: 0) },
        new("UIToastContentAlarm", () => UI.Game!.UIGameMainStage.AddContentAlarm(eToastContentType.Lab)) { Prepare = () => Research(1) },
        ScreenSample.Popup<UIMeditation>(popup => popup.Show(withTween: true)) with { Prepare = Meditate },
    ];

    private static void OpenTab() => UI.GameTab!.SelectTab(UIGameTab.eTab.Agit);

    private static void LockLab()
    {
        // The highest stage ends one below the row's condition: a condition of 50 gives 49. The
        // stored unlock state is cleared too, so that both records agree that the lab is locked.
        var row = DataTable.I.GetContentUnlockData(eContentUnlock.Agit, (int)UIAgitKingdomContentLock.eKingdomType.Lab)!;
        UserContainer.Basic.HighestStage = row.ConditionValue - 1;
        UserContainer.Basic.ContentUnlockStates[row.TID] = false;
    }

    private static void Study(int step, int common, int uncommon)
    {
        var record = UserContainer.BattleAcademy;
        record.Step = step;
        record.CommonOrder = common;
        record.UncommonOrder = uncommon;
    }

    /// <summary>
    /// Shows step 1 while Study has put the record at step 2, so the page on view is one the player
    /// has already left behind. Refresh comes after Show to replace the step that Show chose.
    /// </summary>
    private static void ShowFirstTerm(UIBattleAcademy academy)
    {
        academy.Show();
        academy.Refresh(step: 1);
    }

    private static IEnumerator<Wait> CoSelectLesson()
    {
        UI.ShowPopup<UIBattleAcademy>(academy => academy.Show());
        // Gives the popup time to build its cells, since the search below needs them. First throws
        // if no cell holds the next uncommon lesson.
        yield return Wait.RealSeconds(0.5f);
        var jar = UI.Get<UIBattleAcademy>()!;
        var next = UserContainer.BattleAcademy.NextUncommonData;
        jar.Select(jar.Node.GetAllBelow<UIGridCellBattleAcademy>().First(cell => cell.Data == next));
    }

    /// <param name="seconds">Left of the study that runs; with 0 none does.</param>
    private static void Research(int seconds)
    {
        // With 1500 seconds, study 402 is in progress and ends in 25 minutes. With 0, Progressing
        // becomes 0 and the end time is now, while 402 keeps its level of 2.
        var lab = UserContainer.Lab;
        foreach (var row in DataTable.I.GetLabDataList().Where(row => row.TID < Running))
            lab.Complete[row.TID] = row.MaxLevel;
        lab.Complete[Running] = 2;
        lab.Progressing = seconds > 0 ? Running : 0;
        lab.ProgressEndTime = Clock.Now.AddSeconds(seconds);
    }

    private static void Meditate()
    {
        var record = UserContainer.Meditation;
        record.Buffs[0].Level = 5;
        record.Buffs[0].Exp = 2;
        record.Buffs[1].Level = 2;
        record.Buffs[1].Exp = 4;
        record.Buffs[1].EndTime = Clock.Now.AddMinutes(25);
        // One step more is opened than received, which leaves a reward step waiting.
        record.OpenedStep = 2;
        record.ReceivedStep = 1;
    }
}
