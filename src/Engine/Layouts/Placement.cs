namespace Quorvan.Engine;

/// <summary>The authored values of a node itself. Designs measure from the upper left and downward; this turns them into anchors.</summary>
internal sealed class Placement
{
    public static readonly Vector2 DesignSize = new(1080, 1920);

    private readonly Vector2 parentSize;
    private Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), scale = Vector2.One, anchoredPosition;
    private Vector2? middle;
    private Vector2 size;
    private float rotation, depth;
    private Layer? layer;
    private bool isHidden, isFilling;

    public Placement(Vector2 parentSize) => this.parentSize = parentSize;

    public Vector2 Size => size;

    public void Read(string name, string text)
    {
        if (isFilling && name is "at" or "mid" or "box")
            ReadPins([]);

        switch (name)
        {
            case "at": (anchoredPosition, middle) = (Values.Parse<Vector2>(text), null); break;
            case "mid": middle = Values.Parse<Vector2>(text); break;
            case "size": size = Values.Parse<Vector2>(text); break;
            case "box": ReadBox(Values.Numbers(text)); break;
            case "fill": ReadFill(text == "true" ? default : Values.Parse<Edges>(text)); break;
            case "pin": ReadPins(text.Split(',')); break;
            case "pivot": pivot = Values.Parse<Vector2>(text); break;
            case "scale": scale = Values.Parse<Vector2>(text); break;
            case "turn": rotation = Values.Parse<float>(text); break;
            case "depth": depth = Values.Parse<float>(text); break;
            case "layer": layer = Values.Parse<Layer>(text); break;
            case "hidden": isHidden = Values.Parse<bool>(text); break;
            case "use" or "label": break;
            default: throw new FormatException($"a node has no '{name}'");
        }
    }

    public void ApplyTo(Node node)
    {
        var span = anchorMax - anchorMin;
        node.AnchorMin = anchorMin;
        node.AnchorMax = anchorMax;
        node.Pivot = pivot;
        node.Scale = scale;
        node.LocalRotation = rotation;
        node.Depth = depth;
        node.SizeDelta = size - parentSize * span;
        node.AnchoredPosition = middle is { } fromUpperLeft
            ? new Vector2(fromUpperLeft.X, parentSize.Y - fromUpperLeft.Y) + size * (pivot - new Vector2(0.5f))
                - parentSize * (anchorMin + span * pivot)
            : anchoredPosition;
        node.Layer = layer ?? node.Layer;
        node.SetActive(!isHidden);
    }

    private void ReadBox(float[] numbers)
    {
        if (numbers is not [var x, var y, var width, var height])
            throw new FormatException("a box is x,y,width,height");

        size = new Vector2(width, height);
        middle = new Vector2(x, y) + size / 2;
    }

    private void ReadFill(Edges inset)
    {
        ReadBox([inset.Left, inset.Top, parentSize.X - inset.Left - inset.Right, parentSize.Y - inset.Top - inset.Bottom]);
        anchorMin = Vector2.Zero;
        anchorMax = Vector2.One;
        isFilling = true;
    }

    private void ReadPins(string[] pins)
    {
        anchorMin = new Vector2(0.5f);
        anchorMax = new Vector2(0.5f);
        isFilling = false;
        foreach (string pin in pins)
        {
            switch (pin)
            {
                case "left": anchorMin.X = anchorMax.X = 0; break;
                case "right": anchorMin.X = anchorMax.X = 1; break;
                case "wide": (anchorMin.X, anchorMax.X) = (0, 1); break;
                case "bottom": anchorMin.Y = anchorMax.Y = 0; break;
                case "top": anchorMin.Y = anchorMax.Y = 1; break;
                case "tall": (anchorMin.Y, anchorMax.Y) = (0, 1); break;
                case "upper": (anchorMin.Y, anchorMax.Y) = (0.5f, 1); break;
                case "lower": (anchorMin.Y, anchorMax.Y) = (0, 0.5f); break;
                case "middle": break;
                default: throw new FormatException($"'{pin}' is no pin; there are left, right, wide, top, bottom, tall, upper, lower and middle");
            }
        }
    }
}
