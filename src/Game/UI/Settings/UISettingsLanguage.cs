namespace Quorvan;

/// <summary>The list of languages. It opens when all its rows stand.</summary>
public sealed class UISettingsLanguage : UIBase
{
    [Bind] private readonly Node Contents = null!;

    public IEnumerator<Wait> CoShow(UISettings parent)
    {
        var rows = Localization.Locales
            .Select(locale => UI.Create<UIGridCellSettingsLanguage>(Contents, row => row.Init(locale, this, parent))).ToList();
        yield return Wait.Until(() => rows.TrueForAll(row => row.IsDone));
        Show(withTween: true);
    }
}
