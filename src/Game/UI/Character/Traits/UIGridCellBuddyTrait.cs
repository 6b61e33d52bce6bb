/*
 * Draws a trait that can be locked, one that is only to be read, or an unknown one. All three ways
 * go through the private Show, which hides the buttons, and only the Init with a parent brings
 * them back. The click handlers are attached once and look up Parent and Trait at the time of the
 * tap, so a cell can be filled again without attaching them anew.
 */
namespace Quorvan;

/// <summary>One trait: a die with its grade, what it raises, by how much, and its padlock.</summary>
public sealed class UIGridCellBuddyTrait : Component
{
    [Bind] private readonly Image FrameImage = null!;
    [Bind] private readonly Tweener Die = null!;
    [Bind] private readonly Text GradeText = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text ValueText = null!;
    [Bind] private readonly Node Buttons = null!;
    [Bind] private readonly Node Unlock = null!;
    [Bind] private readonly Node Lock = null!;
    [Bind] private readonly Button ShowBalloonButton = null!;
    [Bind] private readonly Button LockButton = null!;

    private UIBuddyDetail? Parent;

    public UserBuddyTraitPart? Trait { get; private set; }

    public void Init(UIBuddyDetail parent, UserBuddyTraitPart trait)
    {
        // Has to come first: it sets the Trait that RefreshLock reads, and it hides the buttons
        // that are shown two lines on.
        Init(trait);
        Parent = parent;
        Buttons.SetActive(true);
        RefreshLock();
    }

    /// <summary>Only to be looked at.</summary>
    public void Init(UserBuddyTraitPart trait)
    {
        Trait = trait;
        Show(trait.Grade, $"{trait.Grade}", Localizing.Get(Localizing.GetKey(trait.Data.Status)), $"{trait.Value}%");
    }

    /// <summary>For a buddy that is not owned.</summary>
    public void InitEmpty()
    {
        Trait = null;
        Show(0, "?", "???", "???%");
    }

    /// <summary>After a roll, which leaves a locked die lying.</summary>
    public void Tumble()
    {
        // A null Trait does not match the pattern either, so an empty cell lies still too.
        if (Trait is { IsLock: false })
            Die.Restart();
    }

    protected override void OnCreated()
    {
        ShowBalloonButton.Clicked += () => Parent!.ShowBalloon(FrameImage.Node, Localizing.Get(Trait!.Data.DescKey), 0);
        LockButton.Clicked += OnClickLock;
    }

    private void Show(int grade, string face, string name, string value)
    {
        FrameImage.Sprite = GameDef.GetSprite($"panel_statusoption_grade_{grade}");
        GradeText.Content = face;
        GradeText.Color = Color.Parse(GameExtension.GetBuddyTraitColorString(grade));
        NameText.Content = name;
        ValueText.Content = value;
        Buttons.SetActive(false);
    }

    private void RefreshLock()
    {
        Lock.SetActive(Trait!.IsLock);
        Unlock.SetActive(!Trait.IsLock);
    }

    private void OnClickLock()
    {
        // The toggle precedes both refreshes, so that the padlock and the parent's price are
        // worked out from the new state.
        Trait!.ToggleLock();
        RefreshLock();
        Parent!.RefreshTraitCost();
    }
}
