namespace Quorvan;

/// <summary>Before a boss of the main stage, he and the hero face each other for a moment.</summary>
public sealed class UIGameBossAppear : Component
{
    [Bind] private readonly Timeline Director = null!;
    [Bind] private readonly SkeletonView HeroView = null!;
    [Bind] private readonly SkeletonView BossView = null!;
    [Bind] private readonly Image WeaponImage = null!;

    /// <summary>A boss whose face is lower above his feet than this is lifted, or the border would cut through it.</summary>
    public required float LowestFace { get; init; }

    public bool IsPlaying => Director.Node.IsActive;

    /// <summary>A figure that cannot be loaded is logged, and the show goes on without it.</summary>
    public IEnumerator<Wait> CoPlay()
    {
        var hero = HeroView.LoadCostume(UserContainer.Costume.CurrentCostumePart.Data);
        var boss = BossView.LoadBoss(GameProcess.I.BossTID);
        yield return Wait.For(hero);
        yield return Wait.For(boss);

        // Without a weapon the hero holds the plain sword that he is drawn with.
        var weapon = GameDef.GetCurrentWeaponSprite();
        WeaponImage.Sprite = weapon ?? GameDef.GetSprite("icon_gear");
        HeroView.AttachPicture("weapon", weapon);
        Director.SetActive(true);
        LiftBoss();
        Director.Play();
        yield return Wait.For(Director);
        Stop();
    }

    public void Stop() => Director.SetActive(false);

    private void LiftBoss()
    {
        var feet = BossView.Node;
        float face = BossView.BoneToWorld("face") is { } bone ? feet.WorldToLocal(bone.Translation).Y * feet.Scale.Y : LowestFace;
        feet.AnchoredPosition = new Vector2(0, MathF.Max(0, LowestFace - face));
    }
}
