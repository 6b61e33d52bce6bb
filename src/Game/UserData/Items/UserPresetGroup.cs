namespace Quorvan;

/// <summary>Several line-ups of skills or buddies, one of them in use. A slot holds a TID, 0 when empty, or -1 while locked.</summary>
public sealed class UserPresetGroup
{
    public const int Empty = 0, Locked = -1;

    public int Current;
    public List<int[]> Presets = [];

    public UserPresetGroup()
    {
    }

    public UserPresetGroup(int presetCount, int slotCount, int defaultValue)
    {
        for (int i = 0; i < presetCount; i++)
            Presets.Add([.. Enumerable.Repeat(defaultValue, slotCount)]);
    }

    public int[] CurrentPreset => Presets[Current];

    public void Select(int index) => Current = index;

    public int FindIndex(int tid) => Array.IndexOf(CurrentPreset, tid);

    /// <param name="force">A locked slot will do.</param>
    public int FindEmptyIndex(bool force = false) => Array.FindIndex(CurrentPreset, slot => slot == Empty || (force && slot == Locked));

    /// <summary>Gives every slot of every preset what <paramref name="change"/> makes of its index and content.</summary>
    public void ChangeAll(Func<int, int, int> change)
    {
        foreach (int[] preset in Presets)
        {
            for (int index = 0; index < preset.Length; index++)
                preset[index] = change(index, preset[index]);
        }
    }
}
