/*
 * Shows one skill of a costume and explains it on a tap. Init chooses between the active and the
 * passive skill and fills in the icon, name, lock and level; RefreshLock and RefreshLevel can then
 * be called alone after the costume has changed. The balloon is borrowed from the costume page, so
 * ShowBalloon lifts it above all screens, fills it and places it over this cell.
 */
namespace Quorvan;

/// <summary>A costume's active or passive skill, on whatever screen. A tap describes it in the costume page's balloon.</summary>
public sealed class UIGridCellCostumeSkill : Component
{
    private const float FIXED_BALLOON_WIDTH = 400;
    private const float FIXED_COOLDOWN_WIDTH = 240;

    [Bind] private readonly Button FrameButton = null!;
    [Bind] private readonly Image FrameImage = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Node Level = null!;
    [Bind] private readonly Text LevelText = null!;
    [Bind] private readonly Node Lock = null!;
    [Bind] private readonly Text LockText = null!;
    [Bind] private readonly Node ActiveMark = null!;
    [Bind] private readonly Node PassiveMark = null!;
    /// <summary>
    /// May be absent; Init then leaves the name out.
    /// </summary>
    [Bind] private readonly Text? NameText = null;

    private UserCostumePart Costume = null!;
    /// <summary>
    /// Null means that the cell shows the passive skill, and the lock, the icon and the balloon all
    /// go by that.
    /// </summary>
    private SkillData? ActiveSkillData;
    private bool IsForLimitBreak;
    private bool IsVantorPassPreview;

    /// <param name="isForLimitBreak">It shows no level of its own.</param>
    /// <param name="isVantorPassPreview">It shows no lock.</param>
    public void Init(UserCostumePart costume, bool isActiveSkill, bool isForLimitBreak, bool isVantorPassPreview)
    {
        Costume = costume;
        ActiveSkillData = isActiveSkill ? DataTable.I.GetSkillData(costume.Data.ActiveSkillTID) : null;
        IsForLimitBreak = isForLimitBreak;
        IsVantorPassPreview = isVantorPassPreview;

        ActiveMark.SetActive(isActiveSkill);
        PassiveMark.SetActive(!isActiveSkill);
        // The passive skill has no grade of its own here, so its frame follows the costume's.
        FrameImage.Sprite = GameDef.SkillFrames[ActiveSkillData?.Grade ?? costume.Data.FrameGrade];
        IconImage.Sprite = ActiveSkillData?.GetIcon() ?? GameDef.GetSprite(costume.Passive.IconName);
        NameText?.Key = ActiveSkillData?.NameKey ?? Localizing.GetKey(costume.Passive.Kind);
        RefreshLock();
        RefreshLevel();
    }

    public void RefreshLock()
    {
        // A passive skill is never locked, and a pass preview hides the lock even where the
        // costume's level is too low.
        Lock.SetActive(ActiveSkillData is not null && !Costume.IsUnlockActiveSkill && !IsVantorPassPreview);
        LockText.Content = $"Lv {Costume.Data.UnlockActiveSkillLevel}";
        // Reads the lock set above, so the order matters: a locked skill shows the level that
        // unlocks it in place of its own.
        Level.SetActive(!IsForLimitBreak && !Lock.IsActive);
    }

    /// <summary>
    /// A skill's level is the costume's LimitBreakLevel, not its level: after one limit break a
    /// costume at level 25 has its skills at Lv 2.
    /// </summary>
    public void RefreshLevel() => LevelText.Content = $"Lv {Costume.LimitBreakLevel}";

    protected override void OnCreated() => FrameButton.Clicked += ShowBalloon;

    /// <summary>The balloon lies above all screens, so it would not go with this one by itself.</summary>
    protected override void OnDisabled() => UI.Costume?.HideBalloon();

    private void ShowBalloon()
    {
        // Without the costume page there is no balloon to borrow, and the tap does nothing.
        if (UI.Costume is not { } page)
            return;

        var balloon = page.LiftBalloon();
        // All cells share the balloon, so each tap has to set which lower part shows, or the one
        // from the last skill would remain.
        page.SetBalloonUI(isActive: ActiveSkillData is not null);
        if (ActiveSkillData is { } skill)
        {
            balloon.SetText(skill.GetDesc(Costume.LimitBreakLevel), FIXED_BALLOON_WIDTH, FIXED_COOLDOWN_WIDTH);
            page.SetBalloonCooldown(skill.CooldownTime);
        }
        else
        {
            balloon.SetText(Costume.Passive.GetDesc(Costume.LimitBreakLevel));
        }

        // Placed last, once the text for this skill is in.
        balloon.ShowAbove(FrameImage.Node);
    }
}
