namespace Quorvan.Workshop;

/// <summary>Quests and tips never ask for, or lead to, what the player cannot do yet.</summary>
public sealed class QuestRules(TableSet tables) : TableRules(tables)
{
    private const int FirstWall = 10, DroneQuestsEnd = 20;

    /// <summary>What a newcomer may find beside the quests' diamonds.</summary>
    private const int StrayDiamonds = 5;

    /// <summary>Whoever comes once a day finishes one research until the next, and goes that far meanwhile.</summary>
    private const float StagesPerResearch = 6.3f;

    private const string NoGold = "gold is too large a number for a plain reward";

    protected override void Check()
    {
        Rows<QuestPartData>().ForEach(CheckPart);
        CheckChain();
        Expect(Info, Info.BattleItemMinStage >= FirstWall, "flame shoes would carry players past the first wall");
        CheckUpgradeQuests();
        CheckDailyQuests();
        CheckTips();
    }

    private QuestPartData Part(GuideQuestData quest) => Get<QuestPartData>(quest.PartTID);

    /// <summary>What must be open to work on a quest, if anything.</summary>
    private ContentUnlockData? Needs(QuestPartData part) => (part.Kind, part.SubKind) switch
    {
        (eQuest.Gacha, nameof(eCategory.Gear)) or (eQuest.GachaCount, _) => Unlock(eContentUnlock.Gear, 1),
        (eQuest.Gacha, nameof(eCategory.Skill)) => Unlock(eContentUnlock.Skill),
        (eQuest.Gacha, nameof(eCategory.Buddy)) => Unlock(eContentUnlock.BuddyGacha),
        (eQuest.FairySummon or eQuest.FairyMerge, _) => Unlock(eContentUnlock.Fairy),
        (eQuest.BattleAcademy, _) => Unlock(eContentUnlock.Agit, 1),
        (eQuest.ResearchLevel, _) => Unlock(eContentUnlock.Agit, 2),
        (eQuest.CostumeLevelUp, _) => Unlock(eContentUnlock.Costume),
        (eQuest.TimeBox, _) => Unlock(eContentUnlock.TimeBoxFirst),
        (eQuest.MinigamePlay, _) => Unlock(eContentUnlock.Minigame),
        (eQuest.DailyQuestCompleteAll, _) => Unlock(eContentUnlock.DailyQuest),
        _ => Dungeon(part) is { } dungeon ? Unlock(eContentUnlock.Dungeon, dungeon.TID) : null,
    };

    private DungeonDisplayData? Dungeon(QuestPartData part) =>
        part.Kind == eQuest.DungeonClear ? Rows<DungeonDisplayData>().Find(row => $"{row.Type}" == part.SubKind) : null;

    private void CheckPart(QuestPartData row)
    {
        var names = row.Kind switch
        {
            eQuest.BasicUpgrade => typeof(eStatus),
            eQuest.Gacha => typeof(eCategory),
            eQuest.FairyUpgrade => typeof(eFairyUpgrade),
            eQuest.DungeonClear or eQuest.HighestDungeon => typeof(eBattleContent),
            _ => null,
        };
        bool isForPasses = row.Kind is (>= eQuest.GachaGearCount and <= eQuest.VantorPassLevel) or eQuest.GachaTreasureCount;
        Expect(row, names is null || Enum.IsDefined(names, row.SubKind), $"is no {names?.Name}");
        Expect(row, row.Kind != eQuest.None && !isForPasses, "is never counted for quests");
    }

    private void CheckChain()
    {
        GuideQuestData? before = null;
        int stage = 0, diamonds = 0;
        var quests = Rows<GuideQuestData>();
        foreach (var (i, row) in quests.Index())
        {
            var part = Part(row);
            var door = Needs(Part(row));
            bool isOpen = door is null || (door.ConditionType == eContentUnlockCondition.StageClear
                ? door.ConditionValue <= stage
                : quests.FindIndex(quest => quest.TID == door.ConditionValue) < i);
            Expect(row, isOpen, $"{door?.Kind} is not open yet", nameof(row.PartTID));
            Expect(row, part.Kind is not (eQuest.Ads or eQuest.Minigame), "not every player can do this", nameof(row.PartTID));
            Expect(row, part.Kind is not (eQuest.HighestFairy or eQuest.HighestDungeon), "holds some for weeks", nameof(row.PartTID));
            Expect(row, part.Kind != eQuest.ResearchLevel || row.Value * StagesPerResearch <= stage,
                $"whoever comes once a day has fewer at stage {stage}");
            Expect(row, part.Kind != eQuest.DroneAmmo || i < DroneQuestsEnd, "belongs to the beginning", nameof(row.PartTID));
            Expect(row, row.RewardType is not (eCurrency.Gold or eCurrency.None), NoGold);

            // Whoever has used up his tickets or keys would have to wait.
            var (means, count) = part.Kind == eQuest.Gacha ? ($"Gacha{part.SubKind}", 1) : (Dungeon(part)?.CostType.ToString(), row.Value);
            bool isPaidFor = means is null || $"{before?.RewardType}" == means && before!.RewardValue >= count;
            Expect(row, isPaidFor, $"the quest before must give {count} {means}", nameof(row.PartTID));

            if (part.Kind == eQuest.HighestStage)
            {
                Expect(row, row.Value > stage, "stages must rise");
                stage = row.Value;
                Expect(row, stage != FirstWall || diamonds + StrayDiamonds < Info.GachaSmallCost,
                    $"{diamonds} diamonds so far buy a draw and remove the first wall");
            }
            diamonds += row.RewardType == eCurrency.Dia ? row.RewardValue : 0;
            before = row;
        }
    }

