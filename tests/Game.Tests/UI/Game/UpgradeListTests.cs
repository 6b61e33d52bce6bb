/*
 * Checks the list of basic upgrades: buying by tap and by long press, the order of its rows,
 * scrolling to a row and the opening of locked lines. The constructor pauses the battle for each
 * test, so gold changes only through SetGold and purchases. A test sets levels and gold in the
 * data, acts on the row's button through the host, and compares the data with the texts shown.
 */
namespace Quorvan.Tests;

public sealed class UpgradeListTests : IDisposable
{
    private const string Attack = "UIGridCellGameBasicUpgrade_Attack", Buy = $"{Attack}/LevelUpLongPressButton";

    private readonly GameScene scene = new();

    // The battle is paused so that no kill changes the gold; the interface still runs.
    public UpgradeListTests() => GameProcess.I.SetTimeMute(true);

    private static BasicUpgrade Lines => UserContainer.I.BasicUpgrade;
    /// <summary>
    /// Looked up anew at each use, so Cost and Level are those of the moment; a price read after a
    /// purchase is the next one.
    /// </summary>
    private static BasicUpgradeInfo AttackLine => Lines.GetInfo(eStatus.Attack);

    private HeadlessHost Host => scene.Host;
    /// <summary>
    /// Follows the order of the cells in the node tree and is evaluated at each use, so it shows a
    /// row that has moved.
    /// </summary>
    private IEnumerable<eStatus> Order => UI.BasicUpgrade!.Node.GetAllBelow<UIGridCellGameBasicUpgrade>().Select(cell => cell.Info.Kind);

    public void Dispose() => scene.Dispose();

    [Fact]
    public void A_tap_buys_the_level_that_the_row_promised_and_the_next_is_too_dear()
    {
        // One coin more than the price, so the purchase leaves 1, which cannot pay for the next
        // level.
        UserContainer.I.SetGold(AttackLine.Cost + 1);
        string power = Host.Read("CombatPowerText");
        // The step is written with a plus sign, which int.Parse accepts, so value and step can be
        // added as they are shown.
        int promised = int.Parse(Host.Read($"{Attack}/ValueText")) + int.Parse(Host.Read($"{Attack}/StepText"));

        Host.Tap(Buy);
        Host.Step();
        Assert.Equal(("Lv 2", "1"), (Host.Read($"{Attack}/LevelText"), Host.Read("GoldText")));
        Assert.Equal($"{promised}", Host.Read($"{Attack}/ValueText"));
        Assert.NotEqual(power, Host.Read("CombatPowerText"));
        Assert.True(Host.IsShown("UIToastCombatPower"));
        Assert.Equal("button_slice_grey", Host.Find($"{Buy}/Face").Get<Image>()!.Sprite?.Name);

        Host.Tap(Buy);
        Assert.Equal((2, 1), (AttackLine.Level, UserContainer.Basic.Gold));

        // No step follows, so the button has to take its colour from the change of gold itself.
        UserContainer.I.SetGold(AttackLine.Cost);
        Assert.Equal("button_slice_gold", Host.Find($"{Buy}/Face").Get<Image>()!.Sprite?.Name);
    }

    [Fact]
    public void The_list_moves_only_for_a_row_that_is_not_in_sight()
    {
        var list = Host.Find("UIGameBasicUpgrade/ScrollView").Get<ScrollView>()!;
        // A small offset that keeps the health row in sight; the focus must leave it at exactly 7.
        list.Offset = 7;
        Focus(eStatus.Health);
        Assert.Equal(7, list.Offset);

        // At the far end the health row is out of sight, so now the list has to move.
        list.Offset = list.MaxOffset;
        Focus(eStatus.Health);
        Assert.NotEqual(list.MaxOffset, list.Offset);
        Assert.True(UI.BasicUpgrade!.VisibleItem(eStatus.Health));

        void Focus(eStatus kind)
        {
            UI.BasicUpgrade!.Focus(kind);
            Host.Run(2);
        }
    }

    [Fact]
    public void The_green_line_is_the_step_in_every_row()
    {
        // The promised step is read before the level is added and must equal the real difference
        // between levels 5002 and 5003.
        Lines.SetLevel(eStatus.Attack, 5002);
        var before = Lines.GetBig(eStatus.Attack);
        string promised = Host.Read($"{Attack}/StepText");

        Lines.AddLevel(eStatus.Attack, 1);

        Assert.Equal($"+{(Lines.GetBig(eStatus.Attack) - before).ToText()}", promised);
        Assert.Equal("+0.1%", Lines.GetInfo(eStatus.CriticalRate).StepText);
    }

