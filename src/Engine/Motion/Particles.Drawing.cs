/*
 * Draw works out which bursts can still be alive and hands each of their particles to DrawParticle
 * with its number and age. There, Dice repeats the particle's rolls, Launch turns them into a
 * Flight, and PositionAt gives the place at that age. A trail also remembers where the node stood
 * at each burst, which NoteBirthplaces must record before the bursts are drawn. Begin clears those
 * places and takes a new seed.
 */
namespace Quorvan.Engine;

// Nothing is simulated: where a particle is follows from its number and its age alone. So an effect costs nothing while
// nobody looks, and is right at any frame rate.
public sealed partial class Particles
{
    private const float Moment = 0.01f;

    private uint seed;

    /// <summary>For a trail, where the node stood at each burst that may still live.</summary>
    private Vector2[]? birthplaces;

    private long lastPlacedBurst;
    private (double Time, Vector2 Position) lastDrawn;

    /// <summary>One picture whose life repeats must not change its colour with every round.</summary>
    private bool IsSinglePicture => Loop && Count == 1 && Every == Life.Y;

    public override void Draw(ISurface surface, in DrawState state)
    {
        double now = time - Delay;
        if (!IsRunning || now < 0 || Sprites.Length == 0)
            return;

        // The tolerance keeps a burst that is due right now from being rounded away. Without Loop,
        // an Every of 0.5 and a For of 1 end with burst 2.
        long last = (long)Math.Floor(Math.Min(Math.Min(now, stoppedAt), Loop ? now : For) / Every + Wait.Tolerance);
        // Skips bursts older than the longest life: at 1.2 seconds, with Every 0.5 and Life.Y 0.8,
        // bursts 1 and 2 remain. Warm lets the numbers go below zero, to bursts before the start.
        long first = Math.Max((long)Math.Floor((now - Life.Y) / Every + Wait.Tolerance) + 1, Warm ? long.MinValue : 0);
        var toWorld = Matrix3x2.CreateScale(state.UnitScale) * Node.ToWorld;
        if (Trail)
            NoteBirthplaces(first, last, now);

        for (long burst = first; burst <= last; burst++)
        {
            // Only the translation is the one at birth; rotation and scale are the node's present
            // ones.
            if (Trail)
                toWorld.Translation = birthplaces![Turnabout(burst, birthplaces.Length)];
            for (int i = 0; i < Count; i++)
                DrawParticle(surface, burst * Count + i, (float)Math.Max(now - burst * Every, 0), toWorld, state.Alpha);
        }
    }

    /// <summary>
    /// The remainder of a negative number is negative in C#, and warm bursts have such numbers: -1
    /// of 3 becomes 2.
    /// </summary>
    private static int Turnabout(long number, int count) => (int)((number % count + count) % count);

    private void NoteBirthplaces(long first, long last, double now)
    {
        var position = Node.Position;
        if (birthplaces is null)
        {
            // Used as a ring with room for more bursts than live at once: a life of 1 and an Every
            // of 0.4 give 4 slots for at most 3 bursts.
            birthplaces = new Vector2[(int)(Life.Y / Every) + 2];
            lastPlacedBurst = first - 1;
            // Both ends of the first blend are the present position, so bursts from before the
            // first drawing are placed here.
            lastDrawn = (now - Moment, position);
        }

        for (long burst = Math.Max(lastPlacedBurst + 1, first); burst <= last; burst++)
        {
            // Places a burst between two drawings where the node was about then: drawn at 1.0 and
            // 1.1, a burst due at 1.025 lies a quarter of the way along.
            float share = (float)Math.Clamp((burst * Every - lastDrawn.Time) / Math.Max(now - lastDrawn.Time, Wait.Tolerance), 0, 1);
            birthplaces[Turnabout(burst, birthplaces.Length)] = Vector2.Lerp(lastDrawn.Position, position, share);
        }

        lastPlacedBurst = last;
        lastDrawn = (now, position);
    }

