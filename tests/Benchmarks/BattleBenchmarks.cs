namespace Quorvan.Tests;

/// <summary>A full field, as a frame of rules and animation: the hero, five buddies, the drone and ten monsters who never fall.</summary>
public static class BattleBenchmarks
{
    private const int Projectiles = 30;

    [Benchmark]
    public static Action A_battle_frame_of_17_fighters(HeadlessHost host)
    {
        FillField(host);
        return () => Fight(host);
    }

    /// <summary>The buddies are made to shoot far faster than they can, so this frame also holds about one whole hit.</summary>
    [Benchmark]
    public static Action A_battle_frame_with_30_projectiles_in_flight(HeadlessHost host)
    {
        var arena = FillField(host);
        return () =>
        {
            if (GameDef.ProjectileRoot!.Children.Count < Projectiles)
                arena.Battle.Buddies[Clock.Frame % GameDef.BUDDY_SLOT]!.Attack(isRanged: true);
            Fight(host);
        };
    }

    /// <summary>The allies hold their fire and the monsters strike in vain: what a frame costs between two shots.</summary>
    [Benchmark]
    public static Action A_battle_frame_without_a_shot(HeadlessHost host)
    {
        var arena = FillField(host);
        arena.Hero.IsImmortal = true;
        arena.Battle.Monsters.ForEach(monster => monster.IsImmortal = true);
        return () => host.Step();
    }

    private static Arena FillField(HeadlessHost host)
    {
        UserContainer.I.Load();
        var arena = new Arena(host);
        arena.Enlist(101, 102, 103, 104, 105);
        for (int i = 0; i < 10; i++)
            arena.Spawn(Arena.Bramble + i, x: 2 + i * 0.3f, health: long.MaxValue / 4, attack: 0);
        host.Run(5);
        return arena;
    }

    private static void Fight(HeadlessHost host)
    {
        if (!DroneManager.I.CanShoot)
            DroneManager.I.Charge_Full();
        host.Step();
    }
}
