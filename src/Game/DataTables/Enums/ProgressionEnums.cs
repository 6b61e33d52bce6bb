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
    None, BasicUpgrade, HighestStage, MonsterKill, Gacha, HighestFairy, FairySummon, FairyMerge, FairyUpgrade, Ads, DungeonClear,
    HighestDungeon, Minigame, ContentUnlock, DailyQuestCompleteAll, StageClear, GachaCount, MinigamePlay, BattleAcademy,
    GachaGearCount, GachaSkillCount, GachaBuddyCount, BossMonsterKill, VantorPassLevel, CostumeLevelUp, GachaTreasureCount,
    DroneAmmo, ResearchLevel, TimeBox,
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
    None, Attendance, FirstAttendance, RepeatAttendance, ComebackAttendance, SpecialAttendance, Minigame, FarawayExpeditions, Max,
}

/// <summary>When a card is on the event board.</summary>
public enum eBulletinConditionType
{
    None, Always, LimitPeriod, AttendanceDay, DisconnectedDay, HighestStage, ClearEvent, ContentUnlock, Max,
}

/// <summary>The kinds of mail.</summary>
public enum eMailType { None, Notice, Normal, VantorPass, Max }

/// <summary>Where a shortcut leads.</summary>
public enum eShortCut { None, CloseAll, Gacha, Dungeon, Fairy, Agit, Meditation, BattleAcademy, Lab, DungeonPuddingRush = 303 }

/// <summary>A Meditation tip comes before all others while a meditation buff is off.</summary>
public enum eDefeatTipCondition { None, Meditation }

/// <summary>The ways in which a held button repeats.</summary>
public enum eLongPressType { None, BasicUpgrade, DungeonDifficulty, Costume, FairySummon }
