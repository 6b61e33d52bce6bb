using System.Runtime.InteropServices;

namespace Quorvan.Engine;

/// <summary>Decides which pages stay on the graphics card: those of the present picture, and the others seen lately, if they fit.</summary>
public sealed class TextureBudget
{
    /// <summary>A battle takes about half of it; the rest keeps the latest screens, so that they open whole the next time.</summary>
    public const long Bytes = 120_000_000;

    /// <summary>Long enough for a look at some screens and back.</summary>
    private static readonly TimeSpan LongestUnseen = TimeSpan.FromMinutes(2);

    private readonly Dictionary<TexturePage, TimeSpan> lastUses = [];
    private TimeSpan picture;

    public long LoadedBytes { get; private set; }

    /// <summary>What the present picture needs.</summary>
    public long DrawnBytes => lastUses.Where(entry => entry.Value == picture).Sum(entry => entry.Key.TextureBytes);

    /// <param name="now">When it is drawn; no two pictures have the same moment.</param>
    public void BeginPicture(TimeSpan now) => picture = now;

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
        if (lastUses.Count == 0)
            return null;

        var (page, lastUse) = lastUses.MinBy(static entry => entry.Value);
        bool isSurplus = LoadedBytes + otherBytes > Bytes || picture - lastUse > LongestUnseen;
        if (lastUse == picture || !isSurplus)
            return null;

        lastUses.Remove(page);
        LoadedBytes -= page.TextureBytes;
        return page;
    }
}
