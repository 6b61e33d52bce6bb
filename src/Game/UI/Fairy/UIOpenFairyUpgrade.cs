namespace Quorvan;

/// <summary>Presents the fairies' upgrades; their button flies to its place on the farm.</summary>
public sealed class UIOpenFairyUpgrade : UIOpenFeature
{
    protected override bool IgnoresBackKey => true;

    protected override IEnumerator<Wait> CoHide()
    {
        if (FairyFarm.I.UIFairy is { } farm)
        {
            yield return Wait.For(CoFlyTo(farm.GetUpgradeButtonPos()));
            farm.RefreshUpgradeButton();
        }

        Hide();
    }
}
