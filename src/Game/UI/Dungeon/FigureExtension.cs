namespace Quorvan;

/// <summary>Puts the figures of the battle on a screen.</summary>
public static class FigureExtension
{
    public static void LoadBoss(this SkeletonView view, DungeonWaveData wave, Action? onLoaded = null) =>
        Load(view, DataTable.I.GetMonsterData(wave.BossMonsterTID)!.BossSkeletonName, onLoaded);

    /// <summary>The hero in the costume that he wears, and without a weapon.</summary>
    public static void LoadRestingHero(this SkeletonView view, Action? onLoaded = null)
    {
        view.Hold("weapon", GameDef.GetSprite("empty_hand"));
        Load(view, DataTable.I.GetCostumeData(UserContainer.Costume.CurrentCostume)!.SkeletonName + SkeletonData.KeyEnding, onLoaded);
    }

    private static void Load(SkeletonView view, string key, Action? onLoaded) => Assets.Load<SkeletonData>(key, data =>
    {
        view.Data = data;
        onLoaded?.Invoke();
    }, view.Node);
}
