/*
 * Keeps a colour and a stock of slimes, and turns a call of ThrowSlime into one flying slime until
 * the stock runs out. Both values come from the stage file through Read, which then picks the
 * picture. Through its list of cannons, Process compares the remaining stock with what the houses
 * still want.
 */
using System.Text.Json.Nodes;

namespace Quorvan.Glorbrin;

/// <summary>A jam jar that fires its slimes along its own up direction.</summary>
public sealed class SlimeCannon : StageObject
{
    private const float LabelHeight = 1.5f;

    [Bind] private readonly Text text = null!;
    [Bind] private readonly Node firePoint = null!;
    [Bind] private readonly SpriteView sprite = null!;
    [Bind("Sprite")] private readonly Tweener fire = null!;
    [Bind] private readonly Particles Puff = null!;

    public SlimeType SlimeType { get; private set; }

    public int RemainCount
    {
        get;
        set
        {
            field = value;
            text.Content = $"{value}";
        }
    }

    protected override bool IsTurnable => true;

    public void Init() => sprite.Sprite = SlimeType.GetSprite("obj_jamJar");

    public void ThrowSlime()
    {
        // The stock is tested first, so an empty jar creates nothing, and a slime that could not
        // be created is not deducted.
        if (RemainCount <= 0 || Process.CreateObject<Slime>(nameof(Slime)) is not { } slime)
            return;

        // The colour has to be set before Init, which chooses the skeleton, collision group and
        // trail by it.
        slime.SlimeType = SlimeType;
        slime.Init();
        slime.Node.Position = firePoint.Position;
        // Transforms a direction, so the jar's turn counts but its position does not. An unturned,
        // unscaled jar fires at (0, CannonPower).
        slime.Rigid.Velocity = Vector2.TransformNormal(Vector2.UnitY, Node.ToWorld) * ResourceManager.I.CannonPower;
        RemainCount--;
        fire.Restart();
        Puff.Play();
        SoundManager.I.Play("sfx_slimeAppear");
    }

    protected override void OnCreated() => Process.SlimeCannons.Add(this);

    protected override void Animate()
    {
        // Places the label above the picture in world space and upright, however the jar is
        // turned.
        text.Node.Position = sprite.Node.Position + new Vector2(0, LabelHeight);
        text.Node.Rotation = 0;
    }

    protected override void OnDestroyed() => Process.SlimeCannons.Remove(this);

    protected override void Write(JsonObject json)
    {
        json["SlimeType"] = SlimeType.ToString();
        json["SlimeCount"] = RemainCount;
    }

    protected override void Read(JsonObject json)
    {
        SlimeType = Utility.ToEnum<SlimeType>(json["SlimeType"]);
        RemainCount = (int)json["SlimeCount"]!;
        Init();
    }
}
