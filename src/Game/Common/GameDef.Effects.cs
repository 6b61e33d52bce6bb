namespace Quorvan;

// Effects that are given back by themselves when they have played. One without particles stays until its parent is cleared.
public sealed partial class GameDef
{
    /// <summary>On the field, moved by <paramref name="position"/> from where its layout stands.</summary>
    /// <param name="duration">Seconds of game time; with 0 it lasts as long as its particles.</param>
    public static void PlayEffect(AssetRef reference, Vector2 position, float duration = 0) => Spawn(reference, SkillRoot, effect =>
    {
        effect.Position += position;
        Run(CoReleaseEffect(effect, duration));
    });

    public static void PlayEffect(AssetRef reference, Node parent) => Spawn(reference, parent, effect => Run(CoReleaseEffect(effect)));

    /// <param name="position">In the world.</param>
    public static void PlayEffect(AssetRef reference, Vector2 position, Node parent) =>
        Spawn(reference, parent, effect => Run(CoReleaseEffect(effect)), position);

    /// <summary>Plays on a screen, in real time, and ends with the effect or when it could not be made.</summary>
    /// <param name="position">In the parent's space.</param>
    /// <param name="withRelease">Without it the effect stays under its parent.</param>
    public static async Task PlayUIEffectAsync(AssetRef reference, Node parent, Vector2 position = default, bool withRelease = true)
    {
        Particles? particles = null;
        Node? effect = null;
        var request = Spawn(reference, parent, made =>
        {
            effect = made;
            particles = made.GetBelow<Particles>();
            made.LocalPosition = position;
        });

        await Tasks.Until(() => request?.IsDone ?? true);
        if (!particles.IsAlive())
            return;

        await Tasks.Delay(particles.LongestDuration);
        if (withRelease)
            Release(effect);
    }

    public static Task PlayUIEffectAsync(string name, Node parent, Vector2 position = default, bool withRelease = true) =>
        PlayUIEffectAsync(new AssetRef(name), parent, position, withRelease);

    private static AssetRequest? Spawn(AssetRef reference, Node? parent, Action<Node> onArrived, Vector2? at = null) =>
        !reference.IsEmpty && parent.IsAlive() ? Assets.Instantiate(reference.Key, parent, onArrived, at: at) : null;

    private static IEnumerator<Wait> CoReleaseEffect(Node effect, float duration = 0)
    {
        var systems = effect.GetAllBelow<Particles>();
        if (systems.Count == 0)
            yield break;

        if (duration != 0)
            yield return Wait.Seconds(duration);
        while (duration == 0 && systems.Exists(static system => system.IsPlaying))
            yield return Wait.NextFrame;

        Release(effect);
    }
}
