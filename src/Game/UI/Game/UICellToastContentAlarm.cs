/*
 * Fills a card for an alarm type and slides it to its resting place. SlideIn and MoveUpAnim differ
 * only in the starting offset they hand to Set, which picks texts and icon and then starts the
 * tween on Root anew. OnCreated routes both buttons through Answer, which drops taps until that
 * tween is over. The owner assigns OnClickBG and OnClickClose; a null one does nothing.
 */
namespace Quorvan;

/// <summary>One alarm card. It takes no taps while it slides.</summary>
public sealed class UICellToastContentAlarm : Component
{
    private const float SlideSeconds = 0.35f;

    [Bind] private readonly Node Root = null!;
    [Bind] private readonly Image Icon = null!;
    [Bind] private readonly Text TitleText = null!;
    [Bind] private readonly Text LevelText = null!;
    [Bind] private readonly Button BGButton = null!;
    [Bind] private readonly Button CloseButton = null!;

    public Action? OnClickBG { get; set; }
    public Action? OnClickClose { get; set; }

    private bool IsTweenComplete => !Tweens.IsRunning(Root);

    /// <summary>Comes in from beyond the left edge.</summary>
    public void SlideIn(eToastContentType type) => Set(type, from: new Vector2(-1.5f * Node.Size.X, 0));

    /// <summary>Takes over the alarm of the card below.</summary>
    public void MoveUpAnim(eToastContentType type) => Set(type, from: new Vector2(0, -Node.Size.Y));

    public void SetEmpty()
    {
        Tweens.Stop(Root);
        Root.SetActive(false);
    }

    protected override void OnCreated()
    {
        BGButton.Clicked += () => Answer(OnClickBG);
        CloseButton.Clicked += () => Answer(OnClickClose);
    }

    private void Answer(Action? action)
    {
        if (IsTweenComplete)
            action?.Invoke();
    }

    private void Set(eToastContentType type, Vector2 from)
    {
        bool isLab = type == eToastContentType.Lab;
        // Null for other alarms, or when no lab row is found. The card then uses the plain icon
        // and hides the level.
        var research = isLab ? DataTable.I.GetLabData(UserContainer.Lab.Progressing) : null;
        string icon = isLab ? "icon_lab" : "icon_alarm_battleacademy";
        TitleText.Key = isLab ? "lab_complete" : "academy_title";
        Icon.Sprite = GameDef.GetSprite(research is null ? icon : DataTable.I.GetLabPartData(research.PartTID)!.IconName);
        LevelText.Content = research is null ? "" : $"Lv. {research.GetLV() + 1}";
        LevelText.SetActive(research is not null);
        if (isLab)
            SoundManager.I.PlaySFX("sfx_ui_research_completed");

        // An earlier slide is stopped before Root is placed, so that two tweens do not pull at it.
        // A card 400 wide that comes in by SlideIn starts at x = -600.
        Tweens.Stop(Root);
        Root.SetActive(true);
        Root.AnchoredPosition = from;
        Root.TweenMove(Vector2.Zero, SlideSeconds).WithEase(Ease.OutBack);
    }
}
