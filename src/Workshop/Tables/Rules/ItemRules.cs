namespace Quorvan.Workshop;

/// <summary>Items, the lines along which gear, skills and buddies fuse, traits, costumes and collections.</summary>
public sealed class ItemRules(TableSet tables) : TableRules(tables)
{
    private const int TraitGrades = 4;

    private const string RisingGrades = "must not fall, because fusion leads to the next TID: a new one goes last and has the best grade";

    private static readonly eCategory[] Fusing = [eCategory.Gear, eCategory.Skill, eCategory.Buddy];

    protected override void Check()
    {
        CheckItems();
        CheckLines();
        CheckGrowth();
        CheckTraits();
        Rows<CostumeData>().ForEach(CheckCostume);
        CheckCostumeGrowth();
        CheckCollections();
    }

    private void CheckItems()
    {
        var items = Rows<ItemData>();
        Distinct(items, row => (row.RewardType, row.ID));
        Exactly(items.Where(row => row.IsCurrencyType()), row => (eCurrency)row.ID, Members<eCurrency>());
        Covers(items, row => (row.RewardType, row.ID), [
            (eReward.Moonlight, 0),
            .. Rows<CostumeData>().Select(costume => (eReward.Costume, costume.TID)),
            .. Rows<TimeBoxData>().Select(box => (eReward.TimeBox, box.TID))]);
        Some<ItemData>(row => row.RewardType == eReward.Fairy, "a fairy");

        foreach (var row in items)
        {
            switch (row.RewardType)
            {
                case eReward.Currency:
                    Expect(row, row.TID == ((eCurrency)row.ID).GetID(), "a currency's TID is 100000 and its number");
                    Expect(row, row.TipTitle != None && row.TipDesc != None, "a currency has a tip");
                    break;
                case eReward.Costume:
                    Expect(row, Find<CostumeData>(row.ID) is not null, "there is no such costume");
                    Expect(row, row.TID == row.ID || Find<CostumeData>(row.TID) is null, "would be shown as another costume");
                    break;
                case eReward.TimeBox:
                    Expect(row, row.TID == row.ID && Find<TimeBoxData>(row.ID) is not null, "both must be the box's TID");
                    break;
                case eReward.Gear or eReward.Skill or eReward.Buddy:
                    Expect(row, row.TID == row.ID && IsReward(row.RewardType, row.ID), $"both must be the {row.RewardType}'s TID");
                    break;
            }
        }
    }

    private void CheckLines()
    {
        var gear = Rows<GearData>();
        var groups = Enumerable.Range(1, gear.Max(row => row.Group));
        Exactly(gear, row => (row.Type, row.Grade, row.Group), [
            .. from type in Members<eGear>() from grade in Grades from place in groups select (type, grade, place)]);
        foreach (var line in gear.GroupBy(row => row.Type))
        {
            CheckLine([.. line]);
            Follows(line, (before, row) => (row.Grade, row.Group).CompareTo((before.Grade, before.Group)) > 0, "are out of order");
            Rises(line, row => row.EquippedEffect);
        }

        var skills = Rows<SkillData>(row => row.Type == eSkillType.Hero);
        CheckLine(skills);
        Follows(skills, (before, row) => row.Grade >= before.Grade, RisingGrades);
        Covers(skills, row => row.Grade, Grades);
        Distinct(skills, row => row.EquipOrder);
        skills.ForEach(row => Expect(row, row.Grade != eGrade.None, "is needed for its levels"));

        var buddies = Rows<BuddyData>();
        CheckLine(buddies);
        Follows(buddies, (before, row) => row.Grade >= before.Grade, RisingGrades);
        buddies.ForEach(row => Expect(row, row.Grade != eGrade.None, "is needed for its levels"));
    }

    private void CheckLine<T>(List<T> line) where T : TableRow
    {
        Follows(line, (before, row) => row.TID == before.TID + 1, "a line of items has no gap, because fusion leads to the next TID");
        if (line is [.., var last])
            Expect(last, Find<T>(last.TID + 1) is null, "the last of a line would fuse into a stranger: leave the next TID free");
    }

    private void CheckGrowth()
    {
        Exactly(Rows<ItemVariableGradeData>(), row => row.Grade, Grades);
        foreach (var row in Rows<ItemVariableGradeData>())
            Expect(row, Math.Min(1, row.LastLevelUpLevel) + row.LevelUpCost >= 1, "free levels would never end");

        Distinct(Rows<ItemVariableIncreaseData>(), row => (row.Category, row.Grade));
        Covers(Rows<ItemVariableIncreaseData>(), row => (row.Category, row.Grade), [
            .. from category in Fusing from grade in Grades select (category, grade),
            .. Rows<CostumeData>().Select(costume => (eCategory.Costume, costume.FrameGrade)),
            (eCategory.Treasure, eGrade.None)]);
    }

