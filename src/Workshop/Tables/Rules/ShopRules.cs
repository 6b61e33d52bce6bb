namespace Quorvan.Workshop;

/// <summary>Products and passes: buyers get what they pay for, badges are honest, and money does not run away with the game.</summary>
public sealed class ShopRules(TableSet tables) : TableRules(tables)
{
    private const int ExpeditionOffer = UIExpedition.PackageTID, FirstSeason = UserVantorPassPart.SeasonOffset + 1;

    /// <summary>Diamonds that money may add in a week; more makes a payer more than twice as fast.</summary>
    private const int WeekCeiling = 10000;

    protected override void Check()
    {
        var products = Rows<ShopData>();
        Distinct(products.Where(row => row.PID != None), row => row.PID);
        Distinct(products.Where(row => row.Kind == eShopProduct.GoldShopPackage), row => row.Kind);
        Covers(products, row => row.ItemEffect, Members<eItemEffect>());
        Covers(Rows<ShopItemEffectData>(), row => row.Group, Members<eItemEffect>());
        Some<ShopData>(
            row => row is { TID: ExpeditionOffer, Kind: eShopProduct.EventPackage, UnlockKind: eContentUnlockCondition.OnlyExpedition },
            $"the expedition's offer {ExpeditionOffer}");

        foreach (var product in products)
        {
            CheckProduct(product);
            CheckContents(product, Contents(product));
        }
        Rows<ShopItemData>().ForEach(CheckContent);
        CheckWorth(products);
        CheckPasses();
    }

    private static bool IsPaid(ShopData row) => row.PaymentMethod == eShopPaymentMethod.Cash;

    private List<ShopItemData> Contents(ShopData product) => Rows<ShopItemData>(row => row.ShopTID == product.TID);

    private void CheckProduct(ShopData row)
    {
        bool hasView = row.Kind is eShopProduct.SpecialPackage or eShopProduct.DailyPackage or eShopProduct.EventPackage
            or eShopProduct.GoldShopPackage;
        bool isLimited = row.Kind is eShopProduct.DailyPackage or eShopProduct.EventPackage or eShopProduct.CurrencyPackage;
        Expect(row, row.IsFree == (row.Price == 0) && row.IsFree == (row.PaymentMethod == eShopPaymentMethod.None), "disagree");
        Expect(row, IsPaid(row) == (row.PID != None), "exactly the cash products have one");
        Expect(row, row.BonusPeriod != eDateTime.None == (row.Kind == eShopProduct.Dia), "exactly the diamonds have a bonus");
        Expect(row, !isLimited || row.SaleQuantity > 0, "would always be sold out");
        Expect(row, row.Kind != eShopProduct.DailyPackage || row.SalePeriod != eDateTime.None, "would be gone after the first day");
        Expect(row, row.ItemEffect == eItemEffect.None || row.Kind == eShopProduct.SpecialPackage, "effects are special packages");
        Expect(row, row.PrefabName != None == hasView, "exactly the packages have a view");
        if (row.ItemEffect == eItemEffect.FairyBlessing)
            Expect(row, row.UnlockValue == Unlock(eContentUnlock.FairyBlessing)?.ConditionValue, "differs from the blessing's unlock");
        if (row.Kind != eShopProduct.EventPackage)
            return;

        int tabOpens = Unlock(eContentUnlock.ShopEventPackage)?.ConditionValue ?? 0;
        Expect(row, IsPaid(row) == row.TimeLimit > 0, "exactly the paid offers have one");
        Expect(row, !IsPaid(row) || row.TID == ExpeditionOffer || row.UnlockSalePeriod != eDateTime.None, "a missed offer must return");
        Expect(row, row.UnlockKind != eContentUnlockCondition.StageClear || row.UnlockValue > tabOpens, "comes before its tab opens");
    }

