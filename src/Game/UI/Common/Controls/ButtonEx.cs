namespace Quorvan;

public enum eButtonSFX { None, Button_0001 }

/// <summary>The game's button: it sinks when pressed, and sounds and springs back when let go, wherever that is.</summary>
public sealed class ButtonEx : Button
{
    private readonly PressAnimation animation = new();

    public bool WithTweenPlay { get; set; } = true;
    public eButtonSFX SFX { get; set; } = eButtonSFX.Button_0001;

    public override void OnPointerDown(Vector2 point)
    {
        if (WithTweenPlay)
            animation.Press(Node);
    }

    public override void OnPointerUp(Vector2 point)
    {
        if (SFX == eButtonSFX.Button_0001)
            SoundManager.I.PlaySFX("sfx_ui_button_0001");
        animation.Release(Node);
    }

    protected override void OnEnabled() => animation.TakeScale(Node);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        animation.Abort(Node);
    }
}
