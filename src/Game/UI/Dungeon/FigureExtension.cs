namespace Quorvan;

/// <summary>Puts the figures of the battle on a screen.</summary>
public static class FigureExtension
{
    public static void LoadBoss(this SkeletonView view, DungeonWaveData wave, Action? onLoaded = null) =>
        Load(view, DataTable.I.GetMonsterData(wave.BossMonsterTID)!.BossSkeletonName, onLoaded);

    /// <summary>The hero in the costume that he wears, and without a weapon.</summary>
    public static AssetRequest LoadRestingHero(this SkeletonView view)
    {
        view.Hold("weapon", GameDef.GetSprite("empty_hand"));
        return Load(view, UserContainer.Costume.CurrentCostumePart.Data.SkeletonName + SkeletonData.KeyEnding, onLoaded: null);
    }

    private static AssetRequest Load(SkeletonView view, string key, Action? onLoaded) => Assets.Load<SkeletonData>(key, data =>
    {
        view.Data = data;
        onLoaded?.Invoke();
    }, view.Node);
}
