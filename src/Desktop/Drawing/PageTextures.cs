using System.Diagnostics;

namespace Quorvan.Desktop;

/// <summary>
/// The pages on the graphics card. One is fetched when it is first drawn and shows a few pictures later, so that no frame waits
/// for it: what is new comes in from the edge, grows or fades in. It leaves when its room is needed or nobody has seen it for long.
/// </summary>
internal sealed class PageTextures(Painter painter)
{
    /// <summary>Only a new scene or land asks for this much at once, and those begin under a cover.</summary>
    private const long SceneBytes = 9_000_000;

    private static readonly TimeSpan SendingPerPicture = TimeSpan.FromMilliseconds(5);

    /// <summary>After so long without another page that leaves, those of a land or screen have all gone.</summary>
    private static readonly TimeSpan Settling = TimeSpan.FromSeconds(5);

    private readonly Stopwatch watch = Stopwatch.StartNew();
    private readonly Dictionary<TexturePage, PageTexture> textures = [];
    private readonly List<PageTexture> reading = [];

    /// <summary>The painter's own list, in the order of arrival.</summary>
    private readonly List<PageTexture> sending = [];

    private long askedBytes;

    /// <summary>When the latest page left; null once the memory that it left behind has been returned.</summary>
    private TimeSpan? lastDeparture;

    public TextureBudget Budget { get; } = new();

    /// <summary>False among the canvases: a screen may ask for as much as a land, but it opens in sight and never waits.</summary>
    public bool IsInWorld { get; set; }

    /// <summary>A band of landscape repeats only sideways, or its ground would show as a line in the sky.</summary>
    public static Tiling TilingOf(TexturePage page, in Rect uv) =>
        !page.Repeats ? Tiling.None : uv is { Min.Y: >= 0, Max.Y: <= 1 } ? Tiling.Sideways : Tiling.Everywhere;

    /// <summary>Null while the page is on its way.</summary>
    public Texture? Of(TexturePage page)
    {
        Budget.Use(page);
        if (textures.TryGetValue(page, out var texture))
            return texture.Whole;

        Fetch(page, PagePixels.ReadAsync(page));
        if (IsInWorld)
            askedBytes += page.TextureBytes;
        return null;
    }

    /// <summary>Begins to send what the first picture will ask for, and lets that picture wait for the rest.</summary>
    public void SendAhead(HeadStart headStart)
    {
        foreach (var (page, pixels) in headStart.Pages)
        {
            Budget.Use(page);
            Fetch(page, pixels);
            askedBytes += page.TextureBytes;
        }

        reading.FindAll(static texture => texture.IsRead).ForEach(HandOver);
        painter.Order(SendAll);
    }

    /// <summary>False also for a page that could not be read.</summary>
    public bool IsArriving(TexturePage page) => textures.TryGetValue(page, out var texture) && texture.IsArriving;

    /// <summary>Whether the last picture has begun a scene, which must not be uncovered piece by piece.</summary>
    public bool TakeNewScene()
    {
        long asked = askedBytes;
        askedBytes = 0;
        return asked > SceneBytes;
    }

    public void BeginPicture()
    {
        Budget.BeginPicture(watch.Elapsed);
        IsInWorld = true;
        if (reading.Count > 0)
            reading.FindAll(static texture => texture.IsRead).ForEach(HandOver);
    }

    /// <param name="otherBytes">What the card holds beside the pages.</param>
    public void EndPicture(long otherBytes)
    {
        while (Budget.TakeSurplus(otherBytes) is { } page && textures.Remove(page, out var texture))
        {
            reading.Remove(texture);
            lastDeparture = watch.Elapsed;
            painter.Order(() =>
            {
                sending.Remove(texture);
                texture.Delete();
            });
        }

        if (watch.Elapsed - lastDeparture > Settling)
        {
            lastDeparture = null;
            Task.Run(LinuxTuning.ReturnFreedMemory);
        }
    }

    public void WaitForAll()
    {
        // Each page is sent while the next ones are still being read.
        while (reading.Count > 0)
        {
            HandOver(reading[0]);
            painter.Order(SendAll);
        }

        painter.Order(SendAll);
        painter.Finish();
    }

    /// <summary>On the painter's thread, between two pictures.</summary>
    public void SendSome() => Send(SendingPerPicture);

    private void Fetch(TexturePage page, Task<PagePixels> pixels)
    {
        var texture = new PageTexture(page, pixels);
        textures[page] = texture;
        reading.Add(texture);
    }

    private void HandOver(PageTexture texture)
    {
        reading.Remove(texture);
        if (texture.TakePixels())
            painter.Order(() => sending.Add(texture));
    }

    private void SendAll() => Send(TimeSpan.MaxValue);

    private void Send(TimeSpan most)
    {
        for (long start = Stopwatch.GetTimestamp(); sending.Count > 0 && Stopwatch.GetElapsedTime(start) < most;)
        {
            if (!sending[0].SendBand())
                sending.RemoveAt(0);
        }
    }
}
