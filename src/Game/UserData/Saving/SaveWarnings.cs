namespace Quorvan;

/// <summary>
/// Tells the player what has gone wrong with his save. The game's clock asks, so that a message does not vanish with the title.
/// </summary>
public sealed class SaveWarnings : Singleton<SaveWarnings>
{
    private string? damageKey;
    private bool wasDiskBehind;

    /// <summary>After a load, while it can still be seen whether an older save was left.</summary>
    public void NoteDamage()
    {
        if (Preferences.HasSetAside)
            damageKey = UserContainer.I.ExistSavedData ? "popup_save_went_back" : "popup_save_lost";
        Preferences.HasSetAside = false;
    }

    /// <summary>A failing disk is told of once, and again only if a save has succeeded in between.</summary>
    public void ShowDue()
    {
        if (damageKey is not null)
            Popup.I.ShowOKNonClosable(damageKey, null);
        damageKey = null;

        bool isDiskBehind = Preferences.IsDiskBehind;
        if (isDiskBehind && !wasDiskBehind)
            Popup.I.ShowOKNonClosable("popup_save_failed", null);
        wasDiskBehind = isDiskBehind;
    }
}
