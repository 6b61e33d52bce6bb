namespace Quorvan;

/// <summary>Opens pages and mail, and never leaves a tap unanswered.</summary>
public static class Links
{
    public static void OpenTerms() => OpenPage(DataTable.Info.TermsOfServiceURL, "settings_terms", "page_terms");

    public static void OpenPrivacyPolicy() => OpenPage(DataTable.Info.PrivacyPolicyURL, "settings_privacy", "page_privacy");

    public static void Open(string address)
    {
        if (!Device.Current.Open(address))
            Toast.I.ShowKey("toast_link_failed");
    }

    /// <summary>The page on the web if the tuning names one, else the game's own.</summary>
    private static void OpenPage(string address, string titleKey, string textKey)
    {
        if (address != "")
            Open(address);
        else
            Front.I.Create<UIPage>(isToast: false, page => page.Show(titleKey, textKey));
    }
}
