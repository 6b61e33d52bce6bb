namespace Quorvan.Glorbrin;

/// <summary>A jelly in flight. It leaves every bounce at the same speed, returns on the other side, and is lost below the screen.</summary>
public sealed class Slime : Component, IContactListener
{
    /// <summary>Slimes of one layer pass through each other.</summary>
    public const short BlueLayer = 30, PinkLayer = 31;

    private const string Idle = "Idle";
    private const float WrapX = 5.5f, HopeDistance = 2, SadBelow = -7, LeastSpeed = 0.00001f;
    private const float ShakeSeconds = 0.4f, ShakeMagnitude = 0.5f;

    [Bind(From.Above)] private readonly Process process = null!;
    [Bind] private readonly SkeletonView m_skeleton = null!;
    [Bind] private readonly Particles Trail = null!;

    [Bind(From.Self)] public RigidBody Rigid { get; private set; } = null!;

    public SlimeType SlimeType { get; set; }

    /// <summary>The colours of the drops behind it, by <see cref="SlimeType"/>.</summary>
    public required Color[] TrailColors { get; init; }

    /// <summary>Its destruction has been requested. It is still listed until the frame ends, but no longer counts.</summary>
    public bool IsGone { get; private set; }

    /// <summary>The slime of a collider, unless it is gone.</summary>
    public static Slime? Of(Collider collider) => collider.Node.Get<Slime>() is { IsGone: false } slime ? slime : null;

    public void Init()
    {
        m_skeleton.Data = SlimeType.GetSkeleton();
        Rigid.Group = SlimeType == SlimeType.Blue ? BlueLayer : PinkLayer;
        Trail.Colors = [TrailColors[(int)SlimeType]];
    }

    public void PlayAnimation(string name)
    {
        m_skeleton.Play(0, name);
        m_skeleton.Queue(0, Idle, loop: true);
    }

    public void Destroy()
    {
        IsGone = true;
        Node.Destroy();
    }

    /// <summary>The end that saws and thorns bring.</summary>
    public void Burst()
    {
        process.CreateEffect(SlimeType == SlimeType.Pink ? "vfx_sliemDeath_red" : "vfx_sliemDeath_blue", Rigid.Position);
        Destroy();
        SoundManager.I.Play("sfx_slimeDeathBubble");
        process.CheckGameEnd();
    }

    public void OnCollisionEnter(Collision collision) =>
        Rigid.Velocity = Rigid.Velocity.Length() < LeastSpeed ? default : Vector2.Normalize(Rigid.Velocity) * ResourceManager.I.RopePower;

    protected override void OnCreated() => process.Slimes.Add(this);

    protected override void Update()
    {
        if (IsGone)
            return;

        var position = Rigid.Position;
        if (m_skeleton.Playing(0) == Idle)
            ShowMood(position);
        m_skeleton.Node.Scale = new Vector2(Rigid.Velocity.X > 0 ? 1 : -1, 1);
        if (Math.Abs(position.X) > WrapX)
            Rigid.Position = position with { X = -Math.Sign(position.X) * WrapX };
        if (Camera.WorldToScreen(position).Y < 0)
            FallOut();
    }

    protected override void OnDestroyed() => process.Slimes.Remove(this);

    private void ShowMood(Vector2 position)
    {
        if (process.SlimeHouses.Exists(house => Vector2.Distance(house.Node.Position, position) <= HopeDistance))
            PlayAnimation("Hope");
        if (position.Y < SadBelow)
            PlayAnimation("Sad");
    }

    private void FallOut()
    {
        Destroy();
        if (process.GameState == GameState.GameOver)
            return;

        process.CreateEffect("vfx_suds", Rigid.Position);
        SoundManager.I.Play("sfx_slimeDeath");
        GameCamera.I.Shake(ShakeSeconds, ShakeMagnitude);
        process.PlayWarningLight();
        process.CheckGameEnd();
    }
}
