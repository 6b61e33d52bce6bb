namespace Quorvan;

/// <summary>The battle display and its popups.</summary>
public sealed class GameSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> Samples() =>
    [
        new("UIGame", () => { }) { Seconds = 4 },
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
}
