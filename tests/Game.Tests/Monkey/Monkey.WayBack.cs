/*
 * Gets the player from any state the random moves left him in to a battle that runs, and fails if
 * he cannot. ReturnToBattle repeats two proofs, blows that land (IsFighting) and a back key that
 * is answered (AnswersBackKey), until both hold in the same pass. After a failed pass it restarts
 * a program that has quit, or makes one random attempt through TryWayOut if something covers the
 * battle. The choices draw on the same seeded random as the moves, so a failing seed repeats them
 * too.
 */
namespace Quorvan.Tests;

// From wherever he is, taps and the back key must bring him to a battle that runs.
public sealed partial class Monkey
{
    private const float TimeoutSeconds = 600;
    private const float LookSeconds = 0.5f;

    /// <summary>The buttons that lead out of something.</summary>
    private static readonly string[] WaysOut =
        ["AgreeButton", "SignInAnonymouslyButton", "CancelButton", "CloseButton", "ExitButton", "Exit", "OkButton", "AttendanceButton"];

    private static bool IsUncovered =>
        IsInGame && !ContentObserver.I.IsTutorialRunning && !AdsPlayer.I.IsWatching
        && UI.GetCount() + UI.GetCountReserved() == 0 && Front.I.PopupRoot!.Children.Count == 0
        && !UI.I.PassRoot.Children.Any(pass => pass.IsActive) && UI.GameTab!.CurrentTab == UIGameTab.eTab.None;

    private static bool IsFree => IsUncovered && Front.I is { TouchLockCount: 0, Quitable: true } && GameProcess.I.IsMainStage;

    /// <summary>
    /// Only living monsters count, so a kill lowers the sum as a blow does. A new group may raise
    /// it within one look; that look then fails and the next one decides.
    /// </summary>
    private static BigValue MonsterHealth => GameProcess.I.LivedMonsters.Aggregate((BigValue)0, (sum, monster) => sum + monster.Health);

    private static string Situation =>
        $"scenes {string.Join(' ', GameRun.SceneNames)}, touch lock {Front.I.TouchLockCount}, back key {Front.I.Quitable}, "
        + $"speed {Clock.Scale}, lesson {ContentObserver.I.IsTutorialRunning}, battle {GameProcess.Existing?.BattleContent}, "
        + $"popups {string.Join(' ', Scenes.Root.GetAllBelow<UIBase>().Select(popup => popup.Name))}\n"
        + string.Join('\n', Routines.Running.Select(routine => $"{routine}").Distinct());

    private void ReturnToBattle()
    {
        LogMove("looks for the way back");
        Host.Device.IsNetworkReachable = true;
        // The back key is pressed only once blows have landed, because || stops at the first proof
        // that fails. Each pass counts as 0.5 seconds however long it took, so he gives up after
        // 1200 failed passes.
        for (float waited = 0; !IsFighting() || !AnswersBackKey(); waited += LookSeconds)
        {
            Expect(waited < TimeoutSeconds, () => $"There is no way back to the battle: {Situation}");
            if (Host.Stage.HasQuit)
                Restart();
            else if (!IsUncovered)
                TryWayOut();
            Check();
        }
    }

    /// <summary>Looks for a moment: nothing is in his way, and blows land.</summary>
    private bool IsFighting()
    {
        var before = IsFree ? MonsterHealth : 0;
        Host.Run(LookSeconds);
        return IsFree && MonsterHealth < before;
    }

    /// <summary>Nothing unseen takes the key or the taps: he is asked whether to quit, and can say no.</summary>
    private bool AnswersBackKey()
    {
        GoBack();
        Host.Run(LookSeconds);
        if (!Host.IsShown("UIPopup/CancelButton"))
            return false;

        Tap(Host.Find("UIPopup/CancelButton").WorldRect.Center);
        Host.Run(LookSeconds);
        return IsFree && Pointer.Hit(UI.GameTab!.Node.Find("Tabs")!.WorldRect.Center)?.Node.GetAbove<UIGameTab>() is not null;
    }

    /// <summary>
    /// One attempt for each pass. Without sleep or a lesson he presses back in 3 of 9 cases, taps
    /// at random in 2 and looks for a known button in 4. The random share gets him out where no
    /// button of WaysOut helps; a lesson is likewise left aside once in four times.
    /// </summary>
    private void TryWayOut()
    {
        if (GameCamera.IsAsleep)
            Wake();
        else if (ContentObserver.I is { UITutorialLine.IsActive: true } or { UITutorialFinger: not null } && !OneIn(4))
            FollowLesson();
        else if (OneIn(3))
            GoBack();
        else
            Tap(OneIn(3) ? Aim() : FindWayOut() ?? Aim());
    }

    private Vector2? FindWayOut() => Scenes.Root.GetAllBelow<Button>()
        .Where(button => button is { IsActive: true, IsInteractable: true } && WaysOut.Contains(button.Name))
        .OrderBy(_ => random.Next())
        .Select(Reach)
        .FirstOrDefault(point => point is not null);

    private void Wake()
    {
        LogMove("wake");
        if (Host.IsShown("Slider/Handle"))
            Host.Drag("Slider/Handle", new Vector2(700, 0));
        else
            Host.Tap("BlackButton");
    }
}
