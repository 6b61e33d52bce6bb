namespace Quorvan;

// Monsters line up before the hero instead of piling onto one spot. The way that one is kept from walking counts as walked,
// so it strikes just when it would with the road to itself.
public sealed partial class Character
{
    /// <summary>How far it stands behind the place that it would have reached alone.</summary>
    public float HeldBack { get; private set; }

    /// <summary>Walks on, waits, moves up or makes room; true while it is on its feet.</summary>
    private bool WalkInQueue(bool approaches)
    {
        float step = MonsterMoveSpeed * Clock.SmoothDelta;
        float owed = HeldBack + (approaches ? step : 0);
        float least = MathF.Max(-step, owed - BattleGraphics.I.MonsterQueueLength);
        float walked = MathF.Max(least, MathF.Min(MathF.Min(owed, step), RoomAhead()));

        MoveTo(-walked);
        HeldBack = owed - walked;
        return MathF.Abs(walked) > step / 2;
    }

    /// <summary>Only those who have stopped are in the way; the quick pass the slow.</summary>
    private float RoomAhead()
    {
        float room = float.PositiveInfinity;
        bool cameEarlier = true;
        foreach (var other in Battle.LivedMonsters)
        {
            cameEarlier &= other != this;
            float gap = SelfPosition.X - other.SelfPosition.X;
            if ((gap > 0 || (gap == 0 && cameEarlier)) && (other.HeldBack > 0 || other.IsTargetClosed))
                room = MathF.Min(room, gap - BattleGraphics.I.MonsterQueueGap);
        }

        return room;
    }
}
