/*
 * Sets up one hero, one monster and a button for each skill and status effect. CoStart waits for
 * the tables, the game's definitions and a map in turn, then places the fighters and builds the
 * buttons. Skills and effects are addressed by index: SkillAssets follows the order of the skill
 * buttons, and StatusEffectPlayings runs parallel to StatusEffects. StatusEffectObjects holds the
 * effects now on the hero, by key.
 */
namespace Quorvan;

/// <summary>The skill test scene: a hero casts any skill at a monster that stands still, and wears any status effect.</summary>
public sealed class SkillDev : MonoSingleton<SkillDev>
{
    private static readonly Vector2 PointSize = new(0.2f);

    [Bind] private readonly Node HeroPoint = null!;
    [Bind] private readonly Node EnemyPoint = null!;
    [Bind] private readonly Node Preview = null!;
    [Bind] private readonly Node SkillButtons = null!;
    [Bind] private readonly Node StatusButtons = null!;
    [Bind] private readonly Button RemoveAllButton = null!;

    private readonly List<UIDevToggleValue> StatusEffectPlayings = [];

    public AssetRef[] StatusEffects { get; init; } = [];

    public List<SkillAsset> SkillAssets { get; } = [];
    public SkillAsset? SelectedAsset { get; private set; }
    public List<Character> Heroes { get; } = [];
    public List<Character> Monsters { get; } = [];
    public Dictionary<string, StatusEffect> StatusEffectObjects { get; } = [];

    /// <summary>
    /// Throws until CoStart has added the hero, so skills and effects can't be used before that.
    /// </summary>
    private Character MainCharacter => Heroes[0];

    /// <summary>Marks where the skill starts, if that is a fixed place.</summary>
    public void SelectSkill(int index)
    {
        var asset = SelectedAsset = SkillAssets[index];
        Preview.SetActive(asset.Start is eSkillStart.Zero or eSkillStart.Owner or eSkillStart.Position or eSkillStart.Range);
        // Each axis is at least 0.2, so that a flat range can still be seen: 3 by 0 becomes 3 by
        // 0.2 before scaling to sprite units.
        Preview.Size = (asset.Start == eSkillStart.Range ? Vector2.Max(asset.StartRange, PointSize) : PointSize) * Sprite.UnitsPerWorldUnit;
        Preview.Position = asset.Start switch
        {
            eSkillStart.Zero => Vector2.Zero,
            eSkillStart.Owner => MainCharacter.SelfPosition,
            _ => asset.StartPosition,
        };
    }

    public void UseSkill(int index) => MainCharacter.EquippedSkills[index]!.UseSkill();

    /// <summary>
    /// Brings the switch and the hero to the wanted state. Asking for the state already there adds
    /// or removes no effect, so one key is not doubled.
    /// </summary>
    public void PlayStatusEffect(int index, bool isPlaying)
    {
        string key = StatusEffects[index].Key;
        // Goes without the event, as OnToggle would call this method again.
        StatusEffectPlayings[index].SetValueWithoutEvent(isPlaying);
        if (isPlaying && !StatusEffectObjects.ContainsKey(key))
        {
            var effect = StatusEffectObjects[key] = Gallery.Create(key, MainCharacter.Node).Get<StatusEffect>()!;
            // Scaled by the hero's height, so the effect grows with the body.
            effect.Node.Scale = new Vector2(MainCharacter.Bounds.Height);
            MainCharacter.SetSpintTint(effect);
        }
        else if (!isPlaying && StatusEffectObjects.Remove(key, out var effect))
        {
            // The tint is taken off while the effect's node still exists; the release comes after.
            MainCharacter.RemoveSpintTint(effect);
            effect.Node.Release();
        }
    }

    public void RemoveAllStatusEffects()
    {
        for (int index = 0; index < StatusEffects.Length; index++)
            PlayStatusEffect(index, false);
    }

    /// <summary>
    /// Set before Start, so it already holds while the scene loads.
    /// </summary>
    protected override void OnCreated() => Global.IsSkillDev = true;

    protected override void Start() => Run(CoStart());

    private static Character Stand(string layout, string name, Node point)
    {
        var fighter = Gallery.Create(layout, point).Get<Character>()!;
        fighter.Node.Name = name;
        fighter.InitForDev();
        fighter.SetIdle();
        return fighter;
    }

    private IEnumerator<Wait> CoStart()
    {
        yield return Wait.For(DataTable.I.CoInit());
        yield return Wait.For(GameDef.CoLoad());
        var tables = DataTable.I;
        yield return Wait.For(GameDef.CoInstantiateMap(tables.GetStagePresetDataList()[0].MapPrefabName));
        Monsters.Add(Stand(tables.GetMonsterDataList()[0].PrefabName, "Enemy", EnemyPoint));
        Heroes.Add(Stand(tables.GetCharacterHeroData().PrefabName, "Hero", HeroPoint));
        MainCharacter.Target = Monsters[0];
        foreach (var skill in tables.GetHeroSkillDataList())
            AddSkill(skill);
        // Comes after the loop, as it takes the filled list; UseSkill relies on the equipped
        // skills having the same indexes.
        MainCharacter.RegistSkillForDev(SkillAssets);
        Array.ForEach(StatusEffects, AddStatusEffect);
        RemoveAllButton.Clicked += RemoveAllStatusEffects;
    }

    private void AddSkill(SkillData skill)
    {
        // The count before adding is the new asset's index, and the handler keeps it.
        int index = SkillAssets.Count;
        SkillAssets.Add(Assets.GetSettings<SkillAsset>(skill.AssetName));
        var button = Gallery.Create("DevKey", SkillButtons);
        button.Get<Text>()!.Key = skill.NameKey;
        button.Get<Button>()!.Clicked += () =>
        {
            SelectSkill(index);
            UseSkill(index);
        };
    }

    private void AddStatusEffect(AssetRef effect)
    {
        int index = StatusEffectPlayings.Count;
        var button = Gallery.Create("DevSwitch", StatusButtons);
        // For example, effect_status_deep_burn reads deep burn.
        button.Get<Text>()!.Content = effect.Key.Replace("effect_status_", "").Replace('_', ' ');
        StatusEffectPlayings.Add(button.Get<UIDevToggleValue>()!);
        StatusEffectPlayings[index].OnToggle = isPlaying => PlayStatusEffect(index, isPlaying);
    }
}