    private void CheckContents(ShopData product, List<ShopItemData> contents)
    {
        Expect(product, contents.Count > 0, "holds nothing");
        Follows(contents, (before, row) => row.Probability > 0 == before.Probability > 0, "all contents of a product have one, or none");
        if (contents is not [var first, ..])
            return;

        Expect(first, first.ItemEffect == product.ItemEffect, "the product's effect comes first");
        if (product.Kind == eShopProduct.Dia)
            Expect(first, contents.Count == 1 && first.Kind == eShopItem.Item && first.ItemTID == eCurrency.Dia.GetID(), "only diamonds");
    }

    private void CheckContent(ShopItemData row)
    {
        var product = Get<ShopData>(row.ShopTID);
        Expect(row, row.Amount > 0 || row.Kind == eShopItem.ItemEffect && row.Amount == -1, "gives nothing");
        Expect(row, row.Kind is not (eShopItem.Costume or eShopItem.None), "gives nothing: sell a costume as an Item");
        Expect(row, row.IsSmall || product.Kind != eShopProduct.EventPackage, "an event package has only small places");
        if (row.Kind == eShopItem.Item)
            Expect(row, IsGrantable(row.ItemTID) && row.ItemTID != eCurrency.Gold.GetID(), "cannot be given");
        if (row.Kind is not (eShopItem.Gear or eShopItem.Skill or eShopItem.Buddy))
            return;

        var category = Enum.Parse<eCategory>($"{row.Kind}");
        var draw = Rows<GachaData>(level => level.Category == category && level.Level == product.UnlockValue).FirstOrDefault();
        Expect(product, $"{product.UnlockKind}" == $"Gacha{category}Level", $"a {category} is sold only once it can be drawn");
        Expect(row, GradeOf(category, row.ItemTID) <= draw?.HighGrade, "is unknown, or better than what can be drawn by then");
    }

    private void CheckWorth(List<ShopData> products)
    {
        // What a badge promises is measured by the best bundle of diamonds. The store sells each once a week, so it is always doubled.
        var bundles = products.Where(row => row is { Kind: eShopProduct.Dia, Price: > 0 });
        double bestRate = bundles.Select(row => 2 * Contents(row).Sum(Worth) / row.Price).DefaultIfEmpty().Max();
        double week = 0;
        foreach (var row in products)
        {
            Expect(row, Contents(row).Sum(Worth) >= row.TagValue * bestRate * row.Price, "the badge promises too much");
            int times = !row.IsRationed ? 0 : row.BonusPeriod == eDateTime.None ? 1 : 2;
            double mail = row.ItemEffect == eItemEffect.FairyBlessing ? 7 * Info.FairyBlessingMailRewardCount : 0;
            double added = times * (mail + Contents(row).Where(BuysDraws).Sum(Worth));
            Expect(row, week >= WeekCeiling || week + added < WeekCeiling,
                $"money now adds {WeekCeiling} diamonds a week", nameof(row.SaleQuantity));
            week += added;
        }
    }

    private eCurrency? Currency(ShopItemData content) =>
        content.Kind == eShopItem.Item ? Find<ItemData>(content.ItemTID)?.GetCurrencyType() : null;

    private bool BuysDraws(ShopItemData content) =>
        Currency(content) is eCurrency.Dia or eCurrency.GachaGear or eCurrency.GachaSkill or eCurrency.GachaBuddy;

    /// <summary>In diamonds.</summary>
    private double Worth(ShopItemData content) => content.Amount * Currency(content) switch
    {
        eCurrency.Dia => 1,
        eCurrency.GachaGear or eCurrency.GachaSkill or eCurrency.GachaBuddy => 300,
        eCurrency.DungeonKey_DiaWanted or eCurrency.DungeonKey_GoldCave => 100,
        eCurrency.DungeonKey_PuddingRush or eCurrency.DungeonKey_DiceRage => 100,
        eCurrency.SuperFenwix or eCurrency.FarawayExpeditionsTicket => 60,
        eCurrency.RainbowStone => 30,
        eCurrency.Dice => 8,
        eCurrency.None when Get<ItemData>(content.ItemTID).RewardType is eReward.Moonlight or eReward.Fairy => 2,
        eCurrency.VantorPudding => 0.8,
        eCurrency.FairyDew => 0.1,
        eCurrency.BluePudding => 0.08,
        eCurrency.FairyJewel => 0.05,
        _ => 0,
    };

