namespace Quorvan;

/// <summary>A strip of the tabs below it, of which one is selected and some may be locked.</summary>
public sealed class UITabGroup : Component
{
    private readonly HashSet<int> LockedIndexes = [];

    [Bind(From.Below)] public UITab[] Tabs { get; private set; } = [];

    /// <summary>Hears the new index while <see cref="Current"/> is still the old tab.</summary>
    public Action<int>? OnTab { get; set; }

    public UITab? Current { get; private set; }

    public void Select(int index) => Select(Tabs[index]);

    public void Select(UITab tab)
    {
        if (tab == Current || LockedIndexes.Contains(Array.IndexOf(Tabs, tab)))
            return;

        for (int i = 0; i < Tabs.Length; i++)
        {
            if (Tabs[i] == tab)
            {
                OnTab?.Invoke(i);
                Current = tab;
            }

            Tabs[i].Set(Tabs[i] == tab);
        }
    }

    public void Lock(params int[] indexes) => LockedIndexes.UnionWith(indexes);

    public void Unlock(int index) => LockedIndexes.Remove(index);
}
