/*
 * Fills an announcement from one upgrade's display data and keeps that data, so that OK can point
 * the upgrade list at the matching row before the popup hides.
 */
namespace Quorvan;

/// <summary>Announces an upgrade of the farm that has been reached; its OK leads to the upgrade's row.</summary>
public sealed class UINewFairyUpgrade : UINewContent
{
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text DescText = null!;
    private FairyUpgradeDisplayData DisplayData = null!;

    public void Show(FairyUpgradeDisplayData displayData)
    {
        DisplayData = displayData;
        IconImage.Sprite = GameDef.GetSprite(displayData.IconImage);
        NameText.Key = Localizing.GetKey(displayData.Kind);
        // The description takes its number from the row of level 1, whatever level is saved.
        DescText.Set("level", DataTable.I.GetFairyUpgradeData(displayData.Kind, 1)!.ValueList[1]).Key = displayData.DescKey;
        Announce();
        VibrateManager.I.ViberateIOS();
    }

    protected override void OnClickOk()
    {
        UI.Get<UIFairyUpgrade>()?.Focus(DisplayData);
        Hide();
    }
}
