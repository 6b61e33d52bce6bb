using Quorvan.Glorbrin;

namespace Quorvan;

/// <summary>Everything that passes between the main game and the mini-game. It outlives both scenes.</summary>
public sealed class GlorbrinHandler : Singleton<GlorbrinHandler>
{
    public const string SceneName = "Glorbrin";

    private const string HighestStageKey = "HighestStage";

    public Action? OnEnterGame { get; set; }
    public Action? OnEnterLobby { get; set; }
    public Action? OnClickExit { get; set; }

    /// <summary>After every press on a cannon, also an empty one.</summary>
    public Action? OnUseSlimeCannon { get; set; }

    /// <summary>A rope's end was hung on a pin.</summary>
    public Action? OnPut { get; set; }

    public Action? OnActiveRope { get; set; }

    /// <summary>With the reward for a stage's first clear.</summary>
    public Action<int>? OnEarnDia { get; set; }

    /// <summary>The diamonds that the mini-game shows; it adds its own rewards.</summary>
    public int Dia { get; set; }

    /// <summary>The main game's highest stage.</summary>
    public int Stage { get; set; }

    /// <summary>The stages from 1 to this one are cleared. It reaches the disk with the next save.</summary>
    public int HighestStage { get => Preferences.GetInt(HighestStageKey); set => Preferences.SetInt(HighestStageKey, value); }

    public Node? LobbyRoot => Process.Existing?.LobbyRoot;
    public Node? PopupRoot => Process.Existing?.PopupRoot;

    public void ShowExitButton(bool isShown) => Process.Existing?.ExitButton.SetActive(isShown);

    public Node? GetSlimeCannon() => Process.Existing?.GetSlimeCannon(SlimeType.Blue)?.Node;

    public Node? GetEmptyHole() => Process.Existing?.RopeHoles.Find(hole => !hole.ConnectedHandle.IsAlive())?.Node;

    public Node? GetNotUsedRopeHandle() => Process.Existing?.Ropes
        .SelectMany(rope => new[] { rope.FirstHandle, rope.LastHandle })
        .FirstOrDefault(handle => !handle.Combine)?.Node;

    public void DeleteSavedData() => HighestStage = 0;
}
