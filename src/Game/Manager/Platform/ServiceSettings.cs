using System.Text.Json;
using System.Text.RegularExpressions;

namespace Quorvan;

/// <summary>What the file "services.json" beside the save says. All of it is empty unless somebody fills it in.</summary>
public sealed class ServiceSettings : Singleton<ServiceSettings>
{
    private const string FileName = "services.json";

    private const string EmptyFile = """
        {
          // A folder that exists, perhaps a synced or shared one, for accounts and cloud saves.
          "cloudFolder": "",
          "supportAddress": "",
          "clientId": "",
          "videoKey": ""
        }

        """;

    /// <summary>A full path; null for the folder beside the save.</summary>
    public string? CloudFolder { get; init; }

    /// <summary>The file cannot be read, so nobody knows which folder it names.</summary>
    public bool IsDamaged { get; init; }

    /// <summary>Where the feedback mail goes.</summary>
    public string SupportAddress { get; init; } = "";

    public string CLIENT_ID { get; init; } = "";
    public string VideoKey { get; init; } = "";

    /// <summary>Leaves an empty file to fill in where there is none. The player is told of one that cannot be read.</summary>
    public static ServiceSettings Read(string saveFolder)
    {
        string file = Path.Combine(saveFolder, FileName);
        try
        {
            if (!File.Exists(file))
                WriteEmpty(file);

            var leniently = new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
            using var document = JsonDocument.Parse(EscapePaths(File.ReadAllText(file)), leniently);
            string Entry(string name) => document.RootElement.TryGetProperty(name, out var entry) ? entry.GetString() ?? "" : "";
            return new ServiceSettings
            {
                CloudFolder = Entry("cloudFolder") is [_, ..] folder ? Path.GetFullPath(folder, Path.GetFullPath(saveFolder)) : null,
                SupportAddress = Entry("supportAddress"),
                CLIENT_ID = Entry("clientId"),
                VideoKey = Entry("videoKey"),
            };
        }
        catch (Exception failure)
            when (failure is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException or ArgumentException)
        {
            FenwixLog.LogWarning($"{file} cannot be read: {failure.Message}");
            SaveWarnings.I.NoteCloud(new RequestFailedException(AccountErrors.BadSettings, failure));
            return new ServiceSettings { IsDamaged = true };
        }
    }

    /// <summary>
    /// Whoever copies a path of Windows into the file does not double its backslashes, as JSON would have it. No path means a tab or a
    /// new line, so "C:\temp\new" is such a one, too.
    /// </summary>
    private static string EscapePaths(string text) =>
        text.Contains('\\') && Regex.Replace(text, @"\\([\\/]|u[0-9A-Fa-f]{4})", "").Contains('\\') ? text.Replace(@"\", @"\\") : text;

    /// <summary>Under another name first, so that a kill leaves no half file to be complained of at every start.</summary>
    private static void WriteEmpty(string file)
    {
        using (var draft = new StreamWriter(PrivateFile.Open(file + ".new", FileMode.Create)))
            draft.Write(EmptyFile);
        PatientFile.Move(file + ".new", file, overwrite: false);
    }
}