    private void CheckPasses()
    {
        var seasons = Rows<ShopData>(row => row.Kind == eShopProduct.VantorPass);
        Counts(seasons, row => row.TID, from: FirstSeason);
        seasons.ForEach(row => Expect(row, row.DateTime != 0, "a season needs dates"));
        var passes = Rows<ShopData>(row => row.Kind == eShopProduct.NormalPass).Concat(seasons);
        Covers(Rows<PassItemData>(), row => row.Group, passes.Select(pass => pass.TID));

        Dictionary<eQuest, int> reached = [];
        foreach (var rewards in Rows<PassItemData>().GroupBy(row => row.Group))
        {
            var pass = Get<ShopData>(rewards.Key);
            var first = rewards.First();
            var last = rewards.Last();
            CheckTracks([.. rewards]);
            if (pass.Kind == eShopProduct.VantorPass)
            {
                CheckSeason(pass, [.. rewards]);
                continue;
            }

            // One report raises only the last pass that it reaches, so no report may leap from one pass into the next.
            int leap = first.ConditionKind switch
            {
                eQuest.BossMonsterKill => 50,
                eQuest.HighestStage or eQuest.MonsterKill or (>= eQuest.GachaGearCount and <= eQuest.GachaBuddyCount) => 1,
                _ => 0,
            };
            Expect(first, leap > 0, "is not reported to passes", nameof(first.ConditionKind));
            Expect(first, !reached.TryGetValue(first.ConditionKind, out int end) || first.ConditionValue > end + leap,
                "is too near the pass before");
            reached[first.ConditionKind] = last.ConditionValue;
            CheckNormalPass(pass, [.. rewards]);
        }
    }

    private void CheckTracks(List<PassItemData> rewards)
    {
        foreach (var (i, row) in rewards.Index())
        {
            Expect(row, row.Level == i / 2 + 1 && row.IsFree == (i % 2 == 0), "each level has a free reward, then a paid one");
            Expect(row, row.IsFree || !row.IsAdViewable, "a video claims only free rewards");
            Expect(row, IsMailable(row.ItemTID) && row.ItemTID != eCurrency.Gold.GetID(),
                "must be a costume or a currency other than gold");
        }
        Expect(rewards[^1], !rewards[^1].IsFree, "the last level lacks its paid reward");
        Follows(rewards, (before, row) => row.ConditionKind == before.ConditionKind, "a pass counts one thing");
        Follows(rewards, (before, row) => row.ConditionValue.CompareTo(before.ConditionValue) == (row.IsFree ? 1 : 0), "rises by level");
    }

    private void CheckSeason(ShopData pass, List<PassItemData> rewards)
    {
        Expect(pass, rewards.Any(row => Get<ItemData>(row.ItemTID).RewardType == eReward.Costume), "a season gives a costume");
        foreach (var row in rewards)
        {
            Expect(row, row.ConditionKind == eQuest.VantorPassLevel && row.ConditionValue == row.Level, "a season counts its own levels");
            Expect(row, !row.IsAdViewable, "a season has no videos");
        }
    }

    private void CheckNormalPass(ShopData pass, List<PassItemData> rewards)
    {
        var counted = rewards[0].ConditionKind;
        Expect(pass, pass.Kind == eShopProduct.NormalPass, "has pass rewards but is no pass");
        Expect(pass, rewards.Where(row => !row.IsFree).DistinctBy(row => row.ItemTID).Count() <= 4, "four paid currencies fit its summary");
        rewards.ForEach(row => Expect(row, Get<ItemData>(row.ItemTID).IsCurrencyType(), "must be a currency"));
        Expect(
            pass,
            pass.UnlockValue == 0 || Rows<PassItemData>().Any(row => row.Group == pass.UnlockValue && row.ConditionKind == counted),
            "must be a pass that counts the same");
    }
}
