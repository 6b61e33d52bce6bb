using System.Text.RegularExpressions;

namespace Quorvan.Tests;

// His moves. All go through the real input, and he waits for nothing.
public sealed partial class Monkey
{
    /// <summary>He lingers in a screen: what leads out of it counts as tried this often from the start.</summary>
    private const int Reluctance = 3;

    /// <summary>How often he has aimed at each kind of control.</summary>
    private readonly Dictionary<string, int> aims = [];

    [GeneratedRegex(@"\d+")]
    private static partial Regex Numbers { get; }

    [GeneratedRegex("Close|Cancel|Background|UIGameTab", RegexOptions.IgnoreCase)]
    private static partial Regex Exits { get; }

    private Vector2 Anywhere => PointIn(Camera.View);

    /// <summary>The cells of a list are of one kind.</summary>
    private static string KindOf(Control control) => Numbers.Replace(control.Node.Path, "");

    private static string NameAt(Vector2 point) => Pointer.Hit(point)?.Node.Path ?? "nothing";

    private void Move()
    {
        switch (random.Next(200))
        {
            case 0: Surprise(); break;
            case 1: Interrupt(); break;
            case < 8: GoBack(); break;
            case < 22: Rest(); break;
            case < 32: Hold(); break;
            case < 50: Drag(); break;
            case < 56: TurnWheel(); break;
            case < 70: TapQuickly(); break;
            case < 74: Insist(); break;
            case < 110 when FindToys() is [_, ..] toys && !OneIn(3): PlayWith(toys); break;
            case < 120 when ContentObserver.I.IsTutorialRunning: FollowLesson(); break;
            case < 150 when InputField.Focused is { } field: Type(field); break;
            default: Tap(Aim()); break;
        }

        Host.Step(Pick([0, 0, 1, 2, 5, 12, 20, 30]));
        if (OneIn(10))
            Host.Draw();
    }

    private void Tap(Vector2 point)
    {
        LogMove($"tap {NameAt(point)}");
        Host.Tap(point);
    }

    /// <summary>Twice or more, on the same spot or on two that were both there at first.</summary>
    private void TapQuickly()
    {
        var first = Aim();
        var second = OneIn(2) ? first : Aim();
        Tap(first);
        for (int taps = Pick([1, 1, 1, 2, 6]); taps > 0; taps--)
        {
            Host.Step(Pick([0, 0, 2, 8]));
            Tap(second);
        }
    }

    /// <summary>Until what the button costs has run out, or what it raises is at its end.</summary>
    private void Insist()
    {
        var point = Aim();
        string name = NameAt(point);
        LogMove($"insist on {name}");
        for (int taps = 0; taps < 40 && NameAt(point) == name; taps++)
        {
            Host.Tap(point);
            Host.Step(random.Next(6));
        }
    }

    private void PlayWith(List<Vector2> toys)
    {
        var twins = FairyFarm.I.Controller?.Fairies.GroupBy(fairy => fairy.Level).LastOrDefault(level => level.Count() > 1);
        if (twins is not null && OneIn(2))
            Drag(twins.First().Node.Position, twins.Last().Node.Position);
        else if (OneIn(3))
            Tap(Pick(toys));
        else
            Drag(Pick(toys), Pick(toys));
    }

    private void GoBack()
    {
        LogMove("back");
        Host.PressBack();
    }

    private void Rest()
    {
        float seconds = Pick([0.5f, 1, 2, 3, 7]);
        LogMove($"rest {seconds} s");
        Host.Run(seconds);
    }

    private void Hold()
    {
        var point = Aim();
        LogMove($"hold {NameAt(point)}");
        Host.Press(point);
        Host.Run(random.NextSingle() * 2);
        LetGo();
    }

    private void Drag()
    {
        var start = Aim();
        Drag(start, OneIn(2) ? Anywhere : start with { Y = Anywhere.Y });
    }

    private void Drag(Vector2 start, Vector2 end)
    {
        LogMove($"drag {NameAt(start)}");
        Host.Press(start);
        int frames = random.Next(1, 12);
        for (int frame = 1; frame <= frames; frame++)
            Host.Move(Vector2.Lerp(start, end, (float)frame / frames));
        LetGo();
    }

    /// <summary>Sometimes his other hand has been busy first.</summary>
    private void LetGo()
    {
        if (OneIn(6))
        {
            Pick<Action>([GoBack, GoBack, Minimise])();
            Host.Step(random.Next(30));
        }

        Host.Release();
    }

    private void TurnWheel()
    {
        var point = Aim();
        LogMove($"wheel over {NameAt(point)}");
        Input.FeedWheel(random.Next(-12, 8));
        Host.Move(point);
    }

    private void Type(InputField field)
    {
        LogMove($"type into {field.Name}");
        for (int left = field.Value.Length; left > 0; left--)
            Input.FeedStroke(new Stroke(Edit.Backspace));
        string wanted = UI.Exists<UIAccountDelete>() ? "delete" : Computer.Passphrase;
        Input.FeedStroke(new Stroke(Edit.Insert, OneIn(8) ? "<b>{0}/../등불" : wanted));
        Host.PressKey(Key.Return);
    }

    private void FollowLesson()
    {
        LogMove("follow the lesson");
        new LessonFollower(Host).Act();
    }

    /// <summary>Mostly a control within reach. He prefers the kinds that he has seldom tried, which leads him into deep screens.</summary>
    private Vector2 Aim()
    {
        if (OneIn(12))
            return Anywhere;

        var kinds = Scenes.Root.GetAllBelow<Control>()
            .Where(control => control.IsActive && control is not Blocker)
            .GroupBy(KindOf)
            .OrderBy(kind => -Math.Log(1 - random.NextDouble()) * Math.Pow(1 + AimsAt(kind.Key), 1.5));
        foreach (var control in kinds.SelectMany(kind => kind.OrderBy(_ => random.Next())))
        {
            if (Reach(control) is not { } point)
                continue;

            aims[KindOf(control)] = AimsAt(KindOf(control)) + 1;
            return point;
        }

        return Anywhere;
    }

    private int AimsAt(string kind) => aims.GetValueOrDefault(kind, Exits.IsMatch(kind) ? Reluctance : 0);

    /// <summary>A point at which a finger gets to the control, if he finds one.</summary>
    private Vector2? Reach(Control control)
    {
        var box = control.Node.WorldRect;
        foreach (var point in new[] { box.Center, PointIn(box) })
        {
            if (Camera.View.Contains(point) && Pointer.Hit(point) == control)
                return point;
        }

        return null;
    }

    /// <summary>The places of what is dragged, and of where it is dropped: fairies, and the mini-game's ropes, pins and cannons.</summary>
    private static List<Vector2> FindToys()
    {
        if (Glorbrin.Process.Existing is { GameState: Glorbrin.GameState.Game } game)
        {
            var ropeEnds = game.Ropes.SelectMany(rope => new[] { rope.FirstHandle, rope.LastHandle });
            Component[] toys = [.. ropeEnds, .. game.RopeHoles, .. game.SlimeCannons];
            return [.. toys.Select(toy => toy.Node.Position)];
        }

        var fairies = FairyFarm.I.Controller?.Node.GetAllBelow<FairyObjectArea>() ?? [];
        return [.. fairies.Where(fairy => fairy.IsActive && UI.GetCount() == 0).Select(fairy => fairy.Node.WorldRect.Center)];
    }

    private Vector2 PointIn(Rect box) => box.At(new Vector2(random.NextSingle(), random.NextSingle()));
}
