namespace Quorvan;

// The developer's choice of what the box holds.
public sealed partial class UIBonusBoxInfo
{
    public void CHEAT_ReRoll() => Hold(BonusBoxManager.PickRandomItem());

    public void CHEAT_Set(int boxItemTID)
    {
        if (UserContainer.UserBonusBox.IsMaxCount(boxItemTID))
            Popup.I.Show("shop_gacha_free_no_chance");
        else
            Hold(DataTable.I.GetBonusBoxData(boxItemTID));
    }

    public void CHEAT_SetCountMin() => Hold(picked, picked?.MinCount);

    public void CHEAT_SetCountMax() => Hold(picked, picked?.MaxCount);

    public void CHEAT_ReRollCount() => Hold(picked);

    private void Hold(BonusBoxData? row, int? count = null)
    {
        if (row is null)
            return;

        picked = row;
        recvCount = count ?? BonusBoxManager.GetRandomCount(row);
        SetUI(row);
    }
}
