namespace Quorvan.Tests;

/// <summary>A new player before the game scene's interface and overlay, without a battle behind them.</summary>
public abstract class InterfaceScene : IDisposable
{
    private readonly TestPlayer player = new();

    protected InterfaceScene()
    {
        AuthoredClass.Register(typeof(InterfaceScene).Assembly);
        Scene = Host.Show("""
            Stage
              UI use=UI
            PlainPopup use=PopupFrame | PlainPopup
            OtherPopup use=PopupFrame | OtherPopup
            UIShopGachaResult use=PopupFrame | UIBase
            """);
        Finish(Front.I.CoInit(Front.eScene.Main, Scene));
    }

    protected HeadlessHost Host => player.Host;
    protected Node Scene { get; }

    public void Dispose()
    {
        player.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Finish(IEnumerator<Wait> steps)
    {
        var routine = UI.I.Run(steps);
        Host.RunUntil(() => !routine.IsRunning);
    }

    protected T Open<T>(bool withTween = true) where T : UIBase
    {
        UI.ShowPopup<T>(popup => popup.Show(withTween));
        Host.Step();
        return UI.Get<T>()!;
    }

    /// <summary>A tap near the corner of the screen, where only a popup's dim lies.</summary>
    protected void TapBackground() => Host.Tap(new Vector2(-5.2f, -7));
}

public sealed class PlainPopup : UIBase;

public sealed class OtherPopup : UIBase;
