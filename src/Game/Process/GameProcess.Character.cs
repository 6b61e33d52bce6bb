/*
 * Loads the hero, his buddies, the drone and the monsters, and keeps the lists that the battle
 * reads. Prefabs arrive later than they are asked for, so each arrival is checked first: a buddy
 * against his slot and the hero's life, a monster against the number of the field it was meant
 * for. Allies take their places from the hero's position, so he has to be there before the others.
 * ClearMonsters ends a field, and ClearFighters removes the allies too.
 */
namespace Quorvan;

// The fighters on the field: how they arrive, stand in formation and leave.
public sealed partial class GameProcess
{
    [Bind] private readonly Node CharacterRoot = null!;
    [Bind] private readonly Node MonsterRoot = null!;

    /// <summary>
    /// Left edge of the skeleton by monster TID, measured by LeftEdgeOf when the first of its kind
    /// enters.
    /// </summary>
    private readonly Dictionary<int, float> CharacterSkeletonLeftPostions = [];
    /// <summary>
    /// Working list of GetBuddyTarget, emptied and filled again on each call that finds a living
    /// target.
    /// </summary>
    private readonly List<Character> MonstersAroundHeroTarget = [];
    /// <summary>
    /// The first counts the loads of the present field that have not ended; the second changes with
    /// every ClearMonsters and so tells old requests from new ones.
    /// </summary>
    private int arrivingMonsters, fieldNumber;

    [Bind] public CharacterPoint CharacterPoint { get; private set; } = null!;

    /// <summary>
    /// Null until the hero has arrived and again after ClearFighters. Hero skips that check, so its
    /// users need him present.
    /// </summary>
    public Character? MainHero => Heroes is [var hero] ? hero : null;
    public Character? MainDrone { get; private set; }

    /// <summary>Whom monsters can hit: the hero alone.</summary>
    public List<Character> Heroes { get; } = [];

    /// <summary>By slot; null where it is empty.</summary>
    public Character?[] Buddies { get; } = new Character?[GameDef.BUDDY_SLOT];

    /// <summary>The dying ones too.</summary>
    public List<Character> Monsters { get; } = [];

    public List<Character> LivedMonsters { get; } = [];

    /// <summary>What the hero regains at each tick of his recovery.</summary>
    public BigValue HealthRecoveryWithBuff { get; private set; }

    private Character Hero => MainHero!;
    /// <summary>
    /// Loads under way count too, so a field whose monsters are still on their way does not pass
    /// for empty.
    /// </summary>
    private bool HasMonsters => Monsters.Count + arrivingMonsters > 0;

    /// <summary>Any monster on screen that stands near the hero's target.</summary>
    public Character? GetBuddyTarget()
    {
        if (MainHero?.Target.IfAlive() is not { } target)
            return null;

        MonstersAroundHeroTarget.Clear();
        foreach (var monster in LivedMonsters)
        {
            // Only the horizontal distance counts, and the limit itself is still near enough.
            if (Math.Abs(monster.SelfPosition.X - target.SelfPosition.X) <= Info.BuddyTargetConditionDistance
                && monster.IsBoundsInScreen(tight: true))
                MonstersAroundHeroTarget.Add(monster);
        }

        return MonstersAroundHeroTarget.GetRandomElement();
    }

    public void MoveAlly(float distance) => SetAllyPosition(Hero.SelfPosition.X + distance);

    /// <summary>Puts the hero there, and buddies and drone at their places around him.</summary>
    public void SetAllyPosition(float x)
    {
        Hero.SelfPosition = Hero.SelfPosition with { X = x };
        MainDrone.IfAlive()?.SelfPosition = Hero.SelfPosition + new Vector2(Info.DronePosX, Info.DronePosY);
        // Each buddy is shifted by as much as the hero is from his home point: with home at -2 and
        // x at 1, every buddy stands 3 to the right of his own point.
        for (int slot = 0; slot < Buddies.Length; slot++)
            Buddies[slot].IfAlive()?.SelfPosition = CharacterPoint.GetBuddyPoint(slot) + new Vector2(x - CharacterPoint.HeroPoint.X, 0);
    }

