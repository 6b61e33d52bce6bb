namespace Quorvan;

/// <summary>
/// The texts that the signed-in player keeps in the cloud. A call fails with a <see cref="CloudSaveException"/>,
/// an <see cref="AuthenticationException"/>, a <see cref="RequestFailedException"/> or anything else, and may never answer.
/// </summary>
public interface ICloudSave
{
    Task<List<string>> ListKeysAsync();

    /// <summary>Keys that the cloud lacks are left out.</summary>
    Task<Dictionary<string, string>> LoadAsync(IReadOnlyCollection<string> keys);

    Task<Dictionary<string, string>> LoadAllAsync();

    /// <summary>Sets these keys, all or none; other keys stay.</summary>
    Task SaveAsync(IReadOnlyDictionary<string, string> texts);

    Task DeleteAllAsync();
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
public sealed class RequestFailedException(string message) : Exception(message);
