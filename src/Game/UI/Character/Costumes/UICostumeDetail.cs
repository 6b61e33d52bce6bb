/*
 * Shows one costume with its skills, level, costs and owned effects, and handles equipping,
 * levelling and limit breaks. Show opens the panel, Set binds it to a costume, and the Refresh
 * methods redraw it from the user's record, doing nothing or little while no costume is visible. A
 * hold on the level button runs BeginPress, then LevelUp for each repeat, then AnnounceLevels on
 * release. IsLevelUp and isHoldAnswered carry the state of that hold, so that a hold of many
 * levels gives one combat power banner and at most one refusal.
 */
namespace Quorvan;

/// <summary>The panel of the selected costume, on which it is put on, levelled while a button is held, and taken past its limit.</summary>
public sealed partial class UICostumeDetail : Component
{
    [Bind(From.Above)] private readonly UICostume Parent = null!;
    [Bind(From.Self)] private readonly Tweener Tween = null!;
    [Bind(From.Self)] private readonly CostumeStars Stars = null!;
    [Bind] private readonly Button CloseButton = null!;
    [Bind] private readonly FigurePreview Character = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text LevelText = null!;
    [Bind] private readonly Text BreaksDoneText = null!;
    [Bind] private readonly CopiesBar LevelProgress = null!;
    [Bind] private readonly Tweener LevelProgressTween = null!;
    [Bind("LevelProgressTween")] private readonly Image LevelProgressTweenImage = null!;
    [Bind] private readonly Node LevelUpEffectRoot = null!;
    [Bind] private readonly Node Max = null!;
    [Bind] private readonly UIGridCellCostumeSkill UIGridCellCostumeSkill_Active = null!;
    [Bind] private readonly UIGridCellCostumeSkill UIGridCellCostumeSkill_Passive = null!;
    [Bind] private readonly Text OwnedEffectAttackText = null!;
    [Bind] private readonly Text OwnedEffectHealthText = null!;
    [Bind] private readonly Button EquipButton = null!;
    [Bind("EquipButton/Line/Label")] private readonly Text EquipText = null!;
    [Bind] private readonly UILongPressButton LevelUpLongPressButton = null!;
    [Bind("LevelUpLongPressButton/Price/CostText")] private readonly PriceLabel LevelUpCostText = null!;
    [Bind] private readonly Button LimitBreakButton = null!;
    [Bind("LimitBreakButton/Caption")] private readonly Text LimitBreakText = null!;
    [Bind("LimitBreakButton/Price/CostText")] private readonly PriceLabel LimitBreakCostText = null!;

    /// <summary>
    /// Null until the first Set. Hide leaves it in place, which is why Visible also asks whether
    /// the node is active.
    /// </summary>
    private CostumeData? Data;
    /// <summary>
    /// Combat power at the start of the hold, from which the banner shows the gain of all its
    /// levels together.
    /// </summary>
    private BigValue ValueBackUp;

    /// <summary>A level was gained in this hold, and its banner is still owed.</summary>
    private bool IsLevelUp;

    /// <summary>This hold has bought a level or been told that it cannot, so its further repeats stay silent.</summary>
    private bool isHoldAnswered;

    public bool Visible => Data is not null && Node.IsActive;
    public bool VisibleLevelUpButton => LevelUpLongPressButton.IsActive;

    private static int LevelsPerStep => DataTable.Info.CostumeLevelPerLimitBreak;

    /// <summary>
    /// Needs Data, so callers either check Visible first or can run only after Set.
    /// </summary>
    private UserCostumePart Costume => UserContainer.Costume.Costumes[Data!.TID];

    public void Show(CostumeData data)
    {
        // A hold on the previous costume must not go on buying levels for the new one.
        DropPress();
        // Comes before Set, whose Refresh returns early while the node is inactive.
        SetActive(true);
        Tween.Restart();
        Set(data);
    }

    public void Hide() => SetActive(false);

    public void Set(CostumeData data)
    {
        // Comes first, because Costume below is looked up through Data.
        Data = data;
        Character.Show(data);
        NameText.Key = data.NameKey;
        UIGridCellCostumeSkill_Active.Init(Costume, isActiveSkill: true, isForLimitBreak: false, isVantorPassPreview: false);
        UIGridCellCostumeSkill_Passive.Init(Costume, isActiveSkill: false, isForLimitBreak: false, isVantorPassPreview: false);
        Refresh();
    }

