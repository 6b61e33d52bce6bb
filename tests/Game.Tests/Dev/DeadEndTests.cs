/*
 * Breaks a running game on purpose and checks that the tools playing it notice. `StuckWatch` looks
 * on after each step and must throw a `TimeoutException` that starts with the name of the fault;
 * `Hand` must clear ordinary obstacles but give up on one it cannot close.
 */
namespace Quorvan.Tests;

/// <summary>A simulation is worth something only if it notices a game that has come to a halt.</summary>
public sealed class DeadEndTests : IDisposable
{
    private readonly GameScene game = GameScene.Advanced();

    public static TheoryData<string> Faults => [.. Halts.Keys];

    /// <summary>
    /// The keys double as the expected start of the message. Listing them needs no running game,
    /// because the singletons are touched only when an action is called.
    /// </summary>
    private static Dictionary<string, Action> Halts => new()
    {
        ["The touch lock stays"] = () => Front.I.SetTouchLock(true),
        ["The battle stays paused"] = () => GameProcess.I.SetTimeMute(true),
        ["The popup stays"] = () => Popup.I.ShowOKNonClosable("popup_event_end", null),
        ["The lesson does not end"] = () => ContentObserver.I.PlayTutorial(90001),
        ["No monster comes or goes"] = () => GameProcess.I.SetActive(false),
    };

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(Faults))]
    public void What_stays_too_long_is_named(string fault)
    {
        game.Host.Stepped += new StuckWatch().Watch;
        Halts[fault]();

        Assert.StartsWith(fault, Assert.Throws<TimeoutException>(() => game.Host.Run(310)).Message);
    }

    [Fact]
    public void The_hand_closes_a_tab_and_a_popup_to_reach_a_button_but_gives_up_before_a_cover_that_it_cannot_remove()
    {
        var hand = new Hand(game.Host);
        var mail = game.Host.Find("MailBoxButton");
        hand.Tap(UI.GameTab!.GetTab(UIGameTab.eTab.Fairy));
        // Leaves both a tab and a popup open, so the tap on the mail button has two things to
        // close.
        Assert.NotNull(hand.Open<UIFairyUpgrade>(Hand.Find(FairyFarm.I.UIFairy!.Node, "UpgradeButton")));

        Assert.NotNull(hand.Open<UIMailBox>(mail));

        new Node("Cover", UI.I.TutorialRoot) { Size = new Vector2(9000) }.Add<Blocker>();
        Assert.Contains("Cover", Assert.Throws<TimeoutException>(() => hand.Tap(mail)).Message);
    }
}
