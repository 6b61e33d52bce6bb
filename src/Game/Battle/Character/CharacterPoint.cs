namespace Quorvan;

/// <summary>The formation: where the allies stand and where monsters enter the field.</summary>
public sealed class CharacterPoint : Component
{
    [Bind] private readonly Node Hero = null!;
    [Bind("Buddy")] private readonly Node[] Buddies = [];
    [Bind] private readonly Node BossInside = null!;
    [Bind] private readonly Node BossOutside = null!;

    /// <summary>How far above and below the hero's line ordinary monsters may walk.</summary>
    public required float MonsterRange { get; init; }

    /// <summary>From one monster of a wave to the next.</summary>
    public required float MonsterSpace { get; init; }

    public Vector2 HeroPoint => Hero.Position;
    public Vector2 BossInsidePoint => BossInside.Position;
    public Vector2 BossOutsidePoint => BossOutside.Position;
    public float BossDistance => BossInsidePoint.X - HeroPoint.X;

    public Vector2 GetBuddyPoint(int index) => Buddies[index].Position;

    /// <summary>Where a wave's monsters wait, one behind the other past the right edge; ordinary ones anywhere in the band.</summary>
    /// <param name="leftEdge">Of its kind: <see cref="Character.GetSkeletonLeftPosition"/>.</param>
    public Vector2 GetMonterPos(int index, bool isNormal, float leftEdge) =>
        new(MonsterSpace * index + Global.HalfWidth + leftEdge, HeroPoint.Y + (isNormal ? Chance.Range(-MonsterRange, MonsterRange) : 0));
}
