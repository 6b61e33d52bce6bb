using System.Globalization;
using System.Text;

namespace Quorvan;

/// <summary>Reports the milestones of play, and crashes. In the developers' environment no event is sent.</summary>
public sealed class AnalyticsManager : Singleton<AnalyticsManager>
{
    public bool Initialized { get; private set; }

    private static IAnalyticsService Service => Stage.Service<IAnalyticsService, JournalAnalytics>();

    /// <summary>The text of a key in Korean, in which reports name products.</summary>
    public static string GetKorean(string key) => Localization.Raw(key, locale: "ko");

    /// <summary>What reports call the meditation in that row.</summary>
    public static string ToStringMeditationIndex(int index) => index switch { 0 => "Gold", 1 => "Attack", 2 => "SkillCooldown", _ => "" };

    public static void SetCrashUserId(string id) => Service.SetCrashUserId(id);

    public async Task InitializeAsync()
    {
        Initialized = await Service.StartAsync();
        if (!Initialized)
        {
            FenwixLog.LogError("[ANALYTICS] Dependencies: Unavailable");
            return;
        }

        Service.ReportCrashes();
        FenwixLog.Log("[ANALYTICS] Dependencies: Available");
    }

    /// <summary>Sends an event after the parameters that all events have. A bad parameter is logged and drops the event.</summary>
    /// <param name="nameAndValue">Names and values in turn; a value is an int, a long, a float, a double or a string.</param>
    public void LogEvent(string eventName, params ReadOnlySpan<object?> nameAndValue)
    {
        if (Global.EnvironmentType == eEnvironmentType.Dev)
            return;

        if (nameAndValue.Length % 2 != 0)
        {
            FenwixLog.LogError("Invalid Parameter");
            return;
        }

        object?[] all = [.. CommonParameters(), .. nameAndValue];
        List<EventParameter> parameters = [];
        var line = new StringBuilder($"[ANALYTICS] {eventName}");
        for (int i = 0; i < all.Length; i += 2)
        {
            if (Widen(all[i + 1]) is not { } value)
            {
                FenwixLog.LogError($"Invalid Parameter : {all[i]}");
                return;
            }

            parameters.Add(new EventParameter($"{all[i]}", value));
            line.Append(CultureInfo.InvariantCulture, $"\n{all[i]} : {all[i + 1]}");
        }

        Service.Send(eventName, parameters);
        FenwixLog.Log(line);
    }

    private static object? Widen(object? value) => value switch
    {
        int whole => (long)whole,
        float number => (double)number,
        long or double or string => value,
        _ => null,
    };

    private static object[] CommonParameters()
    {
        var account = UserContainer.UserAccount;
        return
        [
            "UUID", AuthManager.GetCloudUserID(),
            "AttendanceCount", account.AttendanceCount,
            "PaidCount", account.PaidCount,
            "PaidCash", account.PaidCash,
            "HighestStage", UserContainer.Basic.HighestStage,
            "HighestFairyLevel", UserContainer.Fairy.DiscoveredFairyLevel,
            "AccountCreateDate", Clock.ToLocal(account.CreateDate).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture),
        ];
    }
}
