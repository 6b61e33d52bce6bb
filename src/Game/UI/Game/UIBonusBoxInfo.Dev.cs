/*
 * Lets a developer swap the drawn row or its count by writing picked and recvCount, the same
 * fields the reward is paid from.
 */
namespace Quorvan;

// The developer's choice of what the box holds.
public sealed partial class UIBonusBoxInfo
{
    public void CHEAT_ReRoll() => SetPicked(BonusBoxManager.PickRandomItem());

    public void CHEAT_Set(int boxItemTID)
    {
        if (UserContainer.UserBonusBox.IsMaxCount(boxItemTID))
            Popup.I.Show("shop_gacha_free_no_chance");
        else
            SetPicked(DataTable.I.GetBonusBoxData(boxItemTID));
    }

    public void CHEAT_SetCountMin() => SetPicked(picked, picked?.MinCount);

    public void CHEAT_SetCountMax() => SetPicked(picked, picked?.MaxCount);

    public void CHEAT_ReRollCount() => SetPicked(picked);

    /// <summary>
    /// Without a count it draws a random one. A null row changes nothing, so the count cheats need
    /// an earlier draw.
    /// </summary>
    private void SetPicked(BonusBoxData? row, int? count = null)
    {
        if (row is null)
            return;

        picked = row;
        recvCount = count ?? BonusBoxManager.GetRandomCount(row);
        SetUI(row);
    }
}