    private void DrawParticle(ISurface surface, long number, float age, in Matrix3x2 toWorld, float alpha)
    {
        var dice = new Dice(seed, number);
        // Life.Y chose the bursts, but a particle may have rolled a shorter life and be gone
        // already.
        float life = dice.Within(Life), t = age / life;
        if (t >= 1)
            return;

        // Passed by ref so that the rolls in Launch advance these dice. The order of rolls is part
        // of the look: one added in between changes those after it.
        var flight = Launch(ref dice, Turnabout(number, Count), life);
        var sprite = Sprites[Turnabout(number, Sprites.Length)];
        var position = PositionAt(flight, age);
        var scale = dice.Within(Size) * Grow.Evaluate(t) * new Vector2(Wide.Evaluate(t), Tall.Evaluate(t));
        float turn = float.DegreesToRadians(dice.Within(Turn) + dice.Within(Spin) * age + Rock.Evaluate(t));
        if (Aim)
        {
            // Measured from two positions, so drag, gravity, orbit and the path curves all count.
            // A particle at rest keeps its launch direction.
            var velocity = (PositionAt(flight, age + Moment) - position) / Moment;
            turn += velocity == default ? flight.Direction : MathF.Atan2(velocity.Y, velocity.X);
            // Scale counts in picture widths: a speed of 200 with Stretch 0.1 adds 20 units, or
            // 0.5 for a picture 40 wide.
            scale.X += velocity.Length() * Stretch / sprite.Size.X;
        }

        if (Flutter != 0)
            scale.X *= MathF.Cos(flight.Phase + age * Flutter * MathF.Tau);
        // Comes last because it replaces the width that Size, Stretch and Flutter have made.
        if (Spans)
            scale.X = Length / sprite.Size.X;

        var place = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(turn);
        place.Translation = position;
        var tint = Colors[IsSinglePicture ? 0 : Turnabout(number, Colors.Length)] * Color.Evaluate(t);
        surface.Draw(sprite, place * toWorld, new Paint(tint.WithAlpha(tint.A * Fade.Evaluate(t) * alpha), IsAdditive: Additive));
    }

    private Flight Launch(ref Dice dice, int placeInBurst, float life)
    {
        // The middle of the particle's share: four particles get 0.125, 0.375, 0.625 and 0.875.
        float step = (placeInBurst + 0.5f) / Count;
        var start = Area * new Vector2((Even ? step : dice.Next()) - 0.5f, dice.Next() - 0.5f);
        start.X += Length * (Spans ? 0.5f : dice.Next());
        float direction = float.DegreesToRadians(float.Lerp(Angle.X, Angle.Y, Even ? step : dice.Next()));
        return new Flight(start, direction, dice.Within(Radius), dice.Within(Speed), dice.Next() * MathF.Tau, life);
    }

    private Vector2 PositionAt(in Flight flight, float age)
    {
        // The closed form of motion under drag, with a branch for none, which would divide by
        // zero. Speed 100 and Drag 2 approach 50 units.
        float carried = Drag > 0 ? (1 - MathF.Exp(-Drag * age)) / Drag : age;
        float fallen = Gravity * (Drag > 0 ? (age - carried) / Drag : age * age / 2);
        float reach = flight.Radius + flight.Speed * carried, t = age / flight.Life;
        var (sin, cos) = MathF.SinCos(flight.Direction + float.DegreesToRadians(Orbit * age));
        // Floor limits the finished height, so a particle that has landed can still move sideways.
        return new Vector2(
            flight.Start.X + cos * reach + X.Evaluate(t) + Sway * MathF.Sin(flight.Phase + age * 5),
            Math.Max(flight.Start.Y + sin * reach * Flat + Y.Evaluate(t) - fallen, Floor));
    }

    private readonly record struct Flight(Vector2 Start, float Direction, float Radius, float Speed, float Phase, float Life);

    /// <summary>The same numbers for the same particle in every frame.</summary>
    private struct Dice(uint seed, long number)
    {
        private ulong state = ((ulong)seed << 32 ^ (ulong)number) * 0xD1342543DE82EF95;

        public float Next()
        {
            ulong bits = state += 0x9E3779B97F4A7C15;
            bits = (bits ^ bits >> 30) * 0xBF58476D1CE4E5B9;
            bits = (bits ^ bits >> 27) * 0x94D049BB133111EB;
            // The top 24 bits fit a float exactly, so the result can be 0 but never reaches 1.
            return (bits >> 40) / (float)(1 << 24);
        }

        /// <summary>
        /// Takes a roll even when both ends are equal, so widening a range leaves the later rolls
        /// as they were.
        /// </summary>
        public float Within(Vector2 range) => float.Lerp(range.X, range.Y, Next());
    }
}
