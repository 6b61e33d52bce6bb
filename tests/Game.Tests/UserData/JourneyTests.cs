using System.Text.Json;

namespace Quorvan.Tests;

/// <summary>
/// A player for whom everything is running goes through what can happen to a device's clock. Afterwards he stands no worse than one
/// who did the same while his clock was right.
/// </summary>
public sealed class JourneyTests
{
    /// <summary>Moments of the past, and the ends of what he has for a time: none of them keeps him waiting.</summary>
    private static readonly string[] NoWaits =
    [
        nameof(UserBasicData.LastLocalTime), nameof(UserBasicData.LastPlayedTime), nameof(UserAccountData.CreateDate),
        nameof(UserQuestPart.ValidEndTime), nameof(UserMailPart.ExpireTime),
        nameof(UserShopPackagePart.AppearTime), nameof(UserShopPackagePart.PurchaseTimeLimit), "ActivedItemEffects", "VantorPassContainer",
        nameof(UserLabData.ProgressStartTime),
    ];

    private static readonly TimeSpan Year = TimeSpan.FromDays(365);

    private static UserBasicData Basic => UserContainer.Basic;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whatever_began_while_the_clock_ran_a_year_ahead_ends_as_if_it_began_now(bool isRestarted)
    {
        var due = WaitsOf(player => BeginEverything());

        var waits = WaitsOf(player =>
        {
            player.Skip(Year);
            BeginEverything();
            if (isRestarted)
                player.Restart(-Year);
            else
                player.Skip(-Year);
        });

        Assert.True(due.Count(wait => wait.Value > TimeSpan.Zero) > 20);
        AssertNoLonger(due, waits);
    }

    private static void AssertNoLonger(Dictionary<string, TimeSpan> due, Dictionary<string, TimeSpan> waits)
    {
        var late = waits.Where(wait => wait.Value > due.GetValueOrDefault(wait.Key) + TimeSpan.FromMinutes(1)).Select(wait => $"{wait}, not {due.GetValueOrDefault(wait.Key)}");
        Assert.Empty(late);
    }

    private static Dictionary<string, TimeSpan> WaitsOf(Action<TestPlayer> live)
    {
        using var player = new TestPlayer();
        AdvancedPlayer.Become();
        player.StartClock();
        live(player);
        player.Host.Step();

        UserContainer.I.Save(false);
        Dictionary<string, TimeSpan> waits = [];
        foreach (var (key, text) in player.Store.Read())
        {
            if (key.StartsWith("user_data"))
                Collect(JsonDocument.Parse(text).RootElement, key, waits);
            else if (DateTimeOffset.TryParse(text, out var time))
                waits[key] = time - Clock.Now;
        }

        return waits;
    }

    private static void Collect(JsonElement json, string path, Dictionary<string, TimeSpan> waits)
    {
        if (NoWaits.Any(path.EndsWith))
            return;

        if (json.ValueKind == JsonValueKind.Object)
        {
            foreach (var member in json.EnumerateObject())
                Collect(member.Value, $"{path}.{member.Name}", waits);
        }
        else if (json.ValueKind == JsonValueKind.Array)
        {
            foreach (var (i, element) in json.EnumerateArray().Index())
                Collect(element, $"{path}[{i}]", waits);
        }
        else if (json.ValueKind == JsonValueKind.String && json.TryGetDateTimeOffset(out var moment))
        {
            waits[path] = moment - Clock.Now;
        }
    }

    /// <summary>Everything that makes him wait.</summary>
    private static void BeginEverything()
    {
        var shop = UserContainer.Shop;
        UserContainer.Lab.StartResearch(DataTable.I.GetLabDataList()[0].TID);
        TimeBoxManager.I.AddTimeBox(DataTable.I.GetTimeBoxDataList()[0]);
        TimeBoxManager.I.AddTimeBoxSlot(DataTable.I.GetTimeBoxDataList()[0]);
        for (int i = 0; i < 3; i++)
            GameTime.I.UseSummonCount();
        foreach (var bucket in UserContainer.Fairy.Buckets.Values)
            bucket.SummonableTime = Clock.Now.AddMinutes(DataTable.Info.FairyBucketCooldownTime);
        foreach (var gacha in shop.Gachas.Values)
            gacha.CalcFreeCost();
        foreach (var (i, buff) in UserContainer.Meditation.Buffs.Index())
            buff.AddBuff(i, isFree: false);
        foreach (var package in shop.Packages.Where(package => package.Data.IsFree))
            package.Purchased();
        foreach (var offer in shop.EventPackage.Values.Where(offer => !offer.Data.IsFree))
            offer.AppearEventPackage(offer.Data.TimeLimit);
        UserContainer.Costume.CheckGain(DataTable.I.GetCostumeDataList().First(row => row.GainType == eCostumeGain.Ads), 1);
        UserContainer.UserExpedition.EventReset();
        Basic.SetNextDiaMailTime();
        LocalAppStore.KeepUntilTomorrow(DataTable.I.GetShopDataList().First(product => product.IsRationed));
    }
}
