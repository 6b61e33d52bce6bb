/*
 * Hands the running season to its three parts: the price and quest panel, the track and the
 * costume. Start opens the screen the first time and OnEnabled each later time, and both go
 * through Open, which redraws, scrolls the track and may then offer levels for cash.
 */
namespace Quorvan;

/// <summary>The screen of the running season: its costume, today's crowns and the track.</summary>
public sealed class UIVantorPass : Component
{
    [Bind] private readonly Button closeButton = null!;
    [Bind(From.Below)] private readonly UIVantorPassIAP uIVantorPassIAP = null!;
    [Bind(From.Below)] private readonly UIPassView uIVantorPassView = null!;
    [Bind(From.Below)] private readonly UIVantorReward uiVantorReward = null!;

    public bool IsLoaded { get; private set; }

    /// <summary>Does nothing while the screen is hidden.</summary>
    public void Refresh(bool useRefreshViewScroll)
    {
        // Without a running season there is nothing to draw either, and the parts keep their last
        // look.
        if (!IsActive || PassManager.I.Season is not { } season)
            return;

        var data = DataTable.I.GetPassItemDataList(season.Group);
        uIVantorPassIAP.Refresh(season);
        uIVantorPassView.Refresh(data, useRefreshViewScroll);
        // The first costume on the track is the one shown; Find gives null if there is none, which
        // hides that part.
        uiVantorReward.Refresh(data.Find(slot => slot.GetItemData()?.RewardType == eReward.Costume));
    }

    protected override void OnCreated() => closeButton.Clicked += () => SetActive(false);

    protected override void Start()
    {
        IsLoaded = true;
        Open();
    }

    protected override void OnEnabled()
    {
        // Until Start has run this does nothing, so the first showing does not open twice.
        if (IsLoaded)
            Open();
    }

    private void Open()
    {
        Refresh(useRefreshViewScroll: true);
        if (PassManager.I.IsVantorPassLevelUpOpenableWithCash() && !PassManager.I.IsShowVantorPassLevelUpPopup())
            PassManager.I.ShowVantorPassLevelUpPopup();
    }
}
