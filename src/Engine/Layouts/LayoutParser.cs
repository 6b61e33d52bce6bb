using System.Text;

namespace Quorvan.Engine;

/// <summary>A place in a content file.</summary>
public readonly record struct Origin(string File, int Line);

public sealed class LayoutException(Origin origin, string problem) : Exception($"{origin.File}({origin.Line}): {problem}")
{
    public Origin Origin => origin;
    public string Problem => problem;
}

/// <summary>"Name=value", or a bare "Name", which means true.</summary>
internal sealed record Assignment(string Name, string Value, Origin Origin)
{
    public static Assignment Parse(string word, Origin origin) =>
        word.IndexOf('=') is >= 0 and var at ? new(word[..at], word[(at + 1)..], origin) : new(word, "true", origin);
}

/// <summary>A node as it is written, or one of its components.</summary>
internal sealed record LayoutLine(string Name, Origin Origin)
{
    public List<Assignment> Assignments { get; init; } = [];
    public List<LayoutLine> Components { get; init; } = [];
    public List<LayoutLine> Children { get; init; } = [];
}

/// <summary>Reads the text of layouts (content/README.md explains it) without knowing what any name means.</summary>
internal static class LayoutParser
{
    public static List<LayoutLine> Parse(string text, string file, int firstLine = 1)
    {
        List<LayoutLine> roots = [];
        Stack<(int Indent, LayoutLine Node)> open = new();
        foreach (var (line, origin) in LogicalLines(text, file, firstLine))
        {
            var words = Words(line);
            if (words[0] != "|" && !words[0].Contains('='))
            {
                int indent = line.Length - line.TrimStart().Length;
                while (open.Count > 0 && open.Peek().Indent >= indent)
                    open.Pop();

                var node = new LayoutLine(words[0], origin);
                (open.Count > 0 ? open.Peek().Node.Children : roots).Add(node);
                open.Push((indent, node));
                words.RemoveAt(0);
            }

            AddWords(open.Count > 0 ? open.Peek().Node : throw new LayoutException(origin, "a node must come first"), words, origin);
        }

        return roots;
    }

    /// <summary>Splits at blanks that stand outside quotes and brackets.</summary>
    public static List<string> Words(string text)
    {
        List<string> words = [];
        var scanner = default(Scanner);
        int start = 0;
        for (int i = 0; i <= text.Length; i++)
        {
            if (i < text.Length && !(scanner.IsOutside && char.IsWhiteSpace(text[i])))
            {
                scanner.Pass(text[i]);
                continue;
            }

            if (i > start)
                words.Add(text[start..i]);
            start = i + 1;
        }

        return words;
    }

    private static void AddWords(LayoutLine node, List<string> words, Origin origin)
    {
        for (int i = 0; i < words.Count; i++)
        {
            if (words[i] != "|")
                (node.Components.LastOrDefault() ?? node).Assignments.Add(Assignment.Parse(words[i], origin));
            else if (++i < words.Count)
                node.Components.Add(new LayoutLine(words[i], origin));
            else
                throw new LayoutException(origin, "the name of a component must follow '|'");
        }
    }

    /// <summary>Lines without comments; one with an open bracket goes on until it is closed.</summary>
    private static IEnumerable<(string Line, Origin Origin)> LogicalLines(string text, string file, int number)
    {
        var joined = new StringBuilder();
        var scanner = default(Scanner);
        var origin = new Origin(file, number);
        foreach (string line in text.Split('\n'))
        {
            for (int i = 0; i < line.Length && (scanner.IsQuoted || !line.AsSpan(i).StartsWith("//")); i++)
                joined.Append(scanner.Pass(line[i]));

            number++;
            joined.Append(' ');
            if (!scanner.IsOutside)
                continue;

            if (joined.ToString() is var whole && !string.IsNullOrWhiteSpace(whole))
                yield return (whole, origin);
            joined.Clear();
            origin = new Origin(file, number);
        }

        if (!scanner.IsOutside)
            throw new LayoutException(origin, "a bracket or quote is not closed");
    }

    private struct Scanner
    {
        private int depth;
        private bool isEscaped;

        public bool IsQuoted { get; private set; }
        public readonly bool IsOutside => depth == 0 && !IsQuoted;

        public char Pass(char sign)
        {
            if (sign == '"' && !isEscaped)
                IsQuoted = !IsQuoted;
            else if (!IsQuoted)
                depth += sign switch { '[' or '{' => 1, ']' or '}' => -1, _ => 0 };

            isEscaped = sign == '\\' && !isEscaped;
            return sign;
        }
    }
}
