using Quorvan.Glorbrin;

namespace Quorvan.Tests;

/// <summary>The mini-game's scene alone, with nobody listening to its callbacks.</summary>
public sealed class MinigameScene : IDisposable
{
    public const string BlueHouse = """{"ID": "SlimeHouse", "SlimeType": "Blue", "FullSlimeCount": 1, "Position": [4, 6]}""";

    private readonly TestPlayer player = new();

    public MinigameScene(int highestStage = 19, Action? prepare = null)
    {
        GlorbrinHandler.I.HighestStage = highestStage;
        prepare?.Invoke();
        Scenes.Load(GlorbrinHandler.SceneName);
        Host.RunUntil(() => Process.Existing is { GameState: not GameState.None });
    }

    public static Process Game => Process.I;

    public HeadlessHost Host => player.Host;

    /// <summary>Drags the rope's ends onto two pins; an end that hangs there already stays.</summary>
    public static void Hang(HeadlessHost host, Rope rope, RopeHole first, RopeHole last)
    {
        foreach (var (handle, pin) in new[] { (rope.FirstHandle, first), (rope.LastHandle, last) })
        {
            if (handle.RestPosition != pin.Node.Position)
                Drag(host, handle.Node.Position, pin.Node.Position + new Vector2(0.3f, -0.2f));
        }
    }

    public static void Drag(HeadlessHost host, Vector2 from, Vector2 to)
    {
        host.Press(from);
        host.Move(to);
        host.Release();
    }

    /// <summary>Puts a slime into the air as if it had been fired.</summary>
    public static Slime Launch(SlimeType type, Vector2 position, Vector2 velocity = default)
    {
        var slime = Game.CreateObject<Slime>(nameof(Slime))!;
        slime.SlimeType = type;
        slime.Init();
        slime.Node.Position = position;
        slime.Rigid.Velocity = velocity;
        return slime;
    }

    /// <summary>Starts a stage of these objects in place of the first, and waits until its ropes have risen.</summary>
    public void Start(string objects, int ropes = 0, int money = 0, string items = "")
    {
        string text = $$"""{"Money": {{money}}, "Items": [{{items}}], "Objects": [{{objects}}], "StartWithRope": {{ropes}}}""";
        ResourceManager.I.Stages = [new StageAsset("Stage_1", text)];
        Game.StartStage(1);
        Host.Run(0.7f);
    }

    public void Dispose() => player.Dispose();
}
