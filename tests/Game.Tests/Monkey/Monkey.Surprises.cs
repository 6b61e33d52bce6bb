namespace Quorvan.Tests;

// What happens to the program from outside, and what a few minutes of play would not bring by themselves.
public sealed partial class Monkey
{
    private void Interrupt()
    {
        switch (random.Next(12))
        {
            case 0: Restart(isKill: OneIn(2)); break;
            case 1: ResizeWindow(); break;
            case < 5: Minimise(); break;
            default: SetClock(); break;
        }
    }

    private void ResizeWindow()
    {
        Screen.Size = new Vector2(random.Next(400, 2000), random.Next(600, 2000));
        Tell($"resize to {Screen.Size}");
    }

    private void Minimise()
    {
        Tell("minimise");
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
        Tell($"set the clock to {Host.Now:s}");
    }

    private void Surprise()
    {
        if (!IsInGame || ContentObserver.I.IsTutorialRunning)
            return;

        var (name, surprise) = Pick<(string, Action)>(
        [
            ("gold", () => UserContainer.I.SetGold((UserContainer.Basic.Gold + 1000) * 100)),
            ("diamonds", () => UserContainer.I.Add(eCurrency.Dia, 5000)),
            ("an empty purse", EmptyPurse),
            ("a bonus box", ShowBonusBox),
            ("strength", () => UserContainer.I.BasicUpgrade.AddLevel(eStatus.Attack, 200)),
            ("a finished quest", () => GuideQuestObserver.I.SetCompleteForDev()),
            ("a finished quest", () => GuideQuestObserver.I.SetCompleteForDev()),
            ("the other language", () => Localizing.Choose(Pick(Localization.Locales))),
        ]);
        Tell($"surprise: {name}");
        surprise();
    }

    /// <summary>All but a little of one currency is gone, so that he meets the prices that he can only just pay, or not.</summary>
    private void EmptyPurse()
    {
        if (UI.GetCount() + UI.GetCountReserved() > 0 || Front.I.PopupRoot!.Children.Count > 0)
            return;

        var currency = Pick(UserContainer.Basic.Currencies.Keys.Append(eCurrency.Dia).Where(currency => currency != eCurrency.Gold));
        UserContainer.I.Add(currency, Pick([0, 1, 30, 600]) - UserContainer.Basic.Currencies[currency]);
    }

    private static void ShowBonusBox()
    {
        if (GameProcess.I.IsMainStage)
            UI.Game!.UIGameMainStage.ShowBonusBox();
    }
}
