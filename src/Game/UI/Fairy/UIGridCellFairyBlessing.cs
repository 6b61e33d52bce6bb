/*
 * Turns one shop effect row, handed over by UIFairyBlessing, into the icon and name of a single
 * line.
 */
namespace Quorvan;

/// <summary>One thing that the blessing does.</summary>
public sealed class UIGridCellFairyBlessing : Component
{
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Text NameText = null!;

    public void Init(ShopItemEffectData data)
    {
        IconImage.Sprite = GameDef.GetShopSprite(data.IconName);
        NameText.Key = data.NameKey;
    }
}
