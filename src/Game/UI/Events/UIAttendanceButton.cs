/*
 * Draws one day of an attendance board and pays its reward, once for a tap and a second time for a
 * video where the row offers it. Init stores the row and the day, SetRewardUI chooses between
 * figure and cell, and SetRegularUIState derives the rest from the board's record. That record,
 * Rewards by TID, holds two flags: taken, and taken again. Both claims pay and mark the record,
 * then use ShowClaim to redraw the window and have the parent check its close button.
 */
namespace Quorvan;

/// <summary>One day's window: lit while its reward waits, curtained once it is taken. Some days pay again for a video.</summary>
public sealed class UIAttendanceButton : Component
{
    private const int Week = 7;
    private const float RaisedScale = 0.8f;
    private const float RaisedBy = 30;

    [Bind] private readonly ButtonEx AttendanceButton = null!;
    [Bind(nameof(AttendanceButton))] private readonly Image RewardBackgroundImage = null!;
    [Bind] private readonly Button AdsButton = null!;
    [Bind] private readonly Node Waiting = null!;
    [Bind] private readonly Text DayText = null!;
    [Bind] private readonly Node Prize = null!;
    [Bind] private readonly UIGridCellReward UIGridCellReward = null!;
    [Bind] private readonly SkeletonView Figure = null!;
    [Bind] private readonly Node CheckImage = null!;
    [Bind] private readonly Node CheckCompleteImage = null!;
    [Bind] private readonly Node ReceiveCover = null!;
    [Bind] private readonly Node TouchEffect = null!;

    private UIAttendance Parent = null!;
    private AttendanceRewardData Data = null!;
    private int Day;

    /// <summary>All that shines while the reward waits.</summary>
    public required Node[] ActiveEffect { get; init; }

    private UserAttendancePart Board => BoardOf(Data);

    /// <param name="day">Within the week, from 0.</param>
    public void Init(UIAttendance parent, AttendanceRewardData data, int day)
    {
        Parent = parent;
        Data = data;
        Day = day;
        RewardBackgroundImage.Sprite = GameDef.GetSprite($"image_attendance_{data.SpecialReward}");
        DayText.Set("0", day + 1).Key = "unit0011";
        SetRewardUI();
        SetRegularUIState();
    }

    protected override void OnCreated()
    {
        AttendanceButton.Clicked += OnClickGetReward;
        AdsButton.Clicked += OnClickAds;
    }

    /// <summary>
    /// Finds the board by the row's type and not by this button's state, so that the video callback
    /// can use it with the row it has kept.
    /// </summary>
    private static UserAttendancePart BoardOf(AttendanceRewardData row) => UserContainer.UserAttendance.AttendanceRewards[row.Type];

    private static void GiveReward(AttendanceRewardData row, Vector2 start)
    {
        // Only currency uses the start position, from which its icons fly. A reward type without a
        // case here pays nothing.
        switch (row.RewardType)
        {
            case eReward.Currency:
                var currency = DataTable.I.GetItemData(row.RewardTID)!.GetCurrencyType();
                UserContainer.I.Add(currency, row.Amount, start, eAttractLocation.Popup, isStay: false, isWaitDelay: false);
                break;
            case eReward.Costume: UserContainer.Costume.Costumes[row.RewardTID].Give(true); break;
            case eReward.Gear: GiveCard(eCategory.Gear, row.RewardTID); break;
            case eReward.Skill: GiveCard(eCategory.Skill, row.RewardTID); break;
            case eReward.Buddy: GiveCard(eCategory.Buddy, row.RewardTID); break;
        }
    }

    private static void GiveCard(eCategory category, int tid)
    {
        // Gives one card whatever the row's Amount says, then recalculates the category with that
        // card already in it.
        UserContainer.I.GetItemPart(category, tid)!.Give(1);
        UserContainer.I.RecalcItems(category);
    }

    private void SetRewardUI()
    {
        bool isCostume = Data.RewardType == eReward.Costume;
        // Both are set each time, because Init may give the same window a row of the other kind.
        Figure.SetActive(isCostume);
        UIGridCellReward.SetActive(!isCostume);
        if (isCostume)
            Figure.LoadCostume(DataTable.I.GetCostumeData(Data.RewardTID)!);
        else
            UIGridCellReward.SetAttendanceReward(Data);
    }

    private void SetRegularUIState()
    {
        var (isReceived, isReceivedAgain) = Board.Rewards[Data.TID];
        // The video is offered only between the two claims: after the first is taken and before
        // the second.
        bool offersVideo = Data.AdReward && isReceived && !isReceivedAgain;
        // Wraps the count of attended days into the week. A count of 10 gives 9 % 7 = 2, so days 0
        // to 2 are reached; 7 gives 6, the whole week; 8 gives 0, the first day of the next. A
        // count of 0 gives -1, as the remainder keeps its sign, and no day is reached.
        bool isReached = Day <= (Board.AttendanceCount - 1) % Week;
        ReceiveCover.SetActive(isReceived);
        CheckImage.SetActive(isReceived);
        // On a day with a video, the mark of completion waits until the second claim is taken too.
        CheckCompleteImage.SetActive(isReceived && !offersVideo);
        AdsButton.SetActive(offersVideo);
        Prize.Scale = new Vector2(offersVideo ? RaisedScale : 1);
        Prize.AnchoredPosition = new Vector2(0, offersVideo ? RaisedBy : 0);
        AttendanceButton.IsInteractable = isReached;
        AttendanceButton.WithTweenPlay = isReached;

        // Its light stays behind the other days.
        bool isLit = isReached && !isReceived;
        Array.ForEach(ActiveEffect, light => light.SetActive(isLit));
        if (isLit)
            Node.SiblingIndex = 0;
    }

    private void OnClickGetReward()
    {
        // The button still answers on a day that is reached and taken, so this is what keeps a
        // second tap from paying again.
        if (Board.Rewards[Data.TID].Item1)
            return;

        GiveReward(Data, Prize.Position);
        // Marked before ShowClaim, since SetRegularUIState reads these flags to draw the curtain
        // and offer the video.
        Board.Rewards[Data.TID] = (true, false);
        RedDot.I.CheckAttendance();
        ShowClaim();
    }

    private void OnClickAds()
    {
        // Row and position are kept in locals, because this button may hold another row or be gone
        // by the time the video ends.
        var row = Data;
        var start = Prize.Position;
        AdsPlayer.Offer("Attendance", RewardedCallback, Waiting.SetActive);

        void RewardedCallback()
        {
            // Paid without asking whether the window still stands; only the effects in ShowClaim
            // need it alive.
            GiveReward(row, start);

            // A reset during the video may have begun the board anew; that day's new reward has not been taken then.
            if (BoardOf(row).Rewards[row.TID].Item1)
                BoardOf(row).Rewards[row.TID] = (true, true);
            if (this.IsAlive())
                ShowClaim();
        }
    }

    private void ShowClaim()
    {
        // Switching it off first restarts the effect if it is still on from the first claim.
        TouchEffect.SetActive(false);
        TouchEffect.SetActive(true);
        SoundManager.I.PlaySFX("sfx_ui_upgrade");
        SetRegularUIState();
        Parent.CheckCloseButton();
    }
}
