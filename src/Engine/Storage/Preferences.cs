using System.Globalization;

namespace Quorvan.Engine;

/// <summary>
/// Values by key that outlast the program. Changes are kept in memory until <see cref="Flush"/> or the quit stores them all
/// together, so what is read at the next start always belongs to one moment.
/// </summary>
public sealed class Preferences
{
    private IPreferenceStore store = new MemoryStore();
    private Dictionary<string, string> values = [];
    private bool isChanged, wasEmptied;

    public Preferences() => Stage.Current.Quitted += () =>
    {
        if (isChanged)
            Flush();
        store.Finish();
    };

    public static IReadOnlyCollection<string> Keys => I.values.Keys;

    /// <inheritdoc cref="IPreferenceStore.Failure"/>
    public static Exception? DiskFailure => I.store.Failure;

    public static bool IsDiskBehind => DiskFailure is not null;

    /// <inheritdoc cref="IPreferenceStore.HasSetAside"/>
    public static bool HasSetAside { get => I.store.HasSetAside; set => I.store.HasSetAside = value; }

    private static Preferences I => Stage.Service<Preferences>();

    /// <summary>
    /// For hosts, before anything is read. Without it nothing outlasts the stage. A disposable store ends with the stage.
    /// </summary>
    public static void Use(IPreferenceStore store)
    {
        I.store = Stage.Provide(store);
        I.values = store.Read();
    }

    public static bool HasKey(string key) => I.values.ContainsKey(key);

    public static string GetString(string key, string otherwise = "") => I.values.GetValueOrDefault(key, otherwise);

    public static int GetInt(string key, int otherwise = 0) =>
        int.TryParse(GetString(key), CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    public static bool GetBool(string key, bool otherwise = false) => GetInt(key, otherwise ? 1 : 0) != 0;

    public static void SetString(string key, string value)
    {
        I.values[key] = value;
        I.isChanged = true;
    }

    public static void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public static void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public static void DeleteKey(string key) => I.isChanged |= I.values.Remove(key);

    /// <summary>The next flush also drops the earlier states: whoever signed out must not come back with one of them.</summary>
    public static void DeleteAll()
    {
        I.values.Clear();
        I.isChanged = I.wasEmptied = true;
    }

    /// <summary>Hands all values to the store. The frame does not wait for the disk.</summary>
    public static void Flush()
    {
        var preferences = I;
        preferences.store.Write(new(preferences.values), preferences.wasEmptied);
        preferences.isChanged = preferences.wasEmptied = false;
    }

    /// <summary>Stops the frame until the last flush is on the disk; false if it could not be written.</summary>
    public static bool WaitForDisk()
    {
        I.store.Finish();
        return !IsDiskBehind;
    }

    /// <summary>For a reader who cannot use what it found: all values go back to the state before, in the end to none.</summary>
    public static void GoBack(string reason)
    {
        I.store.SetAside(reason);
        I.values = I.store.Read();
    }
}
