using SmartFormat;
using SmartFormat.Core.Extensions;
using SmartFormat.Extensions;

namespace Quorvan.Engine;

/// <summary>Fills in "{name}" and "{name:format}". Setting the formatter up takes a while, so plain entries never come here.</summary>
public sealed class TextTemplates
{
    private readonly SmartFormatter formatter = new SmartFormatter()
        .AddExtensions(new VariableSource())
        .AddExtensions(new TimeSpanFormatter(), new DefaultFormatter());

    /// <summary>A brace is escaped by a backslash, not doubled.</summary>
    public static bool NeedsFormatting(string template) => template.AsSpan().ContainsAny('{', '}', '\\');

    /// <param name="result">The text, or what is wrong: a missing variable, an unknown formatter or escape, an unpaired brace.</param>
    public bool TryFormat(string template, IReadOnlyDictionary<string, object>? variables, out string result)
    {
        try
        {
            result = formatter.Format(template, (object?)variables ?? "");
            return true;
        }
        catch (Exception failure)
        {
            result = failure.Message.Split('\n')[0].Trim();
            return false;
        }
    }

    private sealed class VariableSource : ISource
    {
        public bool TryEvaluateSelector(ISelectorInfo selectorInfo)
        {
            var variables = selectorInfo.CurrentValue as IReadOnlyDictionary<string, object>;
            if (variables?.GetValueOrDefault(selectorInfo.SelectorText) is not { } value)
                return false;

            selectorInfo.Result = value is ITextVariable variable ? variable.SourceValue : value;
            return true;
        }
    }
}
