/*
 * Init computes one target level from the user's collection data and uses it for both the bonus
 * after the arrow and the stickers' needs. A tap on the button checks again whether the collection
 * can level, then either levels it through UserContainer or explains the refusal in a toast. Init
 * must come first, since the check reads the stored row.
 */
namespace Quorvan;

/// <summary>One collection: its bonus now and next, and a sticker for each item that it asks for.</summary>
public sealed class UICellItemCollection : Component
{
    [Bind] private readonly Node Ready = null!;
    [Bind] private readonly Text CollectionName = null!;
    [Bind(From.Below)] private readonly UIGridCellItemCollectionOnSlot[] items = null!;
    [Bind] private readonly Text BuffInfo = null!;
    [Bind] private readonly Text BuffLevelUp = null!;
    [Bind] private readonly Button LvupBtn = null!;
    [Bind("LvupBtn/Line/Label")] private readonly Text LevelUpTxt = null!;

    private CollectionData data = null!;

    private bool CanLevelUp => UserContainer.UserCollectionData.CanLevelUp(data.TID);

    public void Init(CollectionData row)
    {
        data = row;
        bool canLevelUp = CanLevelUp;
        int level = row.GetCollectionLevel();
        // Ready or maxed collections show GetUpgradeableLevel, others GetNextLevel. Stickers round
        // it up to their step: target 7 with step 5 asks for item level 10.
        int target = canLevelUp || row.IsMaxLevel() ? row.GetUpgradeableLevel() : UserContainer.UserCollectionData.GetNextLevel(row);

        CollectionName.Set("name", new TextEntry(row.Name)).Set("level", level);
        BuffInfo.Content = Localizing.Get(row.CollectionBuff, row.GetBonus(level));
        BuffLevelUp.Content = $" -> {(row.BuffValue * target).ToPercent1Text()}";
        LevelUpTxt.Key = row.IsMaxLevel() ? "common_max_level" : "common_automatic_mounting";
        LvupBtn.SetGrayscale(!canLevelUp);
        Ready.SetActive(canLevelUp);
        // Both lists need an entry for each sticker, even an unused one, which hides itself on
        // category None.
        foreach (var (index, sticker) in items.Index())
            sticker.Set(row.ReqList[index], row.CategoryList[index], row.Tab, target);
    }

    protected override void OnCreated() => LvupBtn.Clicked += OnClickLevelUp;

    private void OnClickLevelUp()
    {
        // Grayscale only changes the button's look, so taps still arrive here.
        if (!CanLevelUp)
        {
            Toast.I.ShowKey(data.IsMaxLevel() ? "toast_item_max_level" : "toast_collection_lacking");
            return;
        }

        SoundManager.I.PlaySFX("sfx_ui_pop_level_up");
        UserContainer.I.LevelUpCollection(data.TID);
    }
}
