namespace Quorvan;

/// <summary>A bucket of summons or moonlight, on the field or in its popup.</summary>
public sealed class BucketObject : FarmObject
{
    [Bind] private readonly Node AppearEffect = null!;
    [Bind] private readonly Node IdleEffect = null!;
    [Bind] private readonly Particles DisappearEffect = null!;

    public FairyBucketData Data { get; private set; } = null!;

    /// <summary>Its popup is showing it.</summary>
    public bool IsOpen { get; set; }

    public void Init(FairyBucketData data, bool isStartIdle)
    {
        Data = data;
        Anim.Skin = data.Skin;
        if (isStartIdle)
        {
            Anim.Play(0, "idle", loop: true);
            return;
        }

        AppearEffect.SetActive(true);
        Anim.Play(0, "appear");
        Anim.Queue(0, "idle", loop: true);
    }

    /// <summary>A collected bucket vanishes, and the display counts what it held.</summary>
    public async Task CoDisappear()
    {
        // It is spent: a press must not open its popup again.
        IsOpen = true;
        IdleEffect.SetActive(false);
        DisappearEffect.SetActive(true);
        Anim.Play(0, "disappear");
        await Tasks.Delay(DisappearEffect.LongestDuration);

        // On a hidden farm the animation has stood still.
        if (Anim.Node.IsActive)
            Vanish();
        GameDef.Release(this);
    }

    protected override void OnCreated()
    {
        Anim.Started += started =>
        {
            if (started.Animation != "idle")
                return;

            AppearEffect.SetActive(false);
            IdleEffect.SetActive(true);
        };
        Anim.Completed += completed =>
        {
            if (completed.Animation == "disappear")
                Vanish();
        };
    }

    private void Vanish()
    {
        Anim.SetActive(false);
        if (Data.Kind == eFairyBucket.Moonlight)
            FairyFarm.I.UIFairy?.RefreshMoonlight(isAnim: true);
        else
            FairyFarm.I.UIFairy?.RefreshSummon();
    }
}
