namespace Quorvan;

/// <summary>The list of languages. It opens when all its rows stand.</summary>
public sealed class UISettingsLanguage : UIBase
{
    [Bind] private readonly Node Contents = null!;

    public IEnumerator<Wait> CoShow(UISettings parent)
    {
        var rows = new Cells<UIGridCellSettingsLanguage>(Contents);
        yield return Wait.For(rows.Add(Localization.Locales, (row, locale) => row.Init(locale, this, parent)));
        Show(withTween: true);
    }
}
