namespace Quorvan;

/// <summary>The rules of the chest that now and then appears on the main stage: when it may come, what it holds and how much.</summary>
public static class BonusBoxManager
{
    /// <summary>Its name in the remote settings and in the record of first plays.</summary>
    public const string Key = "BonusBox";

    public static BattleItemContent Content => Stage.Service<BattleItemContent>();
    public static bool IsEnabled => Content.IsEnabled;
    public static bool IsFirstBox => UserContainer.UserFirstPlayData.IsFirstPlay(Key);

    /// <summary>Without a row that has no daily limit, the day's boxes can run out.</summary>
    public static bool HasItemLeft => Pool.Any();

    private static IEnumerable<BonusBoxData> Pool =>
        DataTable.I.GetBonusBoxDataList().Where(row => !UserContainer.UserBonusBox.IsMaxCount(row.TID));

    /// <summary>By weight among what has not reached its daily limit; the first box always holds the flame shoes. Null: no box.</summary>
    public static BonusBoxData? PickRandomItem()
    {
        if (IsFirstBox)
        {
            Content.Log("첫 시행 - 특정 아이템 선택.");
            return DataTable.I.GetBonusBoxData(DataTable.Info.BattleItemFlameShoesTID);
        }

        Content.Log("랜덤 아이템 풀 계산 중..");
        var pool = Pool.ToList();
        Content.Log($"{pool.Count} 개의 풀에서 랜덤하게 선택합니다.");

        int total = pool.Sum(row => row.RandWeight), roll = Well512.Range(0, total), reached = 0;
        Content.Log($"랜덤 수치{roll} vs 가중치 총합 {total}");
        var picked = pool.Find(row => roll < (reached += row.RandWeight));
        if (picked is null)
            Content.LogError(" 에러- 선택할 수 있는 아이템이 없읍니다??");
        else
            Content.Log($"랜덤 수치{roll} vs 누적 가중치 {reached} / 선택한 전투 아이템의 TID: {picked.TID}");

        return picked;
    }

    /// <summary>A drawn amount is rounded to tens or hundreds. For puddings it is a percentage of what the pudding rush pays.</summary>
    public static int GetRandomCount(BonusBoxData picked)
    {
        int amount = picked.MinCount;
        if (picked.MinCount == picked.MaxCount)
        {
            Content.Log($"지급 갯수를 결정합니다- 고정 지급: {amount}개.");
        }
        else
        {
            amount = Well512.Range(picked.MinCount, picked.MaxCount + 1);
            Content.Log($"지급 갯수를 결정합니다- 랜덤 지급 갯수: {amount}개. ({picked.MinCount} ~ {picked.MaxCount}, 반올림 전)");
            amount = amount >= 100 ? (int)MathF.Round(amount * 0.01f) * 100 : (int)MathF.Round(amount * 0.1f) * 10;
        }

        var currency = DataTable.I.GetItemData(picked.ItemID)!.GetCurrencyType();
        if (currency is not (eCurrency.VantorPudding or eCurrency.BluePudding))
            return amount;

        int whole = GetPuddingAmount(currency), share = (int)MathF.Round(whole * 0.01f * amount);
        Content.Log($"푸딩류 재화는 던전 보상의 비율로 환산합니다. 현재 던전 보상 {whole} 중 {amount}% = {share}");
        return share;
    }

    /// <summary>What the hardest pudding rush that the player has won pays of a currency.</summary>
    public static int GetPuddingAmount(eCurrency currency)
    {
        var dungeon = UserContainer.Dungeon.Dungeons[eBattleContent.PuddingRush];
        int difficulty = Math.Max(dungeon.HighestDifficulty, 1);
        var row = DataTable.I.GetDungeonData(dungeon.DisplayData.DungeonIdentifier, difficulty)!;
        int index = row.RewardTIDList.ToList().IndexOf(currency.GetID());
        return index < 0 ? 0 : row.GetRewardValue(index, difficulty);
    }

    /// <summary>Flame shoes that are not taken yet must not be carried into the next battle.</summary>
    public static void HideIfBattleItemPicked()
    {
        if (UI.Get<UIBonusBoxInfo>() is { } popup && popup.IsBattleItem())
            popup.Hide();
    }

    /// <summary>The numbers of the box, as they stood in the remote settings or the tables at their first use.</summary>
    public sealed class BattleItemContent : GameContent
    {
        public readonly int MinStage, SpawnPercentInit, SpawnWave, SpawnPercentInfinite, FlameShoesGoldRate;

        public BattleItemContent() : base(LiveContentManager.I.Get(Key))
        {
            var info = DataTable.Info;
            SetData(nameof(MinStage), out MinStage, info.BattleItemMinStage);
            SetData(nameof(SpawnPercentInit), out SpawnPercentInit, info.BattleItemSpawnPercentInit);
            SetData(nameof(SpawnWave), out SpawnWave, info.BattleItemSpawnWave);
            SetData(nameof(SpawnPercentInfinite), out SpawnPercentInfinite, info.BattleItemSpawnPercentInfinite);
            SetData(nameof(FlameShoesGoldRate), out FlameShoesGoldRate, info.BattleItemFlameShoesGoldRate);
        }

        protected override string LogColor => "FF5678";

        public bool CheckMinStage() => UserContainer.Basic.Stage > MinStage;
    }
}
