/*
 * Records a component's life-cycle hooks as "name hook" entries in one list held by the stage, so
 * that a test can drive the stage and then compare the order of events through Told, which also
 * empties the list for the next look.
 */
using System.Runtime.CompilerServices;

namespace Quorvan.Tests;

/// <summary>Writes every hook that it hears into the stage's diary.</summary>
internal class Witness : Component
{
    public static List<string> Diary => Stage.Service<List<string>>();

    /// <summary>
    /// Has to be set before OnCreated runs; "created" is noted first, so it precedes whatever the
    /// hiding causes.
    /// </summary>
    public bool HidesWhenCreated { get; set; }
    public Action? EachFrame { get; set; }

    /// <summary>What was written since the last look.</summary>
    public static string Told()
    {
        string told = string.Join(", ", Diary);
        Diary.Clear();
        return told;
    }

    /// <summary>
    /// The runtime calls this before other code of the assembly runs.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => AuthoredClass.Register(typeof(Witness).Assembly);

    protected override void OnCreated()
    {
        Note("created");
        if (HidesWhenCreated)
            SetActive(false);
    }

    protected override void OnEnabled() => Note("enabled");

    protected override void Start() => Note("started");

    protected override void Update() => EachFrame?.Invoke();

    protected override void OnDisabled() => Note("disabled");

    protected override void OnDestroyed() => Note("destroyed");

    protected override void OnQuit() => Note("quit");

    private void Note(string what) => Diary.Add($"{Name} {what}");
}
