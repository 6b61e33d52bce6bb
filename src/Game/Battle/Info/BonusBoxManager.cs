namespace Quorvan;

/// <summary>The bonus boxes of the main stage. So far only their live settings.</summary>
public static partial class BonusBoxManager
{
    public static BattleItemContent Content => Stage.Service<BattleItemContent>();

    public sealed class BattleItemContent : GameContent
    {
        public readonly int minStage, spawnPercentInit, spawnWave, spawnPercentInfinite, flameShoesGoldRate;

        public BattleItemContent() : base(LiveContentManager.I.Get("BonusBox"))
        {
            SetData("MinStage", out minStage, DataTable.Info.BattleItemMinStage);
            SetData("SpawnPercentInit", out spawnPercentInit, DataTable.Info.BattleItemSpawnPercentInit);
            SetData("SpawnWave", out spawnWave, DataTable.Info.BattleItemSpawnWave);
            SetData("SpawnPercentInfinite", out spawnPercentInfinite, DataTable.Info.BattleItemSpawnPercentInfinite);
            SetData("FlameShoesGoldRate", out flameShoesGoldRate, DataTable.Info.BattleItemFlameShoesGoldRate);
        }

        protected override string LogColor => "FF5678";
    }
}
