/*
 * Shows the combat power log and the stage table, whose text is kept in UIDev's string builders
 * and not here. RefreshStageBalance writes the table as lines of cells parted by tabs;
 * ShowStageBalance reads that text back and deals the cells out to the column texts, so new input
 * shows only if the two run in this order. Start leaves out the first and shows what the builder
 * still holds. Both toggles lead to OnToggle, which also stores the chosen page in UIDev, where
 * Start finds it again.
 */
namespace Quorvan;

/// <summary>Two pages: the log of the combat power, and a table of the monsters' attack and health by stage.</summary>
public sealed class UIDevCombatPower : UIDevPopupBase
{
    private const int MostLines = 40;

    [Bind] private readonly Text CombatPowerLogText = null!;
    [Bind] private readonly Node StageBalance = null!;
    [Bind] private readonly Text[] StageBalanceText = null!;
    [Bind] private readonly InputField EveryInputField = null!;
    [Bind] private readonly InputField MaxInputField = null!;
    [Bind] private readonly Button EnterButton = null!;
    [Bind] private readonly UIDevToggleValue UIDevToggleValue_CombatPower = null!;
    [Bind] private readonly UIDevToggleValue UIDevToggleValue_StageBalance = null!;

    private static UIDev Overlay => UIDev.I!;

    public void Print() => CombatPowerLogText.Content =
        $"{Overlay.CombatPowerStringBuilder}{Localizing.Get("dev_power_before")} {Overlay.CombatPowerStringBuilderBefore}";

    public void OnToggle(bool showCombatPower)
    {
        // Set without the event, because the event would call OnToggle again.
        UIDevToggleValue_CombatPower.SetValueWithoutEvent(showCombatPower);
        UIDevToggleValue_StageBalance.SetValueWithoutEvent(!showCombatPower);
        CombatPowerLogText.SetActive(showCombatPower);
        StageBalance.SetActive(!showCombatPower);
        Overlay.IsShowCombatPower = showCombatPower;
    }

    public void RefreshStageBalance()
    {
        // If either field can't be read, the builder keeps its old table, and the button shows
        // that one again.
        if (DevInput.Read(MaxInputField.Value, DevInput.LastStage) is not { } max || DevInput.Read(EveryInputField.Value) is not { } every)
            return;

        var table = Overlay.StageBalanceStringBuilder.Clear();
        // A maximum of 40 and a step of 10 give the stages 1, 11, 21 and 31. A step below 0 counts
        // as 0 and repeats stage 1, so it is MostLines that ends the loop then. The clamp runs
        // only after a line was written, when max is at least 1, so its bounds are in order.
        for (int line = 0, stage = 1; line < MostLines && stage <= max; line++, stage += Math.Clamp(every, 0, max))
        {
            var data = StageInfo.GetStageData(stage);
            table.Append(Tabbed($"{stage}")).Append(Tabbed(StageInfo.GetMonsterAttack(stage, data).ToText()));
            table.Append(StageInfo.GetMonsterHealth(stage, data).ToText()).Append('\n');
        }

        static string Tabbed(string cell) => cell + (cell.Length <= 3 ? "\t\t\t" : "\t\t");
    }

    protected override void Start()
    {
        UIDevToggleValue_CombatPower.OnToggle = OnToggle;
        // This toggle stands for the other page, so its value is turned round.
        UIDevToggleValue_StageBalance.OnToggle = value => OnToggle(!value);
        Wire(EnterButton, RefreshStageBalance, ShowStageBalance);
        EveryInputField.ShowNumber(1);
        MaxInputField.ShowNumber(MostLines);
        OnToggle(Overlay.IsShowCombatPower);
        Print();
        ShowStageBalance();
    }

    protected override void Update()
    {
        if (Input.PressedKey == Key.Return)
            EnterButton.Click();
        else if (Input.PressedKey == Key.Tab && StageBalance.IsActive)
            (EveryInputField.IsFocused ? MaxInputField : EveryInputField).Focus();
    }

    /// <summary>Texts know no tab stops, so each column has a text of its own.</summary>
    private void ShowStageBalance()
    {
        const StringSplitOptions Filled = StringSplitOptions.RemoveEmptyEntries;
        var lines = Overlay.StageBalanceStringBuilder.ToString().Split('\n', Filled).Select(line => line.Split('\t', Filled)).ToList();
        // Every line needs a cell for each column text; RefreshStageBalance writes three. Runs of
        // two or three tabs part cells alike, since empty cells were dropped above.
        foreach (var (column, text) in StageBalanceText.Index())
            text.Content = string.Join('\n', lines.Select(cells => cells[column]));
    }
}
