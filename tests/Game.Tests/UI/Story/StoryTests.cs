/*
 * Plays the first story of the table on its timeline and checks how lines, taps and camera follow
 * it. The constructor creates, initialises and starts the story, so a test begins with it running.
 * The timeline pauses when a line waits for the player; AwaitLine runs the host up to that pause
 * and Tap answers it.
 */
namespace Quorvan.Tests;

public sealed class StoryTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor body, so the scene exists when the story is
    /// created in it.
    /// </summary>
    private readonly GameScene game = ScreenSteps.Idling();
    private readonly Story story;
    private readonly Timeline director;

    public StoryTests()
    {
        var row = DataTable.I.GetStoryDataList()[0];
        story = Assets.CreateNow<Story>(UI.I.TutorialRoot, row.PrefabName);
        director = story.Node.Get<Timeline>()!;
        // MoveNext runs the routine up to its first yield, and that part has to be done before
        // Play.
        story.CoInit(row).MoveNext();
        story.Play();
    }

    private HeadlessHost Host => game.Host;
    /// <summary>
    /// Looked up anew on each use, because narration stands in the centre and speech in the box.
    /// </summary>
    private Text Line => Host.Find(Host.IsShown("LineBG") ? "LineBG/LineText" : "CenterText").Get<Text>()!;
    private bool IsTyped => Line.VisibleLetters >= Line.LetterCount;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("en")]
    [InlineData("ko")]
    public void Every_line_of_the_prologue_waits_for_a_tap_in_its_order(string language)
    {
        Localization.Locale = language;
        foreach (var row in DataTable.I.GetStoryLineDataList())
        {
            AwaitLine();
            // Five seconds without a tap must leave the line in place, fully typed.
            Host.Run(5);
            Assert.Equal((Localizing.Get(row.LineKey), true, false), (Line.Content, IsTyped, Line.Overflows));
            Assert.Equal((!row.IsCenter, true), (Host.IsShown("LineBG"), Host.IsShown("TextTypingEnd")));
            if (!row.IsCenter)
                Assert.Equal(row.SpriteName, Host.Find("LineBG/CharacterImage").Get<Image>()!.Sprite!.Name);
            Tap();
        }

        Assert.True(story.IsStarted);
        Host.RunUntil(() => story.IsEnded, limitSeconds: 3);
    }

    [Fact]
    public void A_tap_finishes_the_typing_and_only_the_next_one_goes_on()
    {
        Host.RunUntil(() => Host.IsShown("CenterText"));
        Host.Run(0.3f);
        // At about 30 letters a second, 0.3 seconds give 9; the range allows one either way.
        Assert.InRange(Line.VisibleLetters, 8, 10);

        Tap();
        Assert.Equal((true, PlayState.Paused), (IsTyped, director.State));

        Tap();
        Assert.True(director.IsPlaying);
    }

    [Fact]
    public void A_line_that_is_hurried_in_its_first_moment_stays_for_its_whole_clip_and_then_goes_on_by_itself()
    {
        PassNarration();
        string first = Line.Content;

        Tap();
        Tap();
        // Both taps come early, yet the line must still stand after 2.5 seconds and have given way
        // by 3.5.
        Host.Run(2.5f);
        Assert.Equal((first, true), (Line.Content, IsTyped));

        Host.Run(1);
        Assert.NotEqual(first, Line.Content);
    }

    [Fact]
    public void The_camera_glides_from_one_clip_to_the_next()
    {
        var track = story.Node.GetBelow<StoryCameraTrack>()!;
        var wide = track.Clips[0];
        var close = track.Clips[1];
        var camera = track.Node.Get<StoryCamera>()!;

        // The clips overlap, and halfway through the overlap the scale is the mean of both.
        director.Time = (close.Start + wide.End) / 2;
        Assert.Equal((wide.Scale + close.Scale) / 2, camera.OrthoSizeScale, 0.001);

        director.Time = wide.End;
        Host.Step();
        // The node is scaled by the reciprocal, since a wider view makes the picture smaller. It
        // follows on the next step.
        Assert.Equal(1 / close.Scale, camera.Node.Scale.X, 0.001);
    }

    [Theory]
    [InlineData("OkButton", false)]
    [InlineData("CancelButton", true)]
    public void Skipping_asks_first(string answer, bool goesOn)
    {
        AwaitLine();
        game.Tap("SkipButton");
        game.Tap($"UIPopup/{answer}");

        Assert.Equal(goesOn, story.IsAlive());
    }

    private void PassNarration()
    {
        // Two centred lines come before the first one in the box.
        for (int line = 0; line < 2; line++)
        {
            AwaitLine();
            Tap();
        }

        Host.RunUntil(() => Host.IsShown("LineBG"));
    }

    /// <summary>
    /// Returns at once if the timeline is already paused, so a tap must come between two calls.
    /// </summary>
    private void AwaitLine() => Host.RunUntil(() => director.State == PlayState.Paused);

    private void Tap() => Host.Tap(Vector2.Zero);
}
