namespace Quorvan;

/// <summary>A page of the character tab. It builds its list once and hides; after that it redraws itself at every showing.</summary>
public abstract class CharacterPage : Component
{
    [Bind] public ScrollView AllScrollView { get; private set; } = null!;

    public bool IsLoaded { get; private set; }

    /// <summary>Only then is redrawing worth it.</summary>
    protected bool IsShown => IsLoaded && IsActive;

    /// <summary>Its slots have changed, and with them the marks on what is equipped.</summary>
    public abstract void RefreshEquipState();

    public abstract void RefreshOwnedEffect();

    /// <summary>Asks for the cells of the list.</summary>
    protected abstract IWaitable Build();

    protected abstract void OnShown();

    /// <summary>A page is drawn while it loads, and its texts cannot be worded without their values.</summary>
    protected override void OnCreated() => RefreshOwnedEffect();

    protected sealed override void Start() => Run(CoLoad());

    protected sealed override void OnEnabled()
    {
        if (!IsLoaded)
            return;

        RefreshOwnedEffect();
        OnShown();
    }

    private IEnumerator<Wait> CoLoad()
    {
        yield return Wait.For(Build());
        IsLoaded = true;
        SetActive(false);
    }
}
