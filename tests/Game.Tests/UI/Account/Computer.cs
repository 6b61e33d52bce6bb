namespace Quorvan.Tests;

/// <summary>One player's computer with a shared cloud folder. Only one runs at a time; its save outlasts its runs.</summary>
public sealed class Computer(string cloudFolder) : IDisposable
{
    public const string Passphrase = "wick and wax";

    private GameRun? run;

    /// <summary>Another one counts from the next start on.</summary>
    public string CloudFolder { get; set; } = cloudFolder;

    public MemoryStore Store { get; } = new();
    public FaultyCloud Cloud { get; private set; } = null!;
    public GameRun Game => run!;
    public HeadlessHost Host => Game.Host;

    /// <param name="hour">Of the day on which all of it happens.</param>
    public void Start(int hour, Action? prepare = null)
    {
        run = new GameRun(() =>
        {
            Preferences.Use(Store);
            Cloud = new FaultyCloud(CloudFolder);
            prepare?.Invoke();
        });
        Host.Now = HeadlessHost.DefaultStart.Date.AddHours(hour);
    }

    /// <summary>Starts, and enters the game as far as nothing is asked.</summary>
    public void Play(int hour)
    {
        Start(hour);
        Game.EnterGame();
    }

    public void Quit()
    {
        Host.Stage.Quit();
        Dispose();
    }

    /// <summary>Whatever has opened by itself on the way into the game is taken away first.</summary>
    public void TapInSettings(string button)
    {
        Host.Run(1);
        UI.I.CloseUIs();
        UI.ShowPopup<UISettings>();
        Game.Tap(button);
    }

    public void Identify(string name, bool isNew)
    {
        Host.RunUntil(() => Host.IsShown("NameField"));
        Host.Run(0.4f);
        Host.Type("NameField", name);
        Host.Type("PassphraseField", Passphrase);
        Host.Tap("UIIdentityChooser/OkButton");
        if (!isNew)
            return;

        Host.RunUntil(() => Host.IsShown("RepeatField"));
        Host.Type("RepeatField", Passphrase);
        Host.PressKey(Key.Return);
    }

    public void Choose(string side)
    {
        Game.Tap(side);
        Game.Tap("UIAccountSelectData/OkButton");
    }

    /// <summary>Waits for the message with this key, and answers it.</summary>
    public void Acknowledge(string key)
    {
        Host.RunUntil(() => Host.IsShown("UIPopup/MessageText"));
        Assert.StartsWith(Localizing.Get(key).Split('\n')[0], Host.Read("UIPopup/MessageText"));
        Game.Tap("UIPopup/OkButton");
    }

    /// <summary>The message of a finished link leads through the title into the game again.</summary>
    public void FinishLink()
    {
        Acknowledge("popup_account_0001");
        Game.WaitForScene("Title");
        Game.WaitForScene("Game");
    }

    public void Dispose()
    {
        run?.Dispose();
        run = null;
    }
}
