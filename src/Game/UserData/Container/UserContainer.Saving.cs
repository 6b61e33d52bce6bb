using System.Text.Json;

namespace Quorvan;

// Loading and the local save. All 23 texts are always written together, so they always belong to the same moment.
public sealed partial class UserContainer
{
    private const string UnreadableWarning = "[LOAD] 세이브 파일 파싱에 실패하였습니다. : ";

    /// <summary>What a save writes. A key that is missing here is written as "null".</summary>
    private Dictionary<string, UserDataBase> UserData = [];
    private bool IsLoaded;

    public bool ExistSavedData => Preferences.HasKey(BasicKey);

    /// <summary>Local saves since the program started.</summary>
    public int SaveCount { get; private set; }

    /// <summary>Reads all records, unless they are loaded, and catches up with the time that has passed. It takes no frame.</summary>
    public IEnumerator<Wait> CoLoad(bool isTitle = false)
    {
        Load();
        yield break;
    }

    public void Save(bool isCloud) => Tasks.Forget(SaveAsync(isCloud));

    /// <summary>The local save is made before the first wait; the task ends with the upload, whose failure is only logged.</summary>
    public Task SaveAsync(bool isCloud)
    {
        // Before the first load there is nothing to save, and "null" must not replace the game that waits in the store.
        if (BasicData is null)
            return Task.CompletedTask;

        GameTime.Existing?.RefreshLocalSaveTime();

        // All texts first: if one cannot be made, the quit must not find half a save in the preferences and store that.
        var texts = Kinds.ToDictionary(kind => kind.Key, kind => RecordText.Write(UserData.GetValueOrDefault(kind.Key)));
        foreach (var (key, text) in texts)
            Preferences.SetString(key, text);
        Preferences.Flush();
        SaveCount++;

        return isCloud ? UploadAsync(texts) : Task.CompletedTask;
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

        Adopt(new() { [key] = target[key] });
    }

    /// <summary>The next <see cref="CoLoad"/> reads the store again; what was not saved is lost then.</summary>
    public void Clear()
    {
        IsLoaded = false;
        GuideQuestObserver.I.Clear();
    }

    /// <summary>Empties the whole store, not only the records.</summary>
    public void Delete(bool isSignOut)
    {
        IsLoaded = false;
        UserData.Clear();
        Preferences.DeleteAll();
        if (isSignOut)
            Preferences.SetBool(Global.PREF_KEY_AFTER_SIGN_OUT, true);
        Preferences.Flush();
    }

    private static UserDataBase Parse(RecordKind kind, string? text)
    {
        if (kind.Key == FairyKey)
            MigrationFairyData(ref text);
        return (UserDataBase)RecordText.Read(text, kind.Create());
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

    /// <summary>
    /// A new record among old ones would take back what was bought with it, so one unreadable text spoils its whole save.
    /// </summary>
    private static Dictionary<string, UserDataBase> ReadLastGoodSave()
    {
        while (true)
        {
            try
            {
                return ParseAll(key => Preferences.GetString(key));
            }
            catch (JsonException failure)
            {
                FenwixLog.LogWarning(UnreadableWarning + failure.Message);
                Preferences.GoBack(failure.Message);
            }
        }
    }

    private void Load()
    {
        if (IsLoaded)
            return;

        Adopt(UserData = ReadLastGoodSave());
        SaveWarnings.I.NoteDamage();
        MigrationContentUnlock();
        MigrationShopPackage();
        RecalcGachaProbabilitySums();
        FairyFarm.I.Init();
        MigrationFairyLevel();

        CheckTimeAndReset();
        FairyData.RefreshStatus();
        InitHero();
        BasicUpgrade.Calc();
        Recalc(eRecalc.All);
        IsLoaded = true;
    }

    /// <summary>A record is held before its Init runs, because some reach themselves through the accessors.</summary>
    private void Adopt(Dictionary<string, UserDataBase> records)
    {
        foreach (var kind in Kinds)
        {
            if (!records.TryGetValue(kind.Key, out var record))
                continue;

            kind.Hold(this, record);
            record.Init();
        }
    }
}
