namespace Quorvan.Tests;

public sealed class ReviewTests
{
    [Theory]
    [InlineData("Yes No Yes", null, eReviewState.Never, null)]
    [InlineData("Yes Yes No", null, eReviewState.Later, null)]
    [InlineData("Yes Yes Yes", "none", eReviewState.Later, "review_0003")]
    [InlineData("Yes Yes Yes", "request", eReviewState.Later, "review_0003")]
    [InlineData("Yes Yes Yes", "launch", eReviewState.Later, "review_0003")]
    [InlineData("Yes Yes Yes", null, eReviewState.Done, "review_0004")]
    public void The_answers_and_the_store_decide_whether_he_is_asked_again(string answers, string? fault, eReviewState state, string? line)
    {
        using var scene = new GameScene();
        var host = scene.Host;
        if (fault != "none")
            Stage.Provide<IStoreReview>(new Store(fault));
        UI.ShowPopup<UIReview>(popup => popup.Show());
        host.Run(0.5f);
        host.PressBack();
        foreach (string answer in answers.Split())
        {
            host.Tap($"{answer}Button");
            host.Run(0.5f);
        }

        Assert.Equal(state, UserContainer.Basic.ReviewState);
        Assert.Equal(line, host.IsShown("ContentText") ? host.Find("ContentText").Get<Text>()!.Key : null);
        Assert.Equal((fault == "none", fault is "request" or "launch"), (host.IsShown("UIToast"), host.TakeErrors().Count == 1));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_who_got_the_game_from_a_store_is_asked(bool hasStore)
    {
        using var scene = new GameScene();
        if (hasStore)
            Stage.Provide<IStoreReview>(new Store(null));
        UserContainer.Basic.ReviewState = eReviewState.None;
        UserContainer.Basic.BossCountForReview = DataTable.Info.AppReviewBossClearMax;
        GameScene.Battle.StartMainStage();
        scene.Host.Run(1);

        Assert.Equal(hasStore, UI.Get<UIReview>() is not null);
    }

    private sealed class Store(string? failingStep) : IStoreReview
    {
        public bool HasStore => true;

        public Task<string?> RequestReviewFlowAsync() => Task.FromResult(failingStep == "request" ? "Busy" : null);

        public Task<string?> LaunchReviewFlowAsync() => Task.FromResult(failingStep == "launch" ? "Busy" : null);
    }
}
