/*
 * Shows a title and a text, both given as localization keys, and closes on OK; the keys are set
 * before the page opens.
 */
namespace Quorvan;

/// <summary>A page to read: the terms or the privacy policy.</summary>
public sealed class UIPage : UIBase
{
    [Bind] private readonly Text TitleText = null!;
    [Bind] private readonly Text PageText = null!;
    [Bind] private readonly Button OkButton = null!;

    public void Show(string titleKey, string textKey)
    {
        TitleText.Key = titleKey;
        PageText.Key = textKey;
        Show(withTween: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OkButton.Clicked += Hide;
    }
}
