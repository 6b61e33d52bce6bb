namespace Quorvan.Engine;

/// <summary>Where the preferences outlast the program. A state is always written and read as a whole.</summary>
public interface IPreferenceStore
{
    /// <summary>Why the last state whose writing has ended did not reach the disk; null if it did.</summary>
    Exception? Failure { get; }

    /// <summary>Set whenever a state is put out of the way; whoever has told the player clears it.</summary>
    bool HasSetAside { get; set; }

    /// <summary>The newest sound state; empty if there is none.</summary>
    Dictionary<string, string> Read();

    /// <summary>Takes over <paramref name="state"/>, possibly to write it a moment later.</summary>
    /// <param name="forgetsEarlier">No earlier state may stay behind to fall back on.</param>
    void Write(Dictionary<string, string> state, bool forgetsEarlier);

    /// <summary>Puts the newest state out of the way, without deleting it, so that <see cref="Read"/> finds the one before.</summary>
    void SetAside(string reason);

    /// <summary>Waits for the disk.</summary>
    void Finish();
}
