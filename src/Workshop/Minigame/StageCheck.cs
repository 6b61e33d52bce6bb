/*
 * Checks a stage file in steps, each relying on the one before. Of parses the text, CheckStage
 * compares the stage and then its objects with tables of allowed keys, and CheckSlimes does the
 * sums only when the form has no faults. That order is what lets the later steps cast and index
 * without testing again. Faults gather in one list per text, with line numbers found by searching
 * the raw lines, since the parsed nodes are not asked for their position.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Quorvan.Glorbrin;

namespace Quorvan.Workshop;

/// <summary>Finds what is wrong with a stage file of the mini-game: first in its form, then in what it asks of the player.</summary>
public sealed class StageCheck
{
    /// <summary>Above lies the valance; below, new ropes appear.</summary>
    private static readonly Rect Field = new(new Vector2(-5.4f, -4.5f), new Vector2(5.4f, 8));

    /// <summary>
    /// Static fields are set in the order they are written, so Field must stay above this key, and
    /// the shared keys above the table that uses them. IsVector comes first to keep values that are
    /// not numbers away from the conversion.
    /// </summary>
    private static readonly Key Position = new("Position", $"x from {Field.Min.X} to {Field.Max.X}, y from {Field.Min.Y} to {Field.Max.Y}",
        value => IsVector(value) && Field.Contains(Glorbrin.Utility.ToVector3(value.AsArray()).AsVector2()));

    /// <summary>
    /// Only a turn about the third axis is accepted: [0, 0, 90] passes, [0, 10, 0] does not.
    /// </summary>
    private static readonly Key Rotation = new("Rotation", "[0, 0, degrees]",
        value => IsVector(value) && Glorbrin.Utility.ToVector3(value.AsArray()) is { X: 0, Y: 0 });

    private static readonly Key Colour = Member<SlimeType>("SlimeType");

    private static readonly Key[] StageKeys =
    [
        Whole("Money", 0),
        new("Items", $"a list of {string.Join(", ", Enum.GetNames<ItemType>())}",
            value => value is JsonArray items && items.All(IsMember<ItemType>)),
        new("Objects", "a list of objects", value => value is JsonArray things && things.All(thing => thing is JsonObject)),
        Whole("StartWithRope", 0),
    ];

    /// <summary>
    /// The names of the game's classes serve as IDs, with exact case. ID itself is not listed here;
    /// CheckStage adds it.
    /// </summary>
    private static readonly Dictionary<string, Key[]> KeysOfKind = new()
    {
        [nameof(Balloon)] = [Member<Balloon.Skin>("Skin"), Position],
        [nameof(CircularSaw)] =
        [
            Whole("Length", 1), Whole("Speed", 0), new("Size", "above 0", value => Is(value, out float size) && size > 0),
            Position, Rotation,
        ],
        [nameof(Money)] = [Position, Rotation],
        [nameof(RopeHole)] = [Position],
        [nameof(SlimeCannon)] = [Colour, Whole("SlimeCount", 0), Position, Rotation],
        [nameof(SlimeHouse)] = [Colour, Whole("FullSlimeCount", 1), Position],
        [nameof(Thorn)] = [Whole("Length", 2), Position, Rotation],
    };

    private readonly List<(int Line, string Message)> faults = [];
    private readonly string[] lines;

    private StageCheck(string text) => lines = text.Split('\n');

    public static List<(int Line, string Message)> Of(string text)
    {
        try
        {
            var check = new StageCheck(text);
            // Text that parses but is no object is treated as an empty stage, so its required keys
            // are reported as missing. A key given twice makes the parser throw.
            check.CheckStage(JsonNode.Parse(text, documentOptions: new() { AllowDuplicateProperties = false }) as JsonObject ?? []);
            return check.faults;
        }
        catch (JsonException mistake)
        {
            return [((int)(mistake.LineNumber ?? 0) + 1, mistake.Message)];
        }
    }

    /// <summary>
    /// A fraction such as 3.5 or a number in quotes fails, because it cannot be read as an int.
    /// </summary>
    private static Key Whole(string name, int least) =>
        new(name, $"a whole number from {least}", value => Is(value, out int number) && number >= least);

    private static Key Member<T>(string name) where T : struct, Enum => new(name, string.Join(" or ", Enum.GetNames<T>()), IsMember<T>);

    /// <summary>
    /// Comparing names refuses numbers and other spellings, which parsing an enum could let
    /// through.
    /// </summary>
    private static bool IsMember<T>(JsonNode? value) where T : struct, Enum =>
        Is(value, out string? name) && Enum.GetNames<T>().Contains(name);

    private static bool IsVector(JsonNode value) => value is JsonArray numbers && numbers.All(number => Is(number, out float _));

    /// <summary>
    /// Gives false, and does not throw, for null, a list, an object or a value of another type.
    /// </summary>
    private static bool Is<T>(JsonNode? node, out T? result)
    {
        result = default;
        return node is JsonValue value && value.TryGetValue(out result);
    }

    private void CheckStage(JsonObject stage)
    {
        CheckKeys(stage, StageKeys, "", name => LineOf(name, 0));
        if (faults.Count > 0)
            return;

        var things = stage["Objects"]!.AsArray().Cast<JsonObject>().ToList();
        foreach (var (index, thing) in things.Index())
        {
            // This finds the object's line only while each object before it has its ID, on a line
            // of its own. All faults of the object are reported there.
            int line = LineOf("ID", index);
            // ID has passed already and is added only so that it does not count as unknown. Its
            // empty wish is never shown, as it accepts everything.
            if (Is(thing["ID"], out string? kind) && KeysOfKind.TryGetValue(kind!, out var keys))
                CheckKeys(thing, [new("ID", "", _ => true), .. keys], $"Objects[{index}].", _ => line);
            else
                faults.Add((line, $"Objects[{index}].ID must be one of {string.Join(", ", KeysOfKind.Keys)}"));
        }

        if (faults.Count == 0)
            CheckSlimes(stage, things.ToLookup(thing => (string)thing["ID"]!));
    }

    private void CheckKeys(JsonObject json, Key[] keys, string path, Func<string, int> lineOf)
    {
        foreach (var (name, wish, accepts) in keys)
        {
            // A key whose value is null reads the same as an absent one, so it is reported as
            // missing too, and the Accepts functions get no null.
            if (json[name] is not { } value)
                faults.Add((lineOf(name), $"{path}{name} is missing"));
            else if (!accepts(value))
                faults.Add((lineOf(name), $"{path}{name} must be {wish}"));
        }

        foreach (string name in json.Select(pair => pair.Key).Except(keys.Select(key => key.Name)))
            faults.Add((lineOf(name), $"{path}{name} is not known"));
    }

    /// <summary>Whoever brings every slime home must win. The shop's make up for those that went astray.</summary>
    private void CheckSlimes(JsonObject stage, ILookup<string, JsonObject> things)
    {
        int line = LineOf("Objects", 0);
        if (!things.Contains(nameof(SlimeHouse)))
            faults.Add((line, "Objects has no SlimeHouse"));

        var items = stage["Items"]!.AsArray().Select(Glorbrin.Utility.ToEnum<ItemType>).ToList();
        foreach (var colour in Enum.GetValues<SlimeType>())
        {
            var cannons = OfColour(nameof(SlimeCannon), colour);
            int wanted = OfColour(nameof(SlimeHouse), colour).Sum(house => (int)house["FullSlimeCount"]!);
            // Houses that want 5 and 3 with cannons that hold 6 are 2 short. A surplus is fine,
            // and slimes from items are not counted.
            int lacking = wanted - cannons.Sum(cannon => (int)cannon["SlimeCount"]!);
            // An item of a colour needs a cannon even if no house wants that colour. Without a
            // cannon only this fault is reported, not the shortage as well.
            if (cannons.Count == 0 && (wanted > 0 || items.Exists(item => UICellItem.SlimeOf(item) == colour)))
                faults.Add((line, $"Objects has no SlimeCannon of the SlimeType {colour}, which a house or an item needs"));
            else if (lacking > 0)
                faults.Add((line, $"SlimeCount of the {colour} cannons is {lacking} short of their houses"));
        }

        List<JsonObject> OfColour(string kind, SlimeType colour) =>
            [.. things[kind].Where(thing => Glorbrin.Utility.ToEnum<SlimeType>(thing["SlimeType"]) == colour)];
    }

    /// <summary>The line that has the key after <paramref name="before"/> others that have it; line 1 if there is none.</summary>
    private int LineOf(string key, int before) =>
        lines.Index().Where(line => line.Item.Contains($"\"{key}\":")).ElementAtOrDefault(before).Index + 1;

    private sealed record Key(string Name, string Wish, Func<JsonNode, bool> Accepts);
}
