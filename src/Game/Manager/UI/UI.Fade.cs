/*
 * Sets the alpha of the half-fade view, in one step or frame by frame through CoFade, and does
 * nothing while there is no game screen. Both coroutines finish with StartFade or EndFade, which
 * set the exact end value.
 */
namespace Quorvan;

// The fade over the battlefield between two waves. It runs in real time, so a paused game still fades.
public sealed partial class UI
{
    public bool IsFadeIn { get; private set; }

    public float Fade => Game?.UIHalfFade.Alpha ?? 0;

    public void StartFade() => ShowFade(1);

    public void EndFade()
    {
        // ShowFade also activates the view, so it has to be hidden afterwards.
        ShowFade(0);
        Game?.UIHalfFade.SetActive(false);
    }

    public IEnumerator<Wait> CoFadeIn(float duration)
    {
        IsFadeIn = true;
        yield return Wait.For(CoFade(0, 1, duration));
        StartFade();
        IsFadeIn = false;
    }

    public IEnumerator<Wait> CoFadeOut(float duration)
    {
        yield return Wait.For(CoFade(1, 0, duration));
        EndFade();
    }

    private static IEnumerator<Wait> CoFade(float from, float to, float duration)
    {
        // Time stays below the duration, so the end value is not drawn here: 0.5 seconds in steps
        // of 0.2 from 0 to 1 gives 0, 0.4 and 0.8. A duration of zero skips the loop and its
        // division.
        for (float time = 0; time < duration; time += Clock.RealDelta)
        {
            ShowFade(float.Lerp(from, to, time / duration));
            yield return Wait.NextFrame;
        }
    }

    private static void ShowFade(float alpha)
    {
        Game?.UIHalfFade.SetActive(true);
        Game?.UIHalfFade.SetAlpha(alpha);
    }
}
