namespace Quorvan;

/// <summary>What the player pays with. Saves hold these numbers.</summary>
public enum eCurrency
{
    None = -1, Gold, Dia, Dice, VantorPudding, BluePudding, GachaGear, GachaSkill, GachaBuddy, DungeonKey_DiaWanted,
    DungeonKey_GoldCave, DungeonKey_PuddingRush, FairyDew, SuperFenwix, FairyJewel, FarawayExpeditionsTicket, RainbowStone,
    DungeonKey_DiceRage, Max,
}

/// <summary>Rarity.</summary>
public enum eGrade { None, Uncommon, Rare, Epic, Legendary, Mythical, Immortal, Transcendent, Max }

/// <summary>The kinds of things that are collected.</summary>
public enum eCategory { None = -1, Gear, Skill, Buddy, Costume, Treasure, TimeBox, Max }

/// <summary>What an item grants.</summary>
public enum eReward { None = -1, Currency = 100, Moonlight, Costume = 201, Gear, Skill, Buddy, Fairy, TimeBox, BattleItem = 301 }

/// <summary>The slots for gear.</summary>
public enum eGear { Weapon, Body, Head, Max }

/// <summary>The animals that a buddy takes after.</summary>
public enum eBuddyType { None, Pig, Hamster, Pigeon, Penguin, Alpaca, Rabbit, Shark, Lion, Max }

/// <summary>How a costume is won.</summary>
public enum eCostumeGain { None, Cash, Dia, Ads, HighestStage, SeasonPass = 100, NewbieCheck }

/// <summary>The upgrades of the fairy farm.</summary>
public enum eFairyUpgrade { None, Pedigree, Skate, Moonlight, Summon, Food, Evolution, NewFamily, Magnet, Max }

/// <summary>What a bucket on the fairy farm gives.</summary>
public enum eFairyBucket { None, Summon, Moonlight, Max }

/// <summary>The kinds of time boxes.</summary>
public enum eTimeBoxGrade { None, Normal, Lucky, Magic, Mystic, Fairy, Max }

/// <summary>What a time box holds.</summary>
public enum eTimeBoxItem
{
    None, Item, IdleRewardGold, IdleRewardFairyJewel, IdleRewardBluePudding, IdleRewardVantorPudding, RandomUncommonGear,
    RandomUncommonSkill, RandomUncommonBuddy, RandomRareGear, RandomRareSkill, RandomRareBuddy, RandomEpicGear, RandomEpicSkill,
    RandomEpicBuddy, FairyMergeReward,
}
