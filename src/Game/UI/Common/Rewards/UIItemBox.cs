/*
 * Plays two tween chains side by side: the chest slides in for 0.5 seconds and opens, while the
 * item takes 0.5 seconds to reach full size, wiggles, pauses and flies into it. The end of the
 * item's chain sends the chest away, releases the item and clears the spawning flag.
 */
namespace Quorvan;

/// <summary>The chest that slides in at the side of the battle, swallows a collected time box and slides out again.</summary>
public sealed class UIItemBox : MonoSingleton<UIItemBox>
{
    private const float StepSeconds = 0.5f, WiggleSeconds = 0.0625f, WiggleWay = 0.5f, WiggleDegrees = 15, PauseSeconds = 0.15f;

    private static readonly int[] WiggleSides = [1, -1, -1, 1, 1, -1, -1, 1];

    [Bind] private readonly Node inPosition = null!;
    [Bind] private readonly Node outPosition = null!;
    [Bind] private readonly Node UIItemBoxOff = null!;
    [Bind] private readonly Node UIItemBoxOn = null!;

    public void PullItemToInventoryUI(Node item)
    {
        item.SetParent(UI.I.ItemBoxRoot);
        Slide(inPosition).OnComplete(() => SetOpen(true));

        var pull = new Sequence(item).Append(item.TweenScale(1, StepSeconds));
        // Read after SetParent, because the anchored position is relative to the new parent.
        var place = item.AnchoredPosition;
        var turn = item.LocalRotation;
        // Each move starts from the same place, but the turn adds up: from 0 it goes -15, 0, 15, 0
        // and again, ending where it began. Eight steps of 0.0625 seconds make 0.5.
        foreach (int side in WiggleSides)
        {
            pull.Append(item.TweenMove(place + new Vector2(side * WiggleWay, 0), WiggleSeconds))
                .Join(item.TweenTurn(turn -= side * WiggleDegrees, WiggleSeconds));
        }

        // The turn is given 1 second against 0.5 for the flight and the shrinking, so the item is
        // gone before its turn is finished.
        pull.AppendPause(PauseSeconds)
            .Append(item.TweenWorldMove(inPosition.Position, StepSeconds))
            .Join(item.TweenScale(0, StepSeconds))
            .Join(item.TweenTurn(0, 2 * StepSeconds))
            .OnComplete(() =>
            {
                Slide(outPosition);
                SetOpen(false);
                item.Release();
                GameProcess.Existing?.IsTimeBoxSpawning = false;
            });
    }

    private Tween Slide(Node marker) => Node.TweenMove(marker.AnchoredPosition, StepSeconds);

    private void SetOpen(bool isOpen)
    {
        UIItemBoxOn.SetActive(isOpen);
        UIItemBoxOff.SetActive(!isOpen);
    }
}
