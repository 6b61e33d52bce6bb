namespace Quorvan.Engine;

/// <summary>A component whose colour and alpha can be tweened. One that has only an alpha reads as white.</summary>
public interface ITinted
{
    Node Node { get; }
    Color Color { get; set; }
}

/// <summary>A component that shows a share of itself, from 0 to 1.</summary>
public interface IFilled
{
    Node Node { get; }
    float Fill { get; set; }
}