    public void SetAllyMoveAnim(bool isMove)
    {
        Hero.SetMoveAnim(isMove);
        foreach (var buddy in Buddies)
            buddy.IfAlive()?.SetMoveAnim(isMove);
    }

    public void MoveMonster(float offset)
    {
        foreach (var monster in LivedMonsters)
            monster.MoveTo(offset);
    }

    public void RefreshBuddiesAttack() => Array.ForEach(Buddies, static buddy => buddy.IfAlive()?.RefreshAttack());

    public void RefreshDroneAttack() => MainDrone.IfAlive()?.RefreshAttack();

    /// <summary>
    /// The result is stored, so this has to run again after a change of the base value or the buff.
    /// A base of 200 with a rate of 0.5 gives 300; without a hero the base stands alone.
    /// </summary>
    public void RefreshHealthRecovery() =>
        HealthRecoveryWithBuff = UserContainer.I.HealthRecovery * (1 + (MainHero?.GetBuff(eStatus.HealthRecoveryRate) ?? 0));

    /// <summary>Also those that are still loading.</summary>
    public void ClearMonsters()
    {
        // Both lines belong together. If 3 monsters are loading, the count drops to 0 and the new
        // number makes their late arrivals release themselves and subtract nothing, so the count
        // cannot fall below 0.
        arrivingMonsters = 0;
        fieldNumber++;
        // Ends only because RemoveMonster takes the monster out of this list.
        while (Monsters is [.., var last])
            last.RemoveMonster();
    }

    private IEnumerator<Wait> CoLoadCharacters()
    {
        // The others wait for the hero: placing any ally reads his position, and a buddy who
        // arrives without a living hero is released. The buddies themselves are not waited for.
        yield return Wait.For(SpawnAlly(DataTable.I.GetCharacterHeroData(), hero =>
        {
            Heroes.Add(hero);
            hero.SelfPosition = CharacterPoint.HeroPoint;
            Instantiate<UIBattleCharacterHealth>(eBattleUI.Health_Hero, hero, hero.InitHealthUI);
        }));

        for (int slot = 0; slot < Buddies.Length; slot++)
            RespawnBuddy(slot);

        if (DroneManager.IsEnabled)
            yield return Wait.For(SpawnAlly(DataTable.I.GetCharacterDroneData(), drone => MainDrone = drone));
    }

    /// <summary>Brings the buddy whom the slot holds now. Arrivals keep their order, so the last change of a slot always wins.</summary>
    private void RespawnBuddy(int slot)
    {
        // The old buddy goes at once, so the slot is empty while the new one loads.
        Seat(null);
        int tid = UserContainer.Buddy.Slots[slot];
        // The slot is read again on arrival. If it changes from 12 to 15 during the load, 12 is
        // released when he comes. If it goes back to 12, both copies of 12 are wanted, and seating
        // the second releases the first.
        if (tid > 0)
            SpawnAlly(DataTable.I.GetCharacterData(tid)!, Seat, isWanted: () => UserContainer.Buddy.Slots[slot] == tid);

        void Seat(Character? buddy)
        {
            GameDef.Release(Buddies[slot]);
            Buddies[slot] = buddy;
        }
    }

    private AssetRequest SpawnAlly(CharacterData row, Action<Character> place, Func<bool>? isWanted = null) =>
        Assets.Instantiate<Character>(row.PrefabName, CharacterRoot, ally =>
        {
            if (isWanted is not null && !(isWanted() && MainHero.IsAlive()))
            {
                GameDef.Release(ally);
                return;
            }

            ally.Init(row.Kind, row.TID, isRunawayMonster: false, eMonsterType.None);
            ally.SetFullHealth();
            place(ally);
            // Moves nobody on, but puts all allies, the newcomer included, at their places around
            // the hero. It must follow place, since the hero can be read only once he is in
            // Heroes.
            MoveAlly(0);
            ally.Show();
            AddDevInfo(ally);
        });

