namespace Quorvan;

/// <summary>What the player pays with. Saves hold these numbers.</summary>
public enum eCurrency
{
    None = -1, Gold = 0, Dia = 1, Dice = 2, VantorPudding = 3, BluePudding = 4, GachaGear = 5, GachaSkill = 6, GachaBuddy = 7,
    DungeonKey_DiaWanted = 8, DungeonKey_GoldCave = 9, DungeonKey_PuddingRush = 10, FairyDew = 11, SuperFenwix = 12,
    FairyJewel = 13, FarawayExpeditionsTicket = 14, RainbowStone = 15, DungeonKey_DiceRage = 16, Max,
}

/// <summary>Rarity.</summary>
public enum eGrade { None, Uncommon, Rare, Epic, Legendary, Mythical, Immortal, Transcendent, Max }

/// <summary>The kinds of things that are collected.</summary>
public enum eCategory { None = -1, Gear = 0, Skill = 1, Buddy = 2, Costume = 3, Treasure = 4, TimeBox = 5, Max }

/// <summary>What an item grants.</summary>
public enum eReward
{
    None = -1, Currency = 100, Moonlight = 101, Costume = 201, Gear = 202, Skill = 203, Buddy = 204, Fairy = 205, TimeBox = 206,
    BattleItem = 301,
}

/// <summary>The slots for gear.</summary>
public enum eGear { Weapon = 0, Body = 1, Head = 2, Max }

/// <summary>The animals that a buddy takes after.</summary>
public enum eBuddyType { None, Pig, Hamster, Pigeon, Penguin, Alpaca, Rabbit, Shark, Lion, Max }

/// <summary>How a costume is won.</summary>
public enum eCostumeGain { None, Cash, Dia, Ads, HighestStage, SeasonPass = 100, NewbieCheck }

/// <summary>The upgrades of the fairy farm.</summary>
public enum eFairyUpgrade { None, Pedigree, Skate, Moonlight, Summon, Food, Evolution, NewFamily, Magnet, Max }

/// <summary>What a bucket on the fairy farm gives.</summary>
public enum eFairyBucket { None = 0, Summon = 1, Moonlight = 2, Max }

/// <summary>The kinds of time boxes.</summary>
public enum eTimeBoxGrade { None = 0, Normal = 1, Lucky = 2, Magic = 3, Mystic = 4, Fairy = 5, Max }

/// <summary>What a time box holds.</summary>
public enum eTimeBoxItem
{
    None, Item, IdleRewardGold, IdleRewardFairyJewel, IdleRewardBluePudding, IdleRewardVantorPudding, RandomUncommonGear,
    RandomUncommonSkill, RandomUncommonBuddy, RandomRareGear, RandomRareSkill, RandomRareBuddy, RandomEpicGear, RandomEpicSkill,
    RandomEpicBuddy, FairyMergeReward,
}
