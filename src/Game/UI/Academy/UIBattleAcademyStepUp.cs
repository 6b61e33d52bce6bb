namespace Quorvan;

/// <summary>Announces the academy's next step; its OK turns to that page.</summary>
public sealed class UIBattleAcademyStepUp : UINewContent
{
    [Bind("NameText")] private readonly Text StepText = null!;

    private UIBattleAcademy? Parent;

    public void Show(UIBattleAcademy? parent, int step)
    {
        Parent = parent;
        StepText.Set("step", step);
        Announce(withSound: false);
        SoundManager.I.PlaySFX("sfx_ui_pop_step_up");
    }

    protected override void OnClickOk()
    {
        Hide();
        Parent.IfAlive()?.RefreshNext();
    }
}
