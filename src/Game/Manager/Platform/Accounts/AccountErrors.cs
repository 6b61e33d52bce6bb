namespace Quorvan;

/// <summary>Why a call to the accounts fails. The messages are text keys, so that the player reads them in his language.</summary>
public static class AccountErrors
{
    public const string Unreachable = "account_error_unreachable";
    public const string Emptied = "account_error_emptied";
    public const string Unwritable = "account_error_unwritable";
    public const string Incomplete = "account_error_incomplete";
    public const string OtherCopy = "account_error_other_copy";
    public const string BadSettings = "account_error_settings";
    public const string SignedOut = "account_error_signed_out";
    public const string Deleted = "account_error_deleted";
    public const string NoIdentity = "account_error_no_identity";
    public const string WrongPassphrase = "account_error_passphrase";
    public const string NameTaken = "account_error_name_taken";
    public const string AlreadyLinked = "account_error_already_linked";
    public const string DiskFails = "account_error_disk";

    /// <summary>The failure's message for the player; one that is no key, such as the system's own, stays as it is.</summary>
    public static string Explain(Exception failure)
    {
        string message = failure is TimeoutException ? Unreachable : failure.Message;
        return Localization.Has(message) ? Localizing.Get(message) : message;
    }

    /// <summary>The text of a key, with the failure in the place of "{error}".</summary>
    public static string Format(string key, Exception failure) => Localizing.Get(key).Replace("{error}", Explain(failure));
}
