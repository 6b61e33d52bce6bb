namespace Quorvan.Desktop;

/// <summary>
/// Reads on other cores what every first picture needs, while the main thread waits for the window and the graphics driver.
/// A failure here is not heard: it comes again, and is reported, when the thing is really asked for.
/// </summary>
internal sealed class HeadStart
{
    private Task<(TexturePage Page, byte[] Pixels)>? mainPage;

    public HeadStart()
    {
        mainPage = Task.Run(static () => (Sprites.Placeholder.Page, Sprites.Placeholder.Page.ReadPixels()));
        Task.Run(Launch.Prepare);
        Task.Run(static () => Array.ConvertAll(Enum.GetValues<FontFace>(), Fonts.Get));
    }

    /// <summary>Null unless this very page has been read ahead and not yet taken.</summary>
    public byte[]? TakePixels(TexturePage page)
    {
        if (mainPage is not { IsCompletedSuccessfully: true, Result: var (ahead, pixels) } || ahead != page)
            return null;

        mainPage = null;
        return pixels;
    }
}
