/*
 * Checks that gifts can really be given and come at the right time. Check goes from the attendance
 * boards to the cards that announce them, then to dates, mails, timed boxes and bonus boxes.
 * Several checks meet in the same tables: cards point into the attendance rows by type and week,
 * and both cards and shop seasons take their dates from ContentDateTimeData, where they must not
 * share a row.
 */
using System.Globalization;

namespace Quorvan.Workshop;

/// <summary>What is handed over for nothing: attendance, events and their dates, mails, notices and boxes.</summary>
public sealed class GiftRules(TableSet tables) : TableRules(tables)
{
    private const int ComebackCard = 10003, Week = 7, MinutesOfDay = 1440;

    /// <summary>
    /// CheckAttendance wants days for each of these boards, and CheckCards wants a card for each.
    /// </summary>
    private static readonly eBulletinType[] Boards =
        [eBulletinType.FirstAttendance, eBulletinType.RepeatAttendance, eBulletinType.ComebackAttendance, eBulletinType.SpecialAttendance];

    protected override void Check()
    {
        CheckAttendance();
        CheckCards();
        CheckDates();
        CheckMails();
        CheckTimeBoxes();
        Rows<TimeBoxItemData>().ForEach(CheckTimeBoxContent);
        CheckBonusBoxes();
    }

    private void CheckAttendance()
    {
        var days = Rows<AttendanceRewardData>();
        Covers(days, row => row.Type, Boards);
        days.ForEach(row => Expect(row, IsReward(row.RewardType, row.RewardTID), "there is no such reward"));
        // OptionalValue numbers the weeks of a board from 0. Fourteen rows with seven times 0 and
        // then seven times 1 make two weeks; an eighth 0 or a week numbered 2 after 0 is reported.
        foreach (var board in days.GroupBy(row => row.Type))
        {
            NeverFalls(board, row => row.OptionalValue);
            Counts(board.DistinctBy(row => row.OptionalValue), row => row.OptionalValue, from: 0);
            foreach (var week in board.GroupBy(row => row.OptionalValue))
                Expect(week.Last(), week.Count() == Week, $"a week has {Week} days", nameof(AttendanceRewardData.OptionalValue));
            // Weeks begin at 0 and do not fall, so a last row of 0 means there is only one.
            if (board.Key is eBulletinType.RepeatAttendance or eBulletinType.ComebackAttendance)
                Expect(board.Last(), board.Last().OptionalValue == 0, "this board has one week");
        }

        foreach (var costume in Rows<CostumeData>(row => row.GainType == eCostumeGain.NewbieCheck))
        {
            // The costume must be reached through an item: the reward's item is of type Costume
            // and its ID is the costume's TID. A reward that is no such item simply does not
            // count.
            bool isGiven = days.Any(day => day.Type == eBulletinType.FirstAttendance
                && Find<ItemData>(day.RewardTID) is { RewardType: eReward.Costume } item && item.ID == costume.TID);
            Expect(costume, isGiven, "the newcomer's board does not give it", nameof(costume.GainType));
        }
    }

    private void CheckCards()
    {
        var cards = Rows<BulletinBoardData>();
        Distinct(cards, row => (row.Type1, row.Type2));
        Exactly(cards.Where(row => row.Type1 == eBulletinType.Attendance), row => row.Type2, Boards);
        Covers(cards, row => row.Type1, [eBulletinType.Minigame, eBulletinType.FarawayExpeditions]);
        foreach (var row in cards)
        {
            // Conditions and values are two lists that belong together slot by slot.
            var conditions = row.ConditionTypeList.Zip(row.ConditionValueList);
            // The value of a LimitPeriod condition has to repeat the card's own TID, which is also
            // the TID of its dates.
            foreach (var (_, value) in conditions.Where(condition => condition.First == eBulletinConditionType.LimitPeriod))
                Expect(row, value == row.TID && Find<ContentDateTimeData>(value) is not null, "a period needs dates under the card's TID");

            switch (row.Type2)
            {
                case eBulletinType.ComebackAttendance:
                    Expect(row, row.TID == ComebackCard, $"the game knows this card as {ComebackCard}");
                    // The pattern wants exactly these two conditions in this order; swapped or
                    // with a third one they fail.
                    Expect(row, row.ConditionTypeList is [eBulletinConditionType.DisconnectedDay, eBulletinConditionType.HighestStage],
                        "must be days away, then stage");
                    Expect(row, row.ConditionValueList.Min() > 0, "would greet newcomers");
                    break;
                case eBulletinType.RepeatAttendance:
                    int newcomer = cards.Find(card => card.Type2 == eBulletinType.FirstAttendance)?.TID ?? 0;
                    Expect(row, conditions.Contains((eBulletinConditionType.ClearEvent, newcomer)),
                        "must follow the newcomer's board", nameof(row.ConditionValueList));
                    break;
                case eBulletinType.SpecialAttendance:
                    // The card's OptionalValue chooses a week of the special board, which must
                    // have rows for it.
                    Covers(Rows<AttendanceRewardData>(), day => (day.Type, day.OptionalValue), [(row.Type2, row.OptionalValue)]);
                    break;
            }
        }
    }

