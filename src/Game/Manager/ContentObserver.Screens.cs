namespace Quorvan;

// Contents whose opening is bound up with a screen of their own.
public sealed partial class ContentObserver
{
    /// <summary>Plays the lesson of a screen's first visit; a player who knows the content already has it ticked off instead.</summary>
    public void EnterScreen(eContentUnlock content, int kindValue, bool isKnown)
    {
        if (!isKnown)
            FirstEntryTutorial(content, kindValue);
        else if (DataTable.I.GetContentUnlockData(content, eContentUnlockCondition.FirstEntry, kindValue) is { } lesson)
            UserContainer.Basic.ContentUnlockStates[lesson.TID] = true;
    }

    /// <summary>Meditation opens only after its popup has closed, or its button would stand there before the flying one lands.</summary>
    private IEnumerator<Wait> CoPresentMeditation(ContentUnlockData row)
    {
        if (UI.Exists<UIOpenMeditation>(incluedReserved: true))
            yield break;

        UI.ShowPopup<UIOpenMeditation>(popup => popup.Show());
        yield return Wait.Until(() => !UI.Exists<UIOpenMeditation>(incluedReserved: true));
        Finish(row);
        UserContainer.I.Save(isCloud: true);
    }
}
