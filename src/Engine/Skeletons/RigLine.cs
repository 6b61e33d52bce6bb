using System.Globalization;

namespace Quorvan.Engine;

/// <summary>
/// The words of one line of a rig or a figure. Options are taken out as they are read, so that a misspelt one is left over.
/// </summary>
internal sealed class RigLine(string text)
{
    private readonly List<string> words = [.. text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)];

    public bool IsIndented => char.IsWhiteSpace(text[0]);

    public static void ReadAll(string text, string file, Action<RigLine> read)
    {
        string[] lines = text.Split('\n');
        for (int i = 0; i < lines.Length; i++)
        {
            try
            {
                if (new RigLine(lines[i].Split("//")[0]) is { words.Count: > 0 } line)
                    read(line);
            }
            catch (FormatException problem)
            {
                throw new LayoutException(new Origin(file, i + 1), problem.Message);
            }
        }
    }

    public static float Number(string word) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out float number) ? number : throw new FormatException($"'{word}' is no number");

    public static Vector2 Point(string word) =>
        word.Split(',') is [var x, var y] ? new Vector2(Number(x), Number(y)) : throw new FormatException($"'{word}' is no pair x,y");

    public string Word(int index) => index < words.Count ? words[index] : throw new FormatException("the line ends too early");

    /// <summary>The rest of the line; at least one word.</summary>
    public IEnumerable<string> From(int index) => words.Skip(index + 1).Prepend(Word(index));

    /// <summary>The first two words are never flags, so that an animation may be called "rest".</summary>
    public bool TakeFlag(string name) => words.LastIndexOf(name) is > 1 and var index && Remove(index) == name;

    /// <summary>The value of "name=value".</summary>
    public string? Take(string name) =>
        words.FindIndex(word => word.StartsWith(name + "=", StringComparison.Ordinal)) is >= 0 and var index
            ? Remove(index)[(name.Length + 1)..] : null;

    public float TakeNumber(string name, float otherwise) => Take(name) is { } word ? Number(word) : otherwise;

    public Vector2 TakePoint(string name) => Take(name) is { } word ? Point(word) : default;

    public void ExpectEnd(int count)
    {
        if (words.Count > count)
            throw new FormatException($"'{words[count]}' means nothing here");
    }

    private string Remove(int index)
    {
        string word = words[index];
        words.RemoveAt(index);
        return word;
    }
}
