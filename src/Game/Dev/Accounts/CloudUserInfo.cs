using System.Text.Json.Serialization;

namespace Quorvan;

/// <summary>A test account.</summary>
public sealed class CloudUserInfo
{
    /// <summary>An <see cref="eEnvironmentType"/>.</summary>
    public int server { get; set; }

    public string CloudID { get; set; } = "";

    /// <summary>A secret, which stays out of the shared list. Empty on a machine that has never had it.</summary>
    [JsonIgnore]
    public string Token { get; set; } = "";
}
