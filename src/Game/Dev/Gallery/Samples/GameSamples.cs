/*
 * Lists gallery samples of the battle scene: the plain display, four dungeons, the victory and
 * defeat directions, and popups. ScreenSample waits for an active wave before it runs an opener,
 * so the openers use UI.Game and GameProcess.I at once. An empty opener leaves the running battle
 * itself as the picture.
 */
namespace Quorvan;

/// <summary>The battle display and its popups.</summary>
public sealed class GameSamples : IScreenSamples
{
    /// <summary>
    /// ScreenSample.All builds this list before a sample loads its player, so whatever reads the
    /// player or the scene has to stay inside the lambdas.
    /// </summary>
    public IEnumerable<ScreenSample> Samples() =>
    [
        new("UIGame", () => { }) { Seconds = 4 },
        InDungeon(eBattleContent.GoldCave),
        InDungeon(eBattleContent.DiaWanted),
        InDungeon(eBattleContent.PuddingRush),
        InDungeon(eBattleContent.DiceRage),
        new("Victory", () => UI.I.Run(UI.Game!.CoVictoryDirection())) { Seconds = 0.8f },
        new("Defeat", () => UI.I.Run(UI.Game!.CoDefeatDirection(isTimeOver: false))) { Seconds = 0.8f },
        new("TimeOut", () => UI.I.Run(UI.Game!.CoDefeatDirection(isTimeOver: true))) { Seconds = 0.8f },
        new("UIGameBossAppear", () => GameProcess.I.StartBossWave()) { Seconds = 2 },
        new("UIHeroInfo", () => UI.Game!.DrawStatusDetail(true)),
        ScreenSample.Popup<UINewBasicUpgrade>(popup => popup.Show(eStatus.CriticalRate)),
        ScreenSample.Popup<UIBonusBoxInfo>(popup => popup.Show(withTween: true)),
        ScreenSample.Popup<UIDefeatTip>(tip => tip.Show(eBattleContent.MainStage)) with { Seconds = 2 },
        ScreenSample.Popup<UIOpenMeditation>(popup => popup.Show()),
        ScreenSample.Popup<UIOpenMinigame>(popup => popup.Show()),
        ScreenSample.Popup<UIOpenFairyUpgrade>(popup => popup.Show()),
        ScreenSample.Popup<UIOpenFairyAutoMerge>(popup => popup.Show()),
        ScreenSample.Popup<UIReturnToStage>(offer => offer.Show()),
    ];

    private static ScreenSample InDungeon(eBattleContent kind) => new($"UIGame-{kind}", () =>
    {
        // The difficulty is read from the loaded player's record, so the dungeon starts at the one
        // that player has reached or chosen.
        var dungeon = UserContainer.Dungeon.Dungeons[kind];
        GameProcess.I.StartDungeon(DungeonInfo.Of(dungeon.DisplayData, dungeon.Difficulty));
    })
    { Seconds = 5 };
}
