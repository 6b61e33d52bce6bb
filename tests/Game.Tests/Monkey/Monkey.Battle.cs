/*
 * Throws random deeds at a running battle and tests its rules while it goes on. Meddle levels up
 * skills and buddies, then repeats a round: pick a deed, do it, let Watch step some frames, and
 * call Check. In every sixth round CountFighters also waits for the main stage to return and
 * compares the battle's monsters with those in the scene. Deeds and Watch share quietSeconds,
 * which tells a hanging battle from a slow one.
 */
using static Quorvan.Tests.GameScene;

namespace Quorvan.Tests;

// Does to a battle whatever a screen can ask of it, faster than a hand could, and checks in every frame what must always hold.
public sealed partial class Monkey
{
    private const float LongestQuiet = 12;
    private const int DeedsBetweenCounts = 6;

    /// <summary>
    /// Seconds in which the monsters' health has not changed. A deed sets it back to 0, as does a
    /// change of health.
    /// </summary>
    private float quietSeconds;

    private (string Name, Action Do)[] Deeds =>
    [
        ("dungeon", EnterDungeon),
        ("chamber", EnterChamber),
        ("main stage", Battle.StartMainStage),
        ("boss", Battle.StartBossWave),
        ("run away", Battle.Runaway),
        ("time up", Battle.SetBossTimeOver),
        ("fever", Battle.StartFeverMode),
        ("hero falls", () => Kill(Hero)),
        ("monsters fall", () => Battle.LivedMonsters.ToList().ForEach(Kill)),
        ("skill", () => Battle.EquipSkill(random.Next(GameDef.SKILL_SLOT), Pick(DataTable.I.GetHeroSkillDataList()).TID)),
        ("buddy", () => Battle.EquipBuddy(random.Next(GameDef.BUDDY_SLOT), Pick(DataTable.I.GetBuddyDataList()).TID)),
        ("costume", () => Battle.EquipCostume(Pick(DataTable.I.GetCostumeDataList()).TID)),
        ("drone", DroneManager.I.Charge_Full),
        ("ailment", () => Pick(Battle.LivedMonsters.Append(Hero)).ApplyBuff(1, Pick([eStatus.Freezing, eStatus.Stun]), 1, 1.5f)),
        ("pause", Pause),
        ("leave", LeaveAndReturn),
    ];

    public void Meddle(int deeds)
    {
        ReturnToBattle();
        foreach (var skill in UserContainer.Skill.Parts)
            skill.SetLevel(1);
        foreach (var buddy in UserContainer.Buddy.Parts)
            buddy.SetLevel(1);
        UserContainer.I.Recalc(eRecalc.All);
        UserContainer.Skill.IsAutoSkill = true;

        for (int i = 0; i < deeds; i++)
        {
            var (name, deed) = Pick(Deeds);
            LogMove($"{name} in {Battle.BattleContent}, wave {Progress.Wave}, settled {Battle.IsSettled}");
            deed();
            quietSeconds = 0;
            // Between 0 and 901 frames. With 0 the next deed can strike before the last one has
            // had a single frame to take effect.
            Watch(frames: Pick([0, 1, 2, 10, 30, 60, 200, 900]) + random.Next(2));
            Check();
            if (i % DeedsBetweenCounts == 0)
                CountFighters();
        }
    }

    private void EnterDungeon()
    {
        var dungeon = Pick(UserContainer.Dungeon.Dungeons.Values);
        dungeon.ResetFreeKeyCount();
        Battle.StartDungeon(DungeonInfo.Of(dungeon.DisplayData, 1));
    }

    private void EnterChamber()
    {
        var chamber = DataTable.I.GetTrialChamberData(random.Next(1, 4))!;
        Battle.SetSealedSkillSlots(chamber.SealedSkillElementList);
        Battle.StartDungeon(new DungeonInfo(DataTable.I.GetDungeonData(chamber.DungeonTID)!, chamber));
    }

    private void Pause()
    {
        Battle.SetTimeMute(true);
        // Steps the host directly, outside Watch, so up to 59 paused frames do not count as quiet.
        Host.Step(random.Next(60));
        Battle.SetTimeMute(false);
    }

    private void LeaveAndReturn()
    {
        ContentObserver.I.ChangeScene("Game");
        // The scene left and the scene awaited have the same name, so the condition below could
        // hold before the change has begun.
        Host.Step(2);
        Host.RunUntil(() => GameRun.SceneNames is ["Game"]);
    }

    /// <summary>The main stage comes back by itself, and no fighter of the battles before is left over.</summary>
    private void CountFighters()
    {
        // ConfirmResult runs at each poll, so a result shown on the way back does not block the
        // wait.
        Host.RunUntil(() =>
        {
            ConfirmResult();
            return Battle is { IsMainStage: true, IsWaveActive: true, IsFeverMode: false };
        }, limitSeconds: 150);
        Battle.LivedMonsters.ToList().ForEach(Kill);
        Host.Run(0.3f);
        // A monster that is still in the scene but no longer known to the battle makes the second
        // count larger.
        Expect(Battle.Monsters.Count == Scenes.Root.GetAllBelow<Character>().Count(fighter => !fighter.IsAlly), "A monster is left over.");
    }

    private void Watch(int frames)
    {
        for (int frame = 0; frame < frames; frame++)
        {
            // Taken before ConfirmResult and the step, since either may bring on a new battle; the
            // changed count then excuses a change of health.
            var battle = Battle.BattleCount;
            var wasSettled = Battle.IsSettled;
            var before = MonsterHealth;
            ConfirmResult();
            Host.Step();
            bool isUnchanged = MonsterHealth == before;
            quietSeconds = isUnchanged ? quietSeconds + Stage.FrameSeconds : 0;

            Expect(quietSeconds < LongestQuiet, "The battle hangs.");
            // Health may change in a frame only if the battle was not settled before it, a wave is
            // changing or another battle has begun.
            Expect(isUnchanged || !wasSettled || Battle.IsWaveChanging || Battle.BattleCount != battle, "A settled battle goes on.");
            Expect(!Battle.IsFeverMode || (Battle.IsMainStage && !Battle.LivedMonsters.Exists(monster => monster.IsBoss)),
                "A fever runs outside the normal waves.");
            // One unit of tolerance: with the hero at 5, a monster at 4.5 passes and one at 4
            // fails. Fever is exempt.
            Expect(Battle.IsFeverMode || Battle.LivedMonsters.TrueForAll(monster => monster.SelfPosition.X > Hero.SelfPosition.X - 1),
                "A monster has slipped past the hero.");
            Expect(!Hero.IsDead || Battle.Monsters.Count == 0 || Hero.Anim.Playing(Character.SKELETON_LAYER_DEFAULT) == "dead",
                "The dead hero has stood up.");
        }
    }
}
