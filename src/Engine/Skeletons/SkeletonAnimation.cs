namespace Quorvan.Engine;

/// <summary>One motion of a rig: keys for bones, switches of pictures and of the drawing order, and named events.</summary>
public sealed class SkeletonAnimation
{
    private const float UsualMix = 0.12f;

    internal SkeletonAnimation(RigLine header)
    {
        Name = header.Word(1);
        Duration = RigLine.Number(header.Word(2));
        if (Duration <= 0)
            throw new FormatException("an animation must take some time");

        IsLoop = header.TakeFlag("loop");
        IsOverlay = header.TakeFlag("over");
        IsRest = header.TakeFlag("rest");
        Mix = header.TakeNumber("mix", UsualMix);
        Ground = header.TakeNumber("ground", 0);
    }

    public string Name { get; }
    public float Duration { get; }

    /// <summary>Its keys join up into a round. Whether it repeats is for whoever plays it to say.</summary>
    public bool IsLoop { get; }

    /// <summary>Changes only what it keys; any other animation replaces the whole pose of the tracks below.</summary>
    public bool IsOverlay { get; }

    /// <summary>On any track but the first it stands for nothing, or it would hide the walk below.</summary>
    internal bool IsRest { get; }

    /// <summary>Seconds in which it takes over.</summary>
    internal float Mix { get; }

    /// <summary>Drawing units a second at which its feet hold on the ground.</summary>
    internal float Ground { get; }

    internal List<BoneCurve> Curves { get; } = [];
    internal List<SlotSwitches> Pictures { get; } = [];

    /// <summary>The values are the slots to lie directly above.</summary>
    internal List<SlotSwitches> Lifts { get; } = [];

    internal List<(float Time, string Name)> Events { get; } = [];

    internal void Read(RigLine line, Rig rig)
    {
        string subject = line.Word(0);
        switch (line.Word(1))
        {
            case "move": ReadCurve(line, rig.Bone(subject), BoneChannel.Move); break;
            case "rotate": ReadCurve(line, rig.Bone(subject), BoneChannel.Rotate); break;
            case "scale": ReadCurve(line, rig.Bone(subject), BoneChannel.Scale); break;
            case "shows": Pictures.Add(ReadSwitches(line, rig.Slot(subject), rig.AddPicture)); break;
            case "above": Lifts.Add(ReadSwitches(line, rig.Slot(subject), rig.Slot)); break;
            case "fires": Events.AddRange(line.From(2).Select(time => (Moment(time), subject))); break;
            default: throw new FormatException($"'{line.Word(1)}' is none of move, rotate, scale, shows, above, fires");
        }
    }

    private static KeyEase Ease(string name) =>
        Enum.TryParse(name, ignoreCase: true, out KeyEase ease) ? ease : throw new FormatException($"there is no ease '{name}'");

    /// <summary>"time:value~ease" each; a bare "~ease" counts for the keys behind it. A second line continues the first.</summary>
    private void ReadCurve(RigLine line, int bone, BoneChannel channel)
    {
        var curve = Curves.Find(known => known.Bone == bone && known.Channel == channel);
        if (curve is null)
            Curves.Add(curve = new BoneCurve(bone, channel, this));

        bool hasOwnEase = line.Word(2)[0] == '~';
        var usual = hasOwnEase ? Ease(line.Word(2)[1..]) : KeyEase.Both;
        foreach (string word in line.From(hasOwnEase ? 3 : 2))
        {
            string[] parts = word.Split('~');
            var (time, value) = SplitKey(parts[0]);
            var point = channel == BoneChannel.Rotate ? new Vector2(RigLine.Number(value), 0) : RigLine.Point(value);
            curve.Add(new BoneKey(time, point, parts.Length > 1 ? Ease(parts[1]) : usual));
        }
    }

    private SlotSwitches ReadSwitches(RigLine line, int slot, Func<string, int> number) =>
        new(slot, [.. line.From(2).Select(SplitKey).Select(key => (key.Time, key.Value == "-" ? -1 : number(key.Value)))]);

    private (float Time, string Value) SplitKey(string word) =>
        word.Split(':') is [var time, var value] ? (Moment(time), value)
            : throw new FormatException($"'{word}' is no key; write time:value");

    private float Moment(string word) =>
        RigLine.Number(word) is >= 0 and var time && time <= Duration ? time : throw new FormatException($"{word} lies outside '{Name}'");
}

/// <summary>Changes of one slot that do not blend; -1 stands for none.</summary>
internal sealed record SlotSwitches(int Slot, (float Time, int Value)[] Keys)
{
    public int At(float time, int before)
    {
        foreach (var key in Keys)
        {
            if (key.Time <= time)
                before = key.Value;
        }

        return before;
    }
}
