namespace Quorvan;

/// <summary>
/// The screens that the game already asks for but that have no layout yet. Asking for one ends at once and quietly,
/// whereas any other unknown key is an error. A screen leaves this list on the day it is built.
/// </summary>
public static class UnbuiltScreens
{
    public static IReadOnlySet<string> Keys { get; } = new HashSet<string>
    {
        "UIAgit", "UIBattleAcademy", "UICharacter", "UIDungeon", "UIShop", "UIGuideQuest",
        "UIDefeatTip", "UIReturnToStage", "UIReview", "UINotice", "UIPopupSleepMode",
        "UIDungeonEnter", "UIDungeonReward", "UINewDungeon", "UITrialChamber", "UIExpedition", "UIMeditation",
        "UILabolatoryReserachComplete",
        "UIOpenFairyUpgrade", "UIOpenFairyAutoMerge", "UIOpenMeditation", "UIOpenMinigame",
        "UIItemLevelUp", "UIItemLevelMax", "UIItemLevelFuse", "UINewCostume", "UINewSkillSlot", "UIAccountChangeData",
        "UIMailBox", "UIDailyQuest", "UIBulletinBoard", "UIPopupItemCollection", "UINormalPass", "UIVantorPass",
    };

    public static bool Has(string key) => Keys.Contains(key) && !Assets.Exists(key);
}
