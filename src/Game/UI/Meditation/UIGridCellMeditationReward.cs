/*
 * Shows one reward and works out its state from the two step counters in UserContainer.Meditation,
 * so nothing here needs updating when they change except through Refresh. UIMeditation uses this
 * type both for the steps and for the final bonus, and a tap on any of them claims all that is
 * open.
 */
namespace Quorvan;

/// <summary>The diamonds of one step of the day's meditations, on a lily pad.</summary>
public sealed class UIGridCellMeditationReward : Component
{
    [Bind] private readonly Text ValueText = null!;
    [Bind] private readonly Node Diamond = null!;
    [Bind] private readonly Button ReceivableButton = null!;
    [Bind] private readonly Node ReceivedCover = null!;
    [Bind] private readonly UIRedDot UIRedDot = null!;

    private int Step;

    public enum eState { Watchable, Receivable, Received }

    public int Amount { get; private set; }

    /// <summary>
    /// The order of the cases matters, as a received step is also an opened one. With ReceivedStep
    /// 1 and OpenedStep 3, step 0 is Received, steps 1 and 2 are Receivable and step 3 is
    /// Watchable.
    /// </summary>
    private eState State => UserContainer.Meditation switch
    {
        var record when Step < record.ReceivedStep => eState.Received,
        var record when Step < record.OpenedStep => eState.Receivable,
        _ => eState.Watchable,
    };

    public void Init(UIMeditation parent, int step, int reward)
    {
        Step = step;
        Amount = reward;
        ValueText.Content = $"{reward}";
        ReceivableButton.Clicked += parent.OnClickReceiveRewards;
        UIRedDot.ChangeType(RedDot.eType.Normal);
        Refresh();
    }

    public void Refresh()
    {
        ReceivableButton.SetActive(State == eState.Receivable);
        UIRedDot.SetActive(State == eState.Receivable);
        ReceivedCover.SetActive(State == eState.Received);
        Diamond.SetActive(State != eState.Received);
    }
}
