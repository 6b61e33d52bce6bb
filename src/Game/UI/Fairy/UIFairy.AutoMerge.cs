/*
 * Lets the player switch automatic merging on and off and shows how it stands. Two buttons, one
 * free and one for the time of a blessing, flip the same flag in the record, and
 * RefreshAutoMergeButton picks which of them is seen. InitAutoMerge wires the clicks once from
 * OnCreated, and UpdateAutoMerge runs in each Update to move either the blessing's remaining time
 * or the free bar. The blessing's own button is handled apart, by RefreshBlessing.
 */
namespace Quorvan;

// The switch of automatic merging, in its free and its blessed form, and the blessing's own button.
public sealed partial class UIFairy
{
    [Bind] private readonly Button AutoMergeButton = null!;
    [Bind] private readonly Node FreeAutoMergeOn = null!;
    [Bind] private readonly Node FreeAutoMergeOff = null!;
    [Bind] private readonly Image FreeAutoMergeOnProgressBar = null!;
    [Bind] private readonly Image FreeAutoMergeOffProgressBar = null!;
    [Bind] private readonly Node FreeAutoMergeEffect = null!;
    [Bind] private readonly Button BlessingAutoMergeButton = null!;
    [Bind] private readonly Node BlessingAutoMergeOn = null!;
    [Bind] private readonly Node BlessingAutoMergeOff = null!;
    [Bind] private readonly Node BlessingAutoMergeEffect = null!;
    [Bind] private readonly Text BlessingTimeText = null!;
    [Bind] private readonly Button BlessingButton = null!;

    /// <summary>The clock of the free bar; the field's own timer decides when a pair is merged.</summary>
    private float AutoMergeTime;

    /// <summary>
    /// What the text shows now, so that it is set again on a change and not in every frame. It
    /// starts with a null unit, which no real time equals, so the first call gets through.
    /// </summary>
    private (int Count, string Unit) shownBlessingTime;

    /// <summary>In the world.</summary>
    public Vector2 GetAutoMergeButtonPos() => AutoMergeButton.Node.Parent!.Position;

    public void OnClickAutoMerge()
    {
        Record.IsAutoMerge = !Record.IsAutoMerge;
        RefreshAutoMergeButton();
    }

    public void RefreshAutoMergeButton()
    {
        bool isOn = Record.IsAutoMerge;
        bool isBlessed = FairyController.IsFairyBlessing;
        // The same condition rules both buttons and the blessing decides between them, so at most
        // one is visible.
        AutoMergeButton.SetActive(Farm.IsShowAutoMerge && !isBlessed);
        BlessingAutoMergeButton.SetActive(Farm.IsShowAutoMerge && isBlessed);

        // These lie inside the two buttons.
        FreeAutoMergeOn.SetActive(isOn);
        FreeAutoMergeOff.SetActive(!isOn);
        FreeAutoMergeEffect.SetActive(isOn);
        BlessingAutoMergeOn.SetActive(isOn);
        BlessingAutoMergeOff.SetActive(!isOn);
        BlessingAutoMergeEffect.SetActive(isOn);
        // The pattern also fails on null, so the time is hidden without a blessing as well as with
        // an endless one.
        BlessingTimeText.SetActive(FairyFarm.Blessing is { IsInfinity: false });
    }

    public void RefreshBlessing()
    {
        RefreshSummon();
        var product = FairyFarm.BlessingProduct;
        // The blessing is offered while there is none, and again when the running one is about to
        // end.
        bool isWanted = FairyFarm.Blessing is null or { IsEndSoon: true };
        // The unlock value is compared with a fairy level, which makes sense for this condition
        // alone. With another kind the button is left as it was and an error is logged.
        if (product.UnlockKind == eContentUnlockCondition.DiscoverFairy)
            BlessingButton.SetActive(isWanted && Record.DiscoveredFairyLevel >= product.UnlockValue);
        else
            FenwixLog.LogError("You need to check the shop table.");
    }

    private static void OnClickBlessing() => UI.ShowPopup<UIFairyBlessing>(popup => popup.Show());

    private void InitAutoMerge()
    {
        AutoMergeButton.Clicked += OnClickAutoMerge;
        BlessingAutoMergeButton.Clicked += OnClickAutoMerge;
        BlessingButton.Clicked += OnClickBlessing;
    }

    private void UpdateAutoMerge()
    {
        // A blessing comes first: while it lasts the free bar's clock stands still. It also stands
        // still while merging is switched off, and goes on from the same point later.
        if (FairyFarm.Blessing is { } blessing)
        {
            ShowBlessingTime(blessing.EndTime - Clock.Now);
        }
        else if (Record.IsAutoMerge)
        {
            // The share is taken before the time is added, so the full bar is drawn for one frame
            // before the clock returns to 0. Both bars get the same fill, so switching over does
            // not make it jump.
            float share = AutoMergeTime / FairyController.AutoMergeDelay;
            FreeAutoMergeOnProgressBar.Fill = share;
            FreeAutoMergeOffProgressBar.Fill = share;
            AutoMergeTime = share >= 1 ? 0 : AutoMergeTime + Clock.RealDelta;
        }
    }

    /// <summary>
    /// Shows the largest unit that is not 0 and drops the rest: 1 day and 23 hours reads as 1 day,
    /// 59 minutes and 59 seconds as 59 minutes. After the end the parts are negative, so the last
    /// case is taken and held at 0 seconds.
    /// </summary>
    private void ShowBlessingTime(TimeSpan left)
    {
        (int Count, string Unit) time = left switch
        {
            { Days: > 0 } => (left.Days, "day"),
            { Hours: > 0 } => (left.Hours, "hour"),
            { Minutes: > 0 } => (left.Minutes, "minute"),
            _ => (Math.Max(left.Seconds, 0), "second"),
        };
        if (time == shownBlessingTime)
            return;

        shownBlessingTime = time;
        BlessingTimeText.Set("time", time.Count).Set("unit", new TextEntry(time.Unit)).Key = "table_time";
    }
}
