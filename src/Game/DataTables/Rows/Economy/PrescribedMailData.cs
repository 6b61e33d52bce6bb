namespace Quorvan;

/// <summary>A mail that the game itself sends.</summary>
public sealed class PrescribedMailData : TableRow
{
    [TextKey("0")] public readonly string NameKey = "";
    [TextKey("0")] public readonly string MessageKey = "";
    public readonly eMailType MailType;
    public readonly bool Expirable;
    public readonly eDateTime ExpireDateTime;  // the unit of the next field: Second or Day
    public readonly int ExpireDateTimeValue;
}
