namespace Quorvan;

/// <summary>
/// The reveal of a draw: cards are dealt face down under a night sky and turn over one by one, in real time. The sky takes
/// the colour of the best card so far. Until <see cref="Finish"/> the player cannot leave.
/// </summary>
public abstract class UIGachaResult : UIBase
{
    /// <summary>A large draw shrinks to stay in sight as a whole; beyond this it scrolls.</summary>
    private const float SmallestScale = 0.7f;

    private const float FollowSeconds = 0.2f;
    private const float SkySeconds = 0.4f;
    private const float JoltScale = 0.025f;
    private const float JoltSeconds = 0.3f;

    [Bind] private readonly ScrollView ScrollView = null!;
    [Bind("ScrollView")] private readonly Mask ScrollMask = null!;
    [Bind] private readonly Node Table = null!;
    [Bind("Cards")] private readonly Grid Layout = null!;
    [Bind] private readonly Image SkyGlow = null!;
    [Bind] private readonly Image WhiteBoxImage = null!;
    [Bind] private readonly Node GachaButtons = null!;
    [Bind] private readonly Button ExitButton = null!;

    private IReadOnlyList<UIGridCellShopGachaResult> cards = [];
    private eGrade bestGrade;
    private InputBlock? backKey;

    public bool IsRevealing { get; private set; }

    /// <summary>Lies behind all cards, so that no card's light covers its neighbour.</summary>
    [Bind] public Node Auras { get; private set; } = null!;

    /// <summary>Lies before all cards, for their flashes and sparks.</summary>
    [Bind] public Node Effects { get; private set; } = null!;

    /// <summary>A card has turned over.</summary>
    public void OnCardOpened(eGrade grade)
    {
        if (grade > bestGrade)
            TintSky(grade);
        if (grade >= eGrade.Legendary)
            PlayWhiteBox();
    }

    public void PlayWhiteBox()
    {
        Tweens.Stop(WhiteBoxImage.Node);
        WhiteBoxImage.Alpha = 1;
        WhiteBoxImage.TweenAlpha(0, DataTable.Info.GachaWhiteFadeDuration);
        Tweens.Complete(Table);
        Table.PunchScale(JoltScale, JoltSeconds);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ExitButton.Clicked += HideWeakly;
        UI.I.UICurrency?.SetFront(true);
        OnHide += () => UI.I.UICurrency?.SetFront(false);
    }

    /// <summary>Reveals the container's last draw in place of the one before. Call it after the popup is shown.</summary>
    /// <param name="directions">By position, for the cards that do more than turn over.</param>
    protected IEnumerator<Wait> CoReveal(
        eCategory category, IReadOnlyDictionary<int, UIShopGachaResult.eGachaDirection>? directions = null, bool isAutoGachaSpeed = false)
    {
        SetRevealing(true);
        ClearTable(UserContainer.I.GachaResultItems.Count);

        var dealt = new Cells<UIGridCellShopGachaResult>(Layout.Node);
        cards = dealt.All;
        foreach (var (index, tid) in UserContainer.I.GachaResultItems.ToList().Index())
        {
            dealt.Add(card => card.Init(category, tid, directions?.GetValueOrDefault(index) ?? default, isAutoGachaSpeed));
            ShowBanner(category, index);
            yield return Wait.NextFrame;
        }

        yield return Wait.For(dealt);
        float interval = DataTable.Info.GachaInterval / (isAutoGachaSpeed ? DataTable.Info.GachaIntervalQuick : 1);
        foreach (var card in cards)
        {
            SoundManager.I.PlaySFX("sfx_ui_summon_appear");
            card.Play();
            if (ScrollView.CanScroll)
                ScrollView.ScrollTo(card.Node, FollowSeconds);
            if (card.Direction != UIShopGachaResult.eGachaDirection.None)
                yield return Wait.RealSeconds(DataTable.Info.GachaWaitForDirectionDelay);
            yield return Wait.RealSeconds(interval);
        }

        while (cards.Any(card => card.IsPlaying))
            yield return Wait.NextFrame;
    }

    /// <summary>Shows the buttons and gives the back key back.</summary>
    protected void Finish() => SetRevealing(false);

    private static void ShowBanner(eCategory category, int index)
    {
        var draw = UserContainer.I;
        if (index == draw.GachaLevelUpIndex)
        {
            SoundManager.I.PlaySFX("sfx_ui_summon_appear");
            UI.ShowPopup<UIShopGachaLevelUpTop>(top => top.Show(category, draw.GachaLevelUpBeforeLevel, draw.GachaLevelUpAfterLevel));
        }
        else if (index == draw.GachaLevelUpImminentIndex && !UI.Exists<UIShopGachaLevelUpTopImminent>(incluedReserved: true))
        {
            UI.ShowPopup<UIShopGachaLevelUpTopImminent>(top => top.Show(category));
        }
    }

    private void SetRevealing(bool isRevealing)
    {
        IsRevealing = isRevealing;
        backKey?.Dispose();
        backKey = isRevealing ? Front.I.BlockBackKey(this) : null;
        SetEscape(ignoreEscape: isRevealing);
        GachaButtons.SetActive(!isRevealing);
    }

    /// <summary>Takes the last cards away and makes room for so many.</summary>
    private void ClearTable(int count)
    {
        foreach (var card in cards.Reverse())
            GameDef.Release(card);
        Auras.ReleaseChildren();
        Effects.ReleaseChildren();
        TintSky(eGrade.None);

        int rows = (count + Layout.Columns - 1) / Layout.Columns;
        Layout.CentersLastRow = rows == 1;
        float height = rows * (Layout.Cell!.Value.Y + Layout.Spacing.Y) - Layout.Spacing.Y;
        float scale = Math.Clamp(Table.Size.Y / height, SmallestScale, 1);
        ScrollView.Content.Size = ScrollView.Content.Size with { Y = height };
        ScrollView.Node.Size = ScrollView.Node.Size with { Y = Math.Min(height, Table.Size.Y / SmallestScale) };
        ScrollView.Node.Scale = new Vector2(scale);
        ScrollView.Offset = 0;
        ScrollView.CanScroll = ScrollView.MaxOffset > 1;
        ScrollMask.IsEnabled = ScrollView.CanScroll;
    }

    private void TintSky(eGrade grade)
    {
        bestGrade = grade;
        Tweens.Stop(SkyGlow.Node);
        SkyGlow.TweenColor(GlobalGraphics.I.GachaGradeLights[(int)grade].WithAlpha(SkyGlow.Alpha), SkySeconds);
    }
}
