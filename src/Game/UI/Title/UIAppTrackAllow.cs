namespace Quorvan;

/// <summary>The notice about tracking that follows the terms on iOS. It asks the system for nothing.</summary>
public sealed class UIAppTrackAllow : UIBase
{
    [Bind] private readonly Button NextButton = null!;

    public override void Show(bool withTween)
    {
        base.Show(withTween);
        SetEscape(true);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        NextButton.Clicked += () =>
        {
            Hide();
            TitleProcess.I.IsAgreed = true;
        };
    }
}
