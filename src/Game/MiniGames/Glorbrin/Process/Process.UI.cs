namespace Quorvan.Glorbrin;

// The lobby, the popups and the other pieces of interface that the controller owns.
public sealed partial class Process
{
    private const int CellsInBlock = 10, LastStageWithFinger = 5;
    private const float ClimbSeconds = 0.6f, FingerAboveStage = 250, FingerAboveItem = 100, WarningSeconds = 0.2f, DiaPerSecond = 2000;

    [Bind("LobbyRoot/Stage")] private readonly ScrollView stageList = null!;
    [Bind("Stage/UIWay")] private readonly Node wayTemplate = null!;
    [Bind] private readonly Text m_diaText = null!;
    [Bind] private readonly Group warningLight = null!;
    [Bind] private readonly Node m_globalRoot = null!;
    [Bind] private readonly Node touchLock = null!;

    private readonly List<UICellStage> m_cellStages = [];
    private readonly Stack<UIPopupBase> popups = new();
    private Node? uiFinger;
    private Routine? diaCount;

    /// <summary>The diamonds on the counter, which lag behind a reward until it has flown in.</summary>
    public int DiaOnlyUI
    {
        get;
        private set
        {
            field = value;
            m_diaText.Content = $"{value}";
        }
    }

    /// <summary>Made anew when it has ended with the shop cell that it pointed at.</summary>
    public Node UIFinger => uiFinger.IfAlive() ?? (uiFinger = CreateUI("UIFinger")!);

    /// <summary>An entry of the main game's texts. The arguments are its variables, names and values in turn.</summary>
    public static string GetLocalizedStringSmart(string key, params object?[] arguments)
    {
        Dictionary<string, object> variables = [];
        foreach (object?[] pair in arguments.Chunk(2))
        {
            if (pair is [string name, (int or long or float or double or string) and var value])
                variables[name] = value;
            else
                FenwixLog.LogError($"Invalid Parameter : {pair[0]}");
        }

        return Localization.Format(key, variables);
    }

    public Node? CreateUI(string name) => Utility.CreateClone(ResourceManager.I.GetUI(name), m_mainRoot);

    public T? CreateUI<T>(string? name = null) where T : Component => CreateUI(name ?? typeof(T).Name)?.Get<T>();

    public T? CreateGlobal<T>() where T : Component => Utility.CreateClone<T>(ResourceManager.I.GetUI(typeof(T).Name), m_globalRoot);

    public T? CreatePopup<T>() where T : UIPopupBase => (T?)CreatePopup(typeof(T).Name);

    public UIPopupBase? CreatePopup(string name)
    {
        var popup = Utility.CreateClone<UIPopupBase>(ResourceManager.I.GetUI(name), PopupRoot);
        if (popup is not null)
            popups.Push(popup);
        return popup;
    }

    public void DeletePopup()
    {
        if (popups.TryPop(out var popup))
            popup.Node.Destroy();
    }

    public void TouchLockActive(bool isLocked) => touchLock.SetActive(isLocked);

    public void PlayWarningLight()
    {
        Tweens.Complete(warningLight.Node);
        warningLight.TweenAlpha(1, WarningSeconds).WithEase(Ease.OutSine).WithLoops(2, yoyo: true);
    }

    /// <summary>Lets the counter run up to the real diamonds.</summary>
    public void SynchronizeDiaUI()
    {
        diaCount?.Stop();
        diaCount = Run(CoSynchronizeDiaUI());
    }

    private IEnumerator<Wait> CoSynchronizeDiaUI()
    {
        while (DiaOnlyUI != Handler.Dia)
        {
            int step = (int)(DiaPerSecond * Clock.Delta);
            DiaOnlyUI += Math.Clamp(Handler.Dia - DiaOnlyUI, -step, step);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Later blocks stand above earlier ones. The cells beyond the last stage stay "in preparation".</summary>
    private void BuildLobby()
    {
        int stages = ResourceManager.I.GetOfficialLastStage();
        for (int block = 0; block <= stages / CellsInBlock; block++)
        {
            var way = wayTemplate.Clone(stageList.Content);
            way.SiblingIndex = 0;
            way.SetActive(true);
            m_cellStages.AddRange(way.GetAllBelow<UICellStage>());
        }

        for (int stage = 1; stage <= stages; stage++)
            m_cellStages[stage - 1].Init(stage);
    }

    /// <summary>Brings the stage before the highest cleared one to the foot of the list, where the first would stand.</summary>
    private void ScrollToProgress(float seconds)
    {
        stageList.Node.RebuildLayout();
        var cell = m_cellStages[Math.Clamp(HighestStage - 2, 0, m_cellStages.Count - 1)];
        stageList.GlideTo(stageList.MaxOffset - (HeightOf(cell) - HeightOf(m_cellStages[0])), seconds);

        float HeightOf(UICellStage stage) => stage.Node.RectIn(stageList.Content).Center.Y;
    }

    private void PointAtNextStage()
    {
        if (EnterableStage > LastStageWithFinger)
        {
            UIFinger.SetActive(false);
            return;
        }

        var cell = m_cellStages[EnterableStage - 1].Node;
        UIFinger.SetParent(cell.Parent!, keepWorldPlace: false);
        UIFinger.LocalPosition = cell.LocalPosition + new Vector2(0, FingerAboveStage);
    }

    private void PointAtShop()
    {
        if (m_cellItems is not [var first, ..])
            return;

        UIFinger.SetParent(first.Node, keepWorldPlace: false);
        UIFinger.LocalPosition = new Vector2(0, FingerAboveItem);
        UIFinger.SetActive(true);
    }
}
