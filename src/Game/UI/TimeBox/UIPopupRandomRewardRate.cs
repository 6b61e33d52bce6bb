namespace Quorvan;

/// <summary>Lists the cards that a random line of a time box may give, all at the same chance.</summary>
public sealed class UIPopupRandomRewardRate : UIBase
{
    [Bind] private readonly Text TitleText = null!;
    [Bind] private readonly LoopScrollCellSource List = null!;

    public void Show(eCategory category, eGrade grade)
    {
        var candidates = TimeBoxRewardProvider.GetCandidates(category, grade);
        TitleText.SetCategory(category).Key = "common_odds_title";
        Show(withTween: true);
        List.FillWith<UIGridCellRandomRewardRate>((cell, index) => cell.Set(category, candidates[index], 100f / candidates.Count));
        List.SetTotalCount(candidates.Count);
    }
}
