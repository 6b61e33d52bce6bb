namespace Quorvan;

/// <summary>How the fairy farm looks and moves. Lengths are canvas units, times seconds.</summary>
public sealed class FairyGraphics : SharedSettings<FairyGraphics>
{
    // Summoning and merging
    public AssetRef FairySummonEffect { get; init; }  // flies to the new fairy's place
    public AssetRef FairySummonButtonEffect { get; init; }
    public AssetRef FairyMergeEffect { get; init; }
    public required float FairySummonEffectSpeed { get; init; }
    public required Curve FairySummonEffectCurve { get; init; }  // sideways, also for what buckets throw
    public required float FairySummonEffectDelay { get; init; }  // before the fairy appears
    public required float SummonInterval { get; init; }
    public required float NewFamilyDelay { get; init; }
    public required float CurrencyRemoveDelay { get; init; }
    public required float PedigreeDelay { get; init; }  // between the cells of the pedigree

    // Buckets
    public AssetRef BucketSummonEffect { get; init; }
    public AssetRef BucketSummonButtonEffect { get; init; }
    public AssetRef BucketMoonlightEffect { get; init; }
    public AssetRef BucketMoonlightProgressBarEffect { get; init; }
    public required float FairyBucketEffectSpeed { get; init; }
    public required int FairyBucketThrowCount { get; init; }
    public required int FairyBucketThrowTerm { get; init; }  // one of so many throws is marked
    public required int FairyBucketStartDelay { get; init; }  // this and the next in milliseconds
    public required int FairyBucketDelay { get; init; }

    // Fairies on the field
    public AssetRef FairyShadow { get; init; }
    public AssetRef UIFairyInfo { get; init; }
    public required float ShadowRate { get; init; }
    public required Vector2 FairyIdle2Time { get; init; }
    public required Vector2 FairyWaitTime { get; init; }
    public required float FairyMoveTime { get; init; }
    public required float FairyMoveDistance { get; init; }
    public required int RandomTryCount { get; init; }  // to find a free place
    public required float ObjectBounceLerp { get; init; }
    public required float BounceDistance { get; init; }  // away from a place that is taken

    // Gauges
    public required Color FoodNormalColor { get; init; }
    public required Color FoodWarningColor { get; init; }
    public required Color FoodFullColor { get; init; }
    public required float MoonlightFillSpeed { get; init; }
    public required float MoonlightEmptySpeed { get; init; }
}
