namespace Quorvan;

// The flash in which the reward popup lets a cell appear.
public sealed partial class UIGridCellReward
{
    [Bind] private readonly Node ShakeTween = null!;
    [Bind] private readonly Node EffectRoot = null!;

    public bool IsPlaying { get; private set; }

    /// <summary>Reveals a cell whose frame was hidden. Only epic things keep a glow.</summary>
    public void Play()
    {
        var grade = GradeOf(ItemType, ItemTID);
        Run(CoAppear(grade));
        if (grade != eGrade.Epic)
            return;

        SoundManager.I.PlaySFX("sfx_ui_summon_epic");
        Tasks.Forget(GameDef.PlayUIEffectAsync($"effect_gacha_slot_grade_{(int)grade}_idle", ShakeTween, Vector2.Zero, withRelease: false));
    }

    /// <summary>Lets the hidden frame spring up.</summary>
    public void Pop()
    {
        FrameImage?.SetActive(true);
        FrameImage?.Node.Get<Tweener>()?.Restart();
    }

    private IEnumerator<Wait> CoAppear(eGrade grade)
    {
        IsPlaying = true;
        Tasks.Forget(GameDef.PlayUIEffectAsync(GlobalGraphics.I.GachaOpenEffect, EffectRoot, Vector2.Zero));
        yield return Wait.RealSeconds(DataTable.Info.GachaAfterOpenEffectDelay);

        Pop();
        Tasks.Forget(GameDef.PlayUIEffectAsync($"effect_gacha_slot_grade_{(int)grade}", EffectRoot, Vector2.Zero, withRelease: true));
        IsPlaying = false;
    }
}
