namespace Quorvan;

// The names by which tutorials and guide fingers reach into the interface.
public sealed partial class UI
{
    /// <summary>The node of an anchor, or the one at a path below it. What is not there is logged.</summary>
    public static Node? Get(string uiName, string? path = null)
    {
        var anchor = Existing?.Anchor(uiName);
        var found = string.IsNullOrEmpty(path) ? anchor : anchor?.Find(path);
        if (found is null)
            FenwixLog.LogError($"[UI] Not found {(anchor is null ? uiName : path)}");
        return found;
    }

    private Node? Anchor(string name) => name switch
    {
        "PopupRoot" => PopupRoot,
        "UIGame" or "UIGuideQuest" or "UIGameTab" or "UIAgit" or "UIDungeon" or "UIShop" => Screen(name),
        "Right" or "DroneCharger" or "UITimeBoxInventoryRoot" or "UIGameSkill" or "UIGameBasicUpgrade" => Game?.Node.FindBelow(name),
        "UIGear" or "UISkill" or "UICostume" => Screen("UICharacter")?.FindBelow(name),
        "UIGearDetail" or "UISkillDetail" or "UITrialChamber" => UIs.GetValueOrDefault(name)?.Node,
        "FairyFarm" => Scenes.Root.FindBelow("UIFairy"),
        "Minigame" => Scenes.Root.FindBelow("MinigamePopupRoot"),
        "MinigameLobby" => Scenes.Root.FindBelow("MinigameLobbyRoot"),
        _ => null,
    };
}
