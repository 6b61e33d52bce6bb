using eTab = Quorvan.UICharacter.eTab;

namespace Quorvan.Tests;

/// <summary>The advanced player with the battle paused, so that only his taps change anything.</summary>
public abstract class CharacterTabScene : IDisposable
{
    private GameScene? scene;

    protected static UserContainer User => UserContainer.I;

    protected GameScene Scene => scene ?? throw new InvalidOperationException("The test has not opened the game.");
    protected HeadlessHost Host => Scene.Host;

    /// <summary>The words of the newest toast.</summary>
    protected static string? Said => Scenes.Only<UIToast>()?.Node.GetBelow<Text>()!.Content;

    protected static int PowerBanners => Scenes.Root.GetAllBelow<UIToastCombatPower>().Count;

    public void Dispose()
    {
        scene?.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static void SetBalance(eCurrency currency, int amount) => User.Add(currency, amount - BalanceOf(currency));

    protected static int BalanceOf(eCurrency currency) => UserContainer.Basic.Currencies[currency];

    /// <param name="prepare">Changes the player before the scene loads.</param>
    protected void Begin(Action? prepare = null)
    {
        scene = GameScene.Advanced(prepare);
        GameProcess.I.SetTimeMute(true);
    }

    protected void Open(eTab page, Action? prepare = null)
    {
        Begin(prepare);
        Tap("UIGameTab/Character");
        Turn(page);
    }

    protected void Turn(eTab page) => Tap(UI.I.UICharacter!.Node.Find($"Tabs/{page}")!);

    /// <summary>Taps, and waits until what that opens or closes has settled.</summary>
    protected void Tap(string path) => Tap(Host.Find(path));

    protected void Tap(Node node)
    {
        Host.Tap(node);
        Host.Run(0.5f);
    }

    protected void Restart(TimeSpan away = default)
    {
        Scene.Player.Restart(away);
        GameEntryScheduler.I.IsPaused = true;
        Scene.Open();
    }

    protected eCurrency[] ShownCurrencies() =>
        [.. UI.I.UICurrency!.Node.GetAllBelow<UIGridCellCurrency>().Where(cell => cell.IsActive).Select(cell => cell.Currency)];
}
