namespace Quorvan.Engine;

/// <summary>A variable of a text that is worked out anew at each refresh.</summary>
public interface ITextVariable
{
    object SourceValue { get; }
}

/// <summary>Another entry as a variable; it follows the locale too.</summary>
public sealed record TextEntry(string Key, string Table = Localization.MainTable) : ITextVariable
{
    public object SourceValue => Localization.Format(Key, table: Table);
}

/// <summary>The time left until a moment of the device's clock, never below zero.</summary>
public sealed class TimeSpanVariable(DateTime value = default) : ITextVariable
{
    public DateTime Value { get; set; } = value;

    public TimeSpan TimeSpan => Value > Clock.Now ? Value - Clock.Now : TimeSpan.Zero;

    public object SourceValue => TimeSpan;
}
