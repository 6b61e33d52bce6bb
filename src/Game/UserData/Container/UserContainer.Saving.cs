using System.Text.Json;

namespace Quorvan;

// Loading and the local save. All 23 texts are always written together, so they always belong to the same moment.
public sealed partial class UserContainer
{
    private const string UnreadableWarning = "[LOAD] 세이브 파일 파싱에 실패하였습니다. : ";

    /// <summary>What a save writes. A key that is missing here is written as "null".</summary>
    private Dictionary<string, UserDataBase> UserData = [];

    /// <summary>Inside <see cref="SaveAfter"/>: whether one of the saves held back was meant for the cloud too.</summary>
    private bool? heldSaveIsCloud;

    /// <summary>False until a load has succeeded, and while another is being tried.</summary>
    public bool HasRecords { get; private set; }

    public bool ExistSavedData => Preferences.HasKey(BasicKey);

    /// <summary>False from when other records are taken, or these are cleared, until the next <see cref="CoLoad"/>.</summary>
    public bool IsLoaded { get; private set; }

    /// <summary>Local saves since the program started.</summary>
    public int SaveCount { get; private set; }

    /// <summary>
    /// Reads the last good save, unless one is loaded, and catches up with the time that has passed. A new record among old ones would
    /// take back what was bought with it, so whatever fails in a load spoils the whole save.
    /// </summary>
    public void Load()
    {
        while (!IsLoaded)
        {
            try
            {
                StartWith(ParseAll(key => Preferences.GetString(key)));
                IsLoaded = true;
                SaveWarnings.I.NoteDamage();
            }
            catch (Exception failure)
            {
                // If not even a new game starts, the fault is the program's: this throws, and the saves stay where they are.
                StartWith(ParseAll(static _ => ""));
                HasRecords = false;

                FenwixLog.LogWarning(UnreadableWarning + failure.Message);
                Preferences.GoBack(failure.Message);
            }
        }
    }

    /// <summary><see cref="Load"/> for a routine. It takes no frame.</summary>
    public IEnumerator<Wait> CoLoad(bool isTitle = false)
    {
        Load();
        yield break;
    }

    public void Save(bool isCloud) => Tasks.Forget(SaveAsync(isCloud));

    /// <summary>The local save is made before the first wait; the task ends with the upload, whose failure is only logged.</summary>
    /// <returns>Whether the cloud has got the save.</returns>
    public Task<bool> SaveAsync(bool isCloud)
    {
        // Before the first load there is nothing to save, and "null" must not replace the game that waits in the store.
        if (!HasRecords)
            return Task.FromResult(false);

        if (heldSaveIsCloud is not null)
        {
            heldSaveIsCloud |= isCloud;
            return Task.FromResult(false);
        }

        GameTime.Existing?.RefreshLocalSaveTime();

        // All texts first: if one cannot be made, the quit must not find half a save in the preferences and store that.
        var texts = Kinds.ToDictionary(kind => kind.Key, kind => RecordText.Write(UserData.GetValueOrDefault(kind.Key)));
        foreach (var (key, text) in texts)
            Preferences.SetString(key, text);
        if (isCloud && CanUpload)
            Cloud.AnnounceCopy();
        Preferences.Flush();
        SaveCount++;

        return isCloud ? UploadAsync(texts) : Task.FromResult(false);
    }

    /// <summary>Makes changes that belong together and saves once, when all are made, whatever they ask for on the way.</summary>
    public void SaveAfter(Action changes)
    {
        if (heldSaveIsCloud is not null)
        {
            changes();
            return;
        }

        heldSaveIsCloud = false;
        bool isCloud;
        try
        {
            changes();
        }
        finally
        {
            isCloud = heldSaveIsCloud == true;
            heldSaveIsCloud = null;
        }

        Save(isCloud);
    }

    /// <inheritdoc cref="SaveAfter(Action)"/>
    /// <returns>What the changes return.</returns>
    public T SaveAfter<T>(Func<T> changes)
    {
        T result = default!;
        SaveAfter(() => { result = changes(); });
        return result;
    }

    /// <summary>For editing tools: stores this one record.</summary>
    public void SaveForEditor(string key)
    {
        Preferences.SetString(key, RecordText.Write(UserData[key]));
        Preferences.Flush();
        FenwixLog.Log($"[SAVE] Save {key}");
    }

