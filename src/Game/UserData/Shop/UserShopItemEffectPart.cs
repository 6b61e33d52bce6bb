/*
 * Compares an effect's end with the clock; an infinite effect is always active and never ends
 * soon.
 */
namespace Quorvan;

/// <summary>How long a bought effect lasts.</summary>
public sealed class UserShopItemEffectPart
{
    public bool IsInfinity;
    public DateTime EndTime;

    public bool IsActive => IsInfinity || EndTime >= Clock.Now;
    public bool IsEndSoon => !IsInfinity && (EndTime - Clock.Now).TotalDays <= DataTable.Info.ShopPackageRemainedTimeShowDays;
}
