using System.Text;

namespace Quorvan;

/// <summary>The root of the cheats: the dev button, its trays of switches and the editor's hot keys. Players never load it.</summary>
public sealed class UIDev : Component
{
    public static readonly Color COLOR_OFF = new(0.47939661f, 0.49606490f, 0.53773582f, 0.5f);
    public static readonly Color COLOR_ON = new(0.31394619f, 0.51963419f, 0.78301889f, 0.5f);
    public static readonly Color COLOR_OWNED = Color.FromBytes(255, 255, 57);
    public static readonly Color COLOR_NONE = Color.White;
    public static readonly Color COLOR_EQUIPPED = Color.FromBytes(91, 153, 255);
    public static readonly Color COLOR_UNEQUIPPED = Color.FromBytes(161, 161, 161);

    /// <summary>
    /// Matched by position with UIDevToggles: F2 stands for the first switch and F7 for the sixth,
    /// so reordering the switches changes which panel a key opens.
    /// </summary>
    private static readonly Key[] TrayKeys = [Key.F2, Key.F3, Key.F4, Key.F5, Key.F6, Key.F7];

    [Bind] private readonly Button DevButton = null!;
    [Bind] private readonly Button ResetSkillCoolButton = null!;
    [Bind] private readonly Button TimeScaleButton = null!;
    [Bind] private readonly Button ResetDailyButton = null!;
    [Bind] private readonly Button ResetWeeklyButton = null!;
    [Bind] private readonly Button UIDev_CheckAds = null!;
    [Bind("DevButton")] private readonly Image DevButtonImage = null!;
    [Bind("TimeScaleButton")] private readonly Text TimeScaleText = null!;
    [Bind] private readonly Node Trays = null!;
    [Bind] private readonly Node MostGold = null!;
    [Bind(From.Below)] private readonly UIDevToggle[] UIDevToggles = null!;
    [Bind] private readonly UIDevToggle UIDevToggle_CombatPower = null!;
    [Bind] private readonly UIDevToggleValue UIDevToggleValue_MostGold = null!;
    [Bind] private readonly UIDevToggleValue UIDevToggleValue_ShowSkill3Only = null!;
    [Bind] private readonly UIDevToggleValue UIDevToggleValue_HideGameMenu = null!;
    [Bind] private readonly UIDevToggleValue UIDevToggleValue_HideGameSkill = null!;

    /// <summary>
    /// Not cleared when the overlay is released, so test it with IsAlive and not for null.
    /// </summary>
    private UIDevCombatPowerSimple? UIDevCombatPowerSimple;

    /// <summary>Null unless the game runs in developer mode.</summary>
    public static UIDev? I => DevInstance<UIDev>.Value;

    public required AssetRef UIDevCombatPowerSimpleReference { get; init; }

    /// <summary>Which page the combat-power panel shows. Like the three texts, it outlasts the panel.</summary>
    public bool IsShowCombatPower { get; set; } = true;

    public StringBuilder CombatPowerStringBuilder { get; } = new();
    public StringBuilder CombatPowerStringBuilderBefore { get; } = new();
    public StringBuilder StageBalanceStringBuilder { get; } = new();

    /// <summary>By skill slot, as they were when the scene had loaded.</summary>
    public List<string> SkillDamages { get; } = [];

    public bool IsOpenedCombatPowerLog => UIDevToggle_CombatPower.UI is not null;

    public static Color ColorOf(bool isOn) => isOn ? COLOR_ON : COLOR_OFF;

    /// <summary>Shows or hides the trays.</summary>
    public new void SetActive(bool active)
    {
        Trays.SetActive(active);
        DevButtonImage.Color = ColorOf(active);
    }

    public void ShowCombatPowerSimple() => GameDef.Instantiate<UIDevCombatPowerSimple>(
        UIDevCombatPowerSimpleReference, UI.Game?.Node, overlay => UIDevCombatPowerSimple = overlay);

    /// <summary>
    /// Does nothing while the panel is closed, as the cast then yields null.
    /// </summary>
    public void PrintCombatPowerLog() => (UIDevToggle_CombatPower.UI as UIDevCombatPower)?.Print();

    protected override void OnCreated()
    {
        DevInstance<UIDev>.Value = this;
        Node.SetActive(Global.IsAllowDevMode);
        SetActive(false);
        DevButton.Clicked += OnClickDev;
        TimeScaleButton.Clicked += OnClickTimeScale;
        ResetSkillCoolButton.Clicked += () => GameProcess.I.MainHero?.ResetSkill();
        ResetDailyButton.Clicked += ResetDaily;
        ResetWeeklyButton.Clicked += ResetWeekly;
        UIDev_CheckAds.Clicked += AdsPlayer.I.LaunchTestSuite;
        // The index is a new variable in each round, so every switch reports its own.
        foreach (var (index, toggle) in UIDevToggles.Index())
            toggle.OnToggle = active => OnToggle_StageTry(index, active);

        UIDevToggleValue_MostGold.OnToggle = MostGold.SetActive;
        UIDevToggleValue_ShowSkill3Only.OnToggle = value => UI.GameSkill?.ShowSkill3Only(value);
        // The switch says hide but the method takes show, so the value is turned round, here and
        // in the next line.
        UIDevToggleValue_HideGameMenu.OnToggle = value => ShowGameMenu(!value);
        UIDevToggleValue_HideGameSkill.OnToggle = value => UI.GameSkill?.SetActive(!value);
    }

