namespace Quorvan;

/// <summary>The store's own dialogue for rating the game. Each step ends with null, or with the code of its error.</summary>
public interface IStoreReview
{
    /// <summary>Without one nobody is asked for a review.</summary>
    bool HasStore { get; }

    Task<string?> RequestReviewFlowAsync();

    Task<string?> LaunchReviewFlowAsync();
}

/// <summary>For a game that came through no store.</summary>
public sealed class NoStoreReview : IStoreReview
{
    public bool HasStore => false;

    public Task<string?> RequestReviewFlowAsync() => Task.FromResult<string?>("NoStore");

    public Task<string?> LaunchReviewFlowAsync() => RequestReviewFlowAsync();
}
