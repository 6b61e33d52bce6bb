namespace Quorvan.Desktop;

/// <summary>The lantern in the title bar and the task bar.</summary>
internal static class WindowIcon
{
    public static unsafe void Show(nint window)
    {
        var icon = Sprite.Parse("app_icon");
        var page = new Vector2(icon.Page.Width, icon.Page.Height);
        var corner = Vector2.Round(icon.Uv.Min * page);
        var size = Vector2.Round(icon.Uv.Size * page);
        int pitch = icon.Page.Width * 4;

        // The system expects straight alpha; on this opaque picture ours only darkens the rim's last pixel.
        fixed (byte* first = &icon.Page.ReadPixels()[(int)corner.Y * pitch + (int)corner.X * 4])
        {
            nint surface = Sdl.SDL_CreateRGBSurfaceFrom(first, (int)size.X, (int)size.Y, 32, pitch, 0xFF, 0xFF00, 0xFF0000, 0xFF000000);
            Sdl.SDL_SetWindowIcon(window, surface);
            Sdl.SDL_FreeSurface(surface);
        }
    }
}
