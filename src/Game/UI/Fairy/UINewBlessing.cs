namespace Quorvan;

/// <summary>A lesson's gift: an hour of the blessing, with summons and moonlight to try it.</summary>
public sealed class UINewBlessing : UINewContent
{
    private const double GiftDays = 1 / 24.0;

    private bool isSwitchedOff;

    public void Show() => Present(withGift: true);

    /// <param name="withGift">False when a lesson that was cut short is played again.</param>
    public void Present(bool withGift)
    {
        Announce();
        OnHide = SwitchOffAutoMerge;
        if (!withGift)
            return;

        // The summons come first: after the blessing they would find its larger stock already filled by the recharge.
        UserContainer.Fairy.AddSummonCount(DataTable.Info.FairyBlessingTutorialCount);
        UserContainer.Fairy.AddMoonlightCount(DataTable.Info.FairyBlessingTutorialCount);
        UserContainer.Shop.ActiveItemEffect(eItemEffect.FairyBlessing, GiftDays);
        FairyFarm.I.OnBlessingChanged();
        FairyFarm.I.UIFairy?.RefreshMoonlight(isAnim: false);
    }

    protected override void OnOkShown() => SwitchOffAutoMerge();

    /// <summary>The player is to start the blessed merging by hand.</summary>
    private void SwitchOffAutoMerge()
    {
        if (isSwitchedOff)
            return;

        isSwitchedOff = true;
        UserContainer.Fairy.IsAutoMerge = false;
        FairyFarm.I.UIFairy?.RefreshAutoMergeButton();
    }
}
