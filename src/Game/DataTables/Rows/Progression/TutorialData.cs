namespace Quorvan;

/// <summary>A step of the lesson that an unlock starts. Steps run in file order.</summary>
[Ascending]
public sealed class TutorialData : TableRow
{
    [Ref<ContentUnlockData>] public readonly int ContentUnlockTID;
    public readonly eTutorialFunction Function;
    public readonly int IntParam;             // a finger, a buddy, a tab ...
    public readonly float FloatParam;         // seconds, or a time scale
    public readonly string StringParam = "";  // a screen, a text key, the name of a custom step ...
}
