using System.Text.Json.Nodes;

namespace Quorvan.Glorbrin;

public static class Utility
{
    /// <summary>The clone bears the template's name without the prefix of its key.</summary>
    public static Node? CreateClone(Template? template, Node parent)
    {
        var clone = template?.Create(parent);
        clone?.Name = clone.Name.Replace(ResourceManager.KeyPrefix, "", StringComparison.Ordinal);
        return clone;
    }

    public static T? CreateClone<T>(Template? template, Node parent) where T : class => CreateClone(template, parent)?.Get<T>();

    /// <summary>They are hidden at once, so that they do not meet their successors, and end with the frame.</summary>
    public static void DestroyChildren(Node parent)
    {
        foreach (var child in parent.Children)
        {
            child.SetActive(false);
            child.Destroy();
        }
    }

    public static JsonArray ToJArray(Vector3 vector) => new(vector.X, vector.Y, vector.Z);

    /// <summary>Missing numbers are 0, further ones are ignored.</summary>
    public static Vector3 ToVector3(JsonArray array)
    {
        return new Vector3(At(0), At(1), At(2));

        float At(int index) => index < array.Count ? (float)array[index]! : 0;
    }

    public static T ToEnum<T>(JsonNode? name) where T : struct, Enum => Enum.Parse<T>((string)name!);

    /// <summary>Goes that far towards the target, but not beyond it.</summary>
    public static float MoveTowards(float from, float target, float step) =>
        Math.Abs(target - from) <= step ? target : from + Math.Sign(target - from) * step;
}
