/*
 * Tests a list of signs of a standstill, each with its own patience in seconds. A look at which a
 * sign is absent sets its time anew, so only an unbroken run of looks can reach the limit and
 * throw, with the running routines in the message.
 */
namespace Quorvan;

/// <summary>Watches a simulated game in every frame, and throws when something stays that must pass.</summary>
public sealed class StuckWatch
{
    private readonly (string Fault, double Seconds, Func<bool> Lasts)[] signs;
    /// <summary>
    /// Runs parallel to signs: the real time of the last look at which each was absent. Last absent
    /// at 100 s, the touch lock throws at the first look after 160 s.
    /// </summary>
    private readonly double[] since;
    private (int Battles, int Monsters) lastField;

    public StuckWatch()
    {
        signs =
        [
            ("The touch lock stays", 60, () => Front.I.TouchLockCount != 0),
            ("The lesson does not end", 180, () => ContentObserver.I.IsTutorialRunning && GameProcess.Existing?.IsMainStage != false),
            ("The battle stays paused", 300, () => Clock.Scale == 0),
            ("The popup stays", 300, () => Hand.TopPopup is not null),
            ("The battle does not begin", 300, () => GameProcess.Existing is not { IsGameLoaded: true }),
            ("No monster comes or goes", 120, IsFieldUnchanged),
        ];
        since = new double[signs.Length];
    }

    public void Watch()
    {
        const int FramesBetweenLooks = 15;
        for (int i = 0; Clock.Frame % FramesBetweenLooks == 0 && i < signs.Length; i++)
        {
            if (!signs[i].Lasts())
                since[i] = Clock.RealTime;
            else if (Clock.RealTime > since[i] + signs[i].Seconds)
                throw new TimeoutException($"{signs[i].Fault} for {signs[i].Seconds} s. Running:\n{string.Join('\n', Routines.Running)}");
        }
    }

    /// <summary>
    /// Overwrites lastField at each call, so it may be asked only once per look, or it would
    /// compare a look with itself. A pause or a missing battle answers false, which starts the
    /// count again.
    /// </summary>
    private bool IsFieldUnchanged()
    {
        if (GameProcess.Existing is not { IsGameLoaded: true } battle || Clock.Scale == 0)
            return false;

        var before = lastField;
        lastField = (battle.BattleCount, battle.LivedMonsters.Count);
        return lastField == before;
    }
}
