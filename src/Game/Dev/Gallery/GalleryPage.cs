namespace Quorvan;

/// <summary>Adds pages to the gallery. Every such class is found, so no list has to name it.</summary>
public interface IGalleryChapter
{
    IEnumerable<GalleryPage> Pages();
}

/// <param name="Name">Its title, and what the command line calls it.</param>
/// <param name="Fill">
/// Builds the page under a node of the gallery's canvas, 1080 wide and as high as the room below the title bar.
/// What reaches beyond that room scrolls.
/// </param>
public sealed record GalleryPage(string Name, string Summary, Action<Node> Fill)
{
    /// <summary>A page that is a layout.</summary>
    public GalleryPage(string name, string summary, string layout) : this(name, summary, page => Gallery.Create(layout, page))
    {
    }

    /// <summary>Shown beside its name in the list.</summary>
    public Sprite? Icon { get; init; }
}
