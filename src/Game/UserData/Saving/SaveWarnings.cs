namespace Quorvan;

/// <summary>
/// Tells the player what has gone wrong with his save. The game's clock asks, so that a message does not vanish with the title.
/// </summary>
public sealed class SaveWarnings : Singleton<SaveWarnings>
{
    private string? damageKey, cloudKey, shownCloudKey;
    private bool wasDiskBehind;

    /// <summary>Why the cloud did not get the last save; null if it did.</summary>
    public Exception? CloudFailure { get; private set; }

    /// <summary>After a load, while it can still be seen whether an older save was left.</summary>
    public void NoteDamage()
    {
        if (Preferences.HasSetAside)
            damageKey = UserContainer.I.ExistSavedData ? "popup_save_went_back" : "popup_save_lost";
        Preferences.HasSetAside = false;
    }

    /// <param name="failure">See <see cref="CloudFailure"/>.</param>
    public void NoteCloud(Exception? failure)
    {
        CloudFailure = failure;

        // Nobody has asked for the folder beside the save, and what it lacks will be made anew.
        if (Stage.Provided<CloudFolder>() is { IsPrivate: true })
            return;

        cloudKey = failure?.Message switch
        {
            null => null,
            AccountErrors.Emptied => "popup_cloud_emptied",
            AccountErrors.Incomplete => "popup_cloud_damaged",
            AccountErrors.OtherCopy => "popup_cloud_other_copy",
            AccountErrors.Deleted => "popup_cloud_deleted",
            AccountErrors.BadSettings => "popup_cloud_settings",
            _ => "popup_cloud_failed",
        };
    }

    /// <summary>A failing disk or cloud is told of once, and again only if a save has succeeded in between.</summary>
    public void ShowDue()
    {
        if (damageKey is not null)
            Popup.I.ShowOKNonClosable(damageKey, null);
        damageKey = null;

        // A disk or a cloud that comes and goes all day must not pile up messages for a player who is away.
        if (Scenes.Only<UIPopup>() is not null)
            return;

        var diskFailure = Preferences.DiskFailure;
        if (diskFailure is not null && !wasDiskBehind)
            Popup.I.ShowOKNonClosable(diskFailure is FileHeldException ? "popup_save_held" : "popup_save_failed", null);
        wasDiskBehind = diskFailure is not null;

        // What holds the touch lock has a word of its own to say about a failure.
        if (Front.I.TouchLockCount > 0)
            return;

        if (cloudKey is not null && cloudKey != shownCloudKey)
            ShowCloudFailure();
        shownCloudKey = cloudKey;
    }

    private void ShowCloudFailure()
    {
        string message = AccountErrors.Format(cloudKey!, CloudFailure!);
        if (cloudKey is "popup_cloud_emptied" or "popup_cloud_damaged")
            Popup.I.ShowMessageOkCancel(message, () => Tasks.Forget(AuthManager.I.RenewCloudAsync()), isLoss: cloudKey == "popup_cloud_damaged");
        else
            Popup.I.ShowMessageNonClosable(message, null);
    }
}
