using System.Globalization;

namespace Quorvan;

/// <summary>The period of a season, or of the bulletin card of this TID.</summary>
public sealed class ContentDateTimeData : TableRow
{
    public const string DateFormat = "yyyy-MM-dd";

    public readonly string StartDate = "";
    [Positive] public readonly int Duration;  // days

    /// <summary>Midnight of the first day, whatever calendar the device keeps. The period begins at that day's reset hour.</summary>
    public DateTime StartDay => DateTime.ParseExact(StartDate, DateFormat, CultureInfo.InvariantCulture);
}
