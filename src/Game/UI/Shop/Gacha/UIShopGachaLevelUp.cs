/*
 * Announces a gained level and, where the highest grade has changed, shows the new one. Show fills
 * the popup from both levels and the category's level table before it opens it. Closing it goes on
 * to the shop's package popup if the shop exists.
 */
namespace Quorvan;

/// <summary>After a result has closed: the draw's old and new level, and the grade that it can give from now on.</summary>
public sealed class UIShopGachaLevelUp : UIBase
{
    [Bind] private readonly GachaPortrait Portrait = null!;
    [Bind] private readonly Text TitleText = null!;
    [Bind] private readonly Text BeforeLevelText = null!;
    [Bind] private readonly Text AfterLevelText = null!;
    [Bind] private readonly Text DescText = null!;
    [Bind] private readonly Node NewGrade = null!;
    [Bind] private readonly Image GradeFrame = null!;
    [Bind] private readonly Image GradeIcon = null!;
    [Bind] private readonly Text DescGradeText = null!;
    [Bind] private readonly Button OkButton = null!;

    public void Show(eCategory category, int beforeLevel, int afterLevel)
    {
        Portrait.Show(category);
        TitleText.SetCategory(category);
        DescText.Key = GachaTexts.LevelUpKey(category);
        BeforeLevelText.Content = $"Lv {beforeLevel}";
        AfterLevelText.Content = $"Lv {afterLevel}";

        var levels = DataTable.I.GetGachaDataList(category)!;
        // A level without a row counts as Uncommon.
        var oldTop = levels.Find(row => row.Level == beforeLevel)?.HighGrade ?? eGrade.Uncommon;
        // Takes in all levels gained, so a rise from 3 to 6 looks at 4, 5 and 6. The appended
        // Uncommon keeps Max from throwing when no row matches.
        var newTop = levels.Where(row => row.Level > beforeLevel && row.Level <= afterLevel)
            .Select(row => row.HighGrade).Append(eGrade.Uncommon).Max();
        NewGrade.SetActive(newTop != oldTop);
        if (newTop != oldTop)
        {
            // At 0 days the grade can be drawn at once and has a text of its own; otherwise a
            // common text names the grade and the days left.
            int days = UserContainer.I.GetDaysUntilDrawable(newTop);
            DescGradeText.Key = days == 0 ? $"shop_gacha_levelup_{newTop}" : "shop_gacha_levelup_later";
            DescGradeText.Set("grade", new TextEntry($"grade_{newTop}")).Set("day", days);
            GradeFrame.Sprite = GameDef.Frames[newTop];
            GradeIcon.Sprite = GameDef.UnknownIcons[newTop];
        }

        SoundManager.I.PlaySFX("sfx_ui_pop_summon_level_up");
        Show(withTween: true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OkButton.Clicked += HideWeakly;
        CloseCallback += () => UI.UIShop?.UIShopPackagePopupHandler.SetEventPackagePopup();
    }
}
