/*
 * Reads a JSON value that is either one string or a list of strings into an array of at least one
 * text, so that a turn can be picked by index modulo length.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quorvan.Workshop;

/// <summary>A text, or a list of texts that take turns.</summary>
[JsonConverter(typeof(Reader))]
public sealed record OneOrMore(string[] Texts)
{
    private sealed class Reader : JsonConverter<OneOrMore>
    {
        /// <summary>
        /// An empty list misses the pattern [_, ..] and ends in the exception.
        /// </summary>
        public override OneOrMore Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.String ? new OneOrMore([reader.GetString()!])
            : JsonSerializer.Deserialize<string[]>(ref reader, options) is [_, ..] texts ? new OneOrMore(texts)
            : throw new JsonException("the list is empty");

        public override void Write(Utf8JsonWriter writer, OneOrMore value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}
