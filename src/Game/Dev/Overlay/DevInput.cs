using System.Globalization;

namespace Quorvan;

/// <summary>Numbers that are typed into the panels, and how far they may go.</summary>
internal static class DevInput
{
    // Half of what a save may hold, so that playing on from there leaves it sound.
    public const int LastStage = SaveRanges.LastStage / 2;
    public const int LastLevel = SaveRanges.LastLevel / 2;
    public const int LastDifficulty = SaveRanges.LastDifficulty / 2;

    /// <summary>For counters that the game goes on adding to.</summary>
    public const int LastCount = 1_000_000;

    /// <summary>Null unless it is a whole number of at most <paramref name="most"/>.</summary>
    public static int? Read(string text, int most = int.MaxValue) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) && number <= most ? number : null;

    /// <summary>Reports each change of the text that <see cref="Read"/> accepts.</summary>
    public static void OnNumber(this InputField field, Action<int> listener, int most = int.MaxValue) => field.Changed += text =>
    {
        if (Read(text, most) is { } number)
            listener(number);
    };

    public static void ShowNumber(this InputField field, int number) => field.SetSilently($"{number}");
}