    public void Refresh()
    {
        // The page and the pass event also call this while no costume is selected.
        if (!Visible)
            return;

        Character.View.Color = Costume.IsOwned ? Color.White : UIGridCellCostume.NotOwnedTint;
        EquipButton.SetActive(Costume.IsOwned);
        RefreshEquipState();
        RefreshLimitBreak();
        RefreshNotOwnedButtons();
    }

    public void RefreshEquipState()
    {
        // Without a selection the right side is null, which equals no costume, so this method can
        // run without the Visible check.
        bool isWorn = UserContainer.Costume.CurrentCostume == Data?.TID;
        EquipButton.SetGrayscale(isWorn);
        EquipText.Key = isWorn ? "costume_worn" : "costume_wear";
    }

    public void RefreshLimitBreak()
    {
        if (!Visible)
            return;

        RefreshLevelUp();
        // Only the active skill can be locked, so the passive cell needs no such call.
        UIGridCellCostumeSkill_Active.RefreshLock();
        UIGridCellCostumeSkill_Active.RefreshLevel();
        UIGridCellCostumeSkill_Passive.RefreshLevel();
    }

    public void RefreshCost()
    {
        if (!Visible)
            return;

        // Just the button that is on display gets a price; at the last level neither case holds.
        // The level button turns grey when Show reports that the dew is too little.
        if (Costume.IsLimitBreakDue)
            LimitBreakCostText.Show(eCurrency.SuperFenwix, Costume.LimitBreakCost);
        else if (Costume.IsBelowLimit)
            LevelUpLongPressButton.SetGrayscale(!LevelUpCostText.Show(eCurrency.FairyDew, Costume.LevelUpCost));
    }

    protected override void OnCreated()
    {
        CloseButton.Clicked += Parent.DeselectWithTween;
        EquipButton.Clicked += OnClickEquip;
        LimitBreakButton.Clicked += OnClickLimitBreak;
        LevelUpLongPressButton.OnDown = BeginPress;
        LevelUpLongPressButton.OnUpdate = LevelUp;
        LevelUpLongPressButton.OnUp = AnnounceLevels;
        WireNotOwnedButtons();
    }

    protected override void OnDisabled() => DropPress();

    private void RefreshLevelUp()
    {
        var costume = Costume;
        // The part of the current step that is done. With 20 levels per step, level 25 at
        // LimitBreakLevel 2 gives (25 - 20) / 20 = 0.25, and level 20 at LimitBreakLevel 1 gives a
        // full bar, which is when a break is due.
        float fill = (float)(costume.Level - LevelsPerStep * (costume.LimitBreakLevel - 1)) / LevelsPerStep;
        // The last step has no break after it: a top level of 100 in steps of 20 makes 4 breaks.
        int breaks = DataTable.Info.CostumeMaxLevel / LevelsPerStep - 1;
        Stars.Show(costume);
        // A costume at level 0 reads Lv 1 here, while the bar still shows its true 0.
        LevelText.Content = $"Lv {Math.Max(costume.Level, 1)}";
        LevelProgress.Show($"{costume.Level} / {costume.LevelLimit}", fill, costume.IsLimitBreakDue, costume.IsMaxLevel);
        LevelProgressTweenImage.Fill = fill;
        // LimitBreakLevel starts at 1, so it is also the number of the break that comes next; the
        // breaks already done are one fewer.
        LimitBreakText.Set("current", costume.LimitBreakLevel).Set("max", breaks);
        BreaksDoneText.Set("current", costume.LimitBreakLevel - 1).Set("max", breaks);
        // A costume that is not owned shows the effect from its data row, as a preview of what
        // owning it brings.
        OwnedEffectAttackText.Set(eStatus.AttackRate, costume.IsOwned ? costume.OwnedEffectAttackRate : costume.Data.OwnedEffectAttack);
        OwnedEffectHealthText.Set(eStatus.HealthRate, costume.IsOwned ? costume.OwnedEffectHealthRate : costume.Data.OwnedEffectHealth);

        LevelUpLongPressButton.SetActive(costume.IsBelowLimit);
        LimitBreakButton.SetActive(costume.IsLimitBreakDue);
        Max.SetActive(costume.IsMaxLevel);
        RefreshCost();
    }

