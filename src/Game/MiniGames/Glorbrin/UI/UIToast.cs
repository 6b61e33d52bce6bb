namespace Quorvan.Glorbrin;

/// <summary>A short message in the mini-game. Several may show at once.</summary>
public sealed class UIToast : Component
{
    private const float Lifetime = 1.5f;

    [Bind] private readonly Text m_text = null!;

    public void Init(string message)
    {
        m_text.Content = message;
        Run(CoLive());
    }

    private IEnumerator<Wait> CoLive()
    {
        yield return Wait.Seconds(Lifetime);
        Node.Destroy();
    }
}
