using System.Text.Json;

namespace Quorvan;

// The cloud copy: the same 23 texts under the same keys, while a player is signed in.
public sealed partial class UserContainer
{
    private static ICloudSave Cloud => Stage.Service<ICloudSave, FolderCloudSave>();

    /// <summary>
    /// Brings both copies together after a sign-in. If the cloud's is newer, the task ends only when the player has chosen.
    /// Failures of the service and unreadable texts end it with their exception.
    /// </summary>
    /// <param name="withIdentity">The player has named his account: its copy is taken without asking.</param>
    public async Task LoadFromCloudAsync(bool withIdentity)
    {
        if (await Cloud.ListKeysAsync() is [])
            await SaveAsync(true);
        else if (withIdentity)
            await SelectDataAsync(true);
        else
            await CompareWithCloudAsync();
    }

    /// <summary>Takes the cloud copy, or keeps the local one and deletes the cloud's until the next upload.</summary>
    public async Task SelectDataAsync(bool isOverwrite)
    {
        if (!isOverwrite)
        {
            await Cloud.DeleteAllAsync();
            return;
        }

        var texts = await Cloud.LoadAllAsync();
        UserData = ParseAll(texts.GetValueOrDefault);
        IsLoaded = false;
        Adopt(UserData);
        await SaveAsync(true);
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

    private static async Task UploadAsync(Dictionary<string, string> texts)
    {
        GameTime.Existing?.RefreshCloudSaveTime();
        if (!AuthManager.I.IsSignedIn)
            return;

        try
        {
            await Cloud.SaveAsync(texts);
        }
        catch (Exception failure)
        {
            FenwixLog.LogWarning($"[SAVE] {failure}");
        }
    }

    private async Task CompareWithCloudAsync()
    {
        var texts = await Cloud.LoadAsync([BasicKey, AccountKey]);
        var account = RecordText.Read<UserAccountData>(texts.GetValueOrDefault(AccountKey));
        if (account.NeedLoadForceKeys.Count > 0)
            await TakeForcedKeysAsync(account);
        if (!texts.TryGetValue(BasicKey, out string? basicText))
            return;

        var cloudBasic = RecordText.Read<UserBasicData>(basicText);
        if (cloudBasic.LastLocalTime <= BasicData.LastLocalTime)
        {
            await SaveAsync(true);
            return;
        }

        AuthManager.I.CloudSaveLock = true;
        Front.I.Create<UIAccountChangeData>(false, choice => choice.Show(BasicData, cloudBasic, false));
        await Tasks.Until(() => !AuthManager.I.CloudSaveLock);
    }

    /// <summary>Records that support has mended in the cloud. They are saved here before the cloud forgets that they are owed.</summary>
    private async Task TakeForcedKeysAsync(UserAccountData cloudAccount)
    {
        var texts = await Cloud.LoadAsync(cloudAccount.NeedLoadForceKeys);
        var records = ParseAll(texts.GetValueOrDefault);
        Adopt(records);
        foreach (var (key, record) in records)
            UserData[key] = record;

        AccountData.NeedLoadForceKeys.Clear();
        await SaveAsync(false);
        IsLoaded = false;
        if (!Preferences.WaitForDisk())
            throw new IOException("The records from the cloud could not be saved on this device.");

        cloudAccount.NeedLoadForceKeys.Clear();
        await Cloud.SaveAsync(new Dictionary<string, string> { [AccountKey] = RecordText.Write(cloudAccount) });
    }
}
