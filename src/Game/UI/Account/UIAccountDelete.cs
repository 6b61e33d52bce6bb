/*
 * Lets the player go on to the final question only once the confirmation word is in the field.
 */
namespace Quorvan;

/// <summary>The first of two steps to delete the account: the player types the word.</summary>
public sealed class UIAccountDelete : UIBase
{
    private const string ConfirmationWord = "DELETE";

    [Bind] private readonly InputField DeleteInputField = null!;
    [Bind] private readonly Button CancelButton = null!;
    [Bind] private readonly Button DeleteButton = null!;

    /// <summary>
    /// Case does not matter, but nothing is trimmed: "delete" passes, "delete " with a space does
    /// not.
    /// </summary>
    private bool IsWordTyped => DeleteInputField.Value.ToUpperInvariant() == ConfirmationWord;

    protected override void OnCreated()
    {
        base.OnCreated();
        DeleteInputField.Changed += _ => RefreshButton();
        CancelButton.Clicked += Hide;
        DeleteButton.Clicked += OnClickDelete;
    }

    protected override void Start()
    {
        // No change has been reported yet, so the button gets its first grey here.
        RefreshButton();
        DeleteInputField.Focus();
    }

    /// <summary>
    /// Only the look changes. The button still takes clicks, which is why OnClickDelete checks the
    /// word again and can show a hint.
    /// </summary>
    private void RefreshButton() => DeleteButton.SetGrayscale(!IsWordTyped);

    private void OnClickDelete()
    {
        if (IsWordTyped)
            UI.ShowPopup<UIAccountDeleteDoubleCheck>(popup => popup.Show(withTween: true));
        else
            Toast.I.ShowKey("option_delete_account_0006");
    }
}
