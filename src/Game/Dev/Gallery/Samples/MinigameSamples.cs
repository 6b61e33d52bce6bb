/*
 * Lists samples of the minigame, which runs in a scene of its own. Sample sets the player's
 * progress before that scene loads. CoAfterStart then waits for the game to leave its None state,
 * and CoPlay builds on it to start a stage and make the first moves. ScreenSample waits for a wave
 * only in the "Game" scene, so this wait has to happen here.
 */
using Quorvan.Glorbrin;

namespace Quorvan;

/// <summary>
/// The static lambdas capture nothing; the running game reaches them as the process argument.
/// </summary>
public sealed class MinigameSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> Samples() =>
    [
        Sample("Glorbrin-lobby", 5, static () => CoAfterStart(static _ => { })),
        Sample("Glorbrin-lobby-new", 1, static () => CoAfterStart(static process => process.Node.GetBelow<UICellStage>()!.OnClickClose())),
        Sample("Glorbrin-lobby-end", 19, static () => CoAfterStart(static _ => { })),
        Sample("Glorbrin-first", 0, static () => CoAfterStart(static _ => { })),
        Sample("Glorbrin-shop", 5, static () => CoAfterStart(static process => process.StartStage(process.StageWithFirstItem))),
        Sample("Glorbrin-stage", 19, static () => CoPlay(15, LosePink)),
        Sample("Glorbrin-balloon", 19, static () => CoPlay(16)),
        Sample("Glorbrin-hazards", 19, static () => CoPlay(19)),
        Sample("UIPopupResult", 19, static () => CoPlay(15, static process => process.CreatePopup<UIPopupResult>()!.Init())),
        Sample("UIPopupExit", 19, static () => CoPlay(15, static process => process.CreatePopup<UIPopupExit>()!.Init(isStrong: true))),
    ];

    private static ScreenSample Sample(string name, int highestStage, Func<IEnumerator<Wait>> coOpen) => new(name, coOpen)
    {
        Scene = GlorbrinHandler.SceneName,
        Prepare = () =>
        {
            // The division is between integers: a highest stage of 0, 1 or 5 gives 0 and a count
            // of 2, while 19 gives 1 and a count of 32.
            UserContainer.UserAccount.AttendanceCount = 2 + highestStage / 19 * 30;
            ContentObserver.I.MinigameHighestStage = highestStage;
            ContentObserver.I.SetMinigame();
        },
    };

    private static IEnumerator<Wait> CoAfterStart(Action<Process> then)
    {
        // Process.I is read anew at each check, and the action runs only once the state has
        // changed.
        yield return Wait.Until(static () => Process.I.GameState != GameState.None);
        then(Process.I);
    }

    /// <summary>
    /// Leaves the second cannon a count of 1 and sets the money to 100; CoPlay calls this after the
    /// first cannon has fired.
    /// </summary>
    private static void LosePink(Process process)
    {
        process.SlimeCannons[1].RemainCount = 1;
        process.Money = 100;
    }

    /// <summary>Hangs the first rope between the first two pins and fires a slime.</summary>
    private static IEnumerator<Wait> CoPlay(int stage, Action<Process>? then = null)
    {
        yield return Wait.For(CoAfterStart(process => process.StartStage(stage)));
        // Lets the stage settle before the ropes are touched. The indexes below need at least one
        // rope, two holes and one cannon in the chosen stage.
        yield return Wait.Seconds(0.6f);
        var process = Process.I;
        process.Ropes[0].FirstHandle.SetHole(process.RopeHoles[0]);
        process.Ropes[0].LastHandle.SetHole(process.RopeHoles[1]);
        process.SlimeCannons[0].ThrowSlime();
        // Runs in the same step as the shot, so a popup opened here comes up while the slime is
        // still on its way.
        then?.Invoke(process);
    }
}
