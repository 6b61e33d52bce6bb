namespace Quorvan;

/// <summary>Announces an upgrade that has just opened; its OK leads to the upgrade's row.</summary>
public sealed class UINewBasicUpgrade : UIBase
{
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Button OkButton = null!;
    private eStatus Kind;

    public void Show(eStatus kind)
    {
        Kind = kind;
        NameText.Key = Localizing.GetKey(kind);
        IconImage.Sprite = GameDef.StatusIcons[kind];
        Show(withTween: true);
        SoundManager.I.PlayPopup();
        VibrateManager.I.ViberateIOS();
        Run(CoShowOk());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OkButton.Clicked += OnClickOk;
    }

    private IEnumerator<Wait> CoShowOk()
    {
        yield return Wait.RealSeconds(GlobalGraphics.I.OkButtonDelay);
        OkButton.SetActive(true);
    }

    private void OnClickOk()
    {
        UI.BasicUpgrade?.Focus(Kind);
        Hide();
    }
}
