namespace Quorvan;

/// <summary>Before a boss of the main stage, he and the hero face each other for a moment.</summary>
public sealed class UIGameBossAppear : Component
{
    [Bind] private readonly Timeline Director = null!;
    [Bind] private readonly SkeletonView HeroView = null!, BossView = null!;
    [Bind] private readonly Image WeaponImage = null!;

    /// <summary>A figure that cannot be loaded is logged, and the show goes on without it.</summary>
    public IEnumerator<Wait> CoPlay()
    {
        string costume = DataTable.I.GetCostumeData(UserContainer.Costume.CurrentCostume)!.SkeletonName + SkeletonData.KeyEnding;
        var hero = Assets.Load<SkeletonData>(costume, data => HeroView.Data = data, Node);
        var boss = Assets.Load<SkeletonData>(
            DataTable.I.GetMonsterData(GameProcess.I.BossTID)!.BossSkeletonName, data => BossView.Data = data, Node);
        yield return Wait.For(hero);
        yield return Wait.For(boss);

        // Without a weapon the hero holds the plain sword that he is drawn with.
        var weapon = GameDef.GetCurrentWeaponSprite();
        WeaponImage.Sprite = weapon ?? GameDef.GetSprite("icon_gear");
        HeroView.Hold("weapon", weapon);
        Director.SetActive(true);
        Director.Play();
        yield return Wait.For(Director);
        Stop();
    }

    public void Stop() => Director.SetActive(false);
}
