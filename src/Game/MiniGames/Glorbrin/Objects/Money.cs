namespace Quorvan.Glorbrin;

/// <summary>A coin that pays stage money to the slime that flies through it.</summary>
public sealed class Money : StageObject, IContactListener
{
    public const int AMOUNT = 100;

    protected override bool IsTurnable => true;

    public void OnTriggerEnter(Collider other)
    {
        if (Slime.Of(other) is null)
            return;

        Process.CreateEffect("vfx_money", Node.Position);
        Process.CreateUI<UIFloatingText>()?.ExecObject(Node.Position, AMOUNT);
        SoundManager.I.Play("sfx_gln_get_money");
        Process.Money += AMOUNT;
        Node.Destroy();
    }
}
