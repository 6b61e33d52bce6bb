namespace Quorvan;

/// <summary>After a defeat the hero is tucked in, and the patches of his quilt say how to grow stronger.</summary>
public sealed class UIDefeatTip : UIBase
{
    [Bind] private readonly Node Layout = null!;
    [Bind] private readonly SkeletonView Hero = null!;

    private eBattleContent DefeatedBattleContent;

    /// <param name="defeatedBattleContent">The main stage may stand again by the time this popup has loaded.</param>
    public void Show(eBattleContent defeatedBattleContent)
    {
        DefeatedBattleContent = defeatedBattleContent;
        foreach (var tip in new DefeatTips(DataTable.I.GetDefeatTipDataList(), GameProcess.I.DefeatTipHoldCounts).SetSelectableList())
            Assets.CreateNow<UIGridCellShortCut>(Layout).Init(this, tip.Kind, tip.NameKey, tip.IconName);

        Show(withTween: false);
        Run(CoLockTouch());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CloseCallback += ReturnToExams;
    }

    /// <summary>For one round of the hero's animation, so that the taps meant for the battle do not dismiss the tips.</summary>
    private IEnumerator<Wait> CoLockTouch()
    {
        var touches = Front.I.BlockTouches(this);
        yield return Wait.For(Hero.LoadRestingHero());
        Hero.Play(1, GameDef.DamageFaceNames[0]);
        yield return Wait.RealSeconds(Hero.DurationOn(0));
        touches.Dispose();
    }

    private void ReturnToExams()
    {
        if (DefeatedBattleContent != eBattleContent.TrialChamber)
            return;

        UI.GameTab?.SelectTab(UIGameTab.eTab.Dungeon);
        UITrialChamber.Open();
    }
}
