/*
 * Fills one panel with the figures of a save, for the comparison of two saves and for the
 * confirmation of the chosen one.
 */
namespace Quorvan;

/// <summary>One save in its jar: whose it is, when it was last played and how far it has come.</summary>
public sealed class UIAccountData : Component
{
    public const string CurrentKey = "option_data_current", ChangeKey = "option_data_change";

    [Bind] private readonly Node DeviceJar = null!;
    [Bind] private readonly Node AccountJar = null!;
    [Bind] private readonly Text DataText = null!;
    [Bind] private readonly Text DateText = null!;
    [Bind] private readonly Text StageText = null!;
    [Bind] private readonly Text CombatPowerText = null!;
    [Bind] private readonly Text DiaText = null!;

    public void Init(UserBasicData data, string dataKey)
    {
        // The key picks the jar as well as the caption; with a key other than these two, neither
        // jar would show.
        DeviceJar.SetActive(dataKey == CurrentKey);
        AccountJar.SetActive(dataKey == ChangeKey);
        DataText.Key = dataKey;
        // The s format puts a T between date and time; as a line break it sets the time below the
        // date.
        DateText.Content = $"{Clock.ToLocal(data.LastLocalTime):s}".Replace('T', '\n');
        StageText.Content = $"{data.HighestStage}";
        CombatPowerText.Content = data.CombatPower ?? "";
        DiaText.Content = $"{data.Currencies.GetValueOrDefault(eCurrency.Dia)}";
    }
}
