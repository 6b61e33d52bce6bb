namespace Quorvan;

/// <summary>For the daily package in whose cell it sits: the wait for its free gift, and what the gift is.</summary>
public sealed class UIDevDailyPackage : UIDevPopupBase
{
    [Bind(From.Above)] private readonly UIShopPackageDailyEvent package = null!;
    [Bind] private readonly Button ResetFreeGiftButton = null!;
    [Bind] private readonly Button ResetTimerFreeGiftButton = null!;

    protected override void Start()
    {
        Wire(ResetTimerFreeGiftButton, () => UserContainer.Shop.ResetFreeDailyPackageTimer(package.Data.TID), package.Refresh);
        Wire(ResetFreeGiftButton, () => UserContainer.Shop.ResetDailyPackage(package.Data.TID), package.Refresh);
    }
}
