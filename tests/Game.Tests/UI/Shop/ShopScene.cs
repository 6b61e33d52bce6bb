namespace Quorvan.Tests;

/// <summary>The advanced player in the game scene, with the battle paused so that nothing but the test changes what he owns.</summary>
public sealed class ShopScene : IDisposable
{
    private readonly GameScene game;

    /// <param name="tables">Changes the tables of every start.</param>
    public ShopScene(Func<TestTables, TestTables>? tables = null)
    {
        game = GameScene.Advanced(prepareStage: () => tables?.Invoke(new TestTables()).Use());
        Pause();
    }

    public static Dictionary<eCurrency, int> Wallet => UserContainer.Basic.Currencies;
    public static UserShopData Shop => UserContainer.Shop;

    public HeadlessHost Host => game.Host;

    public static ShopData Row(int tid) => DataTable.I.GetShopData(tid)!;

    /// <summary>The path of a product's cell.</summary>
    public static string Cell(int tid) => Row(tid).Kind == eShopProduct.Dia ? $"UIGridCellShopDia_{tid}" : $"{Row(tid).PrefabName}_{tid}";

    public void OpenShop(UIShop.eTab tab = UIShop.eTab.Normal)
    {
        if (!Host.IsShown("UIShop"))
            Tap("Tabs/Shop");
        Tap($"UIShop/{tab}Tab");
    }

    /// <summary>Taps as a patient player does: he waits for the thing and for popups to settle, and scrolls to it.</summary>
    public void Tap(string path)
    {
        Host.RunUntil(() => Host.IsShown(path));
        var target = Host.Find(path);
        if (target.GetAbove<ScrollView>() is { } list && list.Node.Get<RecyclingList>() is null)
            list.ScrollTo(target, 0.1f);
        Host.Run(0.4f);
        Host.Tap(target);
        Host.Step(3);
    }

    public void CloseRewards()
    {
        Tap("UIItemReward/OkButton");
        Host.RunUntil(() => !Host.IsShown("UIItemReward"));
    }

    /// <summary>Moves the device's clock and lets the game notice.</summary>
    public void Skip(TimeSpan time)
    {
        Host.Now += time;
        Host.Run(1.1f);
    }

    /// <summary>Ends the program without a save, and enters the game again.</summary>
    public void Kill(TimeSpan away = default)
    {
        game.Player.Kill(away);
        GameEntryScheduler.I.IsPaused = true;
        game.Open();
        Pause();
    }

    /// <summary>Enters the game again as if the program had been killed after this save.</summary>
    public void StartFrom(Dictionary<string, string> save)
    {
        game.Player.Store.Write(save, forgetsEarlier: true);
        Kill();
    }

    public void Dispose() => game.Dispose();

    private static void Pause() => GameProcess.I.SetTimeMute(true);
}
