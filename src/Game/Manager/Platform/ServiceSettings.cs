using System.Text.Json;

namespace Quorvan;

/// <summary>What the file "services.json" beside the save says. All of it is empty unless somebody fills it in.</summary>
public sealed class ServiceSettings : Singleton<ServiceSettings>
{
    private const string FileName = "services.json";

    private const string EmptyFile = """
        {
          // A folder that exists, perhaps a synced or shared one, for accounts and cloud saves. Write / between its parts.
          "cloudFolder": "",
          "supportAddress": "",
          "clientId": "",
          "videoKey": ""
        }

        """;

    /// <summary>A full path; null for the folder beside the save.</summary>
    public string? CloudFolder { get; init; }

    /// <summary>Where the feedback mail goes.</summary>
    public string SupportAddress { get; init; } = "";

    public string CLIENT_ID { get; init; } = "";
    public string VideoKey { get; init; } = "";

    /// <summary>Leaves an empty file to fill in where there is none. One that cannot be read is logged and counts as empty.</summary>
    public static ServiceSettings Read(string saveFolder)
    {
        string file = Path.Combine(saveFolder, FileName);
        try
        {
            if (!File.Exists(file))
                WriteEmpty(file);

            var leniently = new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
            using var document = JsonDocument.Parse(File.ReadAllText(file), leniently);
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
            FenwixLog.LogWarning($"{file} is ignored: {failure.Message}");
            return new ServiceSettings();
        }
    }

    /// <summary>Under another name first, so that a kill leaves no half file to be complained of at every start.</summary>
    private static void WriteEmpty(string file)
    {
        File.WriteAllText(file + ".new", EmptyFile);
        File.Move(file + ".new", file);
    }
}
