/*
 * Walks through the shop's package cells, hides those that are not available and queues the ids of
 * paid event packages that have just become so. One routine empties the queue, a popup at a time,
 * and then lets the shop decide anew which packages show. A further call while it runs adds to the
 * same queue and starts no second routine.
 */
namespace Quorvan;

/// <summary>Starts the time of each paid event package that the player has reached, and shows their offers one after another.</summary>
public sealed class UIShopPackagePopupHandler : Component
{
    private const float PauseSeconds = 0.3f;

    [Bind(From.Self)] private readonly UIShop Shop = null!;

    private readonly Queue<int> popups = new();
    private Routine? showing;

    public void SetEventPackagePopup()
    {
        foreach (var cell in Shop.UIShopPackages.Where(cell => cell.Data.Kind != eShopProduct.SpecialPackage))
        {
            var product = cell.Data;
            bool isShown = UIShop.CheckShopPackageActivity(product);
            if (product is { Kind: eShopProduct.EventPackage, IsFree: false })
            {
                var record = UserContainer.Shop.EventPackage[product.TID];
                if (record.IsShowedPopup)
                {
                    // From here on the record decides, not the unlock rule: a package that ran out
                    // or was bought up goes, although the player still meets its condition.
                    isShown = record.IsAvailableForPurchase;
                }
                else if (isShown)
                {
                    record.AppearEventPackage(product.TimeLimit);
                    popups.Enqueue(product.TID);
                }
            }

            // This can hide a cell but not bring one back; UIShop.UnlockPackage does that.
            cell.SetActive(isShown && cell.IsActive);
        }

        // On the manager: the shop may be closed while offers still wait.
        if (popups.Count > 0 && showing is not { IsRunning: true })
            showing = UI.I.Run(ShowPopups());
    }

    private IEnumerator<Wait> ShowPopups()
    {
        while (popups.TryDequeue(out int tid))
        {
            UIShopPackagePopup? shown = null;
            bool hasOpened = false;
            SoundManager.I.PlaySFX("sfx_ui_pop_new_package");
            UI.EnqueuePopup<UIShopPackagePopup>(offer =>
            {
                shown = offer;
                hasOpened = true;
                offer.Show(tid);
            });
            // The popup may have to wait its turn, and until then shown is null. The flag tells an
            // offer that has not opened yet from one that is gone.
            yield return Wait.Until(() => hasOpened && !shown.IsAlive());
            if (popups.Count > 0)
                yield return Wait.Seconds(PauseSeconds);
        }

        Shop.UnlockEventPackageTab();
    }
}
