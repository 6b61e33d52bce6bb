using System.Runtime.InteropServices;

namespace Quorvan.Engine;

/// <summary>Decides which pages stay on the graphics card: those of the present picture, and the latest others that fit.</summary>
public sealed class TextureBudget
{
    /// <summary>A battle takes about half of it; the rest keeps the latest screens, so that they open whole the next time.</summary>
    public const long Bytes = 120_000_000;

    private readonly Dictionary<TexturePage, long> lastUses = [];
    private long picture;

    public long LoadedBytes { get; private set; }

    /// <summary>What the present picture needs.</summary>
    public long DrawnBytes => lastUses.Where(entry => entry.Value == picture).Sum(entry => entry.Key.TextureBytes);

    public void BeginPicture() => picture++;

    public void Use(TexturePage page)
    {
        CollectionsMarshal.GetValueRefOrAddDefault(lastUses, page, out bool isKnown) = picture;
        if (!isKnown)
            LoadedBytes += page.TextureBytes;
    }

    /// <summary>The next page that has to leave, or null. A picture that alone needs too much keeps all that it needs.</summary>
    /// <param name="otherBytes">What the card holds beside the pages.</param>
    public TexturePage? TakeSurplus(long otherBytes)
    {
        if (LoadedBytes + otherBytes <= Bytes)
            return null;

        var (page, lastUse) = lastUses.MinBy(static entry => entry.Value);
        if (lastUse == picture)
            return null;

        lastUses.Remove(page);
        LoadedBytes -= page.TextureBytes;
        return page;
    }
}
