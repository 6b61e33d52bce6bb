/*
 * Fills the detail popup of one piece of gear. The type of the piece decides both its neighbours,
 * taken from the data table whether owned or not, and the status it raises, such as AttackRate for
 * a weapon.
 */
namespace Quorvan;

/// <summary>A piece of gear; the arrows step through all of its type.</summary>
public sealed class UIGearDetail : UIGradedItemDetail
{
    [Bind] private readonly Text TypeText = null!;
    [Bind] private readonly Text DescText = null!;
    [Bind] private readonly Text EquippedEffectText = null!;
    [Bind("EquipButton/Badge")] private readonly UIRedDot UIRedDot = null!;

    protected override UIItemPage Owner => UI.Gear!;
    protected override eStatus OwnedStatus => Gear.Data.Type.ToStatus();

    private UserGearPart Gear => UserContainer.Gear.Gears[TID];

    public void Show(GearData data, bool isDescPopup) =>
        Show(data.TID, DataTable.I.GetGearDataList().Where(row => row.Type == data.Type).Select(row => row.TID), isDescPopup);

    protected override bool LevelUp() => UserContainer.Gear.LevelUp(TID);

    protected override void Refresh()
    {
        base.Refresh();
        TypeText.Key = $"gear_type_{Gear.Data.Type}";
        DescText.Key = Gear.Data.DescKey;
        EquippedEffectText.Set(OwnedStatus, Gear.EquippedEffect);
        // Being worn needs no check here: the badge sits under the equip button, which Init hides
        // for an equipped item.
        UIRedDot.SetActive(UserContainer.I.BestGears[Gear.Data.Type] == TID);
    }
}
