/*
 * Plays one card of a reveal, from its back to the item drawn. Init stores the draw; Play then
 * sets IsPlaying and starts one of three coroutines by Direction. Each of them opens the card with
 * CoAppear, adds CoShake where it has to tremble, and clears IsPlaying at its end. CoAppear
 * reports the opened grade to the parent, whose Auras and Effects nodes hold the lights and
 * bursts. The steps share the scale of Body and the whiteness of the images, so a new tween on
 * either stops the old one first.
 */
using static Quorvan.UIShopGachaResult;

namespace Quorvan;

/// <summary>One card of a reveal. Some gear opens low, trembles and turns into something better; some only trembles.</summary>
public sealed class UIGridCellShopGachaResult : Component
{
    private const float TurnSeconds = 0.24f;
    private const float SettleSeconds = 0.35f;
    private const float GreatScale = 1.1f;
    private const float ChargedScale = 1.14f;
    private const float ChargedWhiteness = 0.65f;

    /// <summary>The effects are made for a frame of 152.</summary>
    private const float EffectScale = 1.26f;

    [Bind(From.Above)] private readonly UIGachaResult Parent = null!;
    [Bind] private readonly Node Body = null!;
    [Bind] private readonly Node Back = null!;
    [Bind] private readonly Tweener ShakeTween = null!;
    [Bind] private readonly Image FrameImage = null!;
    [Bind] private readonly Image IconImage = null!;

    private eCategory Category;
    private int ItemTID;
    private bool IsAutoGachaSpeed;

    /// <summary>
    /// The reveal does not end until this is false on all cards, so each coroutine has to clear it
    /// as its last step.
    /// </summary>
    public bool IsPlaying { get; private set; }
    public eGachaDirection Direction { get; private set; }

    public void Init(eCategory category, int tid, eGachaDirection direction, bool isAutoGachaSpeed)
    {
        Category = category;
        ItemTID = tid;
        Direction = direction;
        IsAutoGachaSpeed = isAutoGachaSpeed;
    }

    public void Play()
    {
        IsPlaying = true;
        // Any direction other than these two, None included, just turns the card over.
        Run(Direction switch
        {
            eGachaDirection.Fake => CoFake(),
            eGachaDirection.Evolute => CoEvolute(),
            _ => CoAppearQuick(),
        });
    }

    private IEnumerator<Wait> CoAppearQuick()
    {
        var item = DrawnItem.Of(Category, ItemTID);
        // Sound and glow start together with the turn here. The other two coroutines hold them
        // back until the last tremble is over, since they show that the grade is final.
        PlayIdle(item.Grade);
        yield return Wait.For(CoAppear(item, isEvolute: false));
        IsPlaying = false;
    }

    private IEnumerator<Wait> CoFake()
    {
        var item = DrawnItem.Of(Category, ItemTID);
        yield return Wait.For(CoAppear(item, isEvolute: false));
        yield return Wait.For(CoShake(DataTable.Info.GachaShakeDuration_Fake, withSound: false));
        PlayIdle(item.Grade);
        IsPlaying = false;
    }

    private IEnumerator<Wait> CoEvolute()
    {
        var gear = DataTable.I.GetGearData(ItemTID)!;
        // The upper argument is the gear's grade but at least 2, so that it stays above the lower
        // one even for a gear of grade 1.
        var first = (eGrade)Chance.Range(1, Math.Max(2, (int)gear.Grade));
        // For a gear of grade 4 that starts at 2, the card opens at 2, trembles, opens at 3,
        // trembles and opens at 4. The first opening has no tremble before it.
        for (var grade = first; grade <= gear.Grade; grade++)
        {
            if (grade > first)
                yield return Wait.For(CoShake(DataTable.I.GetGachaGradeData(grade).ShakeDuration, withSound: true));

            // Where this type and group have no gear of the grade, the drawn gear itself is shown
            // for that step.
            var step = DataTable.I.GetGearData(gear.Type, grade, gear.Group) ?? gear;
            yield return Wait.For(CoAppear(DrawnItem.Of(eCategory.Gear, step.TID), isEvolute: grade > first));
        }

        // A last tremble hints at a better grade, so it is left out when the gear already has the
        // highest grade of the present level.
        bool couldBeBetter = gear.Grade < UserContainer.Shop.Gachas[eCategory.Gear].CurrentData.HighGrade;
        if (couldBeBetter && Chance.Value < DataTable.Info.GachaDirectionProbability_EvolutionFake)
            yield return Wait.For(CoShake(DataTable.Info.GachaShakeDuration_Fake, withSound: false));

        PlayIdle(gear.Grade);
        // Adds to the wait in CoAppear and keeps IsPlaying true, so the reveal cannot end during
        // it.
        if (gear.Grade >= eGrade.Legendary)
            yield return Wait.RealSeconds(DataTable.Info.GachaEffectWaitDelay);
        IsPlaying = false;
    }

