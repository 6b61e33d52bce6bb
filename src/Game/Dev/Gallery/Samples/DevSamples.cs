/*
 * Lists the samples of the developer's overlay, of the panels that live inside other screens, and
 * of the two test scenes. Tray opens a panel from the overlay's own toggles, while Inside and Over
 * first open another area's sample and then press buttons on it. Every sample forces developer
 * mode in its Prepare. The presses go through CoPress and Press, which find buttons by name, so
 * renaming a button or a panel type breaks its sample.
 */
namespace Quorvan;

/// <summary>The developer's overlay, each of its panels where it lives, and the two test scenes.</summary>
public sealed class DevSamples : IScreenSamples
{
    /// <summary>
    /// Frames to wait after each press, so that what one button opens is there when the next is
    /// looked for.
    /// </summary>
    private const int SettlingFrames = 10;

    public IEnumerable<ScreenSample> Samples() =>
    [
        new("UIDev", ShowEverything) { Prepare = Global.ForceDev },
        Tray<UIDevCombatPower>(),
        Tray<UIDevCombatPower>("balance", "UIDevToggleValue_StageBalance", "EnterButton"),
        Tray<UIDevStage>(),
        Tray<UIDevGoods>(),
        Tray<UIDevGoods>("dungeons", "DungeonTab"),
        Tray<UIDevCharacter>(),
        Tray<UIDevCharacter>("buddies", "BuddyTab"),
        Tray<UIDevQuest>(),
        Tray<UIDevGlobal>(),
        Tray<UIDevShop>(),
        Tray<UIDevTimeBox>(),
        Tray<UIDevFairyFarm>(),
        new(nameof(UIDevCombatPowerSimple), () => UIDev.I!.ShowCombatPowerSimple()) { Prepare = Global.ForceDev },
        Inside<UIDevBonusBoxInfo>("UIBonusBoxInfo", "ShowScroll"),
        Inside<UIDevCostume>("UICostumeDetail"),
        Inside<UIDevTreasure>("UITreasure"),
        Inside<UIDevCollection>("UIPopupItemCollection"),
        Inside<UIDevBattleAcademy>("UIBattleAcademy"),
        Inside<UIDevLab>("UILab"),
        Inside<UIDevMeditation>("UIMeditation"),
        Inside<UIDevFairyUpgrade>("UIFairyUpgrade"),
        Inside<UIDevGacha>("UIShop"),
        Inside<UIDevPackage>("UIShop-events"),
        Inside<UIDevDailyPackage>("UIShop-baskets"),
        Inside<UIDevPass>("UINormalPass"),
        Inside<UIDevPassQuest>("UIVantorPass"),
        Inside<UIDevVantorPass>("UIVantorPass"),
        Inside<UIDevAttendance>("UIAttendance"),
        Inside<UIDevBulletin>("UIBulletinBoard"),
        Inside<UIDevReview>("UIReview"),
        Inside<UIDevExpedition>("UIExpedition"),
        Inside<UIDevExpeditionInfo>("UIExpeditionInfo"),
        Over("DevMailButtons", "UIMailBox"),
        Over(nameof(DevTraitButtons), "UIBuddyDetail-traits", nameof(DevTraitSwitch)),
        new(nameof(SkillDev), () => { }) { Scene = nameof(SkillDev), Prepare = Global.ForceDev },
        new(nameof(MapDev), () => { }) { Scene = nameof(MapDev), Prepare = Global.ForceDev },
    ];

    private static void ShowEverything()
    {
        Global.IsShowCharacterInfoDev = true;
        UIDev.I!.SetActive(true);
        Press("UIDevToggleValue_MostGold");
    }

    /// <summary>
    /// The sample is named after the panel type, with the variant behind a dash: UIDevGoods with
    /// "dungeons" becomes UIDevGoods-dungeons.
    /// </summary>
    private static ScreenSample Tray<T>(string? variant = null, params string[] buttons) where T : UIDevPopupBase
    {
        string name = typeof(T).Name;
        return new(variant is null ? name : $"{name}-{variant}", CoOpen) { Prepare = Global.ForceDev, Seconds = 0.2f };

        IEnumerator<Wait> CoOpen()
        {
            // CoOpen has no yield of its own, so the overlay is switched on as soon as it is
            // called, before the returned presses begin.
            UIDev.I!.SetActive(true);
            // The toggle's name comes from the type's: UIDevGoods is opened by UIDevToggle_Goods,
            // and the extra buttons follow in their order.
            return CoPress([name.Replace("UIDev", "UIDevToggle_"), .. buttons]);
        }
    }

    /// <summary>
    /// The panel's own toggle, such as UIDevCostumeToggle, is pressed first, because the further
    /// buttons are on what it opens.
    /// </summary>
    private static ScreenSample Inside<T>(string host, params string[] buttons) where T : UIDevPopupBase =>
        Over(typeof(T).Name, host, [$"{typeof(T).Name}Toggle", .. buttons]);

    /// <summary>Another area's sample in developer mode, after presses of these buttons.</summary>
    private static ScreenSample Over(string name, string host, params string[] buttons)
    {
        return new(name, CoOpen) { Prepare = Prepare, Seconds = 0.2f };

        // Looks the host up when the sample is prepared and again when it opens, not while the
        // list is built. Single throws unless exactly one sample has that name.
        ScreenSample Host() => ScreenSample.Named(host).Single();

        void Prepare()
        {
            // Developer mode comes before the host's own preparation, which may be absent.
            Global.ForceDev();
            Host().Prepare?.Invoke();
        }

        IEnumerator<Wait> CoOpen()
        {
            // Waits for the whole opening of the host, then 0.6 seconds more, before any of its
            // buttons is sought.
            yield return Wait.For(Host().CoOpen());
            yield return Wait.RealSeconds(0.6f);
            yield return Wait.For(CoPress(buttons));
        }
    }

    private static IEnumerator<Wait> CoPress(string[] buttons)
    {
        foreach (string button in buttons)
        {
            // Needs at least one active button of that name, or the click fails.
            Press(button);
            for (int frame = 0; frame < SettlingFrames; frame++)
                yield return Wait.NextFrame;
        }
    }

    /// <summary>Of several shown buttons of that name, the one nearest to the middle of the screen.</summary>
    private static void Press(string name) => Scenes.Root.GetAllBelow<Button>().Where(button => button.IsActive && button.Name == name)
        .MinBy(button => Vector2.Distance(button.Node.Position, Camera.Center))!.Click();
}
