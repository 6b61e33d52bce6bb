/*
 * Lists samples of the prologue at four points. Each creates the story afresh, passes a number of
 * lines and returns while the next one plays; Seconds then picks the moment within that line.
 */
namespace Quorvan;

/// <summary>The prologue: from its first line, and from later ones.</summary>
public sealed class StorySamples : IScreenSamples
{
    public IEnumerable<ScreenSample> Samples() =>
    [
        new("Story", () => CoTell(passedLines: 0)) { Seconds = 3 },
        new("Story-king", () => CoTell(passedLines: 2)) { Seconds = 4 },
        new("Story-dark", () => CoTell(passedLines: 7)) { Seconds = 5.5f },
        new("Story-pudding", () => CoTell(passedLines: 9)) { Seconds = 3.5f },
    ];

    private static IEnumerator<Wait> CoTell(int passedLines)
    {
        var row = DataTable.I.GetStoryDataList()[0];
        var story = Assets.CreateNow<Story>(UI.I.TutorialRoot, row.PrefabName);
        var director = story.Node.Get<Timeline>()!;
        // The story has to finish its set-up before Play.
        yield return Wait.For(story.CoInit(row));

        story.Play();
        for (int line = 0; line < passedLines; line++)
        {
            // Each line plays to its end before it is passed. With 0 passed lines the loop is
            // skipped and the first line is shown. The count holds only if Pass has the timeline
            // playing again by the next check.
            yield return Wait.Until(() => !director.IsPlaying);
            story.Pass();
        }
    }
}