    private void CheckTraits()
    {
        var grades = Rows<BuddyTraitGradeData>();
        Covers(grades, row => row.Grade, Grades);
        Counts(grades, row => (int)row.Grade);
        Expect(grades[^1], grades.Sum(row => row.Probability) == 100, "must add up to 100");
        foreach (var row in grades)
        {
            var pool = Rows<BuddyTraitData>(trait => trait.BuddyGrade == row.Grade);
            Expect(row, row.Probability > 0 == (int)row.Grade <= TraitGrades, $"traits have values for exactly {TraitGrades} grades");
            Expect(row, row.SlotCount < pool.Count, $"{pool.Count} traits leave nothing to roll");
            Distinct(pool, trait => trait.Status);
        }

        foreach (var row in Rows<BuddyTraitData>())
        {
            int[] bounds = [.. row.StatusMinList.Zip(row.StatusMaxList).SelectMany(range => new[] { range.First, range.Second })];
            Expect(row, bounds.SequenceEqual(bounds.Order()), "ranges must rise without overlap", nameof(row.StatusMaxList));
        }
    }

    private void CheckCostume(CostumeData row)
    {
        Expect(row, row.TID >= (int)eCurrency.Max, "would be taken for a currency in a mail");
        Expect(row, Get<SkillData>(row.ActiveSkillTID).Type == eSkillType.Costume, "must be a costume skill");
        Expect(row, row.UnlockActiveSkillLevel <= Info.CostumeLevelPerLimitBreak, "must come before the first limit break");
        Expect(row, row.GainType is eCostumeGain.Cash or eCostumeGain.SeasonPass == row.ShopTID > 0, "exactly those sold have a product");
        Expect(row, row.GainType is not (eCostumeGain.Ads or eCostumeGain.HighestStage) || row.GainValue > 0, "needs a goal");
        if (row.GainType == eCostumeGain.SeasonPass)
            Expect(row, Find<ShopData>(row.GainValue)?.Kind == eShopProduct.VantorPass, "must be a season's product");

        var sold = Rows<ShopItemData>(content => content.ShopTID == row.ShopTID);
        bool isGiven = sold is [{ Kind: eShopItem.Item } only] && Find<ItemData>(only.ItemTID) is { RewardType: eReward.Costume } item
            && item.ID == row.TID;
        Expect(row, row.ShopTID == 0 || isGiven, "the product must hold this costume alone, as an Item");
    }

    private void CheckCostumeGrowth()
    {
        int breaks = Info.CostumeMaxLevel / Info.CostumeLevelPerLimitBreak;
        Some<CostumeData>(row => row.GainType == eCostumeGain.HighestStage, "a costume for a stage, which every new stage looks for,");
        Exactly(Rows<CostumeLimitBreakData>(), row => row.TID, Enumerable.Range(1, breaks));
        foreach (var row in Rows<CostumePassiveData>())
        {
            Expect(row, row.Kind != eStatus.None && row.MaxValue > row.FirstValue, "must raise something");
            Expect(row, breaks < 2 || (row.MaxValue - row.FirstValue) % (breaks - 1) == 0, $"must divide into {breaks - 1} equal steps");
        }

        var levels = Rows<CostumeSolidarityData>();
        Expect(levels[0], levels[0].NeedExp == 0 && levels[0].AccumulatedExp == 0, "the first level is free");
        Follows(levels, (before, row) => row.AccumulatedExp == before.AccumulatedExp + row.NeedExp, "is not the running sum");
        Rises(levels, row => row.Effect);
        Expect(levels[^1], levels[^1].AccumulatedExp <= Rows<CostumeData>().Count * Info.CostumeMaxLevel, "is out of reach");
    }

    private void CheckCollections()
    {
        var steps = Rows<CollectionLevelStepData>();
        Distinct(steps, row => (row.TabGrade, row.ItemGrade));
        HashSet<(eCategory, int)> asked = [];
        foreach (var row in Rows<CollectionData>())
        {
            Expect(row, row.Tab != eGrade.None && row.ReqList.Any(tid => tid > 0), "needs a tab and an item");
            foreach (var (category, tid) in row.CategoryList.Zip(row.ReqList).Where(item => item != (eCategory.None, 0)))
            {
                var grade = category <= eCategory.Costume ? GradeOf(category, tid) : null;
                Expect(row, grade is not null, $"there is no {category} {tid} to collect", nameof(row.ReqList));
                Expect(row, asked.Add((category, tid)), $"{category} {tid} is asked for twice", nameof(row.ReqList));
                if (grade is not null && category != eCategory.Costume)
                    Covers(steps, step => (step.TabGrade, step.ItemGrade), [(row.Tab, grade.Value)]);

                float gain = row.BuffValue * steps.Find(step => (step.TabGrade, step.ItemGrade) == (row.Tab, grade))?.Step ?? 0;
                Expect(row, gain >= 1 && float.IsInteger(gain), $"a step would raise it by {gain}, but only whole numbers are paid",
                    nameof(row.BuffValue));
            }
        }
    }
}
