using System.Text.Json.Nodes;

namespace Quorvan.Glorbrin;

/// <summary>What a stage file can hold.</summary>
public interface ISave
{
    JsonObject ToJson();

    void FromJson(JsonObject json);
}
