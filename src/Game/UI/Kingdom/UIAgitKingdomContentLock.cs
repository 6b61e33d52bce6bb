namespace Quorvan;

/// <summary>A building of the kingdom: a building site while its content is not in the game, then closed, then open and alive.</summary>
public sealed class UIAgitKingdomContentLock : ContentLock
{
    [Bind] private readonly Button TitleButton = null!;
    [Bind] private readonly SkeletonView SkeletonGraphic = null!;
    [Bind] private readonly Image Panel = null!;
    [Bind] private readonly Image Plate = null!;
    [Bind] private readonly Text Title = null!;
    [Bind] private readonly Node Construction = null!;
    [Bind] private readonly Node LockIcon = null!;
    [Bind] private readonly Node Close = null!;
    [Bind] private readonly UIRedDot? reddot = null;

    /// <summary>The numbers are the KindValues of the buildings' unlock rows.</summary>
    public enum eKingdomType { None, BattleAcademy, Lab, Agit3, Agit4, Agit5, Max }

    public eKingdomType KingdomType { get; init; }

    /// <summary>Of the name on the golden plate of an open building, and on the plum one of any other.</summary>
    public required Color OpenTitleColor { get; init; }
    public required Color ClosedTitleColor { get; init; }

    public void Init()
    {
        Value = (int)KingdomType;
        SetData();
        LockText!.Set("stage", Data!.ConditionValue);
        Refresh(UserContainer.Basic.IsUnlock(Data));
    }

    public override void Unlock()
    {
        base.Unlock();
        Refresh(open: true);
    }

    public override void Lock()
    {
        base.Lock();
        Refresh(open: false);
    }

    public void RefreshRedDot()
    {
        if (reddot is { IsActive: true })
            reddot.RefreshType();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        RootButton!.Clicked += OnClickTab;
        TitleButton.Clicked += RootButton.Click;
    }

    /// <summary>The screen calls <see cref="Init"/> instead.</summary>
    protected override void Start()
    {
    }

    private void Refresh(bool open)
    {
        bool isBuilt = Data!.IsActive, isAlive = open && isBuilt;
        Close.SetActive(!isAlive);
        Construction.SetActive(!isBuilt);
        LockIcon.SetActive(isBuilt && !open);
        Panel.SetActive(isAlive);
        SkeletonGraphic.SetActive(isAlive);
        reddot?.Node.SetActive(isAlive);
        Plate.Sprite = GameDef.GetSprite("Common", isAlive ? "button_slice_gold" : "button_slice_purple");
        Title.Color = isAlive ? OpenTitleColor : ClosedTitleColor;
        if (!isAlive)
            return;

        Panel.Sprite = GameDef.GetSprite($"panel_kingdom_{Data.KindValue}");
        SkeletonGraphic.Restart();
    }

    private void OnClickTab()
    {
        if (IsLock)
            return;

        if (KingdomType == eKingdomType.BattleAcademy)
            UI.ShowPopup<UIBattleAcademy>(academy => academy.Show());
        else if (KingdomType == eKingdomType.Lab)
            UI.ShowPopup<UILab>(lab => lab.Show());
    }
}
