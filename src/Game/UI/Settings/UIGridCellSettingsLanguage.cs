/*
 * Shows one row of the language list and switches the game's language once the player confirms.
 * Init must run first, because it supplies the locale and the two windows that the later steps
 * use. A tap leads to a popup, and its OK applies the choice, hides the list and refreshes the
 * settings.
 */
namespace Quorvan;

/// <summary>One language, by its own name. It asks in both languages before it switches, for a player who can read only one.</summary>
public sealed class UIGridCellSettingsLanguage : Component
{
    [Bind(From.Self)] private readonly Button RootButton = null!;
    [Bind] private readonly Node Select = null!;
    [Bind] private readonly Text LanguageText = null!;

    private string Locale = "";
    private UISettingsLanguage? UISettingsLanguage;
    private UISettings? UISettings;

    private string LanguageString => Localization.Raw("language", locale: Locale);

    public void Init(string locale, UISettingsLanguage list, UISettings settings)
    {
        Locale = locale;
        UISettingsLanguage = list;
        UISettings = settings;
        Select.SetActive(locale == Localization.Locale);
        LanguageText.Content = LanguageString;
    }

    protected override void OnCreated() => RootButton.Clicked += OnClickRoot;

    private void OnClickRoot()
    {
        // A tap on the language in use does nothing.
        if (Locale != Localization.Locale)
            Popup.I.ShowMessageOkCancel($"{QuestionIn(Localization.Locale)}\n{QuestionIn(Locale)}", OnPopupOk);
    }

    /// <summary>
    /// Locale fills in the name while the parameter picks the sentence. With English in use and a
    /// German row, the first line is English and the second German, and both name German in its own
    /// spelling.
    /// </summary>
    private string QuestionIn(string locale) => Localization.Raw("language_check", locale: locale).Replace("{language}", LanguageString);

    private void OnPopupOk()
    {
        // The switch comes first, because RefreshLanguageText reads its text in the language then
        // in use.
        Localizing.Choose(Locale);
        UISettingsLanguage.IfAlive()?.Hide();
        UISettings.IfAlive()?.RefreshLanguageText();
    }
}
