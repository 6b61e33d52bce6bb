namespace Quorvan;

// The status visuals on a fighter, and its colour: their flicker, or the flash of a hit.
public sealed partial class Character
{
    private static readonly Color MonsterFlashColor = new(0.5f, 0.5f, 0.5f, 1);

    /// <summary>The looping ones, in the order of their arrival.</summary>
    private readonly List<StatusEffect> statusEffects = [];

    private readonly PeriodicTimer tintTimer = new();
    private StatusEffect? currentTint;
    private Color statusColor;
    private float sinceFlash = float.PositiveInfinity;

    /// <param name="duration">Seconds for which a looping visual stays, or <see cref="GameDef.INTINITY"/>.</param>
    /// <param name="isAlwaysFront">Its tint goes before that of others and before the flash of a hit.</param>
    /// <param name="isRefresh">One that is there starts over instead of going on.</param>
    public void AddStatusEffect(AssetRef asset, float duration, bool isAlwaysFront, bool isRefresh)
    {
        if (duration < 0 && duration != GameDef.INTINITY)
            return;

        if (!isRefresh && FindStatusEffect(asset.Key) is { } running)
        {
            running.LastAtLeast(duration);
            return;
        }

        GameDef.InstantiateStatusEffect<StatusEffect>(Node, Bounds.Height, asset, effect =>
        {
            FindStatusEffect(asset.Key)?.Release();
            effect.Init(this, duration, isAlwaysFront);
            if (effect.IsLoop)
                SetSpintTint(effect);
        });
    }

    /// <summary>Lets a visual that is on the fighter colour it.</summary>
    public void SetSpintTint(StatusEffect effect) => statusEffects.Add(effect);

    public void RemoveSpintTint(StatusEffect effect) => statusEffects.Remove(effect);

    /// <summary>The dead neither burn nor fall inside their block of ice.</summary>
    private void ReleaseStatusEffects() => Array.ForEach([.. statusEffects], static effect => effect.Release());

    private StatusEffect? FindStatusEffect(string key) => statusEffects.Find(effect => effect.Name == key);

    private void PlayHitTint()
    {
        if (currentTint.IfAlive() is not { IsAlwaysFront: true })
            sinceFlash = 0;
    }

    private void UpdateSkeletonTint()
    {
        if (!currentTint.IsAlive() || !statusEffects.Contains(currentTint))
        {
            currentTint = null;
            statusColor = Color.Black;
        }

        if (!currentTint.IsAlive() && statusEffects.Count > 0)
        {
            currentTint = statusEffects.FindLast(static effect => effect.IsAlwaysFront) ?? statusEffects[^1];
            tintTimer.Init(currentTint.TimeInterval, existsDelay: true);
        }

        if (currentTint.IfAlive() is { TimeInterval: > 0 } tint && tintTimer.LoopCheck())
            statusColor = tint.SkeletonTintColors.Evaluate(Chance.Value);

        // The flash dies away rather than being switched off, so a boss under a hail of shots shimmers and does not blink.
        var looks = BattleGraphics.I;
        float flashLeft = 1 - sinceFlash / looks.DamageTintDuration;
        var flashColor = IsAlly ? looks.DamageTintColor : MonsterFlashColor;
        Anim.Glow = flashLeft > 0 ? flashColor.WithAlpha(flashLeft * looks.DamageTintStrength) : statusColor;
        sinceFlash += Clock.Delta;
    }
}