    private void CheckUpgradeQuests()
    {
        Dictionary<eStatus, int> levels = [];
        foreach (var row in Rows<GuideQuestData>(row => Part(row).Kind == eQuest.BasicUpgrade))
        {
            var upgrade = Rows<BasicUpgradeData>().Find(upgrade => $"{upgrade.Kind}" == Part(row).SubKind);
            Expect(row, levels.GetValueOrDefault(upgrade?.UnlockKind ?? default) >= upgrade?.UnlockLevel,
                "no quest has opened it", nameof(row.PartTID));
            if (upgrade is null)
                continue;

            Expect(row, row.Value > levels.GetValueOrDefault(upgrade.Kind), "is done before it begins");
            Expect(row, row.Value <= upgrade.MaxLevel, "can never be reached");
            levels[upgrade.Kind] = row.Value;
        }
    }

    private void CheckDailyQuests()
    {
        var quests = Rows<DailyQuestData>();
        Expect(quests[0], quests[0].StageCondition == 0, "the first bracket begins at 0");
        NeverFalls(quests, row => row.StageCondition);
        foreach (var bracket in quests.GroupBy(row => row.StageCondition))
        {
            var all = bracket.First();
            int stage = Math.Max(bracket.Key, Unlock(eContentUnlock.DailyQuest)?.ConditionValue ?? 0);
            Expect(all, all.Value == bracket.Count() - 1, "must be the number of the bracket's other quests");
            foreach (var row in bracket)
            {
                var part = Get<QuestPartData>(row.PartTID);
                bool isOpen = Needs(part) is not { } door
                    || door.ConditionType == eContentUnlockCondition.StageClear && door.ConditionValue <= stage;
                Expect(row, part.Kind == eQuest.DailyQuestCompleteAll == (row == all),
                    "exactly the first completes all", nameof(row.PartTID));
                Expect(row, isOpen, $"is not open at stage {stage}", nameof(row.PartTID));
                Expect(row, row.Value <= (Dungeon(part)?.DailyKeyCount ?? int.MaxValue), "asks for more than the free keys");
                Expect(row, row.RewardType is not (eCurrency.Gold or eCurrency.None), NoGold);
            }
        }
    }

    private void CheckTips()
    {
        Some<DefeatTipData>(row => row.Active && row.Condition == eDefeatTipCondition.Meditation, "the tip about meditation");
        foreach (var row in Rows<DefeatTipData>())
        {
            var door = row.Kind switch
            {
                eShortCut.Gacha => Unlock(eContentUnlock.Shop),
                eShortCut.Dungeon => Unlock(eContentUnlock.Dungeon),
                eShortCut.Fairy => Unlock(eContentUnlock.Fairy),
                eShortCut.Agit => Unlock(eContentUnlock.Agit),
                eShortCut.Meditation => Unlock(eContentUnlock.Meditation),
                eShortCut.BattleAcademy => Unlock(eContentUnlock.Agit, 1),
                eShortCut.Lab => Unlock(eContentUnlock.Agit, 2),
                _ => null,
            };
            Expect(row, door is null || row.StageMin >= door.ConditionValue, "leads to a locked door");
        }

        // Tips can only run short at the start, or where one of them ends.
        var tips = Rows<DefeatTipData>(row => row.Active && row.Condition == eDefeatTipCondition.None);
        int needed = Info.DefeatTipDisplayMax * (Info.DefeatTipHoldCount + 1);
        foreach (int stage in tips.Select(row => row.StageMax + 1).Append(1).Distinct())
        {
            int fitting = tips.Count(row => row.StageMin <= stage && (row.StageMax == 0 || stage <= row.StageMax));
            Expect(Info, fitting >= needed, $"stage {stage} has {fitting} tips of {needed}", nameof(Info.DefeatTipDisplayMax));
        }
    }
}
