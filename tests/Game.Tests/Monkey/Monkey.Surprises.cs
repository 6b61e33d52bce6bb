namespace Quorvan.Tests;

// What happens to the program from outside, and what a few minutes of play would not bring by themselves.
public sealed partial class Monkey
{
    /// <summary>An offer comes back after a month.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromDays(31), LongestDay = TimeSpan.FromHours(25);

    private static void AddToPurse(int amount)
    {
        foreach (var currency in UserContainer.Basic.Currencies.Keys.Where(currency => currency != eCurrency.Gold).ToList())
            UserContainer.I.Add(currency, amount);
    }

    private void Interrupt()
    {
        switch (random.Next(12))
        {
            case 0: Restart(isKill: OneIn(2)); break;
            case 1: ResizeWindow(); break;
            case 2: SwitchNetwork(); break;
            case < 6: Minimise(); break;
            default: SetClock(); break;
        }
    }

    private void ResizeWindow()
    {
        Screen.Size = new Vector2(random.Next(400, 2000), random.Next(600, 2000));
        LogMove($"resize to {Screen.Size}");
    }

    private void SwitchNetwork()
    {
        Host.Device.IsNetworkReachable ^= true;
        LogMove($"network {Host.Device.IsNetworkReachable}");
    }

    private void Minimise()
    {
        LogMove("minimise");
        Host.Stage.SetFocus(false);
        if (OneIn(2))
            SetClock();
        Host.Stage.SetFocus(true);
    }

    /// <summary>Back, or on: to just before the daily reset, or over resets and the ends of offers, events and seasons.</summary>
    private void SetClock()
    {
        var nextReset = UserContainer.I.HasRecords ? UserContainer.Basic.NextResetTime : Host.Now;
        Host.Now = random.Next(40) switch
        {
            0 => Host.Now.AddYears(Pick([-3, 1, 25])),
            < 8 => Host.Now.AddHours(-Pick([0.1, 5, 30, 900])),
            < 18 => nextReset.AddSeconds(-random.Next(10)),
            _ => Host.Now.AddHours(Pick([0.1, 1, 5, 24, 24, 24 * 7, 24 * 31])),
        };
        LogMove($"set the clock to {Host.Now:s}");
        Host.Step();
        if (IsInGame && UserContainer.I.IsLoaded)
            CheckWaits();
    }

    /// <summary>Wherever the clock has been, a new day comes within a day, and nothing takes longer than the longest rule.</summary>
    private void CheckWaits()
    {
        var late = Waits.Read().Where(wait => wait.Value > (wait.Key == "Basic.NextResetTime" ? LongestDay : LongestWait)).ToList();
        Expect(late is [], () => $"He waits too long for {string.Join(' ', late)}.");
    }

    private void Surprise()
    {
        if (!IsInGame || ContentObserver.I.IsTutorialRunning)
            return;

        var (name, surprise) = Pick<(string, Action)>(
        [
            ("gold", () => UserContainer.I.SetGold((UserContainer.Basic.Gold + 1000) * 100)),
            ("diamonds", () => UserContainer.I.Add(eCurrency.Dia, 5000)),
            ("some of everything", () => AddToPurse(50)),
            ("a bonus box", ShowBonusBox),
            ("strength", () => UserContainer.I.BasicUpgrade.AddLevel(eStatus.Attack, 200)),
            ("a finished quest", () => GuideQuestObserver.I.SetCompleteForDev()),
            ("a finished quest", () => GuideQuestObserver.I.SetCompleteForDev()),
            ("the other language", () => Localizing.Choose(Pick(Localization.Locales))),
        ]);
        LogMove($"surprise: {name}");
        surprise();
    }

    /// <summary>If he has just paid for something, he keeps enough for one more of it: a double tap must not buy two.</summary>
    private void LeaveOnePrice(Dictionary<eCurrency, int> before)
    {
        if (!IsInGame || Front.I.PopupRoot!.Children.Count > 0)
            return;

        foreach (var (currency, had) in before)
        {
            int has = UserContainer.Basic.Currencies[currency];
            int price = had - has;
            if (price <= 0)
                continue;

            LogMove($"keeps {price} {currency}");
            UserContainer.I.Add(currency, price - has);
        }
    }

    private static void ShowBonusBox()
    {
        if (GameProcess.I.IsMainStage)
            UI.Game!.UIGameMainStage.ShowBonusBox();
    }
}
