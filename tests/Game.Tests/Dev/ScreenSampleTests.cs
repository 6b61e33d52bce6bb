/*
 * Opens the sample screens in each language and gathers what a reader would stumble over: warnings
 * and errors in the log, missing screens, raw keys, unfilled variables and texts without room.
 * Faults are collected rather than asserted singly, so one run reports them together.
 */
using System.Text.RegularExpressions;

namespace Quorvan.Tests;

public sealed partial class ScreenSampleTests
{
    public static IEnumerable<object[]> Samples =>
        ScreenSample.All.SelectMany(_ => Localization.Locales, (sample, language) => new object[] { sample.Name, language });

    /// <summary>
    /// Matches a brace anywhere, or a text that is wholly a key: "toast_0009" matches, "Level 3"
    /// does not.
    /// </summary>
    [GeneratedRegex(@"\{|^[a-z]+(_[A-Za-z0-9]+)+$")]
    private static partial Regex RawKeyOrVariable { get; }

    [Theory]
    [MemberData(nameof(Samples))]
    public void A_sample_opens_its_screen_without_complaint_and_all_its_texts_can_be_read(string name, string language)
    {
        using var host = new HeadlessHost();
        List<string> faults = [];
        Log.Written += line => faults.AddRange(line.Level == LogLevel.Info ? [] : [line.ToString()]);
        Localization.Locale = language;
        var sample = Assert.Single(ScreenSample.Named(name));

        var shown = sample.Start();
        host.RunUntil(() => !shown.IsRunning, limitSeconds: 120);

        var components = Scenes.Root.GetAllBelow<Component>().FindAll(component => component.Node.IsActiveInHierarchy);
        // The screen may be a component of that type or a visible node of that name.
        if (!components.Exists(component => component.GetType().Name == sample.ClassName) && !host.IsShown(sample.ClassName))
            faults.Add($"no {sample.ClassName} is shown");

        foreach (var text in components.OfType<Text>())
        {
            if (RawKeyOrVariable.IsMatch(text.Content))
                faults.Add($"{text.Node.Path} shows the raw '{text.Content}'");
            if (text.Overflows)
                faults.Add($"{text.Node.Path} has no room for '{text.Content}'");
        }

        // Empties the host's error list, as those lines are already among the faults.
        host.TakeErrors();
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
    }

    [Fact]
    public void Every_popup_has_a_sample()
    {
        using var host = new HeadlessHost();
        // Counts only popups that have an asset of their own name. Comparing the joined names with
        // an empty string makes a failure list the popups without a sample.
        var popups = typeof(UIBase).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(UIBase)) && Assets.Exists(type.Name));

        Assert.Equal("", string.Join(' ', popups.Select(type => type.Name).Except(ScreenSample.All.Select(sample => sample.ClassName))));
    }
}
