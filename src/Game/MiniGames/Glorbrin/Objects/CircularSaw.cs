using System.Text.Json.Nodes;

namespace Quorvan.Glorbrin;

/// <summary>A blade that shuttles along its rail, starting from the middle to the right, and bursts the slimes that it touches.</summary>
public sealed class CircularSaw : StageObject
{
    private const float Spin = -180, Overrun = 0.2f;

    [Bind] private readonly Image bar = null!;
    [Bind("Blade")] private readonly RigidBody rigid = null!;
    [Bind("Blade")] private readonly TriggerListener2D listener = null!;
    [Bind] private readonly Node Hub = null!;

    private int length = 1, speed = 1;
    private float size = 1, bladeX;
    private bool left;

    /// <summary>How far from the middle the blade turns back.</summary>
    public float MoveX => (length - 1) * 0.5f + Overrun;

    protected override bool IsTurnable => true;

    public void Init()
    {
        bar.Node.Size = new Vector2(length * Sprite.UnitsPerWorldUnit, bar.Sprite!.Size.Y);
        listener.TriggerEnter2D = static other => Slime.Of(other)?.Burst();
        rigid.AngularVelocity = Spin;
        rigid.Node.Scale = new Vector2(size);
    }

    protected override void OnFixedStep()
    {
        float end = left ? -MoveX : MoveX;
        bladeX = Utility.MoveTowards(bladeX, end, speed * Stage.FixedStepSeconds);
        rigid.MoveTo(Node.LocalToWorld(new Vector2(bladeX, 0)));
        if (Math.Abs(end - bladeX) < 0.00001f)
            left = !left;
    }

    /// <summary>The face on the hub stays upright while the blade spins.</summary>
    protected override void Animate() => Hub.Rotation = 0;

    protected override void Write(JsonObject json)
    {
        json["Length"] = length;
        json["Speed"] = speed;
        json["Size"] = size;
    }

    protected override void Read(JsonObject json)
    {
        length = (int)json["Length"]!;
        speed = (int)json["Speed"]!;
        size = (float)json["Size"]!;
        Init();
    }
}