    /// <summary>Replaces one record and enters it in <paramref name="target"/>. An unreadable text gives a new record.</summary>
    public void LoadData(string key, string? json, Dictionary<string, UserDataBase> target)
    {
        if (Array.Find(Kinds, kind => kind.Key == key) is not { } kind)
            return;

        try
        {
            target[key] = Parse(kind, json);
        }
        catch (JsonException failure)
        {
            FenwixLog.LogWarning(UnreadableWarning + failure.Message);
            target[key] = kind.Create();
        }

        AssignRecords(new() { [key] = target[key] });
    }

    /// <summary>The next <see cref="CoLoad"/> reads the store again; what was not saved is lost then.</summary>
    public void Clear()
    {
        IsLoaded = false;
        GuideQuestObserver.I.Clear();
    }

    /// <summary>
    /// Empties the whole store, not only the records. Only the names of the cloud folders stay: without them, the place of an unplugged
    /// drive would look like a new cloud.
    /// </summary>
    public void Delete(bool isSignOut)
    {
        IsLoaded = false;
        UserData.Clear();
        var folders = Preferences.Keys.Where(key => key.StartsWith(CloudFolder.KeyStart, StringComparison.Ordinal))
            .ToDictionary(key => key, key => Preferences.GetString(key));
        Preferences.DeleteAll();
        foreach (var (key, name) in folders)
            Preferences.SetString(key, name);
        if (isSignOut)
            Preferences.SetBool(Global.PREF_KEY_AFTER_SIGN_OUT, true);
        Preferences.Flush();
    }

    private static UserDataBase Parse(RecordKind kind, string? text)
    {
        if (kind.Key == FairyKey)
            MigrationFairyData(ref text);

        var record = (UserDataBase)RecordText.Read(text, kind.Create());
        SaveRanges.Check(record);
        return record;
    }

    /// <summary>The records of the keys that have a text. Nothing changes yet, so an unreadable one does no harm.</summary>
    private static Dictionary<string, UserDataBase> ParseAll(Func<string, string?> textOf)
    {
        Dictionary<string, UserDataBase> records = [];
        foreach (var kind in Kinds)
        {
            if (textOf(kind.Key) is { } text)
                records[kind.Key] = Parse(kind, text);
        }

        return records;
    }

    /// <summary>Records from elsewhere take the place of the player's. If they cannot be played, his own come back.</summary>
    private void ChangeTo(Dictionary<string, UserDataBase> records)
    {
        int ownMinigameStage = ContentObserver.I.MinigameHighestStage;
        try
        {
            StartWith(records);
        }
        catch
        {
            ReturnTo(UserData, ownMinigameStage);
            throw;
        }
    }

    /// <summary>
    /// The player's own records come back, and with them what the others may have changed beside them: the mini-game's progress, which
    /// records only ever raise, and the daily quests, if a reset has begun new ones.
    /// </summary>
    private void ReturnTo(Dictionary<string, UserDataBase> ownRecords, int ownMinigameStage)
    {
        ContentObserver.I.MinigameHighestStage = ownMinigameStage;
        StartWith(ownRecords);
        DailyQuestObserver.I.Init();
    }

    /// <summary>Builds all that follows from the records, and catches up with the time that has passed.</summary>
    private void StartWith(Dictionary<string, UserDataBase> records)
    {
        HasRecords = false;
        AssignRecords(records);
        MigrationContentUnlock();
        MigrationShopPackage();
        RecalcGachaProbabilitySums();
        FairyFarm.I.Init();
        MigrationFairyLevel();

        LimitWaits();
        CheckTimeAndReset();
        FairyData.CatchUpSummons();
        FairyData.RefreshStatus();
        InitHero();
        BasicUpgrade.Calc();
        Recalc(eRecalc.All);
        UserData = records;
        HasRecords = true;
    }

    /// <summary>A record is held before its Init runs, because some reach themselves through the accessors.</summary>
    private void AssignRecords(Dictionary<string, UserDataBase> records)
    {
        foreach (var kind in Kinds)
        {
            if (!records.TryGetValue(kind.Key, out var record))
                continue;

            kind.Assign(this, record);
            record.Init();
        }
    }
}
