namespace Quorvan;

/// <summary>Announces an upgrade that has just opened; its OK leads to the upgrade's row.</summary>
public sealed class UINewBasicUpgrade : UINewContent
{
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Image IconImage = null!;
    private eStatus Kind;

    public void Show(eStatus kind)
    {
        Kind = kind;
        NameText.Key = Localizing.GetKey(kind);
        IconImage.Sprite = GameDef.StatusIcons[kind];
        Announce();
        VibrateManager.I.ViberateIOS();
    }

    protected override void OnClickOk()
    {
        UI.BasicUpgrade?.Focus(Kind);
        Hide();
    }
}
