namespace Quorvan.Glorbrin;

/// <summary>
/// Shakes the field, unless the player has switched that off. The stage's cameras fit themselves to the screen, and the interface
/// moves with them.
/// </summary>
public sealed class GameCamera : MonoSingleton<GameCamera>
{
    private Vector2 m_originPos;

    public void Shake(float duration, float magnitude)
    {
        if (duration >= 0 && UserContainer.Setting.IsCameraShake)
            Run(CoShake(duration, magnitude));
    }

    protected override void OnCreated() => m_originPos = Camera.Center;

    /// <summary>The cameras outlast the scene, which may end in the middle of a shake.</summary>
    protected override void OnDestroyed() => Camera.Center = m_originPos;

    private IEnumerator<Wait> CoShake(float duration, float magnitude)
    {
        for (float elapsed = 0; elapsed < duration; elapsed += Clock.Delta)
        {
            Camera.Center = m_originPos + new Vector2(Chance.Range(-0.5f, 0.5f), Chance.Range(-0.5f, 0.5f)) * magnitude;
            yield return Wait.NextFrame;
        }

        Camera.Center = m_originPos;
    }
}
