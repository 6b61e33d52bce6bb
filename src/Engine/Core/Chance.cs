namespace Quorvan.Engine;

/// <summary>The stage's random numbers. What only a window shows must not draw from here, or the two hosts would part ways.</summary>
public static class Chance
{
    /// <summary>From 0 to 1.</summary>
    public static float Value => Range(0f, 1f);

    public static Vector2 InUnitDisc
    {
        get
        {
            var (sin, cos) = MathF.SinCos(Value * MathF.Tau);
            return new Vector2(cos, sin) * MathF.Sqrt(Value);
        }
    }

    private static Random Source => Stage.Service<Random>();

    public static void Seed(int seed) => Stage.Provide(new Random(seed));

    /// <summary>Never the maximum, unless there is nothing else.</summary>
    public static int Range(int min, int max) => max > min ? Source.Next(min, max) : min;

    /// <summary>Both ends are possible.</summary>
    public static float Range(float min, float max) => float.Lerp(min, max, (float)Source.NextDouble());

    public static T Pick<T>(IReadOnlyList<T> choices) => choices[Range(0, choices.Count)];

    public static void Shuffle<T>(IList<T> list)
    {
        for (int i = list.Count - 1; i > 0; i--)
        {
            int other = Range(0, i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }
}
