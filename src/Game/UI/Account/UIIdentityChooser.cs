/*
 * Collects a name and passphrase, asks the account service and completes the caller's task with
 * the token. OnClickOk checks the fields, AskServiceAsync waits for the answer and ShowOutcome
 * acts on it. Whether NewName is active is the central state: it decides which fields count, which
 * checks apply and whether an identity is proved or created. If the popup is destroyed without a
 * token, the task is cancelled.
 */
namespace Quorvan;

/// <summary>
/// Asks for the name and passphrase of an account. An unknown name is made only when the passphrase is typed a second time.
/// It has a canvas above the touch lock, which the link holds while it waits.
/// </summary>
public sealed class UIIdentityChooser : UIBase
{
    /// <summary>
    /// Applies only to new names, so a shorter passphrase of an existing account still gets through
    /// to the service.
    /// </summary>
    private const int ShortestPassphrase = 8;
    /// <summary>
    /// Serves both as the text key and as the sign by which OnClickOk knows that the passphrases
    /// differ.
    /// </summary>
    private const string Mismatch = "chooser_mismatch";

    [Bind] private readonly InputField NameField = null!;
    [Bind] private readonly InputField PassphraseField = null!;
    [Bind] private readonly InputField RepeatField = null!;
    [Bind] private readonly Node NewName = null!;
    [Bind] private readonly Text ProblemText = null!;
    [Bind] private readonly Button CancelButton = null!;
    [Bind] private readonly Button OkButton = null!;
    [Bind("OkButton/Line/Label")] private readonly Text OkText = null!;
    [Bind] private readonly Node Waiting = null!;

    private TaskCompletionSource<string>? answer;

    /// <summary>
    /// The order is also that of the Tab key and of the search for an empty field.
    /// </summary>
    private InputField[] Fields => NewName.IsActive ? [NameField, PassphraseField, RepeatField] : [NameField, PassphraseField];

    /// <param name="token">Gets the identity's token, or is cancelled however else the popup ends.</param>
    public void Show(TaskCompletionSource<string> token)
    {
        answer = token;
        Show(withTween: true);
        NameField.Focus();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The repeat belongs to the name that was found unknown, so editing the name takes it
        // back.
        NameField.Changed += _ => AskToRepeat(false);
        NameField.Submitted += OnSubmitted;
        PassphraseField.Submitted += OnSubmitted;
        RepeatField.Submitted += OnSubmitted;
        CancelButton.Clicked += Hide;
        OkButton.Clicked += OnClickOk;
    }

    protected override void Update()
    {
        // With no field focused the index is -1, which leads to the first one; from the last of
        // three, 3 % 3 leads to the first again.
        if (Input.PressedKey == Key.Tab)
            Fields[(Array.IndexOf(Fields, InputField.Focused) + 1) % Fields.Length].Focus();
    }

    protected override void OnDestroyed()
    {
        // A request is still open here, so a slow folder is told to stop waiting.
        if (Waiting.IsActive && Stage.Provided<CloudFolder>() is { IsSlow: true } folder)
            folder.GiveUp();
        // Has no effect when the token was already delivered.
        answer?.TrySetCanceled();
        base.OnDestroyed();
    }

    private void OnSubmitted()
    {
        if (Array.Find(Fields, field => field.Value == "") is { } empty)
            empty.Focus();
        else
            OnClickOk();
    }

    private void OnClickOk()
    {
        // Enter in a field also leads here, so the guard keeps a second request from starting
        // during the wait or the closing.
        if (Waiting.IsActive || IsClosing)
            return;

        string? problem = FindProblem();
        // Clears the fields before the problem is shown.
        if (problem == Mismatch)
            AskForPassphraseAgain();
        ShowProblem(problem is null ? null : Localizing.Get(problem));
        if (problem is null)
            Tasks.Forget(AskServiceAsync(NameField.Value, PassphraseField.Value));
    }

    private string? FindProblem()
    {
        // A name of spaces counts as missing, but a passphrase of spaces does not.
        if (string.IsNullOrWhiteSpace(NameField.Value) || PassphraseField.Value == "")
            return "chooser_incomplete";
        if (NewName.IsActive && PassphraseField.Value.Length < ShortestPassphrase)
            return "chooser_short";

        return NewName.IsActive && RepeatField.Value != PassphraseField.Value ? Mismatch : null;
    }

    private async Task AskServiceAsync(string name, string passphrase)
    {
        Waiting.SetActive(true);
        string? token = null;
        Exception? problem = null;
        try
        {
            token = NewName.IsActive
                ? await Tasks.Within(AuthManager.AnswerTimeout, AuthManager.Service.CreateIdentityAsync(name, passphrase))
                : await Tasks.Within(AuthManager.AnswerTimeout, AuthManager.Service.ProveIdentityAsync(name, passphrase));
        }
        catch (Exception failure)
        {
            // Kept rather than thrown on, so that ShowOutcome can explain it in the popup.
            problem = failure;
        }

        // The player may have closed the popup during the wait; the answer is then dropped.
        if (this.IsAlive() && !IsClosing)
            ShowOutcome(token, problem);
    }

    /// <summary>
    /// Tells three outcomes apart: a token ends the popup, a problem is explained, and neither of
    /// them means that the name is unknown, so the passphrase is asked for again.
    /// </summary>
    private void ShowOutcome(string? token, Exception? problem)
    {
        Waiting.SetActive(false);
        if (token is not null)
        {
            // Answered only when it has gone, so that what follows does not open beneath it.
            OnHide = () => answer?.TrySetResult(token);
            Hide();
        }
        else if (problem is not null)
        {
            if (problem.Message == AccountErrors.WrongPassphrase)
                AskForPassphraseAgain();
            ShowProblem(AccountErrors.Explain(problem));
        }
        else
        {
            // Shows the repeat field before it gets the focus.
            AskToRepeat(true);
            RepeatField.Focus();
        }
    }

    /// <summary>What was typed cannot be seen, so it could not be corrected.</summary>
    private void AskForPassphraseAgain()
    {
        PassphraseField.Value = "";
        RepeatField.Value = "";
        PassphraseField.Focus();
    }

    private void AskToRepeat(bool isNewName)
    {
        NewName.SetActive(isNewName);
        RepeatField.Value = "";
        OkText.Key = isNewName ? "chooser_create" : "chooser_continue";
        // A message about the earlier input no longer fits once the form changes.
        ShowProblem(null);
    }

    private void ShowProblem(string? problem)
    {
        ProblemText.SetActive(problem is not null);
        ProblemText.Content = problem ?? "";
        // Played for each new problem, so the same text shown twice is still noticed.
        if (problem is not null)
            ProblemText.Node.Get<Tweener>()!.Play();
    }
}