    private void SpawnMonster(int tid, int index, eBossPosition position = eBossPosition.None, eMonsterType type = eMonsterType.Normal)
    {
        int field = fieldNumber;
        bool isChased = !IsMainStage && FirstWave.Rule == eBattleRule.Chase;
        // Raised at the request and lowered when the request ends, so CoSpawnBoss can wait on it.
        arrivingMonsters++;

        Assets.Instantiate<Character>(DataTable.I.GetMonsterData(tid)!.PrefabName, MonsterRoot, monster =>
        {
            if (field != fieldNumber)
            {
                GameDef.Release(monster);
                return;
            }

            // In a chase, monsters without a boss position run away, while the one of type Boss
            // cannot die.
            monster.Init(eCharacterKind.Monster, tid, isRunawayMonster: isChased && position == eBossPosition.None, type);
            monster.IsImmortal = isChased && type == eMonsterType.Boss;
            Enter(monster, index, position);
        }).OnEnded(_ => arrivingMonsters -= field == fieldNumber ? 1 : 0);
    }

    /// <summary>The boss is the last to come in every battle: when he and all before him are dead, it is won.</summary>
    private IEnumerator<Wait> CoSpawnBoss(int tid, eBossPosition position)
    {
        SpawnMonster(tid, 0, position, eMonsterType.Boss);
        // Waits for every monster of the field still loading, not for the boss alone.
        while (arrivingMonsters > 0)
            yield return Wait.NextFrame;

        // One that could not be loaded must not pass for beaten.
        if (!isLastMonsterOut)
            Lose(isTimeOver: false);
    }

    private void Enter(Character monster, int index, eBossPosition position)
    {
        monster.SetFullHealth();
        monster.ResetSkill();
        Monsters.Add(monster);
        LivedMonsters.Add(monster);
        monster.SelfPosition = position switch
        {
            eBossPosition.InsidePoint => CharacterPoint.BossInsidePoint,
            eBossPosition.OutsidePoint => CharacterPoint.BossOutsidePoint,
            _ => CharacterPoint.GetMonterPos(index, !monster.IsBoss, LeftEdgeOf(monster)),
        };

        // Every arrival overwrites this, so it stays true only if the boss enters last.
        isLastMonsterOut = monster.MonsterType == eMonsterType.Boss;
        // Used only for monsters that are not of type Boss; the boss of the battle has his bar in
        // the display instead.
        var bar = monster.IsBoss ? eBattleUI.Health_Boss : eBattleUI.Health_Monster;
        if (isLastMonsterOut)
            ShowBossBar(monster);
        else
            Instantiate<UIBattleCharacterHealth>(bar, monster, monster.InitHealthUI);

        monster.Show();
        AddDevInfo(monster);
    }

    private static void AddDevInfo(Character fighter)
    {
        if (UIDev.I is not null)
            UIDevGameCharacterInfo.AddTo(fighter);
    }

    /// <summary>The bar was filled with the stage's number, which the boss's own row has multiplied since.</summary>
    private void ShowBossBar(Character boss)
    {
        Display.ShowBossHealth();
        if (BattleContent != eBattleContent.GoldCave)
            boss.RefreshHealthUI();
    }

    private float LeftEdgeOf(Character monster)
    {
        // Needs a monster that has been through Init, which is why Enter asks only after it.
        int tid = monster.MonsterData!.TID;
        if (!CharacterSkeletonLeftPostions.TryGetValue(tid, out float edge))
            CharacterSkeletonLeftPostions[tid] = edge = monster.GetSkeletonLeftPosition();

        return edge;
    }

    private void ResetAllies(bool isCostumeHalfDelay)
    {
        Hero.ResetAlly(CharacterPoint.HeroPoint);
        Hero.CostumeSkill?.Reset(isCostumeHalfDelay);
        foreach (var companion in Buddies.Append(MainDrone))
            companion.IfAlive()?.ResetAlly(CharacterPoint.HeroPoint);

        // Comes last, because each companion was reset with the hero's own point and has to end at
        // his own place.
        SetAllyPosition(CharacterPoint.HeroPoint.X);
    }

    private void ClearFighters()
    {
        ClearMonsters();
        // The lists are emptied along with the objects, so that no released ally is used again.
        // With Heroes empty, a buddy still loading is refused on arrival.
        CharacterRoot.ReleaseChildren();
        Heroes.Clear();
        Array.Clear(Buddies);
        MainDrone = null;
    }
}