    [Fact]
    public void A_long_press_buys_several_levels_a_step_and_spends_down_to_less_than_one_price()
    {
        Lines.SetLevel(eStatus.Attack, 200);
        UserContainer.I.SetGold(AttackLine.Cost * 120);
        Host.Step();

        List<int> steps = [];
        Host.Press(Buy);
        // The level of the previous frame is kept, so each entry is what one frame bought: from
        // 200 to 201 gives 1, an idle frame 0.
        for (int frame = 0, level = 200; frame < 600; frame++, level = AttackLine.Level)
        {
            Host.Step();
            steps.Add(AttackLine.Level - level);
        }

        Assert.Equal([0, 1, DataTable.Info.LongPress_MultipleLevel], steps.Distinct().Order());
        // The hold outlasts the gold. What remains is less than one price, so the press must not
        // stop merely because a whole multiple step has become too dear.
        Assert.True(UserContainer.Basic.Gold >= 0 && UserContainer.Basic.Gold < AttackLine.Cost);
    }

    [Fact]
    public void The_level_that_opens_a_line_ends_the_press_and_announces_it()
    {
        const string Critical = "UIGridCellGameBasicUpgrade_CriticalRate";
        int needed = Lines.GetInfo(eStatus.CriticalRate).Data.UnlockLevel;
        Host.Tap($"{Critical}/Lock");
        Host.Step();
        Assert.Contains($"Attack Lv {needed}", Host.Read("UIToast"));

        // Three levels short, with gold to spare and a long hold, so reaching exactly the needed
        // level shows that the opening stopped the press.
        Lines.SetLevel(eStatus.Attack, needed - 3);
        UserContainer.I.SetGold(1_000_000);
        Host.Hold(Buy, 3);
        Assert.Equal(needed, AttackLine.Level);
        Assert.Equal("Critical Chance", Host.Read("UINewBasicUpgrade/NameText"));

        Host.Tap("UINewBasicUpgrade/OkButton");
        Host.Run(2);
        Host.Tap($"{Critical}/LevelUpLongPressButton");
        Assert.Equal(2, Lines.GetInfo(eStatus.CriticalRate).Level);
    }

    [Fact]
    public void A_line_bought_to_its_end_sinks_below_the_locked_ones_and_the_hold_ends_without_a_banner()
    {
        var health = Lines.GetInfo(eStatus.Health);
        // Two levels remain and the gold far exceeds their price, so only the end of the line can
        // stop the purchases.
        Lines.SetLevel(eStatus.Health, health.Data.MaxLevel - 2);
        UserContainer.I.SetGold(health.Cost * 100);

        Host.Hold("UIGridCellGameBasicUpgrade_Health/LevelUpLongPressButton", 1);
        Assert.Equal(health.Data.MaxLevel, health.Level);
        Assert.Equal(eStatus.Health, Order.Last());
        Assert.True(Host.IsShown("UIGridCellGameBasicUpgrade_Health/Max"));
        Assert.False(Host.IsShown("UIToastCombatPower") || Host.IsShown("UIGridCellGameBasicUpgrade_Health/LevelUpBG"));
        // The hold must not go on buying in another line.
        Assert.Equal(1, Lines.GetInfo(eStatus.HealthRecovery).Level);
    }

    [Fact]
    public void An_opened_line_passes_the_locked_ones_and_a_focus_brings_the_last_into_view_from_behind_the_status()
    {
        Lines.SetLevel(eStatus.Attack, Lines.GetInfo(eStatus.DoubleShotDamageRate).Data.UnlockLevel);
        // After the first three rows come the two opened lines. DoubleShotDamageRate has passed
        // CriticalDamageRate, which is still locked.
        Assert.Equal([eStatus.CriticalRate, eStatus.DoubleShotDamageRate, eStatus.CriticalDamageRate], Order.Skip(3).Take(3));

        Host.Tap("StatusDetailToggle");
        Assert.StartsWith($"{UserContainer.I.Attack.ToText()} <color", Host.Read("UIStatusDetail/Attack/txtStatVal"));
        Assert.False(UI.BasicUpgrade!.VisibleItem(eStatus.QuadrupleShotDamageRate));

        // The focus has to close the status panel as well as scroll, or the row would stay
        // covered.
        UI.BasicUpgrade.Focus(eStatus.QuadrupleShotDamageRate);
        Host.Run(1);
        Assert.False(Host.IsShown("UIStatusDetail"));
        Assert.True(UI.BasicUpgrade.VisibleItem(eStatus.QuadrupleShotDamageRate));
    }
}
