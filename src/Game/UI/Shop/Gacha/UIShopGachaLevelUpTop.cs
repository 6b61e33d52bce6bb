namespace Quorvan;

/// <summary>The banner of a draw that has raised its level.</summary>
public sealed class UIShopGachaLevelUpTop : UIGachaBanner
{
    [Bind] private readonly Text BeforeLevelText = null!;
    [Bind] private readonly Text AfterLevelText = null!;
    [Bind] private readonly Text DescText = null!;

    public void Show(eCategory category, int beforeLevel, int afterLevel)
    {
        // Its place may still be taken by the news that this level was near.
        UI.Get<UIShopGachaLevelUpTopImminent>()?.Hide();
        TitleText.SetCategory(category);
        DescText.Key = GachaTexts.LevelUpKey(category);
        BeforeLevelText.Content = $"Lv {beforeLevel}";
        AfterLevelText.Content = $"Lv {afterLevel}";
        SoundManager.I.PlaySFX("sfx_ui_pop_summon_level_up");
        Slide();
    }
}
