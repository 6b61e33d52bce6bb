/*
 * Shows a box that times out by itself. Show resets the node and starts CoLive, which waits the
 * configured real seconds and then calls Hide. A tap opens UIBonusBoxInfo and calls Hide early.
 * Either way CoHide shrinks the node and ends in Close, which Hide(instant: true) reaches
 * directly.
 */
namespace Quorvan;

/// <summary>The winged box that hovers over the main stage for a while. It takes one tap, and shrinks away with or without it.</summary>
public sealed class UIBonusBox : Component
{
    private const float F_HIDE_DURATION = 1, GoneScale = 0.001f;

    [Bind(From.Below)] private readonly Button btn = null!;
    [Bind] private readonly Node effBoxUse = null!;

    public required Tweener tweenV { get; init; }
    public required Tweener tweenH { get; init; }

    public void Show()
    {
        Close();
        // The shrink leaves the scale close to GoneScale, so a reused box would stay tiny without
        // this.
        Node.Scale = Vector2.One;
        btn.IsInteractable = true;
        SetActive(true);
        tweenV.Play();
        tweenH.Play();
        SoundManager.I.PlaySFX("sfx_bonus_box_open");
        Run(CoLive());
    }

    public void Hide(bool instant)
    {
        if (instant)
        {
            Close();
            return;
        }

        // Ends the countdown of CoLive, which could otherwise call Hide again and start the shrink
        // over.
        StopRoutines();
        effBoxUse.SetActive(true);
        Run(CoHide());
    }

    public void Close()
    {
        effBoxUse.SetActive(false);
        tweenV.Rewind();
        tweenH.Rewind();
        SetActive(false);
    }

    protected override void OnCreated() => btn.Clicked += OnClickButton;

    private void OnClickButton()
    {
        btn.IsInteractable = false;
        UI.ShowPopup<UIBonusBoxInfo>(popup => popup.Show(withTween: true));
        Hide(instant: false);
    }

    private IEnumerator<Wait> CoLive()
    {
        yield return Wait.RealSeconds(DataTable.Info.BattleItemDisappearTime);
        Hide(instant: false);
    }

    private IEnumerator<Wait> CoHide()
    {
        float from = Node.Scale.X;
        for (float time = 0; time < F_HIDE_DURATION; time += Clock.Delta)
        {
            Node.Scale = new Vector2(float.Lerp(from, GoneScale, time / F_HIDE_DURATION));
            yield return Wait.NextFrame;
        }

        Close();
    }
}
