namespace Quorvan;

// The names by which tutorials and guide fingers reach into the interface.
public sealed partial class UI
{
    private static readonly (string[] Names, Func<string, Node?> Find)[] Anchors =
    [
        (["PopupRoot"], _ => Existing?.PopupRoot),
        (["UIGame", "UIGuideQuest", "UIGameTab", "UIAgit", "UIDungeon", "UIShop"], name => Existing?.Screen(name)),
        (["Right", "DroneCharger", "UITimeBoxInventoryRoot", "UIGameSkill", "UIGameBasicUpgrade"], name => Game?.Node.FindBelow(name)),
        (["UIGear", "UISkill", "UICostume"], name => Existing?.UICharacter?.Node.FindBelow(name)),
        (["UIGearDetail", "UISkillDetail", "UITrialChamber"], name => Existing?.UIs.GetValueOrDefault(name)?.Node),
        (["FairyFarm"], _ => FairyFarm.I.UIFairy?.Node),
        (["Minigame"], _ => ContentObserver.I.MinigamePopupRoot),
        (["MinigameLobby"], _ => ContentObserver.I.MinigameLobbyRoot),
    ];

    public static IEnumerable<string> AnchorNames => Anchors.SelectMany(anchor => anchor.Names);

    /// <summary>The node of an anchor, or the one at a path below it. What is not there is logged.</summary>
    public static Node? Get(string uiName, string? path = null)
    {
        var anchor = Array.Find(Anchors, anchor => anchor.Names.Contains(uiName)).Find?.Invoke(uiName);
        var found = string.IsNullOrEmpty(path) ? anchor : anchor?.Find(path);
        if (found is null)
            FenwixLog.LogError($"[UI] Not found {(anchor is null ? uiName : path)}");
        return found;
    }
}
