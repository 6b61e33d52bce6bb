/*
 * Drives the guide quest observer from two number editors and a few buttons. The panel holds its
 * own copies of the order and the count: a typed order changes only the copy until the change
 * button is pressed, while a typed count goes to the observer at once. Both ways of switching
 * quests end in ChangeQuest, which brings the guide display and the count editor in line.
 */
namespace Quorvan;

/// <summary>Moves along the guide quests, counts for the current one, and deals new daily quests.</summary>
public sealed class UIDevQuest : UIDevPopupBase
{
    private const float DimmedAlpha = 0.2f;

    [Bind] private readonly UIDevPart_Input UIDevPart_Input_GuideQuestOrder = null!;
    [Bind] private readonly UIDevPart_Input UIDevPart_Input_Value = null!;
    [Bind] private readonly Button ChangeGuideQuestOrderButton = null!;
    [Bind] private readonly Button ChangeNextGuideQuestButton = null!;
    [Bind] private readonly Button GuideQuestCompleteButton = null!;
    [Bind] private readonly Button ResetDailyQuestButton = null!;
    [Bind("UIDevPart_Input_Value")] private readonly Group FadeGroup = null!;

    private int DevQuestQuestOrder, DevGuideQuestValue;

    private static GuideQuestObserver Chain => GuideQuestObserver.I;
    /// <summary>
    /// Reads the last row, so the table has to be in rising order and not empty.
    /// </summary>
    private static int MaxGuideQuestOrder => DataTable.I.GetGuideQuestDataList()[^1].GetOrder();

    protected override void Start()
    {
        SetOrder(Chain.Data.GetOrder());
        UIDevPart_Input_GuideQuestOrder.Edit(() => DevQuestQuestOrder, SetOrder);
        ShowValue(Chain.Quest!.CountValue);
        UIDevPart_Input_Value.Edit(() => DevGuideQuestValue, value =>
        {
            ShowValue(value);
            Chain.SetValueForDev(value);
        });
        ChangeGuideQuestOrderButton.Clicked += () => ChangeQuest(Chain.SelectQuestForDev(DevQuestQuestOrder), "변경");
        ChangeNextGuideQuestButton.Clicked += OnClickNext;
        GuideQuestCompleteButton.Clicked += () => Notify(Chain.SetCompleteForDev() ? "현재 가이드 퀘스트 완료 달성!" : "이미 완료된 가이드 퀘스트");
        ResetDailyQuestButton.Clicked += DailyQuestObserver.I.Recreate;
    }

    private void SetOrder(int order)
    {
        // With a last order of 40, typing 99 shows and keeps 40.
        DevQuestQuestOrder = Math.Min(order, MaxGuideQuestOrder);
        UIDevPart_Input_GuideQuestOrder.SetText(DevQuestQuestOrder);
    }

    private void ShowValue(int value)
    {
        DevGuideQuestValue = value;
        UIDevPart_Input_Value.SetText(value);
    }

    private void OnClickNext()
    {
        if (DevQuestQuestOrder >= MaxGuideQuestOrder)
        {
            Notify("마지막 퀘스트");
            return;
        }

        SetOrder(DevQuestQuestOrder + 1);
        ChangeQuest(Chain.SetNextQuest(), "즉시 변경");
    }

    /// <summary>
    /// The observer has already been asked to switch when this runs, since isFound is the result of
    /// that call, so Chain.Quest is read afterwards. The count editor is dimmed and takes no hits
    /// unless that quest is a count quest.
    /// </summary>
    private void ChangeQuest(bool isFound, string how)
    {
        UI.GuideQuest?.Rewind();
        FadeGroup.TakesHits = Chain.Quest!.IsCountQuest;
        FadeGroup.Alpha = FadeGroup.TakesHits ? 1 : DimmedAlpha;
        Migration();
        Notify($"{DevQuestQuestOrder} 단계 가이드 퀘스트 {(isFound ? how : "없음")}");
    }
}
