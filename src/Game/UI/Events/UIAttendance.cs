/*
 * Shows the current set of an attendance board and holds the popup open while a reward can be
 * taken. Show stores the bulletin entry, Init fills the windows from the table, and
 * CheckCloseButton locks or frees the ways out. Each UIAttendanceButton calls CheckCloseButton
 * again after a claim. Type and OptionalValue are read through BulletinInfo, so Show must have set
 * it before anything else runs.
 */
namespace Quorvan;

/// <summary>One week of an attendance board: a house with a window for each day. It stays open until today's reward is taken.</summary>
public sealed class UIAttendance : UIBase
{
    private static readonly Color BlockedTint = Color.Parse("#8E7A9C");

    [Bind] private readonly Text TitleText = null!;
    [Bind(From.Below)] private readonly UIAttendanceButton[] UIAttendanceButtons = null!;
    [Bind] private readonly UIAttendanceNextRewards NextRewards = null!;
    [Bind] private readonly Button NextRewardsButton = null!;
    [Bind] private readonly Image NextRewardsImage = null!;
    [Bind] private readonly Node NextRewardsEffect = null!;
    [Bind] private readonly Tweener Signboard = null!;
    [Bind("Signboard")] private readonly Image SignboardImage = null!;
    [Bind("CloseButton")] private readonly Image CloseImage = null!;

    private BulletinBoardManager.BulletinInfo BulletinInfo = null!;

    public eBulletinType Type => BulletinInfo.Data.Type2;

    /// <summary>
    /// Picks which set of rows the board shows. It is read from the player's data each time, so a
    /// repeated Init follows a change of set.
    /// </summary>
    private int OptionalValue => UserContainer.UserAttendance.AttendanceRewards[Type].OptionalValue;

    public void Show(BulletinBoardManager.BulletinInfo bulletinInfo)
    {
        BulletinInfo = bulletinInfo;
        Show(withTween: true);
        Init();
        CheckCloseButton();
        Front.I.ClearTouckLock();
    }

    public void Init()
    {
        TitleText.Key = BulletinInfo.Data.NameKey;
        // Each row goes to the window at the same place, so a set may not have more rows than
        // there are windows.
        foreach (var (day, row) in DataTable.I.GetAttendanceDataList(Type, OptionalValue).Index())
            UIAttendanceButtons[day].Init(this, row, day);

        // Only the first board in its set 0 has a next set to look at; otherwise the signboard is
        // grey and still.
        bool hasPreview = Type == eBulletinType.FirstAttendance && OptionalValue == 0;
        NextRewardsButton.IsInteractable = hasPreview;
        NextRewardsImage.Sprite = GameDef.GetSprite(hasPreview ? "panel_nextweek_off_icon" : "panel_nextweek_icon");
        NextRewardsImage.SetGrayscale(!hasPreview);
        SignboardImage.SetGrayscale(!hasPreview);
        NextRewardsEffect.SetActive(hasPreview);
        // Init runs again in ShowNewDay, so the other case has to undo an animation that may be
        // playing.
        if (hasPreview)
            Signboard.Play();
        else
            Signboard.Rewind();
    }

    /// <summary>Blocks every way of closing while today's reward waits.</summary>
    public void CheckCloseButton()
    {
        bool isBlocked = UserContainer.UserAttendance.CheckReceivableReward(Type);
        GetCloseButton()!.IsInteractable = !isBlocked;
        GetBackButton()!.IsInteractable = !isBlocked;
        CloseImage.Color = isBlocked ? BlockedTint : Color.White;
        SetEscape(isBlocked);
    }

    /// <summary>The reset has come while it is open: the board has moved on, begun anew or ended.</summary>
    public void ShowNewDay()
    {
        // Hide is called directly, so an ended board goes away even if CheckCloseButton had locked
        // its buttons.
        if (!BulletinInfo.IsActive())
        {
            Hide();
            return;
        }

        Init();
        CheckCloseButton();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        NextRewardsButton.Clicked += OnClickNextRewards;
        OnHide = static () => GameEntryScheduler.I.IsWait = true;
    }

    /// <summary>
    /// The button answers only while OptionalValue is 0, so this asks for the rows of set 1.
    /// </summary>
    private void OnClickNextRewards() => NextRewards.Init(DataTable.I.GetAttendanceDataList(Type, OptionalValue + 1));
}
