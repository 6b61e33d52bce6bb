namespace Quorvan;

/// <summary>What a bonus box holds. It has no layout yet.</summary>
public sealed class UIBonusBoxInfo : UIBase
{
    public bool IsBattleItem() => false;
}
