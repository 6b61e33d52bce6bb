using System.Reflection;
using System.Text.Json;

namespace Quorvan.Tests;

/// <summary>How long the player has to wait for everything, read from what he would save, so that no moment has to be listed here.</summary>
public static class Waits
{
    /// <summary>Moments of the past, and the ends of what he has for a time: none of them keeps him waiting.</summary>
    private static readonly string[] Others =
    [
        nameof(UserBasicData.LastLocalTime), nameof(UserBasicData.LastPlayedTime), nameof(UserAccountData.CreateDate),
        nameof(UserLabData.ProgressStartTime), nameof(UserQuestPart.ValidEndTime), nameof(UserMailPart.ExpireTime),
        nameof(UserShopPackagePart.AppearTime), nameof(UserShopPackagePart.PurchaseTimeLimit),
        nameof(UserShopData.ActivedItemEffects), nameof(UserPassData.VantorPassContainer),
    ];

    /// <summary>By the path in the save.</summary>
    public static Dictionary<string, TimeSpan> Read()
    {
        Dictionary<string, TimeSpan> waits = [];
        foreach (var record in typeof(UserContainer).GetProperties(BindingFlags.Public | BindingFlags.Static))
        {
            if (record.PropertyType.IsSubclassOf(typeof(UserDataBase)))
                Collect(JsonDocument.Parse(RecordText.Write(record.GetValue(null))).RootElement, record.Name, waits);
        }

        foreach (string key in Preferences.Keys)
        {
            if (key.StartsWith("store_restock_") && DateTimeOffset.TryParse(Preferences.GetString(key), out var moment))
                waits[key] = moment - Clock.Now;
        }

        return waits;
    }

    private static void Collect(JsonElement json, string path, Dictionary<string, TimeSpan> waits)
    {
        if (Others.Any(path.EndsWith))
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
}
