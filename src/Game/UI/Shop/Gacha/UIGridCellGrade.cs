using System.Globalization;

namespace Quorvan;

/// <summary>The lantern of a grade. It shines the farther the likelier the grade is, and is dark while it cannot be drawn.</summary>
public sealed class UIGridCellGrade : Component
{
    private const float GlowPerPercent = 0.012f;

    [Bind] private readonly Node Glow = null!;
    [Bind] private readonly Image FrameImage = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Node LockImage = null!;
    [Bind] private readonly Text ProbabilityText = null!;
    [Bind] private readonly Text NameText = null!;

    private eGrade Grade;

    public void Init(eGrade grade)
    {
        Grade = grade;
        FrameImage.Sprite = GameDef.Frames[grade];
        IconImage.Sprite = GameDef.UnknownIcons[grade];
        NameText.Key = $"grade_{grade}";
    }

    /// <param name="probability">In percent. A grade that attendance still locks shows the days in its place.</param>
    public void Refresh(float probability)
    {
        int days = probability > 0 ? UserContainer.I.GetDaysUntilDrawable(Grade) : 0;
        bool isLit = probability > 0 && days == 0;
        LockImage.SetActive(!isLit);
        Glow.SetActive(isLit);
        Glow.Scale = new Vector2(1 + probability * GlowPerPercent);
        if (days > 0)
            ProbabilityText.Set("day", days).Key = "shop_gacha_rate_days";
        else
            ProbabilityText.Content = probability.ToString("G7", CultureInfo.InvariantCulture) + "%";
    }
}
