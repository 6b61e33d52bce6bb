/*
 * Plays one lesson of each kind through while collecting copies of the disk, then restarts the
 * program from each copy and plays on to the end. The gifts and opened slots must come out as in
 * the unbroken run, so one that is lost or given twice fails the test. The player's data is static
 * and belongs to the latest start, which is why the results of the first run are kept in locals
 * before the replays. A second test leaves a lesson in the middle of a mini game.
 */
using static Quorvan.Tests.LessonScene;

namespace Quorvan.Tests;

public sealed class InterruptedLessonTests
{
    /// <summary>The story's lessons differ in their words alone; one stands for all.</summary>
    public static TheoryData<int> Kinds =>
    [
        .. LessonTests.Shipped()
            .DistinctBy(lesson => string.Concat(lesson.Select(step => (step.Function, step.IntParam))))
            .Select(lesson => lesson.Key),
    ];

    /// <summary>All that a lesson can give, and the slots that it opens.</summary>
    private static string Gifts => string.Join(", ",
        UserContainer.Gear.Parts.Sum(gear => gear.Card),
        UserContainer.Skill.Parts.Sum(skill => skill.Card),
        UserContainer.Skill.Slots.Count(tid => tid != UserPresetGroup.Locked),
        UserContainer.Buddy.Parts.Sum(buddy => buddy.Card),
        UserContainer.TimeBox.TimeBoxInventory.Values.Sum(),
        UserContainer.Fairy.MoonlightCount,
        UserContainer.Fairy.FieldTIDs.Count,
        UserContainer.I.BasicUpgrade.GetInfo(eStatus.Health).Level,
        UserContainer.Basic.GuideQuest.TID);

    /// <summary>Quitting saves the moment itself; a kill leaves the last save that the game has made.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void Whoever_quits_or_is_killed_at_any_step_finishes_the_lesson_later_and_gets_its_gifts_once(int tid)
    {
        var steps = new TestAnalytics();
        using var scene = new LessonScene(tid);
        steps.Listen();
        List<Dictionary<string, string>> saves = [];
        // The follower acts in the iterator, so the state is examined before its first action and
        // again after each one.
        for (int cleared = -1, saveCount = UserContainer.I.SaveCount; Lessons.IsTutorialRunning; scene.Follower.Act())
        {
            // The game's own save is copied first, because the forced save below would overwrite
            // it on the disk.
            if (saveCount != UserContainer.I.SaveCount)
                saves.Add(scene.Saved);
            // From -1 the first pass always differs from a count of 0, so there is also a copy
            // from before any step is cleared.
            if (cleared != steps.Cleared.Count)
            {
                UserContainer.I.Save(false);
                saves.Add(scene.Saved);
            }

            cleared = steps.Cleared.Count;
            // Read after the forced save, so that the next pass reacts only to saves made while
            // the follower acted.
            saveCount = UserContainer.I.SaveCount;
            Assert.True(Clock.RealTime < 120, "The lesson does not end.");
        }

        Assert.NotEmpty(steps.Cleared);
        string gifts = Gifts;
        var gold = UserContainer.Basic.Gold;
        foreach (var save in saves)
        {
            scene.Start(save);
            scene.Follower.Finish();
            Assert.True(UserContainer.Basic.IsUnlock(scene.Row));
            Assert.Equal(gifts, Gifts);
            // Gold has only an upper bound: a replay may end with less, but not with more.
            Assert.True(UserContainer.Basic.Gold <= gold, $"{UserContainer.Basic.Gold} gold instead of {gold}.");
        }
    }

    [Fact]
    public void A_lesson_ends_with_the_mini_game_that_is_left_in_its_middle_and_the_game_goes_on()
    {
        // Content 300 is closed again and gets a single finger step, so its lesson is due as soon
        // as the mini game is entered.
        using var game = GameScene.Advanced(
            () =>
            {
                GlorbrinHandler.I.HighestStage = 1;
                UserContainer.Basic.ContentUnlockStates[300] = false;
            },
            () => new TestTables()
                .Change<ContentUnlockData>(new { IsActive = true }, row => row.TID == 300)
                .Rows<TutorialData>(new
                {
                    TID = 1,
                    ContentUnlockTID = 300,
                    Function = eTutorialFunction.GuideFinger,
                    IntParam = 44,
                    StringParam = "minigame_cannon",
                })
                .Use());
        Lessons.ChangeScene(GlorbrinHandler.SceneName);
        game.Host.RunUntil(() => GameRun.SceneNames is [GlorbrinHandler.SceneName] && Lessons.UITutorialFinger is not null);

        game.Host.Tap("ExitButton");
        game.Host.RunUntil(() => GameRun.SceneNames is ["Game"]);

        // The lesson stops without being recorded, so content 300 stays closed.
        Assert.False(Lessons.IsTutorialRunning || UserContainer.Basic.ContentUnlockStates[300]);
        game.AssertBackOnTheRoad();
    }
}
