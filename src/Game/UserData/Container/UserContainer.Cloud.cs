using System.Text.Json;

namespace Quorvan;

// The cloud copy: the same 23 texts under the same keys, while a player is signed in.
public sealed partial class UserContainer
{
    /// <summary>The sign-in could not bring both copies together. The cloud's may be the better one, so nothing is uploaded.</summary>
    private bool isCloudUnsettled;

    internal static ICloudSave Cloud => Stage.Service<ICloudSave, FolderCloudSave>();

    /// <summary>
    /// Brings both copies together after a sign-in. If the cloud's is newer, the task ends only when the player has chosen.
    /// Failures of the service, unreadable texts and a question left unanswered end it with an exception.
    /// </summary>
    /// <param name="withIdentity">The player has named his account: its copy is taken without asking.</param>
    public async Task LoadFromCloudAsync(bool withIdentity)
    {
        isCloudUnsettled = false;
        try
        {
            if (await Tasks.Within(AuthManager.Patience, Cloud.ListKeysAsync()) is [])
                await SaveAsync(true);
            else if (withIdentity)
                await SelectDataAsync(true);
            else
                await CompareWithCloudAsync();
        }
        catch
        {
            isCloudUnsettled = true;
            throw;
        }
    }

    /// <summary>Nothing is uploaded until a sign-in or a choice has brought both copies together.</summary>
    public void HoldUploads() => isCloudUnsettled = true;

    /// <summary>Saves here and in the cloud, and tells whether the cloud has got it.</summary>
    public async Task<bool> TrySaveToCloudAsync()
    {
        await SaveAsync(false);
        return await UploadAsync(Kinds.ToDictionary(kind => kind.Key, kind => Preferences.GetString(kind.Key)));
    }

    /// <summary>
    /// Takes the cloud copy, or keeps the local one and deletes the cloud's until the next upload. The chosen one is on the disk before
    /// anything is deleted, here or by the caller.
    /// </summary>
    public async Task SelectDataAsync(bool isOverwrite)
    {
        await SaveAsync(false);
        RequireDisk();
        if (!isOverwrite)
        {
            await Tasks.Within(AuthManager.Patience, Cloud.DeleteAllAsync());
            isCloudUnsettled = false;
            return;
        }

        var texts = await Tasks.Within(AuthManager.Patience, Cloud.LoadAllAsync());
        ChangeTo(ParseAll(key => texts.GetValueOrDefault(key, "")));
        UserData.RemoveKeys(key => !texts.ContainsKey(key));
        IsLoaded = isCloudUnsettled = false;
        AccountData.NeedLoadForceKeys.Clear();
        await SaveAsync(true);
        RequireDisk();
    }

    /// <summary>For tools: these records replace both stored copies, while the accessors keep theirs.</summary>
    public Task OverwriteUserData(Dictionary<string, UserDataBase> data)
    {
        UserData = data;
        return SaveAsync(true);
    }

    /// <summary>For tools: adopts the records of an export, an array of objects with "key" and "value".</summary>
    public Dictionary<string, UserDataBase> ParseFromCloudData(JsonElement datas)
    {
        Dictionary<string, UserDataBase> records = [];
        foreach (var entry in datas.EnumerateArray())
            LoadData(entry.GetProperty("key").GetString()!, entry.GetProperty("value").GetString(), records);
        return records;
    }

    private static void RequireDisk()
    {
        if (!Preferences.WaitForDisk())
            throw new IOException(AccountErrors.DiskFails);
    }

    private async Task<bool> UploadAsync(Dictionary<string, string> texts)
    {
        GameTime.Existing?.RefreshCloudSaveTime();
        if (!AuthManager.I.IsSignedIn || AuthManager.I.IsMerging || isCloudUnsettled)
            return false;

        try
        {
            await Tasks.Within(AuthManager.Patience, Cloud.SaveAsync(texts));
            return true;
        }
        catch (Exception failure)
        {
            FenwixLog.LogWarning($"[SAVE] {failure}");
            return false;
        }
    }

    private async Task CompareWithCloudAsync()
    {
        var texts = await Tasks.Within(AuthManager.Patience, Cloud.LoadAsync([BasicKey, AccountKey]));
        var account = RecordText.Read<UserAccountData>(texts.GetValueOrDefault(AccountKey));
        if (account.NeedLoadForceKeys.Count > 0)
            await TakeForcedKeysAsync(account);
        if (!texts.TryGetValue(BasicKey, out string? basicText))
            return;

        var cloudBasic = RecordText.Read<UserBasicData>(basicText);
        if (cloudBasic.LastLocalTime <= BasicData.LastLocalTime)
            await SaveAsync(true);
        else if (!await AskWhichCopyAsync(cloudBasic))
            throw new InvalidOperationException("The cloud copy is newer, and the player has not chosen; both stay as they are.");
    }

    /// <summary>The popup carries out the choice and then releases the lock. False if it never came, or went without that.</summary>
    private async Task<bool> AskWhichCopyAsync(UserBasicData cloudBasic)
    {
        var account = AuthManager.I;
        account.CloudSaveLock = true;
        UIAccountChangeData? question = null;
        var request = Front.I.Create<UIAccountChangeData>(false, popup => (question = popup).Show(BasicData, cloudBasic, false));
        await Tasks.Until(() => !account.CloudSaveLock || (request is not { IsDone: false } && !question.IsAlive()));

        bool isAnswered = !account.CloudSaveLock;
        account.CloudSaveLock = false;
        return isAnswered;
    }

    /// <summary>Records that support has mended in the cloud. They are saved here before the cloud forgets that they are owed.</summary>
    private async Task TakeForcedKeysAsync(UserAccountData cloudAccount)
    {
        var texts = await Tasks.Within(AuthManager.Patience, Cloud.LoadAsync(cloudAccount.NeedLoadForceKeys));
        var records = ParseAll(texts.GetValueOrDefault);
        foreach (var (key, record) in UserData)
            records.TryAdd(key, record);
        ChangeTo(records);

        AccountData.NeedLoadForceKeys.Clear();
        await SaveAsync(false);
        IsLoaded = false;
        RequireDisk();

        cloudAccount.NeedLoadForceKeys.Clear();
        Dictionary<string, string> settled = new() { [AccountKey] = RecordText.Write(cloudAccount) };
        await Tasks.Within(AuthManager.Patience, Cloud.SaveAsync(settled));
    }
}
