namespace Quorvan;

/// <summary>Shows the rewards that the container has noted, one cell after another; OK comes with the last.</summary>
public sealed class UIItemReward : UIBase
{
    [Bind] private readonly RewardWell Well = null!;
    [Bind] private readonly Button OkButton = null!;

    /// <summary>The top of the title, where the thing may stand that the rewards came from.</summary>
    [Bind] public Node Crest { get; private set; } = null!;

    private IReadOnlyList<UIGridCellReward> UIRewardList => Well.Cells.All;

    /// <summary>It always opens with the animation; the argument asks for a flash on each cell.</summary>
    public override void Show(bool withEffect) => Show(withEffect, withSFX: false);

    public void Show(bool withEffect, bool withSFX)
    {
        base.Show(withTween: true);
        Run(CoShow(withEffect, withSFX));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OkButton.Clicked += HideWeakly;
    }

    private IEnumerator<Wait> CoShow(bool withEffect, bool withSFX)
    {
        foreach (var (currency, total) in UserContainer.I.RewardCurrencies)
            AddCell(currency == eCurrency.Gold ? cell => cell.SetGold(total.GoldText) : cell => cell.Set(currency, total.Amount));
        foreach (var item in UserContainer.I.RewardItems)
            AddCell(cell => cell.SetReward(item));

        SoundManager.I.PlaySFX("sfx_ui_pop_reward");

        // Its height is known only with its cells, a frame later.
        Root.SetActive(false);
        if (!Well.Cells.IsDone)
            yield return Wait.For(Well.Cells);
        Well.FitToCells();
        Root.SetActive(true);

        foreach (var cell in UIRewardList)
        {
            if (withEffect)
                cell.Play();
            else
                cell.Pop();

            Well.ScrollView.ScrollTo(cell.Node, seconds: 0.1f);
            if (withSFX)
                SoundManager.I.PlaySFX("sfx_ui_summon_appear");
            yield return Wait.RealSeconds(withEffect ? DataTable.Info.GachaAfterOpenEffectDelay : GlobalGraphics.I.ItemLevelUpInterval);
        }

        OkButton.Clicked += UserContainer.I.RewardPopupCallback;
        OkButton.SetActive(true);
    }

    private void AddCell(Action<UIGridCellReward> fill) => Well.Cells.Add(cell =>
    {
        fill(cell);
        cell.GetFrameImage()?.SetActive(false);
    });
}
