namespace Quorvan;

/// <summary>What one step of the academy shows for a player, counted in orders. The screen turns these into heights.</summary>
public sealed class AcademyPage
{
    private readonly UserBattleAcademyData player;

    public AcademyPage(int step, IReadOnlyList<BattleAcademyData> rows, UserBattleAcademyData player)
    {
        this.player = player;
        Step = step;
        Rows = rows;
        FirstUncommonOrder = rows.FirstOrDefault(row => row.IsUncommon)?.Order ?? 0;
        LastCommonOrder = rows.Max(row => row.IsUncommon ? 0 : row.Order);
        LastUncommonOrder = rows.Max(row => row.IsUncommon ? row.Order : 0);
        Markers = [.. rows.Where(row => row.Stage > 0).DistinctBy(row => row.Stage).Select(row => (row.Stage, row.Order - 1))];
    }

    public int Step { get; }
    public IReadOnlyList<BattleAcademyData> Rows { get; }
    public int FirstUncommonOrder { get; }
    public int LastCommonOrder { get; }
    public int LastUncommonOrder { get; }

    /// <summary>Each stage that lessons wait for, with the order after which the first of them comes.</summary>
    public IReadOnlyList<(int Stage, int Order)> Markers { get; }

    /// <summary>The player has moved on to a later step, so everything here is bought.</summary>
    public bool IsPast => Step < player.Step;

    public int BoughtCommon => IsPast ? LastCommonOrder : player.CommonOrder;
    public int BoughtUncommon => IsPast ? LastUncommonOrder : player.UncommonOrder;
    public int HighestBought => Math.Max(BoughtCommon, BoughtUncommon);

    public bool IsBought(BattleAcademyData row) => row.Order <= (row.IsUncommon ? BoughtUncommon : BoughtCommon);

    /// <summary>The order of the last marker that the player has reached, or 0; null when he has reached them all.</summary>
    public int? StageLineOrder(int highestStage)
    {
        var reached = Markers.TakeWhile(marker => marker.Stage <= highestStage).ToList();
        return reached.Count == Markers.Count ? null : reached.LastOrDefault().Order;
    }

    /// <summary>The order to scroll to: the next lesson of the only track that can be paid, else the lower of the two.</summary>
    public int ScrollTarget(bool isCommonPayable, bool isUncommonPayable)
    {
        int common = RowAfter(isUncommon: false) is { IsUncommon: false } next ? next.Order : BoughtCommon;
        int uncommon = BoughtUncommon == 0 ? FirstUncommonOrder : RowAfter(isUncommon: true)?.Order ?? BoughtUncommon;
        if (isCommonPayable == isUncommonPayable)
            return Math.Min(common, uncommon);

        return isCommonPayable ? common : uncommon;
    }

    /// <summary>The row that follows the track's last bought one in the table; the first row while nothing is bought.</summary>
    private BattleAcademyData? RowAfter(bool isUncommon)
    {
        int bought = isUncommon ? BoughtUncommon : BoughtCommon;
        var later = Rows.SkipWhile(row => row.IsUncommon != isUncommon || row.Order != bought).ToList();
        return later.Count == 0 ? Rows[0] : later.ElementAtOrDefault(1);
    }
}
