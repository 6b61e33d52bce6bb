/*
 * Turns the lines of an opened time box into goods for the player. Provide rolls an amount for
 * each line, and Give routes it by kind to a plain item, idle income or a draw of random cards.
 * Everything is granted before the popup is requested, so the popup only displays the result.
 */
namespace Quorvan;

/// <summary>Grants what an opened time box holds and shows it.</summary>
public sealed class TimeBoxRewardProvider
{
    private static UserContainer User => UserContainer.I;

    /// <summary>The TIDs that a line of random cards draws from, in the order of their table; each is equally likely.</summary>
    public static List<int> GetCandidates(eCategory category, eGrade grade)
    {
        IEnumerable<TableRow> rows = category switch
        {
            eCategory.Gear => DataTable.I.GetGearDataList().Where(gear => gear.Grade == grade),
            eCategory.Skill => DataTable.I.GetSkillDataList().Where(skill => skill.Grade == grade && skill.Type == eSkillType.Hero),
            eCategory.Buddy => DataTable.I.GetBuddyDataList().Where(buddy => buddy.Grade == grade),
            _ => [],
        };
        return [.. rows.Select(row => row.TID)];
    }

    /// <param name="opened">Springs open above its rewards.</param>
    public void Provide(IEnumerable<TimeBoxItemData> rows, TimeBoxData opened)
    {
        User.ClearRewards();
        foreach (var row in rows)
        {
            // The roll is made once per line: an Amount of 10 with an AmountMaxRate of 50 gives 10
            // to 15. A line that comes to zero is skipped.
            var amount = TimeBoxManager.I.CalculateRandomAmount(row.Kind, row.Amount, row.AmountMaxRate);
            if (amount > 0)
                Give(row, amount);
        }

        UI.ShowPopup<UIItemReward>(popup =>
        {
            popup.Show(withEffect: true, withSFX: true);
            UI.Create<SkeletonView>("OpenedTimeBox", popup.Crest, box =>
            {
                box.Skin = opened.SkinName;
                box.Play(0, "open");
                box.Queue(0, "idle_open", loop: true);
            });
        });
    }

    private static void Give(TimeBoxItemData row, BigValue amount)
    {
        switch (row.Kind)
        {
            case eTimeBoxItem.Item or eTimeBoxItem.FairyMergeReward:
                User.AddItem(row.ItemTID, (int)amount);
                break;
            case eTimeBoxItem.IdleRewardGold or eTimeBoxItem.IdleRewardFairyJewel
                or eTimeBoxItem.IdleRewardBluePudding or eTimeBoxItem.IdleRewardVantorPudding:
                ProvideIdleReward(row, amount);
                break;
            // Other kinds are taken for random cards; one that ParseTimeBoxItem does not know
            // yields no candidates and so gives nothing.
            default:
                ProvideRandomReward(row.Kind, (int)amount);
                break;
        }
    }

    private static void ProvideIdleReward(TimeBoxItemData row, BigValue amount)
    {
        if (row.Kind != eTimeBoxItem.IdleRewardGold)
        {
            User.AddItem(row.ItemTID, (int)amount, isManual: false);
            return;
        }

        // Gold keeps its full BigValue, where the other kinds are cut to int, and its reward line
        // is added separately.
        User.AddGold(amount);
        User.AddReward(amount);
    }

    /// <summary>A card that is drawn several times makes one line; the lines come in a shuffled order.</summary>
    private static void ProvideRandomReward(eTimeBoxItem kind, int count)
    {
        var (category, grade) = TimeBoxManager.I.ParseTimeBoxItem(kind);
        var candidates = GetCandidates(category, grade);
        if (candidates.Count == 0)
            return;

        candidates.Shuffle();
        // The draws are stored in a list because a lazy query would draw again at each pass, and
        // the cards given would differ from those shown.
        List<int> drawn = [.. Enumerable.Range(0, count).Select(_ => candidates.GetRandomElement())];
        drawn.ForEach(tid => User.GetItemPart(category, tid)!.Give(1));
        // With candidates shuffled to 7, 3, 5 and draws of 3, 7, 3, the lines are one copy of 7,
        // then two of 3.
        foreach (var (tid, copies) in drawn.OrderBy(tid => candidates.IndexOf(tid)).CountBy(tid => tid))
            User.AddReward(category, tid, copies);
        // One recalculation after the last copy covers the whole category.
        User.RecalcItems(category);
    }
}
