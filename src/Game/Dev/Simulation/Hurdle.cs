namespace Quorvan;

/// <summary>A ladder of fights as the simulated player remembers it: a step that he has lost is left alone until he has grown.</summary>
public sealed class Hurdle(float growth, TimeSpan patience)
{
    private (int Step, BigValue Power, DateTime Time)? lastTry;

    public bool IsWorthTrying(int step) => lastTry is not var (tried, power, time)
        || tried != step || UserContainer.I.CombatPower >= power * growth || Clock.Now >= time + patience;

    public bool WasTried(int step) => lastTry?.Step == step;

    public void NoteTry(int step) => lastTry = (step, UserContainer.I.CombatPower, Clock.Now);
}
