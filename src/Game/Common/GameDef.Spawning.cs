namespace Quorvan;

// Making and giving back. An empty reference or a parent that is gone makes nothing, and then nobody is called back.
public sealed partial class GameDef
{
    private readonly List<Component> statusEffects = [];
    private Dictionary<eStatus, AssetRef>? statusEffectPrefabs;

    /// <summary>The status visuals on screen. One that ends by itself takes itself off the list.</summary>
    public static List<Component> StatusEffects => I.statusEffects;

    /// <summary>The kinds of buff that show on a fighter.</summary>
    public static IReadOnlyDictionary<eStatus, AssetRef> StatusEffectPrefabs => I.statusEffectPrefabs ??= new()
    {
        [eStatus.Ignition] = BattleGraphics.I.StatusEffect_Ignition,
        [eStatus.Freezing] = BattleGraphics.I.StatusEffect_Freezing,
        [eStatus.Stun] = BattleGraphics.I.StatusEffect_Stun,
        [eStatus.SkillDamageRate] = BattleGraphics.I.StatusEffect_SkillDamageUp,
        [eStatus.Invincible] = BattleGraphics.I.StatusEffect_Invincible,
    };

    public static bool IsProjectileClearAll => ProjectileRoot?.Children.Count is null or 0;

    public static void Release(Node? node) => node.IfAlive()?.Release();

    public static void Release(Component? component) => component.IfAlive()?.Node.Release();

    /// <param name="at">A world position instead of the layout's own placement.</param>
    public static void Instantiate<T>(AssetRef reference, Node? parent, Action<T> onArrived, Vector2? at = null) where T : Component
    {
        if (!reference.IsEmpty && parent.IsAlive())
            Assets.Instantiate(reference.Key, parent, onArrived, at: at);
    }

    /// <summary>An effect that is made once and then only switched on and off.</summary>
    public static void InstantiateHidden(AssetRef reference, Node parent, Action<Node> onArrived) => Spawn(reference, parent, effect =>
    {
        effect.SetActive(false);
        onArrived(effect);
    });

    public static void Instantiate<T>(string key, Vector2 position, Node parent, Action<T> onArrived) where T : Component =>
        Instantiate(new AssetRef(key), parent, onArrived, position);

    /// <summary>Puts a status visual on a fighter, as tall as the fighter's bounds are in the world, and lists it.</summary>
    public static void InstantiateStatusEffect<T>(Node fighter, float height, AssetRef reference, Action<T> init) where T : Component =>
        Instantiate<T>(reference, fighter, effect =>
        {
            effect.Node.LocalPosition = Vector2.Zero;
            effect.Node.Scale = new Vector2(height / fighter.Scale.Y);
            StatusEffects.Add(effect);
            init(effect);
        });

    public static IEnumerator<Wait> CoInstantiateMap(string key)
    {
        if (!new AssetRef(key).IsEmpty && MapRoot is { } root)
            yield return Wait.For(Assets.Instantiate(key, root));
    }

    /// <summary>Empties the field. The map is out of sight at once and given back piece by piece, so that no frame stutters.</summary>
    public static void ReleaseWave()
    {
        SkillRoot?.ReleaseChildren();
        ProjectileRoot?.ReleaseChildren();

        Component[] effects = [.. StatusEffects];
        StatusEffects.Clear();
        foreach (var effect in effects.Reverse())
            Release(effect);

        // A hidden map is already on its way.
        foreach (var map in MapRoot?.Children.Where(map => map.IsActive).Reverse() ?? [])
            Run(CoReleaseMap(map));
    }

    private static IEnumerator<Wait> CoReleaseMap(Node map)
    {
        map.SetActive(false);
        foreach (var generator in map.GetAllBelow<MapObjectGenerator>())
        {
            while (generator.IsAlive() && generator.Node.Children is [var piece, ..])
            {
                piece.Release();
                yield return Wait.NextFrame;
            }
        }

        map.Release();
    }

    private static void Run(IEnumerator<Wait> steps) => Stagehand.I.Run(steps);

    /// <summary>Carries the routines that clear things away: those cannot run on what they hide and release.</summary>
    private sealed class Stagehand : MonoSingleton<Stagehand>
    {
        protected override void OnCreated() => Node.SetParent(Scenes.Lasting);
    }
}
