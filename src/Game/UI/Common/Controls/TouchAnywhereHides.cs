namespace Quorvan;

/// <summary>Stands beside a balloon that is to go at the next touch, wherever that lands.</summary>
public sealed class TouchAnywhereHides : Component
{
    [Bind(From.Self)] private readonly UIBalloon UIBalloon = null!;

    protected override void Update()
    {
        if (Input.IsPressed)
            UIBalloon.Hide();
    }
}
