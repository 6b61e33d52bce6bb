/*
 * Shows one stage as closed, open or cleared and starts it on a click. Init gives the cell its
 * number and wires the buttons, and Refresh, called whenever the lobby is entered, picks the look
 * from the stages cleared and the days attended. A cell without Init keeps number 0 and answers
 * only with the toast of its preparing button.
 */
namespace Quorvan.Glorbrin;

/// <summary>A stage in the lobby: a jar that is tied shut, open, or has a jelly asleep in it.</summary>
public sealed class UICellStage : Component
{
    [Bind(From.Above)] private readonly Process process = null!;
    [Bind] private readonly Button close = null!;
    [Bind] private readonly Button open = null!;
    [Bind] private readonly Button clear = null!;
    [Bind] private readonly Button Preparing = null!;
    [Bind] private readonly Image reward = null!;
    [Bind("Reward/Text")] private readonly Text rewardText = null!;
    [Bind] private readonly Text conditionText = null!;

    /// <summary>0 while the cell is "in preparation".</summary>
    private int stage;

    public GlorbrinStageData? Table => TableManager.I.GetGlorbrinStageData(stage);

    /// <summary>
    /// Zero or less means no wait: a condition of 5 gives 2 after 3 days and -3 after 8. A stage
    /// without a row is not held back by days.
    /// </summary>
    private int MissingDays => Table is { } row ? row.UnlockCondition - TableManager.I.AttendanceCount : 0;
    private string MissingDaysText => Process.GetLocalizedStringSmart("common_unlock_days", "day", MissingDays);

    /// <summary>
    /// To be called once per cell, since each call adds the click handlers again.
    /// </summary>
    public void Init(int number)
    {
        stage = number;
        Preparing.SetActive(false);
        close.Clicked += OnClickClose;
        open.Clicked += OnClickStage;
        clear.Clicked += OnClickStage;
        foreach (var look in (Button[])[close, open, clear])
            look.Node.GetBelow<Text>()!.Content = $"{stage}";
        if (Table is not { } row)
            return;

        reward.Sprite = GameDef.Frames[row.Grade] ?? reward.Sprite;
        rewardText.Content = $"{row.FirstReward}";
        conditionText.Content = MissingDaysText;
    }

    public void Refresh()
    {
        if (stage == 0)
            return;

        // With 3 stages cleared, cell 3 is cleared, cell 4 is open if no days are missing, and
        // cell 5 is closed whatever the days.
        bool isCleared = stage < process.EnterableStage;
        bool isOpen = stage == process.EnterableStage && MissingDays <= 0;
        close.SetActive(!isCleared && !isOpen);
        open.SetActive(isOpen);
        clear.SetActive(isCleared);
        reward.SetActive(!isCleared);
        conditionText.Node.Parent!.SetActive(MissingDays > 0);
    }

    public void OnClickClose()
    {
        // Missing days are named first, even if an earlier stage is uncleared as well.
        if (Table is not null)
            ShowToast(MissingDays > 0 ? MissingDaysText : Localizing.Get("toast_0016"));
    }

    public void OnClickStage()
    {
        process.StartStage(stage);
        SoundManager.I.Play("sfx_btn_bubble");
    }

    public void OnClickPreparing() => ShowToast(Localizing.Get("toast_0005"));

    protected override void OnCreated() => Preparing.Clicked += OnClickPreparing;

    private void ShowToast(string message) => process.CreateGlobal<UIToast>()?.Init(message);
}
