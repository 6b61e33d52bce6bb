using static Quorvan.Tests.LessonScene;

namespace Quorvan.Tests;

/// <summary>The lessons of the shipped tables, played by somebody who only follows the finger.</summary>
public sealed class LessonTests
{
    private const int FirstRope = 200;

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
        scene.Follower.Act();
        scene.Host.Run(1);

        MinigameScene.Drag(scene.Host, MinigameScene.Game.Ropes[0].FirstHandle.Node.Position, new Vector2(0, 3));

        PlayToTheEnd(scene);
    }

    internal static IEnumerable<IGrouping<int, TutorialData>> Shipped(eContentUnlockCondition? condition = null)
    {
        var tables = new DataTable(DataTable.ReadShipped);
        return tables.GetTutorialDataList().GroupBy(step => step.ContentUnlockTID)
            .Where(lesson => condition is null || tables.GetContentUnlockData(lesson.Key)!.ConditionType == condition);
    }

    private static void PlayToTheEnd(LessonScene scene)
    {
        Assert.True(Lessons.IsTutorialRunning);
        scene.Follower.Finish();

        Assert.True(UserContainer.Basic.IsUnlock(scene.Row));
        Assert.All(
            Scenes.Root.GetAllBelow<ContentLock>().Where(cover => cover.Data == scene.Row),
            cover => Assert.Equal(cover.Type == eContentLock.Hide, cover.LockObject!.IsActive));
        scene.Host.RunUntil(() => Front.I.TouchLockCount == 0, limitSeconds: 3);
        Assert.False(scene.Host.IsShown("UITutorialLine") || scene.Host.IsShown("TutorialRoot/UIGuideFinger"));

        // Some lessons end on a screen that holds the battle until it is closed.
        scene.Host.Run(1);
        UI.Existing?.CloseUIs();
        scene.Host.RunUntil(() => Clock.Scale == 1, limitSeconds: 1);
    }
}
