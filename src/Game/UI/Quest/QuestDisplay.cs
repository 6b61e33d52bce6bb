namespace Quorvan;

/// <summary>How the quest button and the daily list both put a quest into words.</summary>
public static class QuestDisplay
{
    public static void ShowName(this Quest quest, Text name)
    {
        if (quest.QuestSubKindKey != "")
            name.Set("subkind", new TextEntry(quest.QuestSubKindKey));
        name.Set("value", quest.Goal).Key = quest.PartData?.NameKey;
    }

    public static void ShowProgress(this Quest quest, Text count, Image bar)
    {
        int current = Math.Max(quest.Current, 0);
        count.Content = $"{current}/{quest.Goal}";
        bar.Fill = (float)current / quest.Goal;
    }
}
