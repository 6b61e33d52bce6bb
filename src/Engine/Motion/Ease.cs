namespace Quorvan.Engine;

/// <summary>How a motion gathers and loses speed. The first is the default.</summary>
public enum Ease { OutQuad, Linear, InQuad, InOutQuad, OutCubic, OutSine, InOutSine, InBack, OutBack, OutElastic, OutBounce }

public static class Easing
{
    private const float Overshoot = 1.70158f;
    private const float ElasticPeriod = 0.3f;

    /// <summary>How far the motion has come after a share of its time: exactly 0 at the start and exactly 1 at the end.</summary>
    public static float At(this Ease ease, float t) => t <= 0 ? 0 : t >= 1 ? 1 : ease switch
    {
        Ease.OutQuad => t * (2 - t),
        Ease.InQuad => t * t,
        Ease.InOutQuad => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
        Ease.OutCubic => 1 - (1 - t) * (1 - t) * (1 - t),
        Ease.OutSine => float.SinPi(t / 2),
        Ease.InOutSine => (1 - float.CosPi(t)) / 2,
        Ease.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
        Ease.OutBack => 1 - Ease.InBack.At(1 - t),
        Ease.OutElastic => 1 - float.Exp2(-10 * t) * float.CosPi(2 * t / ElasticPeriod),
        Ease.OutBounce => 1 - (1 - t) * (1 - t) * Math.Abs(float.CosPi(3.5f * t * t)),
        _ => t,
    };

    /// <summary>A swing to 1 that dies away and ends at 0.</summary>
    /// <param name="swings">How often it turns round.</param>
    /// <param name="elasticity">How far it swings to the other side: 0 not at all, 1 as far as to this one.</param>
    public static float Punch(float t, int swings, float elasticity)
    {
        if (t is <= 0 or >= 1)
            return 0;

        // Each swing takes longer than the one before, so the first stroke is the sharp one.
        float along = (MathF.Sqrt(1 + 4 * t * swings * (swings + 1)) - 1) / 2;
        int swing = (int)along;
        return float.Lerp(Peak(swing - 1), Peak(swing), Ease.OutQuad.At(along - swing));

        float Peak(int index) => index < 0 || index >= swings - 1 ? 0 : (1 - (float)index / swings) * (index % 2 == 0 ? 1 : -elasticity);
    }

    /// <summary>A trembling inside the unit square that is the same every time, so that it costs no random numbers.</summary>
    public static Vector2 Tremble(float seconds) => new(
        0.6f * MathF.Sin(seconds * 97) + 0.4f * MathF.Sin(seconds * 151),
        0.6f * MathF.Sin(seconds * 113) - 0.4f * MathF.Sin(seconds * 71));
}
