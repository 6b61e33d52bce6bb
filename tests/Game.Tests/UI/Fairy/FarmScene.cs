namespace Quorvan.Tests;

/// <summary>The advanced player on his farm, with the battle paused and the fairies standing still.</summary>
public sealed class FarmScene : IDisposable
{
    private readonly GameScene scene;

    /// <param name="discovered">His highest fairy so far; at least the highest on the field.</param>
    public FarmScene(int[] levels, int discovered = 0, Action? prepare = null)
    {
        scene = GameScene.Advanced(() =>
        {
            Save.FieldTIDs = [.. levels];
            Save.DiscoveredFairyLevel = Math.Max(discovered, Save.GetHighestFairyTid());
            FairyFarm.StrengthenHero();
            SetLevel(eFairyUpgrade.Pedigree, 5);
            prepare?.Invoke();
        });
        Settle();
        OpenTab();
    }

    public static FairyFarm Farm => FairyFarm.I;
    public static FairyController Field => Farm.Controller!;
    public static UserFairyData Save => UserContainer.Fairy;
    public static int[] Saved => [.. Save.FieldTIDs.Order()];
    public static int[] Standing => [.. Field.Fairies.Select(fairy => fairy.Level).Order()];
    public static int Dew => UserContainer.Basic.Currencies[eCurrency.FairyDew];

    public HeadlessHost Host => scene.Host;

    public static FairyUpgradeDisplayData Upgrade(eFairyUpgrade kind) => DataTable.I.GetFairyUpgradeDisplayData(kind)!;

    public static void SetLevel(eFairyUpgrade kind, int level) => Farm.SetLevel(Upgrade(kind), level);

    public static void Bless(double days) => UserContainer.Shop.ActiveItemEffect(eItemEffect.FairyBlessing, days);

    public static FairyObject Fairy(int level, int index = 0) => Field.Fairies.Where(fairy => fairy.Level == level).ElementAt(index);

    public static void CloseTab() => UI.GameTab!.SelectTab(UIGameTab.eTab.None);

    public void OpenTab()
    {
        UI.GameTab!.SelectTab(UIGameTab.eTab.Fairy);
        Host.Step();
    }

    public void Drop(FairyObject fairy, Vector2 worldPoint)
    {
        Host.Press(fairy.Node.Position);
        Host.Move(worldPoint);
        Host.Release();
    }

    public void Drop(FairyObject fairy, FairyObject on) => Drop(fairy, on.Node.Position);

    /// <summary>Taps when the thing is there and its popup has settled, and waits for what the tap closes.</summary>
    public void Tap(string path)
    {
        Host.RunUntil(() => Host.IsShown(path));
        Host.Run(0.4f);
        Host.Tap(path);
        Host.Run(0.4f);
    }

    /// <summary>Starts the program again with what it last saved.</summary>
    public void Kill()
    {
        scene.Player.Kill();
        GameEntryScheduler.I.IsPaused = true;
        scene.Open();
        Settle();
    }

    public void Dispose() => scene.Dispose();

    private static void Settle()
    {
        GameProcess.I.SetTimeMute(true);
        Farm.MovableFairy = false;
    }
}
