namespace Quorvan;

/// <summary>The result of a dungeon, which is paid already. It has no layout yet, so asking for it leaves the dungeon at once.</summary>
public sealed class UIDungeonReward : UIBase
{
    public static void Open(RewardInfo rewardInfo, bool isVictory, eBattleContent type, bool isLuckyDrop) =>
        GameProcess.I.EscapeDungeon(isRunaway: false);
}
