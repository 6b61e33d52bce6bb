namespace Quorvan.Engine;

/// <summary>Turns the one pointer into the events of controls, and tells what lies under a point of the world.</summary>
public sealed class Pointer
{
    /// <summary>In world units: a press that moves farther inside a list scrolls it.</summary>
    private const float DragDistance = 0.1f;

    /// <summary>A press this soon after a click and in its place is the second one of a double click.</summary>
    private const float DoubleClickSeconds = 0.3f;

    private readonly List<Control> hits = [];
    private Control? pressed, clicked;
    private Vector2 pressedAt;
    private double clickTime = double.NegativeInfinity;
    private bool isOnPressed, isStray;

    /// <summary>The click being handled is the second one of a double click, and the first has put another control in its way.</summary>
    public static bool IsStrayClick => Stage.Service<Pointer>().isStray;

    /// <summary>The control that a press at this point would reach.</summary>
    public static Control? Hit(Vector2 point) => Stage.Service<Pointer>().Cast(point) is [var front, ..] ? front : null;

    /// <summary>All controls at this point from front to back, also those behind blockers.</summary>
    public static List<Control> HitAll(Vector2 point) => [.. Stage.Service<Pointer>().Cast(point)];

    internal void Forget(Control control)
    {
        if (pressed == control)
            pressed = null;
        if (clicked == control)
            clicked = null;
    }

    internal void Step()
    {
        try
        {
            var point = Input.Position;
            if (Input.IsPressed)
                Press(point);
            if (pressed is not null)
                UpdatePress(pressed, point);
            if (pressed is not null && !Input.IsHeld)
                Release(pressed, point);
            if (Input.PressedKey == Key.RightButton)
                Hit(point)?.OnRightClick();
            if (Input.Wheel != 0 && pressed is null)
                ListAround(Hit(point))?.Roll(Input.Wheel);
        }
        catch (Exception failure)
        {
            Log.Error(failure);
        }
    }

    private static ScrollView? ListAround(Control? control) =>
        control?.Node.GetAbove<ScrollView>() is { CanScroll: true, IsActive: true, MaxOffset: > 0 } list ? list : null;

    private void Press(Vector2 point)
    {
        pressed = Hit(point);
        isStray = pressed != clicked
            && Clock.RealTime - clickTime < DoubleClickSeconds && Vector2.Distance(point, pressedAt) <= DragDistance;
        pressedAt = point;
        isOnPressed = true;
        if (ListAround(pressed) is { } list && list != pressed)
            list.OnPointerDown(point);
        pressed?.OnPointerDown(point);
    }

    private void UpdatePress(Control control, Vector2 point)
    {
        // Code may scroll the list meanwhile, which ends the drag. The next one must not count the way of this one again.
        if (control is ScrollView { IsDragged: true })
            pressedAt = point;

        if (!control.KeepsPress && Vector2.Distance(point, pressedAt) > DragDistance && ListAround(control) is { IsDragged: false } list)
        {
            pressed = list;
            control.OnPointerExit();
            control.OnPointerUp(point);
            list.BeginDrag(pressedAt);
            return;
        }

        bool wasOn = isOnPressed;
        isOnPressed = Hit(point) == control;
        if (wasOn && !isOnPressed)
            control.OnPointerExit();
        control.OnPointerHeld(point);
    }

    private void Release(Control control, Vector2 point)
    {
        pressed = null;
        control.OnPointerUp(point);
        if (isOnPressed)
        {
            (clicked, clickTime) = (control, Clock.RealTime);
            control.OnPointerClick();
        }

        isStray = false;
    }

    private List<Control> Cast(Vector2 point)
    {
        hits.Clear();
        foreach (var canvas in Stage.Service<Canvases>().BackToFront)
        {
            // What is not drawn takes no taps either.
            if (canvas is { IsActive: true, StandsAlone: true } && Camera.UI.Sees(canvas.Node))
                Collect(canvas.Node, point, isTop: true);
        }

        hits.Reverse();
        return hits;
    }

    private void Collect(Node node, Vector2 point, bool isTop = false)
    {
        if (!node.IsActive || node.Get<Group>() is { TakesHits: false } || (!isTop && node.Get<Canvas>() is { StandsAlone: true }))
            return;

        if (node.Get<Control>() is { IsEnabled: true } control && control.IsHit(point))
            hits.Add(control);
        if (node.Get<Mask>() is { IsEnabled: true } mask && !mask.WorldBox.Contains(point))
            return;

        foreach (var child in node.ChildSpan)
            Collect(child, point);
    }
}
