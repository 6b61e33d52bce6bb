/*
 * Sells levels of one status for gold. Init ties the row to its BasicUpgradeInfo and has to run
 * before anything that reads Info; Refresh then redraws the whole row, and RefreshPrice only what
 * depends on the purse. Buying is driven by the long-press button: OnDown notes the combat power,
 * OnUpdate runs LevelUp for each step, and OnUp shows the gain and puts the highlight out after a
 * delay. LevelUp changes gold and level but doesn't redraw the texts itself; that is left to
 * Refresh.
 */
namespace Quorvan;

/// <summary>One line of the upgrade list. A tap buys a level; holding buys ever faster, and after a while several at once.</summary>
public sealed class UIGridCellGameBasicUpgrade : Component
{
    [Bind] private readonly Node LevelUpBG = null!;
    [Bind] private readonly Node Next = null!;
    [Bind] private readonly Node Max = null!;
    [Bind] private readonly Image TileImage = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Text LevelText = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text ValueText = null!;
    [Bind] private readonly Text StepText = null!;
    [Bind("LevelUpLongPressButton/Price/CostText")] private readonly PriceLabel LevelUpCostText = null!;
    [Bind] private readonly Text LockText = null!;
    [Bind(nameof(ValueText))] private readonly Tweener BasicUpgradeValueTextTween = null!;
    [Bind] private readonly UILongPressButton LevelUpLongPressButton = null!;
    [Bind] private readonly Button Lock = null!;
    /// <summary>
    /// The combat power when the press began, so that the toast covers the whole press and not just
    /// its last step.
    /// </summary>
    private BigValue ValueBackUp;
    /// <summary>
    /// True once the current press has bought a level; a press that bought nothing ends without a
    /// toast.
    /// </summary>
    private bool IsLevelUp;

    /// <summary>The sprites for <see cref="TileImage"/>: the rows take them in the table's order, over and over.</summary>
    public required Sprite[] Tiles { get; init; }

    /// <summary>The row without its button. The list makes it pulse when it focuses this upgrade.</summary>
    [Bind] public Node BG { get; private set; } = null!;

    public BasicUpgradeInfo Info { get; private set; } = null!;

    private static BigValue Gold => UserContainer.Basic.Gold;

    private bool IsAffordable => Gold >= Info.Cost;

    public void Init(eStatus kind)
    {
        var lines = UserContainer.I.BasicUpgrade;
        Info = lines.GetInfo(kind);
        // The remainder wraps the tiles around: with 3 tiles, the row at index 4 takes tile 1.
        TileImage.Sprite = Tiles[lines.Statuses.IndexOf(kind) % Tiles.Length];
        IconImage.Sprite = GameDef.StatusIcons[kind];
        NameText.Key = Localizing.GetKey(kind);
        LockText.Set("level", Info.Data.UnlockLevel).Set("kind", new TextEntry(Localizing.GetKey(Info.Data.UnlockKind, isStatus: false)));
        Refresh();
    }

    public void Refresh()
    {
        // Locked and finished rows both lose the button and the next step; Lock and Max tell the
        // two apart.
        bool isForSale = Info.IsUnlock && !Info.IsMaxLevel;
        LevelText.Content = $"Lv {Info.Level}";
        ValueText.Content = Info.ValueText;
        StepText.Content = Info.StepText;
        LevelUpCostText.Show(Info.Cost.ToText(), IsAffordable);
        Lock.SetActive(!Info.IsUnlock);
        Max.SetActive(Info.IsMaxLevel);
        // Only ever switched off here. Switching it on is up to LevelUp, so a refresh in the
        // middle of a press leaves the highlight alone.
        if (Info.IsMaxLevel)
            LevelUpBG.SetActive(false);
        Next.SetActive(isForSale);
        LevelUpLongPressButton.SetActive(isForSale);
        RefreshPrice();
    }

    public void RefreshPrice()
    {
        LevelUpCostText.SetPayable(IsAffordable);
        LevelUpLongPressButton.SetGrayscale(!IsAffordable);
    }

    protected override void OnCreated()
    {
        Lock.Clicked += () => Toast.I.Show(LockText.Content);
        LevelUpLongPressButton.Init(eLongPressType.BasicUpgrade);
        LevelUpLongPressButton.OnDown = () =>
        {
            ValueBackUp = UserContainer.I.CombatPower;
            IsLevelUp = false;
        };
        LevelUpLongPressButton.OnUpdate = LevelUp;
        LevelUpLongPressButton.OnUp = EndPress;
    }

    /// <summary>
    /// Keeps a row that is hidden during a press from coming back with its highlight still lit.
    /// </summary>
    protected override void OnDisabled() => LevelUpBG.SetActive(false);

    private void LevelUp()
    {
        // Kept because AddLevel changes Info.Level, and the check at the end needs the level from
        // which this step started.
        int before = Info.Level;
        int levels = LevelsOfThisStep();
        // Cancels the delayed hiding left by an earlier press, which would otherwise put out the
        // highlight during this one.
        StopRoutines();
        LevelUpBG.SetActive(levels > 0);
        if (levels == 0)
            return;

        IsLevelUp = true;
        SoundManager.I.PlaySFX("sfx_ui_button_0002");

        // Several levels at once all cost what the first of them does.
        UserContainer.I.AddGold(Info.Cost * -levels);
        // Comes after the payment, so that Info.Cost was still the price that LevelsOfThisStep had
        // compared with the gold.
        UserContainer.I.BasicUpgrade.AddLevel(Info.Kind, levels);
        BasicUpgradeValueTextTween.Restart();
        if (GameProcess.Existing?.MainHero.IfAlive() is { } hero)
            GameDef.PlayEffect(BattleGraphics.I.LevelUpEffect, hero.Node);

        if (Info.IsUnlockCondition(before))
            LevelUpLongPressButton.Stop();
    }

    /// <summary>How many levels this step buys. When the gold no longer pays for several, the press goes back to single ones.</summary>
    private int LevelsOfThisStep()
    {
        bool isLarge = LevelUpLongPressButton.PressCount >= DataTable.Info.LongPress_Condition_MultipleLevelUp;
        // Capped by the levels that are left: at level 97 of 100, a step of 10 becomes 3. At the
        // top level this gives 0, and LevelUp buys nothing.
        int levels = Math.Min(isLarge ? DataTable.Info.LongPress_MultipleLevel : 1, Info.Data.MaxLevel - Info.Level);
        if (Gold >= Info.Cost * levels)
            return levels;
        // Not even one level can be paid. Otherwise the gold lies between one level and several:
        // with 3 levels at 50 each and 120 gold, the code below buys one.
        if (Gold < Info.Cost)
            return 0;

        // Puts the count back under the threshold for large steps, so the next steps ask for one
        // level until the count has grown again.
        LevelUpLongPressButton.ClearPressCount();
        return 1;
    }

    private void EndPress()
    {
        if (IsLevelUp)
            Toast.I.ShowCombatPower(ValueBackUp);
        IsLevelUp = false;
        Run(CoHideLevelUpBG());
    }

    /// <summary>
    /// Leaves the highlight on for the button's default delay, so quick taps keep it lit: the next
    /// LevelUp stops this routine before it ends.
    /// </summary>
    private IEnumerator<Wait> CoHideLevelUpBG()
    {
        yield return Wait.RealSeconds(DataTable.I.GetLongPressData(eLongPressType.BasicUpgrade).DefaultDelay);
        LevelUpBG.SetActive(false);
    }
}
