namespace Quorvan.Engine;

/// <summary>
/// Behaviour on a node. A new one hears <see cref="OnCreated"/>, <see cref="OnEnabled"/>, then its requester's callback runs,
/// then <see cref="Start"/> and <see cref="Update"/>. A failure in a hook is logged and ends only that call.
/// </summary>
public abstract class Component
{
    private List<Routine>? routines;
    private bool isCreated, wasActive;

    public Node Node { get; internal set; } = null!;

    public string Name => Node.Name;

    /// <summary>Switches this component's hooks alone; the node and its routines go on.</summary>
    public bool IsEnabled
    {
        get;
        set
        {
            field = value;
            UpdateActivity();
        }
    } = true;

    public bool IsActive => IsEnabled && Node.IsActiveInHierarchy;

    internal bool HasStarted { get; set; }

    /// <summary>Starts a routine and runs its first step at once. On a hidden node nothing starts and the handle has ended.</summary>
    public Routine Run(IEnumerator<Wait> steps)
    {
        var routine = new Routine(this, steps);
        if (!routine.IsRunning)
            return routine;

        routines ??= [];
        routines.RemoveAll(static old => !old.IsRunning);
        routines.Add(routine);
        Routines.Start(routine);
        return routine;
    }

    public void StopRoutines()
    {
        routines?.ForEach(static routine => routine.Stop());
        routines?.Clear();
    }

    public void SetActive(bool isActive) => Node.SetActive(isActive);

    public override string ToString() => $"{GetType().Name} on {Node.Path}";

    /// <summary>Inside the instantiation, also on hidden nodes. Authored values and bound fields are set.</summary>
    protected virtual void OnCreated() { }

    /// <summary>At every showing, of the node itself or of a parent.</summary>
    protected virtual void OnEnabled() { }

    /// <summary>Once, in the first frame that begins with the node shown.</summary>
    protected virtual void Start() { }

    protected virtual void OnFixedStep() { }

    /// <summary>Every frame while shown, in the order of <see cref="FrameTurn"/>, then in order of creation.</summary>
    protected virtual void Update() { }

    /// <summary>Every frame while shown, after all routines: for what moves by itself, such as figures and particles.</summary>
    protected virtual void Animate() { }

    /// <summary>At every hiding and before the end. Give back here whatever was taken: completion callbacks may never come.</summary>
    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    protected virtual void OnFocus(bool hasFocus) { }

    protected virtual void OnQuit() { }

    internal void RaiseCreated()
    {
        if (!Node.IsAlive())
            return;

        isCreated = true;
        Call(Hook.Created);
    }

    internal void UpdateActivity()
    {
        if (!isCreated || wasActive == IsActive)
            return;

        wasActive = !wasActive;
        if (wasActive && !HasStarted)
            Stage.Service<FrameHooks>().StartSoon(this);
        Call(wasActive ? Hook.Enabled : Hook.Disabled);
    }

    internal void RaiseDestroyed()
    {
        if (!isCreated)
            return;

        isCreated = false;
        Call(Hook.Destroyed);
    }

    internal void Call(Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Update: Update(); break;
                case Hook.Animate: Animate(); break;
                case Hook.FixedStep: OnFixedStep(); break;
                case Hook.Created: OnCreated(); break;
                case Hook.Enabled: OnEnabled(); break;
                case Hook.Start: Start(); break;
                case Hook.Disabled: OnDisabled(); break;
                case Hook.Destroyed: OnDestroyed(); break;
                case Hook.Quit: OnQuit(); break;
                default: OnFocus(hook == Hook.FocusGained); break;
            }
        }
        catch (Exception failure)
        {
            Log.Error(failure, Node);
        }
    }
}

internal enum Hook { Update, Animate, FixedStep, Created, Enabled, Start, Disabled, Destroyed, Quit, FocusGained, FocusLost }
