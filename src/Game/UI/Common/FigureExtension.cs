namespace Quorvan;

/// <summary>Puts the figures of the battle on a screen.</summary>
public static class FigureExtension
{
    public static AssetRequest LoadBoss(this SkeletonView view, int monsterTID, Action? onLoaded = null) =>
        Load(view, DataTable.I.GetMonsterData(monsterTID)!.BossSkeletonName, onLoaded);

    public static AssetRequest LoadCostume(this SkeletonView view, CostumeData costume) =>
        Load(view, costume.SkeletonName + SkeletonData.KeyEnding, onLoaded: null);

    /// <summary>The hero in the costume that he wears, and without a weapon.</summary>
    public static AssetRequest LoadRestingHero(this SkeletonView view)
    {
        view.AttachPicture("weapon", GameDef.GetSprite("empty_hand"));
        return view.LoadCostume(UserContainer.Costume.CurrentCostumePart.Data);
    }

    private static AssetRequest Load(SkeletonView view, string key, Action? onLoaded) => Assets.Load<SkeletonData>(key, data =>
    {
        view.Data = data;
        onLoaded?.Invoke();
    }, view.Node);
}
