/*
 * Takes the reports of AttributionHandler; JournalAttribution turns each one into a journal line
 * of the service "attribution".
 */
namespace Quorvan;

public interface IAttributionService
{
    string? UserId { set; }

    void Start();

    void Send(string name);

    void SendRevenue(string currency, double amount);
}

/// <summary>Writes into the <see cref="EventJournal"/>.</summary>
public sealed class JournalAttribution : IAttributionService
{
    public string? UserId { private get; set; }

    public void Start() => Write("Session");

    public void Send(string name) => Write(name);

    public void SendRevenue(string currency, double amount) => Write("Revenue", new("Currency", currency), new("Amount", amount));

    /// <summary>
    /// The id is read at each write and put first; while there is none, the field stays, with empty
    /// text.
    /// </summary>
    private void Write(string name, params ReadOnlySpan<EventParameter> parameters) =>
        EventJournal.I.Write("attribution", name, [new("UserID", UserId ?? ""), .. parameters]);
}
