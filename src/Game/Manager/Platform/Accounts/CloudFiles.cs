namespace Quorvan;

/// <summary>The files of one environment of a <see cref="CloudFolder"/>, each a <see cref="StateFile"/> that is replaced whole.</summary>
public sealed class CloudFiles(string folder)
{
    /// <summary>The entry of an account that marks its player as deleted.</summary>
    public const string DeletedMark = "deleted";

    public enum Kind { Account, Identity, Session, Save }

    public bool Has(Kind kind, string name) => File.Exists(PathOf(kind, name));

    /// <summary>Null if there is no such file.</summary>
    /// <exception cref="CloudSaveException">The file is damaged, or only a part of it has arrived.</exception>
    public Dictionary<string, string>? Read(Kind kind, string name) =>
        Has(kind, name) ? StateFile.Read(PathOf(kind, name)) ?? throw new CloudSaveException(AccountErrors.Incomplete) : null;

    public void Write(Kind kind, string name, Dictionary<string, string> state) => StateFile.Write(PathOf(kind, name), state);

    public void Delete(Kind kind, string name) => File.Delete(PathOf(kind, name));

    /// <summary>Escaped, so that no name can lead out of the folder.</summary>
    private string PathOf(Kind kind, string name) =>
        Path.Combine(folder, $"{kind.ToString().ToLowerInvariant()}-{Uri.EscapeDataString(name)}");
}