    /// <summary>The card turns edge on inside a flash, and springs open as the item.</summary>
    private IEnumerator<Wait> CoAppear(DrawnItem item, bool isEvolute)
    {
        bool isGreat = item.Grade >= eGrade.Legendary;
        PlayEffect(isEvolute || isGreat ? GlobalGraphics.I.GachaChangeEffect : GlobalGraphics.I.GachaOpenEffect);
        Tweens.Stop(Body);
        // The width shrinks to 0 over the same delay that is waited below, so the back is
        // exchanged for the item while the card is edge on.
        Body.TweenScale(new Vector2(0, ChargedScale), DataTable.Info.GachaAfterOpenEffectDelay).WithEase(Ease.InQuad);
        yield return Wait.RealSeconds(DataTable.Info.GachaAfterOpenEffectDelay);

        Back.SetActive(false);
        FrameImage.SetActive(true);
        FrameImage.Sprite = GameDef.Frames[item.Grade];
        IconImage.Sprite = item.Icon;
        Pose(isGreat ? GreatScale : 1, TurnSeconds, Ease.OutBack);
        Whiten(ChargedWhiteness, 0, TurnSeconds);
        PlayEffect(new AssetRef($"effect_gacha_slot_grade_{(int)item.Grade}"));
        // Called as the face appears, so the sky does not give the grade away early. An evolving
        // card reports each of its steps.
        Parent.OnCardOpened(item.Grade);
        if (isGreat)
            yield return Wait.RealSeconds(DataTable.Info.GachaEffectWaitDelay);
    }

    /// <summary>The card swells and pales while it trembles. A fake looks the same until it sinks back.</summary>
    private IEnumerator<Wait> CoShake(float duration, bool withSound)
    {
        if (withSound)
            SoundManager.I.PlaySFX("sfx_ui_summon_shake", duration: duration);
        // At auto speed a tremble of 0.9 seconds with a factor of 3 lasts 0.3. The tween, pose,
        // whitening, effect and wait below all use the shortened value and so end together.
        if (IsAutoGachaSpeed)
            duration /= DataTable.Info.GachaIntervalQuick;

        ShakeTween.Duration = duration;
        ShakeTween.Restart();
        Pose(ChargedScale, duration, Ease.OutQuad);
        Whiten(0, ChargedWhiteness, duration);
        PlayEffect(new AssetRef("effect_gacha_charge"), duration);
        yield return Wait.RealSeconds(duration);

        ShakeTween.Pause();
        // The pause can catch the card off its place, so it is put back by hand.
        ShakeTween.Node.AnchoredPosition = Vector2.Zero;
        // Not waited for. When a better grade follows, CoAppear stops this settling and turns the
        // card from the size it has; after a fake it runs to its end.
        Pose(1, SettleSeconds, Ease.OutBounce);
        Whiten(ChargedWhiteness, 0, SettleSeconds);
    }

    /// <summary>Epic and better cards sound and keep a glow.</summary>
    private void PlayIdle(eGrade grade)
    {
        if (grade < eGrade.Epic)
            return;

        SoundManager.I.PlaySFX(grade == eGrade.Epic ? "sfx_ui_summon_epic" : "sfx_ui_summon_legendary");
        Assets.Instantiate($"effect_gacha_slot_grade_{(int)grade}_idle", ShakeTween.Node, glints => glints.Scale = new(EffectScale));
        // The aura is not a child of the card, so it has to be given the card's position.
        Assets.Instantiate(grade == eGrade.Epic ? "GachaAura" : "GachaAuraGreat", Parent.Auras, aura =>
        {
            aura.Position = Node.Position;
            aura.GetBelow<Image>()!.Color = GlobalGraphics.I.GachaGradeLights[(int)grade];
        }, owner: Node);
    }

    /// <param name="seconds">Without them it lasts as long as its particles.</param>
    private void PlayEffect(AssetRef effect, float? seconds = null) =>
        Assets.Instantiate<Particles>(effect.Key, Parent.Effects, particles =>
        {
            particles.Node.Position = Node.Position;
            particles.Node.Scale = new Vector2(EffectScale);
            // The tween changes nothing; it serves as a timer that releases the particles when it
            // completes.
            Tweens.Run(particles.Node, seconds ?? particles.LongestDuration, _ => { }).OnComplete(particles.Node.Release);
        }, owner: Node);

    private void Pose(float scale, float seconds, Ease ease)
    {
        Tweens.Stop(Body);
        Body.TweenScale(scale, seconds).WithEase(ease);
    }

    private void Whiten(float from, float to, float seconds)
    {
        Tweens.Stop(FrameImage.Node);
        // One tween on the frame's node drives both images, so frame and icon stay equally pale
        // and a single Stop ends both.
        Tweens.Run(FrameImage.Node, seconds, progress => FrameImage.Whiteness = IconImage.Whiteness = float.Lerp(from, to, progress))
            .WithEase(to > from ? Ease.InQuad : Ease.OutQuad);
    }
}