    /// <summary>Every hold starts at the slow pace, however the last one ended.</summary>
    private void BeginPress()
    {
        LevelUpLongPressButton.Init(eLongPressType.Costume);
        ValueBackUp = UserContainer.I.CombatPower;
        isHoldAnswered = false;
    }

    private void DropPress()
    {
        // Cleared before Stop, so that no banner can follow for a hold that was cut off.
        IsLevelUp = false;
        LevelUpLongPressButton.Stop();
    }

    /// <summary>
    /// Reached by release, by refusal and at the level limit. Clearing the flag keeps a later one
    /// of these from showing the same banner again.
    /// </summary>
    private void AnnounceLevels()
    {
        if (IsLevelUp)
            Toast.I.ShowCombatPower(ValueBackUp);
        IsLevelUp = false;
    }

    private void LevelUp()
    {
        var costume = Costume;
        // Repeats go on while the finger is down, so each one has to check the limit and the dew
        // anew.
        if (!costume.IsBelowLimit || !UserContainer.I.Check(eCurrency.FairyDew, costume.LevelUpCost))
        {
            RefuseLevel();
            return;
        }

        // Both values are taken before the purchase, so that the popups below appear only for the
        // level that unlocks the skill or raises the bond.
        bool hadSkill = costume.IsUnlockActiveSkill;
        int solidarity = UserContainer.Costume.SolidarityLevel;
        IsLevelUp = true;
        isHoldAnswered = true;
        costume.LevelUp(withRecalc: true);
        if (costume.IsUnlockActiveSkill && !hadSkill)
            UI.EnqueuePopup<UINewCostumeSkill>(popup => popup.Show(costume.Data.ActiveSkillTID));
        if (UserContainer.Costume.SolidarityLevel != solidarity)
            UI.EnqueuePopup<UICostumeSolidarityLevelUp>(popup => popup.Show());

        LevelProgressTween.Restart();
        Tasks.Forget(GameDef.PlayUIEffectAsync(GlobalGraphics.I.CostumeLevelUpEffect, LevelUpEffectRoot));
        SoundManager.I.PlaySFX("sfx_ui_button_0003");

        // At the limit the button has gone, and with it the release that would have ended the hold.
        if (!costume.IsBelowLimit)
            AnnounceLevels();
    }

    /// <summary>
    /// Levels gained so far are announced here and not at the release. A hold that buys three
    /// levels and then runs out of dew shows only the combat power; one that fails at its first
    /// repeat shows toast_0001, once.
    /// </summary>
    private void RefuseLevel()
    {
        LevelUpLongPressButton.ClearPressCount();
        AnnounceLevels();
        if (!isHoldAnswered)
            Toast.I.ShowKey("toast_0001");
        isHoldAnswered = true;
    }

    private void OnClickLimitBreak()
    {
        var costume = Costume;
        if (!costume.IsLimitBreakDue)
            return;

        if (!UserContainer.I.Check(eCurrency.SuperFenwix, costume.LimitBreakCost))
        {
            OfferSpools();
            return;
        }

        costume.LimitBreak();
        // Going through the page redraws the costume's cell as well as this panel.
        Parent.Refresh(costume.TID);
        UI.ShowPopup<UICostumeLimitBreak>(popup => popup.Show(costume));
    }

    private static void OfferSpools()
    {
        UICharacter.ShowCurrencies(eCurrency.Dia, eCurrency.FairyDew, eCurrency.SuperFenwix);
        UI.ShowPopup<UIPopupCurrencyPackage>(popup =>
        {
            // The package popup puts other currencies on the bar, so closing it has to restore the
            // usual ones.
            popup.OnHide += () => UI.I.UICharacter?.RefreshCurrency();
            popup.Show(DataTable.Info.SuperFenwixPackageTID, eCurrency.SuperFenwix, PopupOptions.ShowAd);
        });
    }

    private void OnClickEquip()
    {
        // A costume can be changed only on the main stage and outside a boss wave; each obstacle
        // has its own message, and the stage is checked first.
        if (!GameProcess.I.IsMainStage)
            Toast.I.ShowKey("toast_0014");
        else if (GameProcess.I.IsBossWave)
            Toast.I.ShowKey("toast_0015");
        else
            GameProcess.I.EquipCostume(Data!.TID);
    }
}
