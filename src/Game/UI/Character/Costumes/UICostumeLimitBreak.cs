/*
 * Plays the reveal that follows a limit break. Show fills in the level caps and the skill cells,
 * then starts CoReveal, which whitens the old figure in Group1, swaps it for Group2 under a white
 * flash and finally offers the OK button. The back key stays blocked from the first step until a
 * moment after that button appears.
 */
namespace Quorvan;

/// <summary>After a limit break the costume turns white, and out of a flash come its new level cap and its skills.</summary>
public sealed class UICostumeLimitBreak : UIReveal
{
    private const float FlashAlpha = 0.8f;
    private const float BackKeyDelay = 1.25f;

    [Bind] private readonly Node Group1 = null!;
    [Bind("Group1/Character")] private readonly FigurePreview before = null!;
    /// <summary>
    /// Sits on the same node as the figure; its Delay and Duration also time the whitening in
    /// CoReveal.
    /// </summary>
    [Bind("Group1/Character")] private readonly Tweener swelling = null!;
    [Bind] private readonly Node Group2 = null!;
    [Bind("Group2/Character")] private readonly FigurePreview after = null!;
    [Bind] private readonly Text BeforeLevelText = null!;
    [Bind] private readonly Text AfterLevelText = null!;
    [Bind] private readonly UIGridCellCostumeSkill UIGridCellCostumeSkill_Active = null!;
    [Bind] private readonly UIGridCellCostumeSkill UIGridCellCostumeSkill_Passive = null!;
    [Bind] private readonly Text ActiveSkillLevelText = null!;
    [Bind] private readonly Text PassiveSkillLevelText = null!;
    [Bind] private readonly Image WhiteBoxImage = null!;

    /// <param name="costume">Its limit has been raised already.</param>
    public void Show(UserCostumePart costume)
    {
        // The costume already holds the new cap, so the old one is a step less: 40 with steps of
        // 20 shows 20 and 40.
        BeforeLevelText.Content = $"{costume.LevelLimit - DataTable.Info.CostumeLevelPerLimitBreak}";
        AfterLevelText.Content = $"{costume.LevelLimit}";
        UIGridCellCostumeSkill_Active.Init(costume, isActiveSkill: true, isForLimitBreak: true, isVantorPassPreview: false);
        UIGridCellCostumeSkill_Passive.Init(costume, isActiveSkill: false, isForLimitBreak: true, isVantorPassPreview: false);
        ActiveSkillLevelText.Content = PassiveSkillLevelText.Content = $"Lv. {costume.LimitBreakLevel}";
        Show(withTween: false);
        Run(CoReveal(costume.Data));
    }

    private IEnumerator<Wait> CoReveal(CostumeData costume)
    {
        var backKey = Front.I.BlockBackKey(this);
        before.Show(costume);
        // Waits for the second figure before anything plays, so that it is there when the groups
        // swap.
        yield return Wait.For(after.Show(costume));

        Group1.SetActive(true);
        SoundManager.I.PlaySFX("sfx_ui_summon_epic");
        yield return Wait.RealSeconds(swelling.Delay);
        // Runs alongside the swelling: halfway through its duration the figure is half white. A
        // duration of zero skips the loop.
        for (float time = 0; time < swelling.Duration; time += Clock.RealDelta)
        {
            before.View.White = time / swelling.Duration;
            yield return Wait.NextFrame;
        }

        Group1.SetActive(false);
        Group2.SetActive(true);
        SoundManager.I.PlaySFX("sfx_ui_pop_step_up");
        // The flash starts in the same frame as the swap and so covers the change of figures.
        WhiteBoxImage.Alpha = FlashAlpha;
        yield return Wait.For(WhiteBoxImage.TweenAlpha(0, DataTable.Info.GachaWhiteFadeDuration));

        OkButton.SetActive(true);
        yield return Wait.Seconds(BackKeyDelay);
        backKey.Dispose();
    }
}
