namespace Quorvan.Tests;

/// <summary>A new player in the real game scene, at the start of a wave.</summary>
public sealed class GameScene : IDisposable
{
    public const float SettleSeconds = 0.6f;

    /// <param name="level">Of attack and health. The monsters of stage 10 are a match for about 50.</param>
    public GameScene(int stage = 1, int wave = 0, int level = 1, Action? prepare = null)
    {
        Player = new TestPlayer(prepare);
        UserContainer.I.SetStage(stage);
        Progress.Wave = wave;
        UserContainer.I.BasicUpgrade.SetLevel(eStatus.Attack, level);
        UserContainer.I.BasicUpgrade.SetLevel(eStatus.Health, level);
        Open();
    }

    private GameScene(Action? prepare, Action? prepareStage)
    {
        Player = new TestPlayer(prepareStage);
        AdvancedPlayer.Become();
        prepare?.Invoke();
        Open();
    }

    public static GameProcess Battle => GameProcess.I;
    public static Character Hero => Battle.MainHero!;
    public static UserBasicData Progress => UserContainer.Basic;
    public static int BossWave => DataTable.Info.MaxWave;

    public TestPlayer Player { get; }
    public HeadlessHost Host => Player.Host;

    /// <summary>The gallery's player, for whom all contents are open.</summary>
    /// <param name="prepare">Changes his records before the scene loads.</param>
    /// <param name="prepareStage">Runs at every start before his records load: for other tables or services.</param>
    public static GameScene Advanced(Action? prepare = null, Action? prepareStage = null) => new(prepare, prepareStage);

    public static UserDungeonPart Record(eBattleContent dungeon) => UserContainer.Dungeon.Dungeons[dungeon];

    public static void Kill(Character fighter) => fighter.SubtractHealth(fighter.Health);

    /// <summary>Presses OK on the result of a dungeon, if that is waiting for it.</summary>
    public static void ConfirmResult()
    {
        if (UI.Get<UIDungeonReward>()?.Node.FindBelow("OkButton") is { IsActive: true } ok)
            ok.Get<Button>()!.Click();
    }

    public void Open()
    {
        Scenes.Load("Game");
        Host.RunUntil(() => GameProcess.Existing is { IsSettled: false } && !Host.IsShown("BlackScreen"));
    }

    /// <summary>Taps, and waits until a popup that this opens or closes has settled.</summary>
    public void Tap(string path)
    {
        Host.Tap(path);
        Host.Run(SettleSeconds);
    }

    public void Enter(eBattleContent dungeon, int difficulty = 1) => Enter(DungeonInfo.Of(Record(dungeon).DisplayData, difficulty));

    public void Enter(DungeonInfo info)
    {
        Battle.StartDungeon(info);
        AwaitBattle();
    }

    /// <summary>Until the battle after the present one has begun. A result on the way is confirmed.</summary>
    public void AwaitBattle()
    {
        int count = Battle.BattleCount;
        PlayUntil(() => Battle.BattleCount > count);
    }

    /// <summary>Does as the finger says until the running lesson, if there is one, has ended.</summary>
    public void FollowLesson() => new LessonFollower(Host).Finish();

    /// <summary>Lets the battles go on, and follows lessons and confirms the results of dungeons meanwhile.</summary>
    public void PlayUntil(Func<bool> condition) => Host.RunUntil(() =>
    {
        FollowLesson();
        ConfirmResult();
        return condition();
    }, limitSeconds: 150);

    public Character AwaitBoss()
    {
        Host.RunUntil(() => Battle.IsWaveActive && Battle.LivedMonsters is [{ IsBoss: true, IsImmortal: false }], limitSeconds: 90);
        return Battle.LivedMonsters[0];
    }

    public void AwaitFight() => Host.RunUntil(() => Battle.IsWaveActive && Battle.LivedMonsters.Count > 0);

    public void RunOutOfTime()
    {
        Battle.SetBossTimeOver();
        Host.RunUntil(() => Battle.IsSettled, limitSeconds: 1);
    }

    public void Dispose() => Player.Dispose();
}
