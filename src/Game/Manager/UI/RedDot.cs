namespace Quorvan;

/// <summary>
/// Knows for each key whether something waits for the player, and tells the badges. Whoever changes what a rule reads calls
/// <see cref="Check"/>.
/// </summary>
public sealed partial class RedDot : Singleton<RedDot>
{
    private readonly Dictionary<string, List<UIRedDot>> UIRedDots = [];
    private readonly Dictionary<string, eType> ActivedKeys = [];

    /// <summary>Of the states of a badge's keys the highest counts.</summary>
    public enum eType { None, Normal, Ads, MAX }

    public bool IsInited { get; private set; }

    public void Init()
    {
        foreach (string key in KEYS)
            ActivedKeys[key] = GetStatus(key);
        foreach (string key in KEYS)
            Set(key, ActivedKeys[key]);
        IsInited = true;
    }

    /// <summary>Does nothing before <see cref="Init"/>, so that loading the records touches no badge.</summary>
    public void Check(string key)
    {
        if (IsInited)
            Set(key, GetStatus(key));
    }

    /// <summary>After what reaches into many rules at once: a new day, a purchase, a content that opens.</summary>
    public void CheckAll()
    {
        foreach (string key in KEYS)
            Check(key);
    }

    public void Set(string key, bool active) => Set(key, active ? eType.Normal : eType.None);

    public void Set(string key, eType type)
    {
        ActivedKeys[key] = type;
        if (!UIRedDots.TryGetValue(key, out var badges))
            return;

        badges.RemoveAll(static badge => !badge.IsAlive());
        badges.ForEach(static badge => badge.RefreshActive());
    }

    public eType Get(string key) => ActivedKeys.GetValueOrDefault(key);

    public void Regist(UIRedDot badge, IEnumerable<string> keys)
    {
        foreach (string key in keys)
        {
            if (!UIRedDots.TryGetValue(key, out var badges))
                UIRedDots[key] = badges = [];
            if (!badges.Contains(badge))
                badges.Add(badge);
        }
    }

    public void Remove(UIRedDot badge)
    {
        foreach (var badges in UIRedDots.Values)
            badges.Remove(badge);
    }

    public void Clear()
    {
        IsInited = false;
        UIRedDots.Clear();
        ActivedKeys.Clear();
    }
}
