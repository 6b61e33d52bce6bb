namespace Quorvan.Desktop;

/// <summary>Opens what --gallery names: a screen's sample, a page of the gallery or a layout.</summary>
internal static class GalleryStart
{
    private static string PageNames => string.Join(", ", Gallery.FindPages().Select(page => page.Name));

    public static void Open(string name)
    {
        if (ScreenSample.Named(name) is [var sample])
            sample.Start();
        else if (!Gallery.Open(name))
            throw new StartFailure($"'{name}' is no screen, layout or page; the pages are {PageNames}.", exitCode: 2);
    }
}
