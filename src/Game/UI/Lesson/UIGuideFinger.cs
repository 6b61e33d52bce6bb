namespace Quorvan;

/// <summary>
/// The finger of lessons and guide quests. It points at a control, or shows a drag. Unless its flags relax that, it blocks the
/// screen and hands on only a press that lands on its target.
/// </summary>
public sealed partial class UIGuideFinger : Component
{
    public const float AUTO_REMOVE_DELAY = 3;

    private const int HoleShrinkFrames = 15;
    private const float HoleFlashScale = 100, HoleRestScale = 1.01f;
    private const float GloveRoom = 1.6f;

    [Bind] private readonly Node Root = null!;
    [Bind] private readonly Node ScreenTouch = null!;
    [Bind] private readonly Node Focus = null!;
    [Bind] private readonly Node FocusMask = null!;
    [Bind] private readonly Node FingerPosition = null!;
    [Bind] private readonly Group FingerImage = null!;
    [Bind("Root/FingerPosition/FingerImage")] private readonly Tweener FingerMoveTween = null!;
    [Bind] private readonly Node Rings = null!;
    [Bind] private readonly Node Firefly = null!;

    private GuideFingerData Data = null!;
    private eFlag Flag;
    private Node? Target;
    private Node? focused;
    private bool Touchable;
    private UILongPressButton? heldButton;

    [Flags]
    public enum eFlag
    {
        None = 0, RemovableSelf = 2, BlackFocus = 4, NotUseFinger = 8, NoTouchTarget = 16, NoTouchLock = 32, NoHideDrag = 64,
    }

    public bool IsTargetPressed { get; private set; }

    /// <summary>It points at a control that is hidden or gone.</summary>
    public bool HasLostTarget => !IsDragGuide && !Flag.HasFlag(eFlag.NotUseFinger) && Data.Type != eGuideFinger.MinigameCannon
        && Target.IfAlive() is not { IsActiveInHierarchy: true };

    /// <summary>The control that it points at, if there is one.</summary>
    public Node? PointedControl => Target.IfAlive();

    public bool IsRemovaleSelf => Flag.HasFlag(eFlag.RemovableSelf);

    /// <summary>Where a player who follows the finger presses; null while it points at nothing or takes no press yet.</summary>
    public Vector2? PressPoint =>
        !Touchable || !FingerImage.Node.IsActiveInHierarchy || IsDragGuide ? null
        : Data.Type == eGuideFinger.MinigameCannon ? CannonPosition
        : Target.IfAlive()?.WorldRect.Center;

    private static Vector2? CannonPosition => ContentObserver.I.MinigameSlimeCannon.IfAlive()?.Position;

    public void Init(GuideFingerData data, eFlag flags)
    {
        Data = data;
        Flag = flags;
        Touchable = true;
        SetActive(true);
        Focus.SetActive(false);
        ScreenTouch.SetActive(!flags.HasFlag(eFlag.NoTouchLock));
        if (IsRemovaleSelf)
            UI.I.Run(CoAutoRemove());

        if (!TryGuideDrag())
            Point();
    }

    public void Remove()
    {
        StopRoutines();
        Node.Release();
    }

    public void ActiveFinger(bool active)
    {
        FingerImage.SetActive(active);
        Rings.SetActive(active && !IsDragGuide);
        Firefly.SetActive(active && Focus.IsActiveInHierarchy);
    }

    /// <summary>Ends a long press that was begun through the overlay.</summary>
    public void ReleaseLongPress()
    {
        heldButton.IfAlive()?.OnPointerUp(Input.Position);
        heldButton = null;
    }

    /// <summary>Puts the rings on the target and the glove beside it.</summary>
    public void RefreshPositionToTarget()
    {
        if (Data.Type == eGuideFinger.MinigameCannon && CannonPosition is { } cannon)
        {
            Rings.Position = cannon;
            FingerPosition.Position = cannon + new Vector2(Data.Space, -Data.Space);
        }

        if (!Target.IsAlive())
            return;

        var side = Data.Type switch
        {
            eGuideFinger.Down => Vector2.UnitY,
            eGuideFinger.Up => -Vector2.UnitY,
            eGuideFinger.Left => Vector2.UnitX,
            eGuideFinger.Right => -Vector2.UnitX,
            _ => Vector2.Zero,
        };
        Rings.LocalPosition = Target.RectIn(Root).Center;
        FingerPosition.LocalPosition = Rings.LocalPosition + side * Data.Space;
    }

    protected override void OnCreated() => SetActive(false);

    protected override void Update()
    {
        if (Input.IsPressed)
            Press();
        else if (Input.IsReleased)
            Release();
    }

    /// <summary>Follows the target, which may still scroll or swell, and moves when the window changes its size.</summary>
    protected override void Animate()
    {
        if (ScreenTouch.IsActive && !IsRemovaleSelf)
            KeepTargetInView();
        if (!IsDragGuide)
            RefreshPositionToTarget();
        if (!focused.IsAlive())
            return;

        FocusMask.Position = focused.WorldRect.Center;
        PlaceFirefly();
    }

