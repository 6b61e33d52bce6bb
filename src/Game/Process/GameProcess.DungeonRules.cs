namespace Quorvan;

// The four ways in which a dungeon brings in its monsters. Each ends with its boss out; the outcome is not theirs to find.
public sealed partial class GameProcess
{
    private readonly bool[] sealedSkillSlots = new bool[GameDef.SKILL_SLOT];
    private int RemainedDungeonMonsterCount;

    public IReadOnlyList<bool> SealedSkillSlots => sealedSkillSlots;

    private DungeonWaveData FirstWave => DungeonInfo.WaveData;

    /// <summary>Before entering a trial chamber: seals the slots whose skills have one of these elements.</summary>
    public void SetSealedSkillSlots(IReadOnlyList<eSkillElement>? skillElements)
    {
        for (int slot = 0; slot < sealedSkillSlots.Length; slot++)
        {
            int tid = UserContainer.Skill.Slots[slot];
            var element = tid > 0 ? DataTable.I.GetSkillData(tid)!.Element : eSkillElement.None;
            sealedSkillSlots[slot] = element != eSkillElement.None && skillElements?.Contains(element) == true;
        }
    }

    /// <summary>A monster of a chase or a squad has died.</summary>
    public void CheckDungeonMonsterCount(Character monster) => Display.SetMonsterCount(--RemainedDungeonMonsterCount);

    private IEnumerator<Wait> CoProcessDungeon()
    {
        var rule = FirstWave.Rule switch
        {
            eBattleRule.Solo => CoProcessDungeonSolo(),
            eBattleRule.Chase => CoProcessDungeonChase(),
            eBattleRule.Squad => CoProcessDungeonSquad(),
            eBattleRule.WaveBreak => CoProcessDungeonWaveBreak(),
            _ => null,
        };

        if (rule is null)
            EscapeDungeon(isRunaway: false);
        else
            yield return Wait.For(rule);
    }

    /// <summary>One boss on a field that stands still.</summary>
    private IEnumerator<Wait> CoProcessDungeonSolo()
    {
        yield return Wait.For(CoWalkIn());
        yield return Wait.For(CoEnterBoss(FirstWave, Info.DungeonSoloBossDelay));
    }

    /// <summary>The monsters flee over an endless field. Their boss is out of reach until the hero has caught up with him.</summary>
    private IEnumerator<Wait> CoProcessDungeonChase()
    {
        ScrollHandler.SetScrollType(ScrollHandler.eScrollType.Inifinity);
        InitWave(0);
        SpawnGroup(wave: 0);
        IsWaveActive = true;
        yield return Wait.For(CoLetMonstersFall());

        ScrollHandler.SetScrollType(ScrollHandler.eScrollType.Inifinity, BattleGraphics.I.InfinitySpeedLast);
        yield return Wait.For(CoSpawnBoss(FirstWave.BossMonsterTID, FirstWave.BossPosition));
        Display.HideMonsterCount();

        var boss = Monsters[^1];
        while (boss.SelfPosition.X > CharacterPoint.BossInsidePoint.X)
            yield return Wait.NextFrame;

        yield return Wait.For(ScrollHandler.CoStopScroll());
        boss.IsImmortal = false;
    }

    /// <summary>The monsters walk in one by one, and the boss when the last of them is gone.</summary>
    private IEnumerator<Wait> CoProcessDungeonSquad()
    {
        var waiting = InitDungeonMonsterInfo(wave: 0);
        Chance.Shuffle(waiting);
        yield return Wait.For(CoWalkIn());
        IsWaveActive = true;

        for (int i = 0; i < waiting.Count; i++)
        {
            if (i > 0)
                yield return Wait.Seconds(Chance.Range(Info.DungeonSquadIntervalMin, Info.DungeonSquadIntervalMax));

            SpawnMonster(waiting[i], index: 0);
        }

        yield return Wait.For(CoLetMonstersFall());
        yield return Wait.For(CoSpawnBoss(FirstWave.BossMonsterTID, FirstWave.BossPosition));
        Display.HideMonsterCount();
    }

    /// <summary>Groups as on the main stage, each perhaps with a semi-boss, under one clock.</summary>
    private IEnumerator<Wait> CoProcessDungeonWaveBreak()
    {
        var waves = DungeonInfo.WaveDataList;
        for (int wave = 0; wave < waves.Count - 1; wave++)
        {
            BeginWaveBreakPart(wave);
            if (waves[wave].BossMonsterTID > 0)
                SpawnMonster(waves[wave].BossMonsterTID, 0, waves[wave].BossPosition, eMonsterType.SemiBoss);

            yield return Wait.For(CoRunToMonsters());
            yield return Wait.For(CoFightGroup());
            VibrateManager.I.ViberateIOS();
            yield return Wait.For(CoLetShotsLand());
        }

        BeginWaveBreakPart(waves.Count - 1);
        yield return Wait.For(CoRunToMonsters());
        yield return Wait.For(ScrollHandler.CoStopScroll());
        yield return Wait.For(CoEnterBoss(waves[^1], Info.DungeonWaveBreakBossDelay));
    }

    private void BeginWaveBreakPart(int wave)
    {
        ScrollHandler.SetScrollType(ScrollHandler.eScrollType.Normal);
        InitWave(wave);
        SpawnGroup(wave);
    }

    private IEnumerator<Wait> CoWalkIn()
    {
        ScrollHandler.SetScrollType(ScrollHandler.eScrollType.Never);
        InitWave(0);
        MoveAlly(-Global.HalfWidth);
        yield return Wait.For(ScrollHandler.CoCharacterAppear());
    }

    private IEnumerator<Wait> CoEnterBoss(DungeonWaveData wave, float pause)
    {
        yield return Wait.For(CoSpawnBoss(wave.BossMonsterTID, wave.BossPosition));
        if (wave.IsBossAppearDirection)
        {
            yield return Wait.For(Monsters[^1].CoPlayApperAnim());
            yield return Wait.Seconds(pause);
        }

        IsWaveActive = true;
    }

    /// <summary>Each is drawn anew from the whole group, so its mix of kinds holds only on average.</summary>
    private void SpawnGroup(int wave)
    {
        var group = InitDungeonMonsterInfo(wave);
        for (int i = 0; i < group.Count; i++)
            SpawnMonster(Chance.Pick(group), i);
    }

    /// <summary>Lists a wave's monsters and sets the counter, boss included. The kinds always come from the first wave.</summary>
    private List<int> InitDungeonMonsterInfo(int wave)
    {
        var counts = DungeonInfo.WaveDataList[wave].MonsterCountList;
        List<int> group = [.. FirstWave.MonsterTIDList.SelectMany((tid, kind) => Enumerable.Repeat(tid, counts[kind]))];
        Display.SetMonsterCount(RemainedDungeonMonsterCount = group.Count + 1);
        return group;
    }
}
