namespace Quorvan;

/// <summary>
/// A boss's health as a stack of lines, each as wide as the bar and in a colour of its own. Within a line a loss shows at once and
/// a trail follows; across lines the bar drains one after the other.
/// </summary>
public sealed class BossHealthBar : Component
{
    /// <summary>Three lines times two thirds must be line 2, though floats make a hair more of it.</summary>
    private const float Tolerance = 1e-5f;

    [Bind] private readonly Image HealthBackImage = null!;
    [Bind] private readonly Image HealthIconImage = null!;
    [Bind] private readonly Image HealthNextImage = null!;
    [Bind] private readonly Image HealthProgressImage = null!;
    [Bind] private readonly Image HealthProgressSubImage = null!;
    [Bind] private readonly Text HealthText = null!;
    [Bind] private readonly Text HealthLineText = null!;
    private float BossProgressEnd;
    private int shownLine;
    private bool isGoldCave;

    /// <summary>The lines of the whole boss.</summary>
    public int BossProgressLine { get; private set; }

    /// <param name="isGold">The gold cave's bar: the small monsters are its upper line and the boss its lower.</param>
    public void Init(string healthText, int lines, bool isGold)
    {
        BossProgressLine = lines;
        BossProgressEnd = lines;
        isGoldCave = isGold;
        HealthText.Content = healthText;
        HealthBackImage.Sprite = GameDef.GetSprite("Battle", isGold ? "progressbar_gold_back" : "progressbar_bosshp_back");
        HealthIconImage.Sprite = GameDef.GetSprite("Battle", isGold ? "image_gold" : "image_bosshp");
        ShowLine(lines, fill: 1);
    }

    /// <param name="end">In lines.</param>
    public void Set(float end, string healthText)
    {
        BossProgressEnd = end;
        HealthText.Content = healthText;
        HealthNextImage.Color = ColorOf(end > 0 ? shownLine - 1 : 0);
        Advance(0);
    }

    protected override void Update() => Advance(Clock.Delta);

    private void Advance(float seconds)
    {
        var main = HealthProgressImage;
        var trail = HealthProgressSubImage;
        int direction = Math.Sign(Math.Max(1, (int)MathF.Ceiling(BossProgressEnd - Tolerance)) - shownLine);
        if (direction != 0)
        {
            trail.Fill = main.Fill += BattleGraphics.I.HealthMainProgressSpeed * seconds * direction;
            if (main.Fill == (direction < 0 ? 0 : 1))
                ShowLine(shownLine + direction, 1 - main.Fill);
            return;
        }

        float goal = BossProgressEnd - (shownLine - 1), step = BattleGraphics.I.HealthSubProgressSpeed * seconds;
        main.Fill = Math.Min(goal, main.Fill + step);
        trail.Fill = Math.Max(goal, trail.Fill - step);
    }

    private void ShowLine(int line, float fill)
    {
        shownLine = line;
        HealthProgressImage.Fill = HealthProgressSubImage.Fill = fill;
        HealthProgressImage.Color = ColorOf(line);
        HealthNextImage.Color = ColorOf(BossProgressEnd > 0 ? line - 1 : 0);
        HealthLineText.Content = $"x{line}";
        HealthLineText.SetActive(line > 1 && !isGoldCave);
    }

    private Color ColorOf(int line) => (line, isGoldCave) switch
    {
        _ when line <= 0 => default,
        (1, true) => BattleGraphics.I.GoldCaveBossColor,
        (_, true) => BattleGraphics.I.GoldCaveNormalColor,
        _ => BattleGraphics.I.MultiLineBossColor[line - 1],
    };
}
