/*
 * Leads the player through a short chain of steps towards a store review and saves the answer in
 * UserContainer.Basic.ReviewState. Yes goes from 0001 to 0002 to 0003, where it starts the store's
 * flow, and success there ends in 0004. No in 0002 leads to 0005, and in 0003 it just closes.
 * MoveTo makes the changes of step, so that step, saved state and look stay together.
 */
namespace Quorvan;

/// <summary>A short talk that asks whether the player likes the game, and then for a review. Only its own buttons end it.</summary>
public sealed class UIReview : UIBase
{
    [Bind] private readonly Text ContentText = null!;
    [Bind("YesButton/Line/Label")] private readonly Text YesText = null!;
    [Bind("NoButton/Line/Label")] private readonly Text NoText = null!;
    [Bind] private readonly Button YesButton = null!;
    [Bind] private readonly Button NoButton = null!;
    [Bind] private readonly SkeletonView Character = null!;

    private eReviewStep ReviewStep = eReviewStep.review_0001;
    private Routine? storeReview;

    /// <summary>The name of a step is the key of its text.</summary>
    public enum eReviewStep { review_0001 = 1, review_0002, review_0003, review_0004, review_0005 }

    internal static IStoreReview Store => Stage.Service<IStoreReview, NoStoreReview>();

    public void Show()
    {
        Show(withTween: true);
        SetEscape(true);
    }

    /// <summary>Opens the store's dialogue, unless it is on its way.</summary>
    public void DisplayReview()
    {
        if (!Store.HasStore)
            Toast.I.ShowKey("toast_no_store");
        else if (storeReview is not { IsRunning: true })
            storeReview = Run(CoDisplayGoogleReview());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        YesButton.Clicked += OnClickYes;
        NoButton.Clicked += OnClickNo;
        RefreshUI();
    }

    private static bool HasFailed(Task<string?> step, string operation)
    {
        // The task yields null for success and a message for an error. Result is read only after
        // success, since it would throw on a faulted or cancelled task; for those the status name,
        // such as Faulted, is the error.
        string? error = step.IsCompletedSuccessfully ? step.Result : step.Status.ToString();
        if (error is not null)
            FenwixLog.LogError($"{operation}.Error : {error}");
        return error is not null;
    }

    private void OnClickYes()
    {
        switch (ReviewStep)
        {
            // Later is saved as soon as the talk gets going, so a player who stops in 0002 or 0003
            // keeps that state. Done or Never replaces it only at the end of a branch.
            case eReviewStep.review_0001: MoveTo(eReviewStep.review_0002, eReviewState.Later); break;
            case eReviewStep.review_0002: MoveTo(eReviewStep.review_0003); break;
            case eReviewStep.review_0003: DisplayReview(); break;
            default: Hide(); break;
        }
    }

    private void OnClickNo()
    {
        // Only a no to the question in 0002 counts as Never. A no in 0003 hides the window and
        // leaves the state at Later.
        if (ReviewStep == eReviewStep.review_0002)
            MoveTo(eReviewStep.review_0005, eReviewState.Never);
        else
            Hide();
    }

    internal void MoveTo(eReviewStep step, eReviewState? state = null)
    {
        ReviewStep = step;
        // Without a state the saved answer stays as it is, as in the move from 0002 to 0003.
        if (state is { } answer)
            UserContainer.Basic.ReviewState = answer;
        RefreshUI();
    }

    private void RefreshUI()
    {
        // Only these two steps offer a choice. The others hide NoButton, and YesButton becomes a
        // plain OK.
        bool isQuestion = ReviewStep is eReviewStep.review_0002 or eReviewStep.review_0003;
        ContentText.Key = ReviewStep.ToString();
        YesText.Key = isQuestion ? "common0004" : "common_ok";
        NoText.Key = ReviewStep == eReviewStep.review_0003 ? "common0025" : "common0005";
        NoButton.SetActive(isQuestion);
        // Steps without a case here start no animation, so idle3 plays on when 0003 turns into
        // 0004.
        if (ReviewStep == eReviewStep.review_0003)
            Character.Play(0, "idle3", loop: true);
        else if (ReviewStep == eReviewStep.review_0005)
            Character.Play(0, "idle4", loop: true);
    }

    private IEnumerator<Wait> CoDisplayGoogleReview()
    {
        // The request has to succeed before the launch. A failure in either is logged and leaves
        // the step and the saved state unchanged, so the player can press yes again.
        var request = Store.RequestReviewFlowAsync();
        yield return Wait.For(request);
        if (HasFailed(request, "requestFlowOperation"))
            yield break;

        var launch = Store.LaunchReviewFlowAsync();
        yield return Wait.For(launch);
        if (!HasFailed(launch, "launchFlowOperation"))
            MoveTo(eReviewStep.review_0004, eReviewState.Done);
    }
}
