namespace Quorvan;

/// <summary>A number or word that rises from a fighter and fades, either by its authored tweens or on a curved flight.</summary>
public sealed class UIBattleDamageText : UIGameBase
{
    [Bind] private readonly Text DamageText = null!;
    [Bind] private readonly Node? CriticalMark = null;
    [Bind(From.Below)] private readonly UITweenCurveAndFade? CurveTween = null;
    [Bind(From.Below)] private readonly Tweener[] Tweens = null!;
    private Character? Character;
    private int SkillTID;

    /// <summary>For the first number of a stack: when it ends, its owner stacks from the bottom again.</summary>
    public void Regist(Character character, int skillTID) => (Character, SkillTID) = (character, skillTID);

    /// <param name="isRebuild">Moves the critical sign to the number's left edge; the number itself stays centred on the fighter.</param>
    public void SetText(string text, Color color, float fontSize, bool isRebuild)
    {
        (DamageText.Content, DamageText.Color, DamageText.Size) = (text, color, fontSize);
        if (isRebuild && CriticalMark.IsAlive())
            CriticalMark.AnchoredPosition = CriticalMark.AnchoredPosition with { X = -DamageText.PreferredSize().X / 2 };
    }

    /// <param name="index">Its place in the stack of one skill's numbers.</param>
    public void Show(int index)
    {
        SetActive(true);
        Self.AnchoredPosition += new Vector2(0, BattleGraphics.I.DamageTextNextGap * index);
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
