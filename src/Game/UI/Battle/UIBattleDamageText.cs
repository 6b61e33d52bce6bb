namespace Quorvan;

/// <summary>
/// A number or word that rises from a fighter and fades, either by its authored tweens or on a curved flight.
/// No two cover each other: a new one steps aside, and where the air is full it takes the place of the oldest.
/// </summary>
public sealed class UIBattleDamageText : UIGameBase
{
    private const float SideButtonRoom = 90;

    private static readonly float[] SideSteps = [0, 1, -1];

    [Bind] private readonly Text DamageText = null!;
    [Bind] private readonly Text? Rim = null;
    [Bind] private readonly Node? CriticalMark = null;
    [Bind(From.Below)] private readonly UITweenCurveAndFade? CurveTween = null;
    [Bind(From.Below)] private readonly Tweener[] Tweens = null!;
    private Character? Character;
    private int SkillTID;
    private Rect room;
    private double keptUntil;

    /// <summary>Seconds by which it outlasts others of its age in a crowd.</summary>
    public float Precedence { get; init; }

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
        if (Rim.IsAlive())
        {
            Rim.Content = DamageText.Content;
            Rim.Size = fontSize;
        }

        if (isRebuild && CriticalMark.IsAlive())
            CriticalMark.AnchoredPosition = CriticalMark.AnchoredPosition with { X = -DamageText.PreferredSize().X / 2 };
    }

    /// <param name="index">Its place in the stack of one skill's numbers.</param>
    public void Show(int index)
    {
        room = FindRoom(index);
        for (int i = Self.Parent!.Children.Count - 1; i >= 0; i--)
            Covered(Self.Parent.Children[i], room)?.Complete();

        Self.AnchoredPosition = room.Center;
        keptUntil = Clock.Time + Precedence;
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

    private static UIBattleDamageText? Covered(Node sibling, Rect place) =>
        sibling.IsActive && sibling.Get<UIBattleDamageText>() is { } number && number.room.Overlaps(place) ? number : null;

    private Rect FindRoom(int index)
    {
        var looks = BattleGraphics.I;
        var size = new Vector2(DamageText.PreferredSize().X + DamageText.Size / 3, DamageText.Size + (Rim?.Outline ?? 0) * 2);

        // None steps across the middle onto the hero's face, nor under the buttons at the right edge.
        float right = (Self.Parent!.Size.X - size.X) / 2 - SideButtonRoom, left = MathF.Min(Self.AnchoredPosition.X, size.X / 2);
        var best = default(Rect);
        var oldest = double.PositiveInfinity;
        for (int i = 0; i < looks.DamageTextRows * SideSteps.Length && oldest > double.NegativeInfinity; i++)
        {
            var side = SideSteps[i % SideSteps.Length];
            var row = (index + i / SideSteps.Length) % looks.DamageTextRows;
            var middle = Self.AnchoredPosition + new Vector2(side * looks.DamageTextSideGap, row * looks.DamageTextNextGap);
            var place = Rect.Around(middle with { X = MathF.Min(MathF.Max(middle.X, left), right) }, size);
            if (TakenUntil(place) is var until && until < oldest)
            {
                best = place;
                oldest = until;
            }
        }

        return best;
    }

    private double TakenUntil(Rect place)
    {
        double until = double.NegativeInfinity;
        for (int i = 0; i < Self.Parent!.Children.Count; i++)
            until = Math.Max(until, Covered(Self.Parent.Children[i], place)?.keptUntil ?? until);
        return until;
    }
}
