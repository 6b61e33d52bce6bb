namespace Quorvan;

/// <summary>A button that shows the balloon below it in the tree.</summary>
public sealed class UIRemainedTimeWithBalloon : Component
{
    [Bind(From.Below)] private readonly Button ShowButton = null!;
    [Bind(From.Below)] private readonly UIBalloon UIBalloon = null!;

    protected override void OnCreated() => ShowButton.Clicked += UIBalloon.Show;

    /// <summary>A screen that was left with the balloon open opens without it.</summary>
    protected override void OnEnabled() => UIBalloon.SetActive(false);
}
