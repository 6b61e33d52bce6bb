/*
 * Starts a separate process for each reminder: osascript on macOS, PowerShell on Windows and
 * notify-send elsewhere. Show does not wait for it to end, and a tool that cannot be started leads
 * to a warning in the log.
 */
using System.ComponentModel;
using System.Diagnostics;

namespace Quorvan.Desktop;

/// <summary>Shows a reminder through the system's own tool. Its words are arguments or variables, never part of a script.</summary>
internal static class SystemNotification
{
    /// <summary>
    /// The icon lives only as long as this process, so the script sleeps ten seconds before it
    /// removes it.
    /// </summary>
    private const string WindowsScript =
        "Add-Type -AssemblyName System.Windows.Forms, System.Drawing; $icon = New-Object System.Windows.Forms.NotifyIcon; "
        + "$icon.Icon = [System.Drawing.SystemIcons]::Information; $icon.Visible = $true; "
        + "$icon.ShowBalloonTip(10000, $env:REMINDER_TITLE, $env:REMINDER_TEXT, 'None'); Start-Sleep 10; $icon.Dispose()";

    /// <summary>
    /// CommandFor wraps this in a run handler, whose parts are the title and then the text.
    /// </summary>
    private const string MacScript = "display notification (item 2 of parts) with title (item 1 of parts)";

    public static void Show(Reminder reminder, string sender)
    {
        var start = CommandFor(reminder, sender);
        start.CreateNoWindow = true;
        try
        {
            // Disposing lets go of our handle only; the tool runs on.
            Process.Start(start)?.Dispose();
        }
        catch (Win32Exception failure)
        {
            Log.Warning($"A reminder could not be shown with {start.FileName}: {failure.Message}");
        }
    }

    private static ProcessStartInfo CommandFor(Reminder reminder, string sender)
    {
        if (OperatingSystem.IsMacOS())
            return new("osascript", ["-e", "on run parts", "-e", MacScript, "-e", "end run", "--", reminder.Title, reminder.Text]);
        // After -- a title such as "-5 degrees" is not read as an option.
        if (!OperatingSystem.IsWindows())
            return new("notify-send", ["--app-name", sender, "--", reminder.Title, reminder.Text]);

        return new("powershell", ["-NoProfile", "-Command", WindowsScript])
        {
            Environment = { ["REMINDER_TITLE"] = reminder.Title, ["REMINDER_TEXT"] = reminder.Text },
        };
    }
}
