namespace Quorvan;

/// <summary>Announces a bonus that fairies give from now on; its OK leads to the farm.</summary>
public sealed class UINewFairySlot : UINewContent
{
    [Bind] private readonly Image SlotIconImage = null!;
    [Bind] private readonly Text NameText = null!;

    public void Show(int slot)
    {
        SlotIconImage.Sprite = GameDef.FairyStatusIcons[slot];
        NameText.Key = Localizing.GetKey(GameDef.FairySlots[slot]);
        Announce(withSound: false);
    }

    protected override void OnClickOk()
    {
        if (ContentObserver.I.IsLockObject(eContentUnlock.Fairy))
            Toast.I.Show(DataTable.I.GetContentUnlockData(eContentUnlock.Fairy, 0)!.GetLockToastMessage());
        else
            UI.GameTab?.SelectTab(UIGameTab.eTab.Fairy);
        Hide();
    }
}
