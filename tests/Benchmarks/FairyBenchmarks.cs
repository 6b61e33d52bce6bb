namespace Quorvan.Tests;

/// <summary>A frame of rules and animation of the fullest farm, with the battlefield and its display taken away.</summary>
public static class FairyBenchmarks
{
    /// <summary>A pair merges twice a second, eight times as often as a blessing allows, and a summon fills its place.</summary>
    [Benchmark]
    public static Action A_full_farm_that_merges_by_itself(HeadlessHost host)
    {
        var field = FillFarm(host);
        FairyFarm.I.Show();
        return () =>
        {
            if (Clock.Frame % 30 == 0)
            {
                field.SetAutoMergeTimer();
                if (field.GetSameLevelFairies(forAutoMerge: true) is [])
                    FairyFarm.I.RemoveAllFairies();
                while (FairyFarm.I.FieldFairyCount < FairyFarm.I.FoodMax)
                    FairyFarm.I.SummonForDev(1);
            }

            host.Step();
        };
    }

    [Benchmark]
    public static Action A_full_farm_that_is_hidden(HeadlessHost host)
    {
        FillFarm(host);
        return () => host.Step();
    }

    private static FairyController FillFarm(HeadlessHost host)
    {
        UserContainer.I.Load();
        var food = DataTable.I.GetFairyUpgradeDisplayData(eFairyUpgrade.Food)!;
        FairyFarm.I.SetLevel(food, DataTable.I.GetFairyUpgradeLastLevel(food.Kind));
        UserContainer.Shop.ActiveItemEffect(eItemEffect.FairyBlessing, UserShopData.ForEver);
        UserContainer.Fairy.FieldTIDs = [.. Enumerable.Repeat(1, FairyFarm.I.FoodMax)];
        UserContainer.Fairy.DiscoveredFairyLevel = FairyFarm.I.FairyMaxLevel;
        UserContainer.Fairy.IsAutoMerge = true;

        var battle = new Arena(host).Battle;
        foreach (var part in battle.Node.Children.Where(part => part.Get<UI>() is null && part.Get<GameTime>() is null))
            part.SetActive(false);
        battle.IsEnabled = false;
        UI.Game!.SetActive(false);
        if (FairyFarm.I.Controller is null)
            FairyFarm.I.Load();
        host.RunUntil(() => FairyFarm.I.IsLoadComplete);
        return FairyFarm.I.Controller!;
    }
}