    private void CheckDates()
    {
        static bool IsDate(string text) =>
            DateOnly.TryParseExact(text, ContentDateTimeData.DateFormat, CultureInfo.InvariantCulture, default, out _);

        Rows<ContentDateTimeData>().ForEach(row => Expect(row, IsDate(row.StartDate), $"is not {ContentDateTimeData.DateFormat}"));
        // The seasons keep the order of the shop rows, so the check of their dates below expects
        // the shop to list them from first to last.
        var seasons = Rows<ShopData>(row => row.DateTime != 0).ConvertAll(row => Get<ContentDateTimeData>(row.DateTime));
        seasons.ForEach(row => Expect(row, Find<BulletinBoardData>(row.TID) is null, "a season and a card share their dates"));
        // Start days are compared only when the text of each date is readable. The distance must
        // equal the duration, without gap or overlap: a season of 30 days from 1 January is
        // followed by one from 31 January.
        if (seasons.All(row => IsDate(row.StartDate)))
            Follows(seasons, (before, row) => (row.StartDay - before.StartDay).Days == before.Duration,
                "must begin as the season before ends", nameof(ContentDateTimeData.StartDate));
    }

    private void CheckMails()
    {
        // Mails that expire may count only in seconds or days, and by more than 0.
        foreach (var row in Rows<PrescribedMailData>(row => row.Expirable))
            Expect(row, row.ExpireDateTime is eDateTime.Second or eDateTime.Day && row.ExpireDateTimeValue > 0, "would be gone at once");
        foreach (var row in Rows<NoticeData>())
            Expect(row, row.RewardItemList.Zip(row.RewardItemCountList).All(IsGift),
                "each gift needs an item that can be given and a count");

        // Item and count must both be there or both be missing: 3 of item 0 fails, and so does a
        // real item with count 0.
        bool IsGift((int Item, int Count) gift) => gift.Item == 0 ? gift.Count == 0 : gift.Count > 0 && IsGrantable(gift.Item);
    }

    /// <summary>
    /// The numbers of the boxes are read as a running sum: 69, 20 and 10 add up to 99 and are hit
    /// by 70, 20 and 10 of the hundred rolls.
    /// </summary>
    private void CheckTimeBoxes()
    {
        var boxes = Rows<TimeBoxData>();
        Exactly(boxes, row => row.BoxGrade, Members<eTimeBoxGrade>());
        // A box's TID is the group of its contents, so each box needs at least one row there.
        Covers(Rows<TimeBoxItemData>(), row => row.Group, boxes.Select(box => box.TID));
        // A roll from 0 to 99 takes the first row whose sum it does not exceed: the first row has one roll more than its number.
        Expect(boxes[^1], boxes.Sum(row => row.Probability) == 99, "must add up to 99");
        boxes.ForEach(row => Expect(row, row.UnlockDuration < MinutesOfDay, "must open within a day"));
    }

    private void CheckTimeBoxContent(TimeBoxItemData row)
    {
        // Relies on the order of the enum, in which the random kinds stand together, three to a
        // grade. Offsets 0 to 2 end in _grade1, 3 to 5 in _grade2; a member put in between would
        // shift the endings.
        if (row.Kind is >= eTimeBoxItem.RandomUncommonGear and <= eTimeBoxItem.RandomEpicBuddy)
        {
            string ending = $"_grade{(row.Kind - eTimeBoxItem.RandomUncommonGear) / 3 + 1}";
            Expect(row, row.IconName.EndsWith(ending), $"must end in {ending}");
        }
        else if (row.Kind == eTimeBoxItem.IdleRewardGold)
            Expect(row, Get<TimeBoxData>(row.Group).BoxGrade != eTimeBoxGrade.Normal, "gold in the first box would remove the first wall");
        else
            Expect(row, IsGrantable(row.ItemTID), "needs an item that can be given");

        // Puddings have passed the branch above as well, so they need an item that can be given
        // and a fitting amount. Both kinds use the same interval: if it were 10, 30 would pass and
        // 35 would not.
        if (row.Kind is eTimeBoxItem.IdleRewardBluePudding or eTimeBoxItem.IdleRewardVantorPudding)
            Expect(row, row.Amount % Info.IdleRewardBluePuddingInterval == 0, "puddings come by whole intervals");
    }

    private void CheckBonusBoxes()
    {
        // A negative DailyCount stands for no limit, and at least one row must have it.
        Some<BonusBoxData>(row => row.DailyCount < 0, "a content that never runs out");
        foreach (var row in Rows<BonusBoxData>())
        {
            Expect(row, IsGrantable(row.ItemID), "cannot be given");
            // A fixed count may be any number, such as 37 to 37. A real range needs round ends: 20
            // to 90 passes, 50 to 150 fails because 150 is not a whole hundred.
            Expect(
                row,
                row.MinCount == row.MaxCount || row.MinCount < row.MaxCount && IsRound(row.MinCount) && IsRound(row.MaxCount),
                "a range is drawn in tens, from 100 on in hundreds");
        }

        static bool IsRound(int count) => count % (count < 100 ? 10 : 100) == 0;
    }
}
