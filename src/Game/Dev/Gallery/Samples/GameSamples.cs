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
    ];
}
