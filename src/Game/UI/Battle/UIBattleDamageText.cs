namespace Quorvan;

/// <summary>
/// A number or word over a fighter, which lasts as long as its authored tweens or its curved flight. It shows whole or not at all:
/// none leaves its parent's box, and of two that would touch only one stays, a critical hit rather than another, else the newer.
/// </summary>
public sealed class UIBattleDamageText : UIGameBase
{
    /// <summary>Of digits and capitals, in shares of the font's size.</summary>
    private const float CapHeight = 0.75f;

    [Bind] private readonly Text DamageText = null!;
    [Bind] private readonly Text Rim = null!;
    [Bind(From.Below)] private readonly UITweenCurveAndFade? CurveTween = null;
    [Bind(From.Below)] private readonly Tweener[] Tweens = null!;
    private Character? Character;
    private int SkillTID;
    private bool isCritical;

    /// <summary>Where its letters come to rest. None before it shows and when it has given way.</summary>
    private Rect? place;

    /// <summary>For the first number of a stack: when it ends, its owner stacks from the bottom again.</summary>
    public void Regist(Character character, int skillTID)
    {
        Character = character;
        SkillTID = skillTID;
    }

    /// <param name="isRebuild">For a critical hit, which exclaims.</param>
    public void SetText(string text, Color color, float fontSize, bool isRebuild)
    {
        isCritical = isRebuild;
        DamageText.Color = color;
        Rim.Content = DamageText.Content = isRebuild ? text + "!" : text;
        Rim.Size = DamageText.Size = fontSize;
    }

    /// <param name="index">Its place in the stack of one skill's numbers.</param>
    public void Show(int index)
    {
        Self.AnchoredPosition += new Vector2(0, BattleGraphics.I.DamageTextNextGap * index);
        SetActive(true);
        TakePlace();
        CurveTween.IfAlive()?.Play();
    }

    public void Complete()
    {
        Character.IfAlive()?.ReleaseDamageText(SkillTID);
        Release();
    }

    protected override void OnCreated()
    {
        SetActive(false);
        CurveTween.IfAlive()?.OnComplete = Complete;
        Tweens.AddOnCompleteToLast(Complete);
    }

    private void TakePlace()
    {
        var field = Self.Parent!;
        var letters = new Vector2(DamageText.PreferredSize().X, CapHeight * DamageText.Size + Rim.Outline);
        var own = Rect.Around(DamageText.Node.RectIn(field).Center, letters);
        var touched = field.Children.Select(static number => number.Get<UIBattleDamageText>()!).Where(other => other.place?.Overlaps(own) == true);
        if (!field.Rect.Contains(own) || (!isCritical && touched.Any(static other => other.isCritical)))
        {
            GiveWay();
            return;
        }

        foreach (var other in touched)
            other.GiveWay();
        place = own;
    }

    private void GiveWay()
    {
        place = null;
        Rim.SetActive(false);
    }
}
