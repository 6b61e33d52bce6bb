namespace Quorvan;

/// <summary>The WELL512 generator, from which boxes, lucky drops, fairies, expeditions and treasures draw.</summary>
public sealed class Well512
{
    private const int Words = 16;

    private readonly uint[] state;
    private int index;

    /// <summary>Seeded by the stage's own generator, so that one seed repeats a whole simulated run.</summary>
    public Well512() : this(Enumerable.Range(0, Words).Select(_ => (uint)Chance.Range(0, int.MaxValue)))
    {
    }

    public Well512(IEnumerable<uint> sixteenWords) => state = [.. sixteenWords];

    public static uint Next() => Stage.Service<Well512>().Advance();

    public static uint Next(uint max) => Next() % max;

    public static uint Next(int min, int max) => (uint)Range(min, max);

    /// <summary>Never the maximum, unless there is nothing else.</summary>
    public static int Range(int min, int max) => max > min ? (int)(min + Next() % ((long)max - min)) : min;

    /// <summary>However wide the range, the result lies less than 2^32 above the minimum.</summary>
    public static BigValue Range(BigValue min, BigValue max) => max > min ? min + Next() % (max - min) : min;

    private uint Advance()
    {
        uint a = state[index], c = state[(index + 13) % Words];
        uint b = a ^ c ^ (a << 16) ^ (c << 15);
        c = state[(index + 9) % Words];
        c ^= c >> 11;
        a = state[index] = b ^ c;
        uint d = a ^ ((a << 5) & 0xDA442D24);
        index = (index + 15) % Words;
        a = state[index];
        return state[index] = a ^ b ^ d ^ (a << 2) ^ (b << 18) ^ (c << 28);
    }
}
