namespace Quorvan;

/// <summary>One step of the research tree: a row of slots, of which those without a study are hidden.</summary>
public sealed class UIGridCellLabGroup : Component
{
    [Bind(From.Below)] private readonly UIGridCellLab[] Icons = null!;
    [Bind] private readonly Text StepText = null!;
    [Bind] private readonly Node Dev = null!;
    [Bind] private readonly Button DevGetLineButton = null!;
    [Bind] private readonly Button DevMaxMinusOne = null!;

    /// <returns>The slots that show a study, in their places.</returns>
    public UIGridCellLab[] Init(UILab parent, int step)
    {
        Dev.SetActive(Global.IsAllowDevMode);
        DevGetLineButton.Clicked += () => Cheat(UserContainer.Lab.DEBUG_GetLine);
        DevMaxMinusOne.Clicked += () => Cheat(UserContainer.Lab.DEBUG_MaxMinusOne);
        StepText.Content = $"{step}";
        var rows = DataTable.I.GetLabDataByStep(step)!;
        foreach (var (slot, cell) in Icons.Index())
        {
            cell.SetActive(slot < rows.Count);
            if (slot >= rows.Count)
                continue;

            cell.Node.Name = $"Research_{rows[slot].TID}";
            cell.Set(parent, rows[slot]);
        }

        Node.RebuildLayout();
        return [.. Icons.Take(rows.Count)];

        void Cheat(Action<int> setLevels)
        {
            setLevels(step);
            parent.Refresh(needScroll: false);
        }
    }
}
