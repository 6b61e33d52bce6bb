/*
 * Shows one treasure with its level, progress and owned effect, all read from the player's
 * treasure record on each Refresh. A treasure that is not owned keeps its name but gets the
 * unknown icon and no description. The treasure page must exist, since it is the owner.
 */
namespace Quorvan;

/// <summary>A treasure under its bell jar.</summary>
public sealed class UITreasureDetail : UIItemDetail
{
    [Bind] private readonly Text DescText = null!;

    protected override UIItemPage Owner => UI.Treasure!;
    protected override bool IsMaxLevel => Record.IsMaxLevel(TID);

    private static UserTreasureData Record => UserContainer.Treasure;

    /// <param name="slot">From a slot the arrows step through all that are worn; with -1 there are none.</param>
    public void Show(int tid, int slot) => Show(tid, slot >= 0 ? Equipped : [], isDescPopup: false);

    protected override bool LevelUp() => Record.LevelUp(TID, needRecalcStatus: true);

    protected override void Refresh()
    {
        var data = DataTable.I.GetTreasureData(TID)!;
        bool isOwned = Record.HasTreasure(TID);
        int level = Record.GetLevel(TID);
        int last = DataTable.Info.TreasureMaxLevel;
        NameText.Key = data.NameKey;
        DescText.Key = isOwned ? data.DescKey : null;
        IconImage.Sprite = isOwned ? data.GetIcon() : GameDef.UnknownIcons[eGrade.Uncommon];
        // A level of 0 is shown as "Lv 1", while the bar below still counts from 0.
        LevelText.Content = $"Lv {Math.Max(level, 1)}";
        // Counts the level alone, unlike the shelf cell, which adds the spare copies. The cast
        // matters: as integers, every level below the last would divide to 0.
        Copies.Show(IsMaxLevel ? CopiesBar.MaxText : $"{level} / {last}", (float)level / last, Record.CanLevelUp(TID), IsMaxLevel);
        LevelUpButton.SetGrayscale(!Record.CanLevelUp(TID));
        OwnedEffectText.Set(eStatus.BasicAttackDamageRate, Record.GetOwnStatus(TID));
    }
}
