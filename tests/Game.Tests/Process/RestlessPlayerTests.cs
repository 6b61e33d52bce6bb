using static Quorvan.Tests.GameScene;

namespace Quorvan.Tests;

public class RestlessPlayerTests
{
    private static readonly eBattleContent[] Dungeons = [.. Enum.GetValues<eBattleContent>().Where(GameExtension.IsStandardDungeon)];

    private static readonly Action[] Whims =
    [
        () => Battle.StartDungeon(DungeonInfo.Of(Record(Chance.Pick(Dungeons)).DisplayData, 1)),
        () => Battle.StartMainStage(),
        () => Battle.StartBossWave(),
        () => Battle.Runaway(),
        () => Battle.StartFeverMode(),
        () => Battle.SetBossTimeOver(),
        () => Battle.SetTimeMute(Clock.Scale > 0),
        () => Battle.EquipBuddy(Chance.Range(0, GameDef.BUDDY_SLOT), Chance.Pick(DataTable.I.GetBuddyDataList()).TID),
        () => Battle.EquipCostume(Chance.Pick(DataTable.I.GetCostumeDataList()).TID),
        () => Battle.LivedMonsters.ToList().ForEach(Kill),
        () => Kill(Hero),
    ];

    [Fact]
    public void Whatever_is_done_at_whatever_moment_the_main_stage_comes_back_and_goes_on()
    {
        using var game = new GameScene(stage: 5, level: 3000);
        for (int round = 0; round < 60; round++)
        {
            for (int whim = 0; whim < 6; whim++)
            {
                Chance.Pick(Whims)();
                game.Host.Step(Chance.Pick([0, 1, 5, 13, 14, 40, 150]));
            }

            Battle.SetTimeMute(false);
            game.PlayUntil(() => Battle is { IsMainStage: true, IsWaveActive: true, IsFeverMode: false });
            game.Host.RunUntil(() => Battle.LivedMonsters.Count == 0);
            game.Host.Run(0.3f);
            Assert.Equal(Battle.Monsters.Count, Scenes.Root.GetAllBelow<Character>().Count(fighter => !fighter.IsAlly));
        }
    }
}
