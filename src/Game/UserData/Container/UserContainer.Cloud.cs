using System.Text.Json;

namespace Quorvan;

// The cloud copy: the same 23 texts under the same keys, while a player is signed in.
public sealed partial class UserContainer
{
    internal static ICloudSave Cloud => Stage.Provided<ICloudSave>() ?? throw new RequestFailedException(AccountErrors.Unreachable);

    /// <summary>The other side of a merge gets nothing. A run without a cloud never signs in.</summary>
    private static bool CanUpload => AuthManager.I is { IsMerging: false, HasSignIn: true };

    /// <summary>
    /// Brings both copies together after a sign-in. If another device has written the cloud's, the task ends only when the player has
    /// chosen. Failures of the service, unreadable texts and a question left unanswered end it with an exception.
    /// </summary>
    /// <param name="withIdentity">The player has named his account: its copy is taken without asking.</param>
    public async Task LoadFromCloudAsync(bool withIdentity)
    {
        var keys = await Tasks.Within(AuthManager.AnswerTimeout, Cloud.ListKeysAsync());
        if (Cloud.HasOwnCopy || (keys is [] && !withIdentity))
            await SaveAsync(true);
        else if (withIdentity)
            await SelectDataAsync(true, Cloud.LastCopy);
        else
            await CompareWithCloudAsync();
    }

    /// <summary>
    /// Takes the cloud copy, or keeps the local one and deletes the cloud's until the next upload. The chosen one is on the disk before
    /// anything is deleted, here or by the caller.
    /// </summary>
    /// <param name="copy">The cloud copy that the player knows of. If another lies there by now, neither is touched.</param>
    public async Task SelectDataAsync(bool isOverwrite, string? copy)
    {
        await SaveAsync(false);
        RequireDisk();
        if (!isOverwrite)
        {
            await DeleteCloudCopyAsync(copy);
            return;
        }

        var texts = await LoadCopyAsync(copy);
        if (texts.Count == 0)
            throw new CloudSaveException(AccountErrors.Incomplete);

        var (ownRecords, ownMinigameStage) = (UserData, ContentObserver.I.MinigameHighestStage);
        var records = ParseAll(key => texts.GetValueOrDefault(key, ""));
        try
        {
            StartWith(records);
            UserData.RemoveKeys(key => !texts.ContainsKey(key));
            AccountData.NeedLoadForceKeys.Clear();
            Cloud.LeaveCopies();
            await SaveAsync(false);
            RequireDisk();
        }
        catch
        {
            ReturnTo(ownRecords, ownMinigameStage);
            await SaveAsync(false);
            throw;
        }

        // Only now: a device that has kept its own save must not take the cloud's for an earlier one, and replace it.
        IsLoaded = false;
        Cloud.AcceptCopy();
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

    /// <summary>What the account's copy tells of itself; null if it is empty.</summary>
    internal static async Task<UserBasicData?> LoadBasicOfCopyAsync()
    {
        var texts = await Tasks.Within(AuthManager.AnswerTimeout, Cloud.LoadAsync([BasicKey]));
        return texts.TryGetValue(BasicKey, out string? text) ? RecordText.Read<UserBasicData>(text) : null;
    }

    /// <summary>Fails if another copy lies there by now.</summary>
    private static async Task<Dictionary<string, string>> LoadCopyAsync(string? copy)
    {
        var texts = await Tasks.Within(AuthManager.AnswerTimeout, Cloud.LoadAllAsync());
        return Cloud.LastCopy == copy ? texts : throw new CloudSaveException(AccountErrors.OtherCopy);
    }

    private static async Task DeleteCloudCopyAsync(string? copy)
    {
        try
        {
            await LoadCopyAsync(copy);

            // After a merge it goes with its player. Without him it would look like one that has not arrived yet.
            if (!AuthManager.I.IsMerging)
                await Tasks.Within(AuthManager.AnswerTimeout, Cloud.DeleteAllAsync(copy));
        }
        catch (Exception failure) when (!AuthManager.I.IsMerging)
        {
            // A cloud that fails must not keep the player from his game. What he has given up is replaced by a later save.
            if (Cloud.LastCopy == copy)
                Cloud.AcceptCopy();
            SaveWarnings.I.NoteCloud(failure);
        }
    }

    private static void RequireDisk()
    {
        if (!Preferences.WaitForDisk())
            throw new IOException(AccountErrors.DiskFails);
    }

    private async Task<bool> UploadAsync(Dictionary<string, string> texts)
    {
        GameTime.Existing?.RefreshCloudSaveTime();
        if (!CanUpload)
        {
            // The device has no player yet if the cloud has been away since the first start.
            if (IsGameStarted && IsLoaded && !AuthManager.I.IsMerging)
                Tasks.Forget(AuthManager.I.SignInAgainAsync());
            return false;
        }

        try
        {
            await Tasks.Within(AuthManager.AnswerTimeout, Cloud.SaveAsync(texts));
            SaveWarnings.I.NoteCloud(null);
            if (!AuthManager.I.IsSignedIn)
                Tasks.Forget(AuthManager.I.SignInAgainAsync());
            return true;
        }
        catch (Exception failure)
        {
            FenwixLog.LogWarning($"[SAVE] {failure}");
            SaveWarnings.I.NoteCloud(failure);
            return false;
        }
    }

    private async Task CompareWithCloudAsync()
    {
        var texts = await Tasks.Within(AuthManager.AnswerTimeout, Cloud.LoadAsync([BasicKey, AccountKey]));
        string? copy = Cloud.LastCopy;
        var account = RecordText.Read<UserAccountData>(texts.GetValueOrDefault(AccountKey));

        // An earlier copy that somebody has put back must not bring its mended records once more.
        if (account.NeedLoadForceKeys.Count > 0 && Cloud.HasLaterCopy)
            await TakeForcedKeysAsync(account.NeedLoadForceKeys);
        if (!texts.TryGetValue(BasicKey, out string? basicText))
            return;

        if (!await AskWhichCopyAsync(RecordText.Read<UserBasicData>(basicText), copy))
            throw new CloudSaveException(AccountErrors.OtherCopy);
    }

    /// <summary>The popup carries out the choice and then releases the lock. False if it never came, or went without that.</summary>
    private async Task<bool> AskWhichCopyAsync(UserBasicData cloudBasic, string? copy)
    {
        var account = AuthManager.I;
        account.CloudSaveLock = true;
        UIAccountChangeData? question = null;
        var request = Front.I.Create<UIAccountChangeData>(false, popup => (question = popup).Show(BasicData, cloudBasic, false, copy));
        await Tasks.Until(() => !account.CloudSaveLock || (request is not { IsDone: false } && !question.IsAlive()));

        bool isAnswered = !account.CloudSaveLock;
        account.CloudSaveLock = false;
        return isAnswered;
    }

    /// <summary>Records that support has mended in the cloud. The choice that follows settles that they are owed no more.</summary>
    private async Task TakeForcedKeysAsync(List<string> keys)
    {
        var texts = await Tasks.Within(AuthManager.AnswerTimeout, Cloud.LoadAsync(keys));
        var records = ParseAll(texts.GetValueOrDefault);
        foreach (var (key, record) in UserData)
            records.TryAdd(key, record);
        ChangeTo(records);

        AccountData.NeedLoadForceKeys.Clear();
        await SaveAsync(false);
        IsLoaded = false;
    }
}
