using System.Diagnostics.CodeAnalysis;

namespace Quorvan.Workshop;

/// <summary>
/// What a figure wears in each slot, written from back to front. "name:bone" opens a slot of its own on any bone of the rig.
/// </summary>
public sealed class Parts : OrderedDictionary<string, Moods>
{
    /// <summary>For a wardrobe in which some slots stay empty: those are left out.</summary>
    public static Parts Of(IEnumerable<(string Slot, Moods? Worn)> slots)
    {
        Parts parts = [];
        foreach (var (slot, worn) in slots.Where(slot => slot.Worn is not null))
            parts[slot] = worn!;
        return parts;
    }
}

/// <summary>
/// The pictures between which animations switch one slot: normal, shut, open, angry, happy, bored, hurt, sad, special.
/// A missing one falls back to "normal", and a plain drawing is just that one.
/// </summary>
public sealed class Moods : OrderedDictionary<string, Drawing>
{
    public const string Normal = "normal";

    [return: NotNullIfNotNull(nameof(drawing))]
    public static implicit operator Moods?(Drawing? drawing) => drawing is null ? null : new() { [Normal] = drawing };

    /// <summary>Each picture changed, knowing its mood: to add brows or glasses.</summary>
    public Moods Each(Func<string, Drawing, Drawing> change)
    {
        Moods changed = [];
        foreach (var (mood, drawing) in this)
            changed[mood] = change(mood, drawing);
        return changed;
    }

    /// <summary>The same, wearing another of its moods at rest.</summary>
    public Moods Usually(string mood) => Each((own, drawing) => own == Normal ? this[mood] : drawing);
}
