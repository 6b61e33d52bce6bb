namespace Quorvan;

/// <summary>A number or word over a fighter. It lasts as long as its authored tweens or its curved flight.</summary>
public sealed class UIBattleDamageText : UIGameBase
{
    [Bind] private readonly Text DamageText = null!;
    [Bind] private readonly Node? CriticalMark = null;
    [Bind(From.Below)] private readonly UITweenCurveAndFade? CurveTween = null;
    [Bind(From.Below)] private readonly Tweener[] Tweens = null!;
    private Character? Character;
    private int SkillTID;

    /// <summary>For the first number of a stack: when it ends, its owner stacks from the bottom again.</summary>
    public void Regist(Character character, int skillTID)
    {
        Character = character;
        SkillTID = skillTID;
    }

    /// <param name="isRebuild">For a critical hit, which exclaims and has its sign at the left edge.</param>
    public void SetText(string text, Color color, float fontSize, bool isRebuild)
    {
        DamageText.Content = isRebuild ? text + "!" : text;
        DamageText.Color = color;
        DamageText.Size = fontSize;
        if (isRebuild && CriticalMark.IsAlive())
            CriticalMark.AnchoredPosition = CriticalMark.AnchoredPosition with { X = -DamageText.PreferredSize().X / 2 };
    }

    /// <param name="index">Its place in the stack of one skill's numbers.</param>
    public void Show(int index)
    {
        Self.AnchoredPosition += new Vector2(0, BattleGraphics.I.DamageTextNextGap * index);
        SetActive(true);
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
}