    protected override void Update()
    {
        if (!Global.IsAllowDevMode || !GameProcess.I.IsGameLoaded)
            return;

        // Filled once and then kept, so later changes of attack or skills do not show.
        if (SkillDamages.Count == 0)
            RefreshSkillDamages();
        if (Global.IsEditor && Input.PressedKey is { } key)
            OnKey(key);
    }

    private static void ResetDaily()
    {
        FenwixLog.Log("일일 초기화");
        UserContainer.Basic.SetDisconnectedDay();
        UserContainer.I.ResetDaily(true);
        UserContainer.Basic.SetNextDiaMailTime();
        BulletinBoardManager.I.ShowAttendancePopup(true);
    }

    private static void ResetWeekly()
    {
        FenwixLog.Log("주간 초기화");
        UserContainer.I.ResetWeekly(true);
        BulletinBoardManager.I.ShowAttendancePopup(true);
    }

    private static void ShowGameMenu(bool isShown)
    {
        UI.Game?.ShowMenuForDev(isShown);
        UI.GuideQuest?.SetActive(isShown);
        UI.I.UICurrency?.SetActive(isShown);
    }

    private void OnKey(Key key)
    {
        // The cases are tried from the top. Tab is swallowed while the full combat-power panel is
        // open; otherwise it closes the simple overlay if that is alive and opens it if not. R
        // with drones disabled reaches the default, where IndexOf gives -1 and nothing happens.
        switch (key)
        {
            case Key.Tab when IsOpenedCombatPowerLog: break;
            case Key.Tab when UIDevCombatPowerSimple.IsAlive(): GameDef.Release(UIDevCombatPowerSimple); break;
            case Key.Tab: ShowCombatPowerSimple(); break;
            case Key.BackQuote: OnClickDev(); break;
            case Key.R when DroneManager.IsEnabled: DroneManager.I.Charge_Full(); break;
            case Key.F1: Global.IsShowCharacterInfoDev = !Global.IsShowCharacterInfoDev; break;
            default: InputKeyDown(Array.IndexOf(TrayKeys, key)); break;
        }
    }

    private void InputKeyDown(int index)
    {
        // A key outside TrayKeys arrives as -1, and there may be fewer switches than keys; both
        // end here.
        if (UIDevToggles.ElementAtOrDefault(index) is not { } toggle)
            return;

        // Read before CloseAll, which closes this panel too and would make the answer always true.
        // Pressing F3 while the F2 panel is open swaps the panels; pressing F3 again closes its
        // panel and hides the trays.
        bool opens = toggle.UI is null;
        CloseAll();
        SetActive(opens);
        toggle.SetActive(opens);
    }

    private void OnClickDev()
    {
        // Panels close whether the trays are about to show or to hide, so the trays come up with
        // no panel open.
        CloseAll();
        SetActive(!Trays.IsActive);
    }

    private void OnToggle_StageTry(int index, bool active)
    {
        // Closing the others calls back here with false, which ends at this test. Without it two
        // switches would go on closing each other without end.
        if (active)
            CloseAll(except: UIDevToggles[index]);
    }

    private void CloseAll(UIDevToggle? except = null)
    {
        foreach (var toggle in UIDevToggles.Where(toggle => toggle != except))
            toggle.SetActive(false);
    }

    private void OnClickTimeScale()
    {
        var battle = GameProcess.I;
        // Presses go through 1, 2, 3 and back to 1, in the editor by way of 5; any other speed
        // also returns to 1.
        battle.SetTimeScale(battle.TimeScale switch { 1 => 2, 2 => 3, 3 when Global.IsEditor => 5, _ => 1 });
        TimeScaleText.Content = $"x{battle.TimeScale}";
        Toast.I.ShowDev($"x{battle.TimeScale} 게임 배속 변경");
    }

    /// <summary>
    /// Adds one text per slot, an empty one where there is no skill, so that positions agree with
    /// the slot index by which DevSkillDamage looks them up. Without slots the list stays empty and
    /// Update tries again in the next frame.
    /// </summary>
    private void RefreshSkillDamages()
    {
        double bonus = 1 + UserContainer.I.GetStatus(eStatus.SkillDamageRate);
        var attack = UserContainer.I.Attack;
        // The skill's attack counts as a percentage: an attack of 1,000, a rate of 0.5 and a skill
        // of 200 give 1,000 * (1.5 * 2) = 3,000.
        SkillDamages.AddRange(UserContainer.Skill.Slots.Select(tid =>
            tid > 0 ? (attack * (bonus * (UserContainer.Skill.Skills[tid].GetAttack(0) * 0.01))).ToText() : ""));
    }
}
