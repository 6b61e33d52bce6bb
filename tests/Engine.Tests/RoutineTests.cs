/*
 * Runs routines on a page in a headless scene and checks in which frame they go on, and what ends
 * them. Tests wrap a wait in After, start it with page.Run, step the host and compare the notes in
 * Witness's static diary. Told returns the notes joined by commas and empties the diary, so each
 * call covers what happened since the last one. The constructor calls it once to throw away the
 * notes of the scene's own start.
 */
namespace Quorvan.Tests;

public sealed class RoutineTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly Witness page;

    public RoutineTests()
    {
        page = host.Show("Scene\n  Page | Witness").GetBelow<Witness>()!;
        host.Step();
        Witness.Told();
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// A frame lasts 1/60 second, so 0.3 seconds take 18 frames, and 36 at half speed. Real seconds
    /// and task delays ignore the scale and end even at 0. A condition that already holds still
    /// costs one frame.
    /// </summary>
    [Theory]
    [InlineData("next frame", 1, 1)]
    [InlineData("three frames", 0, 3)]
    [InlineData("seconds", 1, 18)]
    [InlineData("seconds", 0.5f, 36)]
    [InlineData("real seconds", 0, 18)]
    [InlineData("condition that holds", 0, 1)]
    [InlineData("delay", 0, 18)]
    public void A_wait_ends_in_the_first_frame_that_reaches_it(string kind, float scale, int frames)
    {
        Clock.Scale = scale;
        var routine = page.Run(After(kind switch
        {
            "next frame" => Wait.NextFrame,
            "three frames" => Wait.Frames(3),
            "seconds" => Wait.Seconds(0.3f),
            "real seconds" => Wait.RealSeconds(0.3f),
            "delay" => Wait.For(Tasks.Delay(0.3f)),
            _ => Wait.Until(() => true),
        }));

        // For a one-frame wait this steps zero frames, which shows that Run itself does not finish
        // the wait.
        host.Step(frames - 1);
        Assert.True(routine.IsRunning);
        host.Step();
        Assert.False(routine.IsRunning);
    }

    [Fact]
    public void A_child_that_ends_wakes_its_parent_in_the_same_frame_but_a_stopped_one_never_does()
    {
        var ending = page.Run(After(Wait.Frames(2), "wave won"));
        var stopped = page.Run(After(Wait.Frames(2), "old wave"));
        page.Run(After(Wait.For(ending), "next wave"));
        var stranded = page.Run(After(Wait.For(stopped), "old battle goes on"));
        stopped.Stop();

        // Both children are due in frame 2. The parent's note has to appear within the same two
        // steps, without a frame in between.
        host.Step(2);
        Assert.Equal("wave won, next wave", Witness.Told());

        host.Step(10);
        // Nothing will wake this parent any more, so it has to be stopped by hand before the list
        // of running routines can be empty.
        Assert.True(stranded.IsRunning);
        stranded.Stop();
        Assert.Empty(Routines.Running);
    }

    [Fact]
    public void Inlined_steps_cost_no_frame_and_stop_with_their_caller()
    {
        static IEnumerator<Wait> Nothing()
        {
            yield break;
        }

        page.Run(After(Wait.For(Nothing()), "at once"));
        // No step has been made yet: Run goes on to the first real wait by itself, and an empty
        // inner routine is none.
        Assert.Equal("at once", Witness.Told());

        page.Run(After(Wait.For(After(Wait.NextFrame, "inner")), "outer")).Stop();
        host.Step(3);
        Assert.Empty(Witness.Diary);
    }

    [Fact]
    public void Hiding_ends_a_routine_for_good_while_a_task_goes_on()
    {
        async Task Merge()
        {
            await Tasks.Delay(1);
            Witness.Diary.Add("merged");
        }

        page.Run(After(Wait.Seconds(1), "old countdown"));
        Tasks.Forget(Merge());
        page.Node.Parent!.SetActive(false);
        Assert.False(page.Run(After(Wait.NextFrame, "started while hidden")).IsRunning);

        // Half a second hidden and one second shown pass both due times at 1 second. The task's
        // note appears, while the countdown stays silent although its page is back.
        host.Run(0.5f);
        page.Node.Parent.SetActive(true);
        host.Run(1);

        Assert.Equal("Page disabled, Page enabled, merged", Witness.Told());
    }

    [Fact]
    public void A_routine_that_releases_its_owner_runs_to_its_next_wait_and_no_further()
    {
        IEnumerator<Wait> Close()
        {
            // Release disables the page at once but destroys it later, so the code up to the next
            // yield still runs and can read the name.
            page.Node.Release();
            Witness.Diary.Add($"unregistered {page.Name}");
            yield return Wait.NextFrame;
            Witness.Diary.Add("too late");
        }

        page.Run(Close());
        host.Step(3);

        Assert.Equal("Page disabled, unregistered Page, Page destroyed", Witness.Told());
    }

    [Fact]
    public void Failures_are_logged_and_count_as_ended_for_whoever_waits()
    {
        static async Task Fail()
        {
            await Tasks.NextFrame();
            throw new InvalidOperationException("task");
        }

        var failing = page.Run(After(Wait.Until(() => throw new InvalidOperationException("condition"))));
        page.Run(After(Wait.For(failing), "after routine"));
        page.Run(After(Wait.For(Fail()), "after task"));
        Tasks.Forget(Fail());

        host.Step(3);

        Assert.Equal("after routine, after task", Witness.Told());
        // One error each for the condition, the awaited task and the forgotten task. The waiting
        // routines add none.
        Assert.Equal(3, host.TakeErrors().Count);
    }

    [Fact]
    public void The_end_of_the_frame_comes_after_drawing()
    {
        page.EachFrame = () => page.Run(After(Wait.EndOfFrame, "end"));

        // Steps the stage directly to pass a drawing callback, which puts the moment of drawing
        // into the diary.
        host.Stage.Step(Stage.FrameSeconds, () => Witness.Diary.Add("drawn"));

        Assert.Equal("drawn, end", Witness.Told());
    }

    /// <summary>
    /// The body starts when Run first advances it, and the note is written on resuming after the
    /// wait. Without a note, a test can watch IsRunning alone.
    /// </summary>
    private static IEnumerator<Wait> After(Wait wait, string? note = null)
    {
        yield return wait;
        if (note is not null)
            Witness.Diary.Add(note);
    }
}
