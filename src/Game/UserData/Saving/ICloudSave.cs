namespace Quorvan;

/// <summary>
/// The texts that the signed-in player keeps in the cloud. A call fails with a <see cref="CloudSaveException"/>,
/// an <see cref="AuthenticationException"/>, a <see cref="RequestFailedException"/> or anything else, and may never answer.
/// </summary>
public interface ICloudSave
{
    /// <summary>Names the copy that was last read. No two have the same name.</summary>
    string? LastCopy { get; }

    /// <summary>Of the copy that was last read: this device has written or taken it, and its own save has gone on from there.</summary>
    bool HasOwnCopy { get; }

    /// <summary>Of the copy that was last read: it was written after any that this device has written or taken.</summary>
    bool HasLaterCopy { get; }

    Task<List<string>> ListKeysAsync();

    /// <summary>Keys that the cloud lacks are left out.</summary>
    Task<Dictionary<string, string>> LoadAsync(IReadOnlyCollection<string> keys);

    Task<Dictionary<string, string>> LoadAllAsync();

    /// <summary>
    /// Notes in the preferences that a copy will be written. Stored together with the save that the copy holds, this lets the device
    /// know it as its own, however the program ends.
    /// </summary>
    void AnnounceCopy();

    /// <summary>From now on the copy that was last read counts as this device's own: the player has taken it, or given it up.</summary>
    void AcceptCopy();

    /// <summary>
    /// Notes in the preferences that the local save goes on from no copy any more, in whatever folder or profile it lies. Stored together
    /// with the save that takes its place, this keeps the new one from replacing them unasked.
    /// </summary>
    void LeaveCopies();

    /// <summary>Replaces the whole copy, unless another device has written it since.</summary>
    Task SaveAsync(IReadOnlyDictionary<string, string> texts);

    /// <param name="copy">The one that may be deleted. If another lies there by now, the call fails; null stands for any.</param>
    Task DeleteAllAsync(string? copy = null);
}

/// <summary>The service was reached, but could not read or keep the data.</summary>
public sealed class CloudSaveException(string message) : Exception(message);

/// <summary>Nobody is signed in, or the service does not accept the player.</summary>
public sealed class AuthenticationException(string message) : Exception(message)
{
    /// <summary>The identity that was to be linked belongs to another player.</summary>
    public bool IsAlreadyLinked { get; init; }
}

/// <summary>The service was not reached.</summary>
public sealed class RequestFailedException(string message, Exception? cause = null) : Exception(message, cause);