    /// <summary>A list that the player still held may carry the target off, and on the blocked screen he cannot scroll back.</summary>
    private void KeepTargetInView()
    {
        if (Target.IsAlive() && Target.GetAbove<ScrollView>() is { } list && !list.Node.WorldRect.Contains(Target.WorldRect.Center))
            list.ScrollTo(Target, seconds: 0);
    }

    private void Point()
    {
        bool isFingerUsed = !Flag.HasFlag(eFlag.NotUseFinger);
        bool isFocused = Flag.HasFlag(eFlag.BlackFocus);
        bool isCannon = Data.Type == eGuideFinger.MinigameCannon;
        var found = isFocused || (isFingerUsed && !isCannon) ? UI.Get(Data.TargetParentName, Data.TargetPath) : null;

        ActiveFinger(isFingerUsed);
        if (isFocused)
            Run(CoBlackFocus(found));

        if (isFingerUsed && !isCannon)
        {
            Target = found;
            Orient();
        }

        RefreshPositionToTarget();
        FingerMoveTween.Play();
    }

    /// <summary>The picture points 30 degrees left of up, so these turns make Left and Right level.</summary>
    private void Orient()
    {
        var (turn, sway) = Data.Type switch
        {
            eGuideFinger.Down => (120, new Vector2(1, -1)),
            eGuideFinger.Left => (60, new Vector2(1, 0)),
            eGuideFinger.Right => (-60, new Vector2(-1, 0)),
            _ => (0, Vector2.One),
        };
        FingerImage.Node.LocalRotation = turn;
        FingerImage.Node.Scale = new Vector2(Data.Type == eGuideFinger.Right ? -1 : 1, 1);
        FingerMoveTween.To *= sway;
    }

    /// <summary>The firefly hovers beside the hole, towards the middle of the screen.</summary>
    private void PlaceFirefly()
    {
        var hole = FocusMask.RectIn(Root);
        var outwards = new Vector2(hole.Center.X >= 0 ? 1 : -1, hole.Center.Y > -Root.Size.Y / 4 ? 1 : -1);

        // The glove leans to the right, so on that side she keeps farther off.
        float aside = Firefly.Size.X * (outwards.X < 0 ? GloveRoom : 1);
        Firefly.LocalPosition = hole.Center - outwards * new Vector2(aside, hole.Height / 2 + Firefly.Size.Y);
    }

    /// <summary>On the manager, so that it also goes when its screen is closed.</summary>
    private IEnumerator<Wait> CoAutoRemove()
    {
        yield return Wait.RealSeconds(AUTO_REMOVE_DELAY);
        if (this.IsAlive())
            Remove();
    }

    /// <summary>The hole shrinks onto the target, flashes open and snaps back.</summary>
    private IEnumerator<Wait> CoBlackFocus(Node? target)
    {
        Touchable = false;
        ActiveFinger(false);
        Focus.SetActive(true);
        if (target is null)
            yield break;

        focused = target;
        var from = FocusMask.Size;
        var size = new Vector2(Data.MaskWidth, Data.MaskHeight);
        for (int frame = 0; frame <= HoleShrinkFrames; frame++)
        {
            FocusMask.Size = Vector2.Lerp(from, size, (float)frame / HoleShrinkFrames);
            yield return Wait.NextFrame;
        }

        for (float scale = HoleFlashScale; scale > HoleRestScale; scale = (scale + 1) / 2)
        {
            FocusMask.Scale = new Vector2(scale);
            yield return Wait.NextFrame;
        }

        FocusMask.Scale = Vector2.One;
        if (!Flag.HasFlag(eFlag.NotUseFinger))
        {
            if (Data.FingerLatency > 0)
                yield return Wait.RealSeconds(Data.FingerLatency);
            ActiveFinger(true);
        }

        Touchable = true;
    }

    private void Press()
    {
        if (!Touchable)
            return;

        if (Target.IsAlive() && !Flag.HasFlag(eFlag.NoTouchTarget))
            PressTarget(Target);

        if (Focus.IsActive || !this.IsAlive())
            return;

        if (IsRemovaleSelf)
            Remove();
        else if (IsDragGuide && !Flag.HasFlag(eFlag.NoHideDrag))
            PauseDrag();
    }

    private void PressTarget(Node target)
    {
        heldButton = null;

        // A tab or popup may have opened over a passing finger. A lesson's finger works also while the touches are blocked.
        bool isCovered = IsRemovaleSelf && Pointer.Hit(Input.Position)?.Node != ScreenTouch;
        if (isCovered || !Pointer.HitAll(Input.Position).Exists(hit => hit.Node == target))
            return;

        IsTargetPressed = true;
        if (target.Get<Button>() is { } button)
        {
            button.Click();
        }
        else if (UI.GetCount() == 0 || !IsRemovaleSelf)
        {
            heldButton = target.Get<UILongPressButton>();
            heldButton.IfAlive()?.OnPointerDown(Input.Position);
        }
    }

    private void Release()
    {
        if (IsDragGuide && !FingerImage.Node.IsActive)
            StartDrag();
    }
}
