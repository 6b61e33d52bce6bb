using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>The computer that the window is open on.</summary>
internal sealed class DesktopDevice(GameWindow window) : IDevice
{
    /// <summary>All of them work on this computer, so none needs a network.</summary>
    public bool IsNetworkReachable => true;

    public Rect SafeArea => new(default, Screen.Size);
    public float? BatteryLevel => Sdl.SDL_GetPowerInfo(out _, out int percent) != 0 && percent >= 0 ? percent / 100f : null;
    public string Model => $"Desktop {RuntimeInformation.OSArchitecture}";
    public string SystemName => RuntimeInformation.OSDescription;

    public string Clipboard
    {
        get => Take(Sdl.SDL_GetClipboardText(), Marshal.PtrToStringUTF8) ?? "";
        set => Sdl.SDL_SetClipboardText(value);
    }

    public string Language => Take(Sdl.SDL_GetPreferredLocales(), static list => Marshal.PtrToStringUTF8(Marshal.ReadIntPtr(list))) ?? "en";

    /// <summary>Without a field the keys are the game's: an input method would keep the hot keys for itself.</summary>
    public unsafe void SetTextInput(Rect? box)
    {
        Sdl.SDL_StopTextInput();
        Stage.Service<ReturnedKeys>().Listen(box is not null);
        if (box is null)
            return;

        // On Windows and macOS only a started input method takes its place.
        Sdl.SDL_StartTextInput();
        var place = window.Scale.ToWindow(box.Value);
        Sdl.SDL_SetTextInputRect(&place);
    }

    /// <summary>Addresses also come from remote settings, and the system would as readily start a program as a browser.</summary>
    public bool Open(string address)
    {
        bool isAddress = Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" or "mailto";
        return isAddress && Sdl.SDL_OpenURL(uri!.AbsoluteUri) == 0;
    }

    private static string? Take(nint memory, Func<nint, string?> read)
    {
        string? text = memory == 0 ? null : read(memory);
        Sdl.SDL_free(memory);
        return text;
    }
}
