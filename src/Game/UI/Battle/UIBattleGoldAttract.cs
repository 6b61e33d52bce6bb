namespace Quorvan;

/// <summary>
/// A coin on its curved way from a fallen monster to the purse. Its gold is paid when it lands and not before, so one that is
/// cleared away with the scene pays nothing. It flies on in the pause, and without a display it lands where it started.
/// </summary>
public sealed class UIBattleGoldAttract : UIGameBase
{
    private const float CurveUnits = 100;

    private Vector2 StartPosition, GoalPosition, sideways;
    private float CurrentTime, Duration, SpeedScale;

    public BigValue Gold { get; private set; }

    public void Init(BigValue gold)
    {
        var look = BattleGraphics.I;
        Gold = gold;
        StartPosition = Self.LocalPosition;
        GoalPosition = UI.Game?.BattleGoldIcon.RectIn(Self.Parent!).Center ?? StartPosition;
        Duration = Within(look.BattleGoldDurationRange);
        SpeedScale = Within(look.BattleGoldSpeedScaleRange);

        var way = GoalPosition - StartPosition;
        var direct = way.Length() > 1e-5f ? Vector2.Normalize(way) * (Chance.Range(0, 2) * 2 - 1) : Vector2.Zero;
        sideways = new Vector2(-direct.Y, direct.X) * CurveUnits * Within(look.BattleGoldTrajectoryScaleRange);
    }

    protected override void Update()
    {
        if (Duration == 0 || GameProcess.Existing is not { IsGameLoaded: true } || !Front.I.IsMainScene)
            return;

        if (CurrentTime > Duration)
        {
            Land();
            return;
        }

        var look = BattleGraphics.I;
        float time = CurrentTime / Duration;
        var StraitPosition = Vector2.Lerp(StartPosition, GoalPosition, time + look.BattleGoldSpeedCurve.Evaluate(time) * SpeedScale);
        Self.LocalPosition = StraitPosition + sideways * look.BattleGoldTrajectoryCurve.Evaluate(time);
        CurrentTime += Clock.RealDelta;
    }

    private static float Within(Vector2 range) => Chance.Range(range.X, range.Y);

    private void Land()
    {
        if (UI.Game is { } display)
            UI.Bump(display.BattleGoldIcon);
        GameDef.Release(this);
        UserContainer.I.AddGold(Gold);
    }
}
