/*
 * Plays the shipped lessons with a follower that does what the finger and the lines ask, and
 * checks that the game is free afterwards. LessonScene sets up the player and starts the lesson;
 * PlayToTheEnd finishes it and checks the record, the covers, the touch locks and the clock. The
 * two theories take their cases from Shipped, which reads the tables directly. The other tests
 * disturb a single lesson first, by a moved rope, a clock set back, a scrolled list or a dungeon.
 */
using static Quorvan.Tests.LessonScene;

namespace Quorvan.Tests;

/// <summary>The lessons of the shipped tables, played by somebody who only follows the finger.</summary>
public sealed class LessonTests
{
    private const int FirstRope = 200, LongPress = 400, FirstFairies = 10500, FirstMeditation = 82010;

    public static TheoryData<int> All => [.. Shipped().Select(lesson => lesson.Key)];

    /// <summary>Those that the road brings, where the player cannot choose the moment.</summary>
    public static TheoryData<int> OfStages => [.. Shipped(eContentUnlockCondition.StageClear).Select(lesson => lesson.Key)];

    [Theory]
    [MemberData(nameof(All))]
    public void A_lesson_plays_to_its_end_and_leaves_the_game_free(int tid)
    {
        using var scene = new LessonScene(tid);
        PlayToTheEnd(scene);
    }

    [Theory]
    [MemberData(nameof(OfStages))]
    public void A_lesson_does_not_depend_on_those_before_it(int tid)
    {
        using var scene = new LessonScene(tid, hasMissedTheRest: true);
        PlayToTheEnd(scene);
    }

    [Fact]
    public void The_finger_shows_the_loose_end_of_the_rope_whichever_the_player_has_taken_off_again()
    {
        using var scene = new LessonScene(FirstRope);
        scene.Host.Run(1);
        // The first action of the follower moves the lesson on, so the rope below is moved while
        // the lesson is already under way.
        scene.Follower.Act();
        scene.Host.Run(1);

        MinigameScene.Drag(scene.Host, MinigameScene.Game.Ropes[0].FirstHandle.Node.Position, new Vector2(0, 3));

        PlayToTheEnd(scene);
    }

    [Fact]
    public void The_fairies_lesson_ends_although_a_clock_set_back_has_taken_the_summons()
    {
        using var scene = new LessonScene(FirstFairies);
        UserContainer.I.Save(false);
        scene.Host.Now -= TimeSpan.FromDays(1);
        // The restart makes the game load a save whose times lie a day ahead of the clock.
        scene.Start(scene.Saved);

        scene.Follower.Finish();

        // The negative count proves that the clock has really cost the summons, so the lesson had
        // to end without them.
        Assert.True(UserContainer.Fairy.SummonCount < 0 && UserContainer.Basic.IsUnlock(scene.Row));
    }

    [Fact]
    public void A_target_that_is_scrolled_away_under_the_finger_comes_back()
    {
        using var scene = new LessonScene(LongPress);
        scene.Host.RunUntil(() => Lessons.UITutorialLine is { IsActive: true });
        // Taps the lines away one by one, so that the list is scrolled only once the finger is
        // pointing into it.
        while (Lessons.UITutorialLine is { IsActive: true })
            new LessonFollower(scene.Host).Act();
        scene.Host.RunUntil(() => Lessons.UITutorialFinger is not null);

        UI.BasicUpgrade!.Node.GetBelow<ScrollView>()!.NormalizedPosition = 0;

        PlayToTheEnd(scene);
    }

    [Fact]
    public void A_first_visit_during_a_dungeon_leaves_its_lesson_for_the_next()
    {
        // An advanced player has this content open already; closing it again makes the visit below
        // a first one.
        using var game = GameScene.Advanced(() => UserContainer.Basic.ContentUnlockStates[FirstMeditation] = false);
        game.Enter(eBattleContent.GoldCave);

        UI.ShowPopup<UIMeditation>();
        game.Host.Run(1);

        // The lesson is neither started nor recorded, so the next visit can still bring it.
        Assert.False(Lessons.IsTutorialRunning || UserContainer.Basic.ContentUnlockStates[FirstMeditation]);
    }

    internal static IEnumerable<IGrouping<int, TutorialData>> Shipped(eContentUnlockCondition? condition = null)
    {
        // Test cases are listed before any game runs, so this builds tables of its own and does
        // not use the shared instance.
        var tables = new DataTable(DataTable.ReadShipped);
        return tables.GetTutorialDataList().GroupBy(step => step.ContentUnlockTID)
            .Where(lesson => condition is null || tables.GetContentUnlockData(lesson.Key)!.ConditionType == condition);
    }

    private static void PlayToTheEnd(LessonScene scene)
    {
        // LessonScene also returns when the row is already unlocked, and then there would be no
        // lesson to test.
        Assert.True(Lessons.IsTutorialRunning);
        scene.Follower.Finish();

        Assert.True(UserContainer.Basic.IsUnlock(scene.Row));
        // A cover of type Hide shows its object once the content is open; with the other types
        // that object is the lock and must be gone.
        Assert.All(
            Scenes.Root.GetAllBelow<ContentLock>().Where(cover => cover.Data == scene.Row),
            cover => Assert.Equal(cover.Type == eContentLock.Hide, cover.LockObject!.IsActive));
        // The last lock may outlive the lesson for a moment, so it gets up to three seconds to be
        // released.
        scene.Host.RunUntil(() => Front.I.TouchLockCount == 0, limitSeconds: 3);
        Assert.False(scene.Host.IsShown("UITutorialLine") || scene.Host.IsShown("TutorialRoot/UIGuideFinger"));

        // Some lessons end on a screen that holds the battle until it is closed.
        scene.Host.Run(1);
        UI.Existing?.CloseUIs();
        scene.Host.RunUntil(() => Clock.Scale == 1, limitSeconds: 1);
    }
}
