using System.Text.Json.Nodes;

namespace Quorvan.Glorbrin;

/// <summary>A thing that the stage file places. Its class is its "ID" there and the name of its template.</summary>
public abstract class StageObject : Component, ISave
{
    [Bind(From.Above)] protected Process Process { get; private set; } = null!;

    /// <summary>Whether the file gives it a "Rotation".</summary>
    protected virtual bool IsTurnable => false;

    public JsonObject ToJson()
    {
        var json = new JsonObject { ["ID"] = GetType().Name };
        Write(json);
        json["Position"] = Utility.ToJArray(new Vector3(Node.LocalPosition, Node.Depth));
        if (IsTurnable)
            json["Rotation"] = Utility.ToJArray(new Vector3(0, 0, Node.LocalRotation));
        return json;
    }

    public void FromJson(JsonObject json)
    {
        var position = Utility.ToVector3(json["Position"]!.AsArray());
        Node.LocalPosition = new Vector2(position.X, position.Y);
        Node.Depth = position.Z;
        if (IsTurnable)
            Node.LocalRotation = Utility.ToVector3(json["Rotation"]!.AsArray()).Z;
        Read(json);
    }

    /// <summary>Adds the keys of its own kind.</summary>
    protected virtual void Write(JsonObject json) { }

    /// <summary>Takes the keys of its own kind and applies them; the node is in its place by then.</summary>
    protected virtual void Read(JsonObject json) { }
}
