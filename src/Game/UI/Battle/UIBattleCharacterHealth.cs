namespace Quorvan;

/// <summary>
/// The bar over a fighter's head. A loss shows at once and leaves a pale trail; the hero's bar carries the drone's ammunition.
/// </summary>
public sealed class UIBattleCharacterHealth : UIGameBase
{
    [Bind] private readonly Image HealthProgressSubImage = null!;
    [Bind] private readonly Image HealthProgressImage = null!;
    [Bind] private readonly Node? DroneAmmoBG = null;
    [Bind] private readonly Image? DroneAmmoFG = null;
    private Character? Character;

    /// <param name="isShow">Without it the bar appears at the first hit.</param>
    public void Init(Character character, bool isShow)
    {
        Character = character;
        if (!isShow)
            return;

        Set(1, isAnimate: false);
        SetActive(true);
        if (character.Kind != eCharacterKind.Hero)
            return;

        DroneManager.I.Init(this);
        SetAmmo(DroneManager.I.GetRatio());
        DroneAmmoBG.IfAlive()?.SetActive(DroneManager.IsEnabled);
    }

    public void Set(float amount, bool isAnimate)
    {
        HealthProgressImage.Fill = amount;
        if (!isAnimate)
        {
            StopRoutines();
            HealthProgressSubImage.Fill = amount;
            return;
        }

        SetActive(true);
        HealthProgressSubImage.Fill = Math.Max(HealthProgressSubImage.Fill, amount);
        Run(CoTrail(HealthProgressImage.Fill));
    }

    public void SetAmmo(float ratio) => DroneAmmoFG.IfAlive()?.Fill = ratio;

    protected override void OnCreated() => SetActive(false);

    /// <summary>After all movement of the frame, or the bar would lag behind its fighter.</summary>
    protected override void Animate()
    {
        if (Character.IsAlive() && GameProcess.Existing is { } process)
            Self.AnchoredPosition = process.GetBattleCanvasPositionFromCharacter(eBattleUI.Health_Monster, Character);
    }

    /// <summary>Every hit pulls at the trail until it has come down to that hit, so a volley drains it faster.</summary>
    private IEnumerator<Wait> CoTrail(float amount)
    {
        while (HealthProgressSubImage.Fill > Math.Max(amount, HealthProgressImage.Fill))
        {
            yield return Wait.NextFrame;
            float lowered = HealthProgressSubImage.Fill - BattleGraphics.I.HealthSubProgressSpeed * Clock.Delta;
            HealthProgressSubImage.Fill = Math.Max(lowered, HealthProgressImage.Fill);
        }

        // An empty bar over a fallen monster would only hide that of the next.
        if (Character.IfAlive() is { IsDead: true, IsAlly: false })
            SetActive(false);
    }
}
