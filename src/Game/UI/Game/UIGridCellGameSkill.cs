/*
 * Draws one skill slot as a small state machine. Set assigns the skill and picks the skill, empty
 * or lock button; from then on Refresh compares PhaseOf with the phase last drawn and calls Enter
 * only on a change, while the fills and the countdown follow continuously. The use effect hangs on
 * that change and not on the tap, so it also plays when the skill is used by other means.
 */
namespace Quorvan;

/// <summary>One skill slot. It follows its skill in every frame and uses it when tapped; a locked one says what opens it.</summary>
public sealed class UIGridCellGameSkill : Component
{
    [Bind] private readonly Button SkillButton = null!;
    [Bind] private readonly Button EmptyButton = null!;
    [Bind] private readonly Button LockButton = null!;
    [Bind] private readonly Button SealedSlotButton = null!;
    [Bind] private readonly Image SkillBGImage = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Image UsingProgressImage = null!;
    [Bind] private readonly Image CooldownProgressImage = null!;
    [Bind] private readonly Text CooldownText = null!;
    [Bind] private readonly Text LockText = null!;
    [Bind] private readonly Tweener SkillTween = null!;
    [Bind] private readonly Node Cooldown = null!;
    [Bind] private readonly Node NewMark = null!;
    [Bind] private readonly Node effect_skillslot_active = null!;
    [Bind] private readonly Node effect_skillslot_charging = null!;
    [Bind] private readonly Node effect_skillslot_full = null!;
    [Bind] private readonly Particles effect_skillslot_use = null!;
    /// <summary>
    /// The number last written, so the text changes once a second and not in each frame. A running
    /// cooldown never rounds up to the initial 0, so the first number is always written.
    /// </summary>
    private int shownSeconds;
    private Phase phase;

    /// <summary>
    /// PhaseOf never returns None; it stands for a slot in which no phase has been drawn yet.
    /// </summary>
    private enum Phase { None, Sealed, CoolingDown, Acting, Ready }

    public Skill? Skill { get; private set; }
    public int Index { get; private set; }

    /// <summary>The first slot opens with skills as such.</summary>
    private ContentUnlockData Unlock =>
        DataTable.I.GetContentUnlockData(Index == 0 ? eContentUnlock.Skill : eContentUnlock.SkillSlot, Index)!;

    public void Set(Skill? skill, int index)
    {
        Skill = skill;
        Index = index;
        // A slot counts as locked only without a skill; the record in Slots then decides between
        // locked and empty.
        bool isLocked = skill is null && UserContainer.Skill.Slots[index] == UserPresetGroup.Locked;
        SkillButton.SetActive(skill is not null);
        LockButton.SetActive(isLocked);
        EmptyButton.SetActive(skill is null && !isLocked);
        // The text can only name a stage, so it is hidden when the unlock condition is of another
        // type.
        LockText.Set("stage", Unlock.ConditionValue).SetActive(Unlock.ConditionType == eContentUnlockCondition.StageClear);
        if (skill is not null)
        {
            SkillBGImage.Sprite = GameDef.SkillFrames[skill.Data.Grade];
            IconImage.Sprite = skill.Data.GetIcon();
        }

        // Clears what the previous skill left behind; an empty slot stays like this, because
        // Refresh returns early. With a skill, None forces the Refresh below to enter the real
        // phase, and one that is already cooling down plays no use effect, as it doesn't come from
        // Ready.
        Enter(Phase.None);
        Refresh();
        RefreshNewMark();
    }

    public void RefreshNewMark() => NewMark.SetActive(UserContainer.Skill.SlotNewStates[Index] == eSkillSlotNewMark.NeedCheck);

    protected override void OnCreated()
    {
        SkillButton.Clicked += OnClickSkill;
        EmptyButton.Clicked += OnClickEmpty;
        LockButton.Clicked += () => Toast.I.Show(Unlock.GetLockToastMessage());
        SealedSlotButton.Clicked += () => Toast.I.ShowKey("battle_skill_sealed");
    }

    protected override void Update() => Refresh();

    /// <summary>
    /// The order is the precedence: a sealed skill with 5 seconds of cooldown left shows as sealed,
    /// and a cooldown hides an acting time.
    /// </summary>
    private static Phase PhaseOf(Skill skill) => skill switch
    {
        { IsSealed: true } => Phase.Sealed,
        { CooldownTime: > 0 } => Phase.CoolingDown,
        { ActivingTime: > 0 } => Phase.Acting,
        _ => Phase.Ready,
    };

    private static void OnClickEmpty()
    {
        if (!GameProcess.I.IsMainStage)
            return;

        UI.GameTab?.SelectTab(UIGameTab.eTab.Character);
        UI.I.UICharacter?.SelectTab(UICharacter.eTab.Skill, true);
    }

    private void OnClickSkill()
    {
        // SkillButton is active only with a skill, so Skill is not null here. Nothing is drawn at
        // this point; the next Refresh notices the new phase.
        if (GameProcess.I.IsWaveActive && Skill!.Usable(isManual: true))
            Skill.UseSkill();
    }

    private void Refresh()
    {
        if (Skill is not { } skill)
            return;

        var now = PhaseOf(skill);
        if (now != phase)
        {
            // A skill without an acting time goes from ready straight into its cooldown.
            if (now == Phase.Acting || (phase, now) is (Phase.Ready, Phase.CoolingDown))
                PlayUseSkillEffect();
            // After the effect check, because Enter overwrites the phase from which the skill
            // came.
            Enter(now);
        }

        UsingProgressImage.Fill = now == Phase.Acting ? skill.ActivingFillAmount : 1;
        if (now != Phase.CoolingDown)
            return;

        // Shows the part still to wait: at a cooldown fill of 0.25 the image covers 0.75.
        CooldownProgressImage.Fill = 1 - skill.CooldownFillAmount;
        // Rounded up, so 2.1 seconds read as 3 and the countdown never shows 0 while the skill is
        // still cooling down.
        if ((int)MathF.Ceiling(skill.CooldownTime) is var seconds && seconds != shownSeconds)
            CooldownText.Content = $"{shownSeconds = seconds}";
    }

    /// <summary>
    /// Sets every node that depends on the phase, on or off, so no phase has to clean up after the
    /// one before it.
    /// </summary>
    private void Enter(Phase next)
    {
        phase = next;
        SkillBGImage.Look = IconImage.Look = next is Phase.Sealed or Phase.CoolingDown ? ImageLook.Grey : ImageLook.Normal;
        SealedSlotButton.SetActive(next == Phase.Sealed);
        Cooldown.SetActive(next == Phase.CoolingDown);
        UsingProgressImage.SetActive(next is Phase.Acting or Phase.Ready);
        effect_skillslot_charging.SetActive(next == Phase.CoolingDown);
        effect_skillslot_active.SetActive(next == Phase.Acting);
        effect_skillslot_full.SetActive(next == Phase.Ready);
    }

    private void PlayUseSkillEffect()
    {
        SkillTween.Restart();
        effect_skillslot_use.SetActive(true);
        effect_skillslot_use.Play();
    }
}
