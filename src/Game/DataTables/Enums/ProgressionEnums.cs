namespace Quorvan;

/// <summary>What can be locked.</summary>
public enum eContentUnlock
{
    None, Intro, MinigameStart, MinigameEnd, LongPress,
    Shop = 100, Gear, Skill, Costume, SkillSlot, Fairy, FairySlot, Buddy, Dungeon, Agit, FairyBlessing, DungeonDiaSweep,
    DungeonGoldSweep, DungeonPuddingSweep, BuddyGacha, BuddyFirst, TreasureDungeon, TreasureSlot, FairyAutoMerge,
    DungeonTrialChamber, DungeonDiceSweep,
    Meditation = 201, Minigame, DailyQuest, BulletinBoard,
    NormalPass = 301, VantorPass,
    FarawayExpeditions = 401,
    ShopDailyPackage = 501, ShopEventPackage,
    TimeBoxFirst = 601, Max,
}

/// <summary>The event that opens a content or brings a product.</summary>
public enum eContentUnlockCondition
{
    None, StageClear, GuideQuestComplete, GameStart, DiscoverFairy, MeditationLevel, GachaGearLevel, GachaSkillLevel,
    GachaBuddyLevel, PassClear, DungeonDiaStage, DungeonGoldStage, DungeonPuddingStage, FirstEntry, BossKill, DungeonDiceStage,
    MinigameEnter = 100, MinigameExit, OnlyExpedition,
    GuideQuestDisplay = 200, StageClearDisplay, Max,
}

/// <summary>What a quest or a pass counts.</summary>
public enum eQuest
{
    None = 0, BasicUpgrade = 1, HighestStage = 2, MonsterKill = 3, Gacha = 4, HighestFairy = 5, FairySummon = 6, FairyMerge = 7,
    FairyUpgrade = 8, Ads = 9, DungeonClear = 10, HighestDungeon = 11, Minigame = 12, ContentUnlock = 13,
    DailyQuestCompleteAll = 14, StageClear = 15, GachaCount = 16, MinigamePlay = 17, BattleAcademy = 18, GachaGearCount = 19,
    GachaSkillCount = 20, GachaBuddyCount = 21, BossMonsterKill = 22, VantorPassLevel = 23, CostumeLevelUp = 24,
    GachaTreasureCount = 25, DroneAmmo = 26, ResearchLevel = 27, TimeBox = 28,
}

/// <summary>What a step of a lesson does.</summary>
public enum eTutorialFunction
{
    None, Story, Line, Custom, Wait, WaitForPopup, FocusOn, FocusOff, TimeScale, GuideFinger, Buddy, CharacterTab, Unlock,
    UnlockSkillSlot, ShopTab, WaitCanUseSkill, FairyTab, DropTimeBox, WaitForTimeBox, ChangeTimeBox, Max,
}

/// <summary>The side that a finger points from, or the drag that it shows.</summary>
public enum eGuideFinger { None, Down, Up, Left, Right, FairyMerge, FairyEquip, MinigameRope = 101, MinigameCannon, Max }

/// <summary>The kinds of cards on the event board.</summary>
public enum eBulletinType
{
    None = 0, Attendance = 1, FirstAttendance = 2, RepeatAttendance = 3, ComebackAttendance = 4, SpecialAttendance = 5,
    Minigame = 6, FarawayExpeditions = 7, Max,
}

/// <summary>When a card is on the event board.</summary>
public enum eBulletinConditionType
{
    None, Always, LimitPeriod, AttendanceDay, DisconnectedDay, HighestStage, ClearEvent, ContentUnlock, Max,
}

/// <summary>The kinds of mail.</summary>
public enum eMailType { None = 0, Notice = 1, Normal = 2, VantorPass = 3, Max }

/// <summary>Where a shortcut leads.</summary>
public enum eShortCut { None, CloseAll, Gacha, Dungeon, Fairy, Agit, Meditation, BattleAcademy, Lab, DungeonPuddingRush = 303 }

/// <summary>A Meditation tip comes before all others while a meditation buff is off.</summary>
public enum eDefeatTipCondition { None, Meditation }

/// <summary>The ways in which a held button repeats.</summary>
public enum eLongPressType { None, BasicUpgrade, DungeonDifficulty, Costume, FairySummon }
