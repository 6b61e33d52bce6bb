/*
 * Lists samples of the season pass and the normal passes. The Prepare steps raise a pass first and
 * claim afterwards, because Claim takes only slots that the pass reports as open. Climb serves the
 * season pass and Count the quest-driven ones; both end in Claim. The openers then go through the
 * same entry points as the game's buttons.
 */
namespace Quorvan;

/// <summary>Both passes under way, a season at its end, and the descriptions of their rewards.</summary>
public sealed class PassSamples : IScreenSamples
{
    private const int LampRoad = 2201, Bedtime = 2211, SecondBedtime = 2212;

    /// <summary>
    /// Needs a running season: PassManager.I.Season is used without a null check, and only after
    /// the player is loaded.
    /// </summary>
    private static UserVantorPassPart Season => PassManager.I.Season!;

    public IEnumerable<ScreenSample> Samples() =>
    [
        new("UIVantorPass", OpenSeason) { Prepare = () => Climb(levels: 7, unclaimed: 1) },
        new("UIVantorPass-levels", OpenSeason) { Prepare = SellLevels },
        new("UIVantorPass-encore", OpenSeason) { Prepare = FinishSeason },
        new("UINormalPass", OpenNormal) { Prepare = () => Count(eQuest.HighestStage, LampRoad, 53, claimedLevels: 3) },
        new("UINormalPass-bought", OpenNormal) { Prepare = BuySecondBedtime },
        ScreenSample.Popup<UIPopupPassItemDesc>(popup => popup.Show(PaidSlot(LampRoad, 2), 12)),
        ScreenSample.Popup<UIPopupPassItemDesc>(popup => popup.Show(PaidSlot(Season.Group, 1), 1), "costume"),
    ];

    private static void OpenSeason() => UI.Game!.OnClickVantorPass();

    private static void OpenNormal() => UI.I.ShowPass(nameof(UINormalPass));

    /// <summary>
    /// Finds the first slot of that level that is not free, and throws if the pass has none.
    /// </summary>
    private static PassItemData PaidSlot(int pass, int level) =>
        DataTable.I.GetPassItemDataList(pass).First(slot => slot.Level == level && !slot.IsFree);

    /// <summary>
    /// Receives the open slots up to and including the given level. Slots that are not open are
    /// passed over, so an unpaid pass can keep some unclaimed.
    /// </summary>
    private static void Claim(UserPassPart pass, int levels)
    {
        foreach (var slot in DataTable.I.GetPassItemDataList(pass.Group).Where(slot => slot.Level <= levels && pass.IsOpen(slot)))
            pass.ReceiveProduct(slot.Hash);
    }

    private static void Climb(int levels, int unclaimed)
    {
        int killsPerCrown = DataTable.Info.VantorPassBossMonsterCount;
        Season.SetExp(levels * killsPerCrown);
        // Overwrites the experience after SetExp has used it. With 10 kills per crown and 7
        // levels, SetExp gets 70 and Exp then becomes 29, one kill short of the third crown.
        Season.Exp = 3 * killsPerCrown - 1;
        // Reads the level back from the season; at level 7 with 1 unclaimed, the slots up to level
        // 6 are claimed.
        Claim(Season, Season.Level - unclaimed);
    }

    private static void SellLevels()
    {
        Climb(levels: 7, unclaimed: 0);
        PassManager.I.CanLevelUpBeOpenedByDevWithCash = true;
        Season.isShowLevelUpByCashPopup = true;
    }

    private static void FinishSeason()
    {
        // Set before Climb, so that the claims made there already see a paid season.
        Season.IsPaid = true;
        Climb(Season.MaxLevel, unclaimed: 0);
        Season.CurrentRepeatRewardCount = 2;
    }

    private static void Count(eQuest kind, int pass, int count, int claimedLevels)
    {
        // The progress has to be counted before claiming, as it decides which slots are open.
        PassManager.I.UpdatePassQuest(kind, count);
        Claim(UserContainer.Pass.Find(pass)!, claimedLevels);
    }

    private static void BuySecondBedtime()
    {
        // The first pass is cleared, raised to its top level and claimed before the second is paid
        // for, so that the second stands as its successor.
        var first = UserContainer.Pass.Find(Bedtime)!;
        first.IsClear = true;
        first.SetLevel(first.MaxLevel);
        Claim(first, first.MaxLevel);
        UserContainer.Pass.Find(SecondBedtime)!.IsPaid = true;
        Count(eQuest.MonsterKill, SecondBedtime, 100_000, claimedLevels: 22);
    }
}
