namespace Quorvan.Desktop;

/// <summary>One line that --measure prints.</summary>
/// <param name="Cold">The sample's first opening in this run of the program.</param>
/// <param name="Warm">Its second.</param>
public sealed record SampleTiming(string Name, Opening Cold, Opening Warm);
