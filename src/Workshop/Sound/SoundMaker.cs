/*
 * Turns the JSON files of content/sound into shipped assets. Make reads the instruments first,
 * because scores and effects look their players up in them; if that fails, nothing else is made.
 * The reading and making of a file run inside Reporting, which turns mistakes in the content into
 * reports, so that one broken score does not stop the next.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quorvan.Workshop;

/// <summary>Writes out the scores and synthesises the effects.</summary>
public sealed class SoundMaker : IAssetMaker
{
    private const string InstrumentsFile = "content/sound/instruments.json", EffectsFile = "content/sound/effects.json";

    /// <summary>
    /// A misspelt property would otherwise be ignored and leave its default in force unnoticed.
    /// </summary>
    private static readonly JsonSerializerOptions Strict = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
        AllowOutOfOrderMetadataProperties = true,
        Converters = { new JsonStringEnumConverter() },
    };

    public void Make(Workbench bench) => Read<Orchestra>(bench, InstrumentsFile, orchestra =>
    {
        foreach (string file in bench.ContentFiles("sound/scores", "*.json"))
        {
            string name = Path.GetFileNameWithoutExtension(file);
            Read<WrittenScore>(bench, file, score => bench.Ship(Sound.Kind, name, Sound.Write(score.WriteOut(orchestra)), Sound.Label));
        }

        Read<Dictionary<string, Effect>>(bench, EffectsFile, effects =>
            Parallel.ForEach(effects, effect => MakeEffect(bench, orchestra, effect.Key, effect.Value)));
    });

    /// <summary>
    /// Runs on several threads that share one orchestra. It needs its own Reporting, because
    /// Parallel.ForEach would wrap a mistake in an AggregateException, which the outer one does not
    /// catch.
    /// </summary>
    private static void MakeEffect(Workbench bench, Orchestra orchestra, string name, Effect effect) => Reporting(bench, EffectsFile, () =>
    {
        // This also rules out empty lists of parts or takes, on which RenderTakes would fail with
        // exceptions that Reporting lets through.
        if (!effect.IsComplete)
            throw new SoundMistake($"\"{name}\"", "every part needs 'ins', or else 'wave' or 'noise' with 'f' and 'env'");
        bench.Ship(Sound.Kind, name, Sound.Write(effect.Class, effect.RenderTakes(orchestra)), Sound.Label);
    });

    private static void Read<T>(Workbench bench, string file, Action<T> use) =>
        Reporting(bench, file, () => use(JsonSerializer.Deserialize<T>(bench.ReadText(file), Strict)!));

    private static void Reporting(Workbench bench, string file, Action make)
    {
        try
        {
            make();
        }
        catch (SoundMistake mistake)
        {
            string text = bench.ReadText(file);
            bench.Report(file, LineAt(text, Math.Max(0, text.IndexOf(mistake.Quote, StringComparison.Ordinal))), mistake.Message);
        }
        catch (Exception mistake) when (mistake is JsonException or FormatException or NotSupportedException or IOException)
        {
            bench.Report(file, (int)((mistake as JsonException)?.LineNumber ?? 0) + 1, mistake.Message);
        }
    }

    private static int LineAt(string text, int index) => text.AsSpan(0, index).Count('\n') + 1;
}
