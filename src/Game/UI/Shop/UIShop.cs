namespace Quorvan;

/// <summary>The shop tab. It does nothing yet.</summary>
public sealed class UIShop : Component
{
    public enum eTab { Normal, Package, Event }

    public void UnlockTab(eTab tab) { }
    public void UnlockPackage() { }
    public void RefreshGacha() { }
    public void RefreshPackages() { }
    public void RefreshSpecialPackages(eItemEffect effect) { }
    public void RefreshDiaShop() { }
    public void ScrollToDiaShop() { }
}
