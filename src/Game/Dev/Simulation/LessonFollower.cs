namespace Quorvan;

/// <summary>A player who knows nothing: he taps lines away, presses and drags where the finger shows, and closes what pops up.</summary>
/// <param name="answer">Another way to deal with a popup than closing it.</param>
public sealed class LessonFollower(HeadlessHost host, Action<UIBase>? answer = null)
{
    private const float LookSeconds = 0.2f;
    private const float LongestHoldSeconds = 1;
    private const float TimeoutSeconds = 120;

    private static ContentObserver Lessons => ContentObserver.I;

    /// <summary>Follows the running lesson, if there is one, to its end. Throws if it leads nowhere.</summary>
    public void Finish()
    {
        for (double end = Clock.RealTime + TimeoutSeconds; Lessons.IsTutorialRunning && !host.Stage.HasQuit; Act())
        {
            if (Clock.RealTime >= end)
                throw new TimeoutException($"The lesson does not end. Running:\n{string.Join('\n', Routines.Running)}");
        }
    }

    /// <summary>Looks for a moment, and does the one thing that the lesson asks for then.</summary>
    public void Act()
    {
        host.Run(LookSeconds);
        if (!Lessons.IsTutorialRunning)
            return;

        if (Lessons.UITutorialLine is { IsActive: true } line)
            host.Tap(line.Node);
        else if (Lessons.UITutorialFinger is { } finger)
            Follow(finger);
        else if (Front.I.TouchLockCount == 0 && UI.Existing?.PopupRoot.GetAllBelow<UIBase>() is [.., { IsOpened: true } popup])
            (answer ?? Close)(popup);
    }

    private void Follow(UIGuideFinger finger)
    {
        if (finger.DragWay is var (from, to))
        {
            host.Press(from);
            host.Move(to);
            host.Release();
        }
        else if (finger.PressPoint is { } point)
        {
            host.Press(point);
            for (double end = Clock.RealTime + LongestHoldSeconds; finger.IsAlive() && Clock.RealTime < end;)
                host.Step();
            host.Release();
        }
    }

    /// <summary>The popups that lessons bring are left by their own buttons, as soon as those show.</summary>
    private void Close(UIBase popup)
    {
        string? button = popup switch
        {
            UINewContent or UIDungeonReward => $"{popup.Name}/OkButton",
            UIGachaResult => $"{popup.Name}/ExitButton",
            _ => null,
        };
        if (button is null)
            popup.Hide();
        else if (host.IsShown(button))
            host.Tap(button);
    }
}
