/*
 * Brings a player to the point where one given lesson is about to start. The constructor changes
 * the player's data until the lesson's condition is met, saves, and hands that save to Start,
 * which kills the program, loads it again from the disk and goes to the place where the lesson
 * begins. Tests can call Start again with another save to replay from there. All game state is
 * static and replaced by a start, so objects fetched earlier must not be used afterwards.
 */
using static Quorvan.eContentUnlockCondition;

namespace Quorvan.Tests;

/// <summary>A player who has just earned one lesson of the tables, which begins by the way it does in the game.</summary>
public sealed class LessonScene : IDisposable
{
    private readonly TestPlayer player;

    /// <param name="hasMissedTheRest">The contents that come before it are still closed.</param>
    public LessonScene(int tid, bool hasMissedTheRest = false, Vector2? window = null)
    {
        player = new TestPlayer(() =>
        {
            Screen.Size = window ?? Screen.Size;
            // Without the scheduler the missed contents do not open by themselves; GoThere then
            // triggers the wanted lesson by hand.
            GameEntryScheduler.I.IsPaused = hasMissedTheRest;
        });
        Row = DataTable.I.GetContentUnlockData(tid)!;
        Earn(Row);
        // Comes after Earn, because the progress made there can make other rows due as well.
        // Marking those as unlocked leaves only the wanted lesson to start.
        foreach (var other in DataTable.I.GetContentUnlockDataList().Where(other => other != Row && !hasMissedTheRest && IsDue(other)))
            UserContainer.Basic.ContentUnlockStates[other.TID] = true;
        // The condition value of a first entry is the TID of the content to be entered, which must
        // be open before it can be visited.
        if (Row.ConditionType == FirstEntry)
            UserContainer.Basic.ContentUnlockStates[Row.ConditionValue] = true;
        if (!ContentObserver.I.IsLock(eContentUnlock.Skill))
            UserContainer.Skill.UnlockSlot(0);

        // The prepared state goes through the disk, so the lesson starts from loaded data just as
        // after a real launch.
        UserContainer.I.Save(false);
        Start(Saved);
    }

    public static ContentObserver Lessons => ContentObserver.I;

    /// <summary>
    /// Start fetches the row anew for the restarted program, since callers compare it by reference
    /// with the data of covers.
    /// </summary>
    public ContentUnlockData Row { get; private set; }
    public HeadlessHost Host => player.Host;
    public LessonFollower Follower => new(Host);

    /// <summary>What the disk holds.</summary>
    public Dictionary<string, string> Saved => player.Store.Read();

    private static ContentUnlockData Expedition => DataTable.I.GetContentUnlockData(eContentUnlock.FarawayExpeditions, 0)!;

    /// <summary>
    /// The guide quest that asks for this very row to be unlocked, or null if the lesson does not
    /// belong to a quest.
    /// </summary>
    private GuideQuestData? StoryQuest => DataTable.I.GetGuideQuestDataList().FirstOrDefault(quest =>
        DataTable.I.GetQuestPartData(quest.PartTID) is { Kind: eQuest.ContentUnlock } part && part.SubKind == $"{Row.TID}");

    /// <summary>Starts the program on that save, and goes where the lesson is to be had.</summary>
    public void Start(Dictionary<string, string> save)
    {
        player.Store.Write(save, forgetsEarlier: true);
        player.Kill();
        Row = DataTable.I.GetContentUnlockData(Row.TID)!;
        Scenes.Load("Game");
        Host.RunUntil(() => GameProcess.Existing is { IsSettled: false } && !Host.IsShown("BlackScreen"));
        // A save from after the lesson has nothing left to visit. With a story quest it goes on,
        // as the quest itself may still be incomplete.
        if (UserContainer.Basic.IsUnlock(Row) && StoryQuest is null)
            return;

        GoThere();
        // Ends on either outcome, so a caller that needs a running lesson has to check for it.
        Host.RunUntil(() => Lessons.IsTutorialRunning || UserContainer.Basic.IsUnlock(Row));
    }

    public void Dispose() => player.Dispose();

    private static bool IsDue(ContentUnlockData row) =>
        row is { IsActive: true, ConditionType: not None } && Lessons.Check(row.ConditionType, row.ConditionValue);

    /// <summary>
    /// A guide quest counts as complete once the player is at the one behind it in the list, so the
    /// last quest has no valid answer here.
    /// </summary>
    private static GuideQuestData QuestAfter(int tid) => DataTable.I.GetGuideQuestDataList()[DataTable.I.GetGuideQuestIndex(tid) + 1];

    private void Earn(ContentUnlockData row)
    {
        // A story quest takes precedence over the condition type. The recursive calls are reached
        // only without one, because StoryQuest looks at Row and not at the parameter.
        switch (row.ConditionType)
        {
            case var _ when StoryQuest is { } quest: UserContainer.Basic.GuideQuest.TID = quest.TID; break;
            // A stage is cleared when the player stands on the next: a condition value of 10 needs
            // stage 11. The dice dungeon below follows the same rule with its difficulty.
            case StageClear: UserContainer.I.SetStage(row.ConditionValue + 1); break;
            case GuideQuestComplete: UserContainer.Basic.GuideQuest.TID = QuestAfter(row.ConditionValue).TID; break;
            case FirstEntry: Earn(DataTable.I.GetContentUnlockData(row.ConditionValue)!); break;
            case DungeonDiceStage: GameScene.Record(eBattleContent.DiceRage).Difficulty = row.ConditionValue + 1; break;
            case DiscoverFairy:
                UserContainer.Fairy.FieldTIDs = [row.ConditionValue];
                UserContainer.Fairy.DiscoveredFairyLevel = row.ConditionValue;
                break;
            case OnlyExpedition:
                // The expedition has to be open before its event can be reset and its first visit
                // marked as past.
                Earn(Expedition);
                UserContainer.UserExpedition.EventReset();
                UserContainer.UserExpedition.IsFirstEnter = false;
                break;
        }
    }

    private void GoThere()
    {
        if (StoryQuest is not null)
        {
            Host.Run(1.5f);
            // A quest that is already complete is left alone.
            if (!GuideQuestObserver.I.Quest!.IsComplete)
                Host.Tap("UIGuideQuest/RootButton");
        }
        else if (Row.ConditionType == MinigameEnter)
        {
            Lessons.ChangeScene(GlorbrinHandler.SceneName);
            Host.RunUntil(() => GameRun.SceneNames is [GlorbrinHandler.SceneName]);
        }
        else if (Row.ConditionType is FirstEntry or OnlyExpedition)
        {
            // The attendance board would come up over the screen.
            GameEntryScheduler.I.IsPaused = true;
            Visit();
        }
        else if (GameEntryScheduler.I.IsPaused && !Lessons.IsTutorialRunning)
        {
            // A paused scheduler does not look for due contents, so the condition is reported
            // directly.
            Lessons.Observe(Row.ConditionType);
        }
    }

    private void Visit()
    {
        switch (Row.Kind)
        {
            case eContentUnlock.Costume: CharacterSamples.Open(UICharacter.eTab.Costume); break;
            case eContentUnlock.Meditation: Host.Tap("MeditationButton"); break;
            case eContentUnlock.FarawayExpeditions: UI.ShowPopup<UIExpedition>(popup => popup.Show()); break;
            // The remaining kinds are taken for dungeons, with KindValue as the key of the
            // dungeon's display data.
            default: UI.ShowPopup<UIDungeonEnter>(popup => popup.Show(DataTable.I.GetDungeonDisplayData(Row.KindValue)!)); break;
        }
    }
}
