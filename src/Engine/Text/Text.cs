namespace Quorvan.Engine;

/// <summary>
/// Words in a node's box: either given as they are, or an entry of a text table with variables, which follows the locale.
/// Nothing is formatted or measured until somebody needs it, and then only once for each change.
/// </summary>
public sealed partial class Text : Graphic, IChecked
{
    private Dictionary<string, object>? variables;
    private string? key;
    private string? content = "";

    /// <summary>What it says, tags included. Setting it ends the tie to an entry.</summary>
    public string Content
    {
        get => content ??= Localization.Format(key!, variables, Table);
        set
        {
            key = null;
            if (content != value)
                Say(value ?? "");
        }
    }

    /// <summary>The entry that it shows. Variables stay when it changes.</summary>
    public string? Key
    {
        get => key;
        set
        {
            if (key == value)
                return;

            key = value;
            Say(key is null ? "" : null);
        }
    }

    public string Table { get; init; } = Localization.MainTable;

    /// <summary>
    /// Sets a variable: a number, a text, a date, a time span or an <see cref="ITextVariable"/>. One that the entry lacks is
    /// harmless.
    /// </summary>
    public Text Set<T>(string name, T value) where T : notnull
    {
        variables ??= [];
        if (value is not ITextVariable && variables.GetValueOrDefault(name) is T known && EqualityComparer<T>.Default.Equals(known, value))
            return this;

        variables[name] = value;
        Refresh();
        return this;
    }

    /// <summary>Formats the entry anew, for variables that change by themselves such as the time left.</summary>
    public void Refresh()
    {
        if (key is not null)
            Say(null);
    }

    public IEnumerable<string> Faults()
    {
        if (key is not null && !Localization.Has(key, Table))
            yield return $"there is no text '{key}' in the table {Table}";
        if (key is null && Content.FirstOrDefault(sign => sign != '\n' && Fonts.FaceFor(sign, Face) is null) is not '\0' and var missing)
            yield return $"no font has the sign '{missing}'";
    }

    private void Say(string? words)
    {
        content = words;
        isRead = false;
        InvalidateShape();
    }
}
