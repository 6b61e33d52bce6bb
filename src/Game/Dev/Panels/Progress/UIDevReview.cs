/*
 * Jumps the review window above it to a chosen step, or clears the stored answer and boss count
 * and hides the window.
 */
namespace Quorvan;

/// <summary>Shows any step of the request for a review, or forgets the player's answer.</summary>
public sealed class UIDevReview : UIDevPopupBase
{
    [Bind(From.Above)] private readonly UIReview UIReview = null!;
    [Bind] private readonly Button ResetButton = null!;
    [Bind] private readonly Button ReviewButton = null!;
    [Bind] private readonly Button Page1Button = null!;
    [Bind] private readonly Button Page2Button = null!;
    [Bind] private readonly Button Page3Button = null!;
    [Bind] private readonly Button Page4Button = null!;
    [Bind] private readonly Button Page5Button = null!;

    public void OnClickResetReviewState()
    {
        UserContainer.Basic.ReviewState = eReviewState.NotYet;
        UserContainer.Basic.BossCountForReview = 0;
        UIReview.Hide();
    }

    /// <summary>
    /// The cast checks nothing, so step has to be a value that eReviewStep defines.
    /// </summary>
    public void ChangeReviewPage(int step) => UIReview.MoveTo((UIReview.eReviewStep)step);

    protected override void Start()
    {
        ResetButton.Clicked += OnClickResetReviewState;
        ReviewButton.Clicked += UIReview.DisplayReview;
        // Index counts from 0 and steps from 1, so Page1Button gives 0 + 1 = 1 and Page5Button
        // gives 5. Each handler keeps its own index.
        foreach (var (index, button) in ((Button[])[Page1Button, Page2Button, Page3Button, Page4Button, Page5Button]).Index())
            button.Clicked += () => ChangeReviewPage(index + 1);
    }
}
