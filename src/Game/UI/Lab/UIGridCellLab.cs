/*
 * Draws one LabData row as a cell, with its look recomputed from the player's lab record. Set
 * binds the row and its picture and then calls Refresh, which needs that row and so must not run
 * before Set. A tap goes back to the UILab given to Set, which selects the row and marks the
 * tree's cell through ShowSelected; Refresh leaves that mark alone.
 */
namespace Quorvan;

/// <summary>One study with its level and state: in the tree, in the lab's panel and in the popup of a finished level.</summary>
public sealed class UIGridCellLab : Component
{
    [Bind] private readonly Button RootButton = null!;
    [Bind] private readonly Image BGImage = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Node ActiveOnSelected = null!;
    [Bind] private readonly Node ActiveOnCompleted = null!;
    [Bind] private readonly Node Researching = null!;
    [Bind] private readonly Node Check = null!;
    [Bind] private readonly Node Hourglass = null!;
    [Bind] private readonly Node Lock = null!;
    [Bind] private readonly Image LVImage = null!;
    [Bind("LevelText")] private readonly Text LVText = null!;
    [Bind] private readonly UIRedDot Badge = null!;

    private UILab? Parent;

    public LabData Data { get; private set; } = null!;

    /// <param name="parent">Without one, a tap does nothing.</param>
    public void Set(UILab? parent, LabData data)
    {
        Parent = parent;
        Data = data;
        RootButton.IsEnabled = parent is not null;
        IconImage.Sprite = GameDef.GetSprite(DataTable.I.GetLabPartData(data.PartTID)!.IconName);
        Refresh();
    }

    public void Refresh()
    {
        // A study at its maximum does not show as locked, even when IsResearchUnlock is false for
        // it.
        bool isMax = Data.IsResearchMaxLevel(), isLocked = !isMax && !Data.IsResearchUnlock();
        ActiveOnCompleted.SetActive(isMax);
        Researching.SetActive(Data.IsResearching());
        Check.SetActive(isMax);
        Hourglass.SetActive(Data.IsResearching());
        Lock.SetActive(isLocked);
        BGImage.SetGrayscale(isLocked);
        IconImage.SetGrayscale(isLocked);
        LVText.Content = $"{Data.GetLV()}/{Data.MaxLevel}";
        // The cast makes this a fractional division: level 2 of 5 fills 0.4.
        LVImage.Fill = (float)Data.GetLV() / Data.MaxLevel;
        RefreshBadge();
    }

    public void ShowSelected(bool isSelected) => ActiveOnSelected.SetActive(isSelected);

    public void PlayTween() => Node.PulseTwice(strength: 0.3f, vibrato: 1);

    protected override void OnCreated()
    {
        // Data is read at the tap, so a cell that Set has given another row selects the new one.
        // IfAlive drops the tap when the parent is null or gone.
        RootButton.Clicked += () => Parent.IfAlive()?.Select(Data);
        if (Global.IsAllowDevMode)
            RootButton.RightClicked += CompleteForDev;
    }

    private void CompleteForDev()
    {
        UserContainer.Lab.DEBUG_Complete(Data.TID);
        Parent.IfAlive()?.Refresh(needScroll: false);
    }

    /// <summary>The running research wears the lab's badge; while none runs, each that could be started has one.</summary>
    private void RefreshBadge()
    {
        // CanResearch decides for a study that is not running. A running one takes the type that
        // RedDot works out for the lab instead, and None hides the badge in both cases.
        var type = Data.CanResearch() ? RedDot.eType.Normal : RedDot.eType.None;
        if (Data.IsResearching())
            type = RedDot.I.GetType_Lab();

        Badge.ChangeType(type);
        Badge.SetActive(type != RedDot.eType.None);
    }
}
