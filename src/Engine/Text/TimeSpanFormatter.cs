/*
 * Lets templates show a TimeSpan: TryEvaluateFormat takes such values and writes what ToText joins
 * from numbers and localized units.
 */
using SmartFormat.Core.Extensions;

namespace Quorvan.Engine;

/// <summary>"{left:timespan()}": the two largest units at most, with the entries "day", "hour", "minute" and "second".</summary>
public sealed class TimeSpanFormatter : IFormatter
{
    public string Name { get; set; } = "timespan";
    public bool CanAutoDetect { get; set; }

    public static string ToText(TimeSpan span)
    {
        List<string> parts = [];
        if (span.Days > 0)
            parts.Add(span.Days + Localization.Raw("day"));
        if (span.Hours > 0)
            parts.Add(span.Hours + Localization.Raw("hour"));
        // Minutes are left out beside days: 1 day, 0 hours, 5 minutes gives the day alone.
        if (span is { Days: 0, Minutes: > 0 })
            parts.Add(span.Minutes + Localization.Raw("minute"));
        // An empty list means under one second, or a negative span, and still yields a seconds
        // part, such as 0 for zero.
        if (parts.Count == 0 || span is { Days: 0, Hours: 0, Seconds: > 0 })
            parts.Add(span.Seconds + Localization.Raw("second"));
        return string.Join(' ', parts);
    }

    public bool TryEvaluateFormat(IFormattingInfo formattingInfo)
    {
        if (formattingInfo.CurrentValue is not TimeSpan span)
            return false;

        formattingInfo.Write(ToText(span));
        return true;
    }
}
