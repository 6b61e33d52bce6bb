namespace Quorvan;

/// <summary>Presents automatic merging; its button flies to its place on the farm and is switched on.</summary>
public sealed class UIOpenFairyAutoMerge : UIOpenFeature
{
    protected override bool IgnoresBackKey => true;

    protected override IEnumerator<Wait> CoHide()
    {
        if (FairyFarm.I.UIFairy is { } farm)
        {
            farm.RefreshAutoMergeButton();
            yield return Wait.For(CoFlyTo(farm.GetAutoMergeButtonPos()));
        }

        Hide();
        FairyFarm.I.UIFairy?.OnClickAutoMerge();
    }
}
