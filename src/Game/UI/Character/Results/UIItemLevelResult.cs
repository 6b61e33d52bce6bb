namespace Quorvan;

/// <summary>A popup that shows what came of levelling items. The back key and OK wait until all its cells stand.</summary>
public abstract class UIItemLevelResult : UIReveal
{
    private eCategory category;

    public void Show(UserItemLevelUpInfo info)
    {
        category = info.Category;
        SoundManager.I.PlaySFX("sfx_ui_pop_level_up");
        Show(withTween: true);
        Run(CoShow(info));
    }

    protected abstract IEnumerator<Wait> CoFill(UserItemLevelUpInfo info);

    protected UserItemPart ItemOf(int tid) => UserContainer.I.GetItemPart(category, tid)!;

    private IEnumerator<Wait> CoShow(UserItemLevelUpInfo info)
    {
        var backKey = Front.I.BlockBackKey(this);
        yield return Wait.For(CoFill(info));
        backKey.Dispose();
        OkButton.SetActive(true);
    }
}
