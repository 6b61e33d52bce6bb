using System.Text.Json;

namespace Quorvan;

/// <summary>
/// The test accounts, by label. Their list may be shared; their tokens lie apart, in a file that only this user can read.
/// </summary>
public sealed class SessionTokenData
{
    private readonly string listPath, tokenPath;
    private readonly OrderedDictionary<string, CloudUserInfo> sessionTokens;

    /// <param name="secretFolder">Without one, a folder beside the user's saves.</param>
    /// <exception cref="JsonException">One of the two files is damaged.</exception>
    public SessionTokenData(string listPath, string? secretFolder = null)
    {
        secretFolder ??= Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Quorvan", "dev");
        this.listPath = listPath;
        tokenPath = Path.Combine(secretFolder, "session-tokens.json");
        sessionTokens = Read<CloudUserInfo>(listPath);
        foreach (var (key, token) in Read<string>(tokenPath))
            sessionTokens.GetValueOrDefault(key)?.Token = token;
    }

    public int Count => sessionTokens.Count;

    public static bool IsDefaultKP(KeyValuePair<string, CloudUserInfo> pair) => pair is { Key: null, Value: null };

    public IReadOnlyDictionary<string, CloudUserInfo> GetAllToken() => sessionTokens;

    public void Upsert(string key, int env, string cloudID, string token)
    {
        sessionTokens.TryAdd(key, new CloudUserInfo());
        var account = sessionTokens[key];
        account.server = env;
        account.CloudID = cloudID;
        account.Token = token;
    }

    public bool Remove(string key) => sessionTokens.Remove(key);

    /// <summary>An account that has the new label already is overwritten.</summary>
    public void ChangeKey(string prevKey, string newKey)
    {
        if (prevKey != newKey && sessionTokens.Remove(prevKey, out var account))
            Upsert(newKey, account.server, account.CloudID, account.Token);
    }

    public bool HasToken(string token) => FindAllByToken(token).Any();

    /// <exception cref="InvalidOperationException">Two accounts have that token.</exception>
    public KeyValuePair<string, CloudUserInfo> FindKPByToken(string token) => FindAllByToken(token).SingleOrDefault();

    public CloudUserInfo? FindValueByToken(string token) => FindKPByToken(token) is var pair && IsDefaultKP(pair) ? null : pair.Value;

    public CloudUserInfo? FindValueByID(string id) => sessionTokens.Values.FirstOrDefault(account => account.CloudID == id);

    public void Save()
    {
        Write(tokenPath, sessionTokens.ToDictionary(pair => pair.Key, pair => pair.Value.Token), isSecret: true);
        Write(listPath, sessionTokens, isSecret: false);
    }

    private static OrderedDictionary<string, T> Read<T>(string path) =>
        File.Exists(path) ? JsonSerializer.Deserialize<OrderedDictionary<string, T>>(File.ReadAllText(path)) ?? [] : [];

    /// <summary>A secret file has its rights from its first byte on. On Windows the user's own folder gives them.</summary>
    private static void Write<T>(string path, T content, bool isSecret)
    {
        string draft = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.Delete(draft);
        using (var file = isSecret ? PrivateFile.Open(draft, FileMode.CreateNew) : File.Create(draft))
            JsonSerializer.Serialize(file, content, new JsonSerializerOptions { WriteIndented = true });
        File.Move(draft, path, overwrite: true);
    }

    private IEnumerable<KeyValuePair<string, CloudUserInfo>> FindAllByToken(string token) =>
        sessionTokens.Where(pair => token != "" && pair.Value.Token == token);
}
