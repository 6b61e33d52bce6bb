namespace Quorvan;

// The figure: its skin, faces, flinch, entrance and the hero's costume.
public sealed partial class Character
{
    // The animation tracks; a higher one plays over those below.
    public const int SKELETON_LAYER_DEFAULT = 0;
    public const int SKELETON_LAYER_ACT = 1;
    public const int SKELETON_LAYER_FACE = 2;
    public const int SKELETON_LAYER_DAMAGE = 3;
    public const int SKELETON_LAYER_COSTUME = 4;

    private const string DefaultFace = "face_normal_1", CostumeIdle = "costume_idle";

    [Bind(From.Below)] private readonly Particles? AppearEffect = null;

    [Bind(From.Below)] public SkeletonView Anim { get; private set; } = null!;

    public void SetDefaultFace() => SetFace(DefaultFace);

    public void SetFeverFace() => SetFace("face_special_2");

    public void SetRandomFace() => SetFace(Chance.Pick(GameDef.FaceNames));

    /// <summary>Changes the hero's figure, and gives him the costume's own skill after its starting delay.</summary>
    public void SetCostume(int costumeTID)
    {
        var costume = DataTable.I.GetCostumeData(costumeTID)!;
        CostumeSkill = new Skill(this, costume.ActiveSkillTID);
        CostumeSkill.Reset(isHalfDelay: true);

        Anim.Data = SkeletonData.Parse(costume.SkeletonName + "_SkeletonData");
        SetSkeletonEvent();
        FitAnchorsToFigure();
        foreach (var follower in (ReadOnlySpan<BoneFollower?>)[SubTrigger1, SubTrigger2])
            follower?.SetActive(Anim.Data.HasBone(follower.Bone));
        SetIdle();
    }

    /// <param name="delay">Seconds until a skill's overlay gives way to the idle one again.</param>
    public void SetCostumeAnim(bool isSkill, float delay = 0)
    {
        if (!Anim.HasAnimation(CostumeIdle))
            return;

        Anim.Play(SKELETON_LAYER_COSTUME, isSkill ? "costume_skill" : CostumeIdle, loop: true);
        if (isSkill)
            Anim.Queue(SKELETON_LAYER_COSTUME, CostumeIdle, loop: true, delay);
    }

    public void ClearCostumeAnim() => Anim.ClearTrack(SKELETON_LAYER_COSTUME);

    /// <summary>The entrance of a dungeon's boss. One that has none of its own threatens with its attack.</summary>
    public IEnumerator<Wait> CoPlayApperAnim()
    {
        if (AppearEffect.IsAlive())
        {
            AppearEffect.Play();
            SoundManager.I.PlayBattleSFX("sfx_trial_appeared");
        }

        bool hasOwn = Anim.HasAnimation("appear");
        float seconds = Anim.Play(SKELETON_LAYER_DEFAULT, hasOwn ? "appear" : MeleeAnimation);
        if (!hasOwn)
            Anim.Queue(SKELETON_LAYER_DEFAULT, MeleeAnimation);
        yield return Wait.Seconds(seconds);
        if (!IsDead)
            SetIdle();
    }

    private void InitLooks()
    {
        var skins = Anim.Data!.Skins;
        if (BuddyData is not null)
            Anim.Skin = BuddyData.SkinName;
        else if (!IsAlly && !IsBoss && skins.Count > 1)
            Anim.Skin = skins[Chance.Range(1, skins.Count)];

        if (IsRunawayMonster)
            Anim.Node.Scale *= new Vector2(-1, 1);
    }

    /// <summary>Only the hero's figure has faces.</summary>
    private void SetFace(string face)
    {
        if (Anim.HasAnimation(face))
            Anim.Play(SKELETON_LAYER_FACE, face, loop: true);
    }

    private void SetHitAnim()
    {
        if (IsCastingMonster || Anim.Playing(SKELETON_LAYER_DAMAGE) is not null)
            return;

        Anim.Play(SKELETON_LAYER_DAMAGE, "damage");
        Anim.QueueEmpty(SKELETON_LAYER_DAMAGE);
        if (Anim.Playing(SKELETON_LAYER_FACE) != DefaultFace)
            return;

        Anim.Play(SKELETON_LAYER_FACE, Chance.Pick(GameDef.DamageFaceNames));
        Anim.Queue(SKELETON_LAYER_FACE, DefaultFace, loop: true);
    }
}
