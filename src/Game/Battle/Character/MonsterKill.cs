/*
 * Settles a monster's death and the first clear of a boss stage. Report counts the kill for quests
 * and the pass, then pays by the mode of the running battle; PayFirstClear is a separate entry
 * whose caller supplies the stage and the position. Both size their item drops with DropAmount and
 * pass currencies to Drop, which credits the player before it sends icons. No monster is
 * remembered here, so a second Report for the same one counts for the quests again.
 */
namespace Quorvan;

/// <summary>What a slain monster counts for and what it drops.</summary>
public static class MonsterKill
{
    /// <summary>A drop that grows by <paramref name="increase"/> every so many stages; with 0 stages it never does.</summary>
    public static int DropAmount(int stage, int start, int eachStage, int increase = 1) =>
        start + (eachStage == 0 ? 0 : stage / eachStage) * increase;

    public static void Report(Character monster)
    {
        GuideQuestObserver.I.Observe(eQuest.MonsterKill);
        PassManager.I.CountPassQuest(eQuest.MonsterKill, 1);
        if (monster.IsBoss)
        {
            SoundManager.I.PlayBattleSFX("sfx_boss_death");
            PassManager.I.CountPassQuest(eQuest.BossMonsterKill, 1);
        }

        var battle = GameProcess.I;
        if (battle.IsMainStage)
        {
            DropOnMainStage(monster);
            SoundManager.I.PlayBattleSFX("sfx_drop_gold");
            battle.GainGoldMainStage(monster);
        }
        else if (battle.BattleContent == eBattleContent.GoldCave)
        {
            SoundManager.I.PlayBattleSFX("sfx_drop_gold");
            battle.GainGoldGoldCave(monster);
        }
        else if (battle.DungeonInfo.WaveData.Rule is eBattleRule.Squad or eBattleRule.Chase)
        {
            // Under other dungeon rules a kill has no effect beyond the quest counts above.
            battle.CheckDungeonMonsterCount(monster);
        }
    }

    /// <summary>What a boss drops when his stage is cleared for the first time.</summary>
    public static void PayFirstClear(int stage, Vector2 at)
    {
        ContentObserver.I.Observe(eContentUnlockCondition.BossKill);
        if (TimeBoxManager.I.IsUnlockTimeBoxContent && TimeBoxManager.I.CanSpawnTimeBoxMainStage())
            TimeBoxManager.I.SpawnTimeBoxMainStage(stage);

        var info = DataTable.Info;
        // Whole steps count: with a start of 5 and a step each 10 stages, stage 25 gives 5 + 25 /
        // 10 = 7.
        int blue = DropAmount(stage, info.BossFirstKillBluePuddingStart, info.BossFirstKillBluePuddingEachStage);
        int vantor = DropAmount(stage, info.BossFirstKillVantorPuddingStart, info.BossFirstKillVantorPuddingEachStage);
        int moonlight = DropAmount(stage, info.BossFirstKillMoonlightStart, info.BossFirstKillMoonlightEachStage);
        Drop(eCurrency.BluePudding, blue, info.BossFirstKillBluePuddingCount, at);
        Drop(eCurrency.VantorPudding, vantor, info.BossFirstKillVantorPuddingCount, at);
        if (moonlight <= 0)
            return;

        // Moonlight is kept in the fairy record and not as a currency, so it bypasses Drop and
        // repeats its credit and icon steps here.
        UserContainer.Fairy.AddMoonlightCount(moonlight);
        FairyFarm.I.UIFairy?.RefreshMoonlight(isAnim: false);
        UI.Existing?.Attract(eReward.Moonlight, at, eAttractLocation.Battle, true, Math.Min(moonlight, info.BossFirstKillMoonlightCount));
    }

    private static void DropOnMainStage(Character monster)
    {
        var info = DataTable.Info;
        var player = UserContainer.Basic;
        if (monster.IsBoss)
        {
            // Semi-bosses come here too, and neither rank rolls for a fairy jewel.
            player.BossIndex = -1;
        }
        else if (Chance.Range(0, 100) < info.DropFairyJewelProbability)
        {
            int jewels = DropAmount(player.Stage, info.DropFairyJewelStart, info.DropFairyJewelEachStage, info.DropFairyJewelIncrease);
            Drop(eCurrency.FairyJewel, jewels, info.DropFairyJewelCount, monster.SelfPosition);
        }
    }

    private static void Drop(eCurrency currency, int amount, int mostIcons, Vector2 at)
    {
        if (amount <= 0)
            return;

        // The whole amount is credited even without a UI; the cap limits just the icons, so 50
        // with a cap of 8 adds 50 and shows 8.
        UserContainer.I.Add(currency, amount);
        UI.Existing?.Attract(currency, at, eAttractLocation.Battle, isWaitDelay: true, Math.Min(amount, mostIcons));
    }
}
