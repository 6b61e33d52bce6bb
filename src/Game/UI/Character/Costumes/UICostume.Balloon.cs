namespace Quorvan;

// The one balloon in which all screens describe a costume's skills.
public sealed partial class UICostume
{
    [Bind] private readonly UIBalloon UIBalloon = null!;
    [Bind] private readonly Node UISkillCooldown = null!;
    [Bind] private readonly Text CooldownText = null!;
    [Bind] private readonly Node BalloonFixedText = null!;

    /// <summary>Lifts it above all screens and popups until it hides.</summary>
    public UIBalloon LiftBalloon()
    {
        UIBalloon.Root.SetParent(UI.I.MainCanvas.Node);
        return UIBalloon;
    }

    public void HideBalloon()
    {
        if (UIBalloon.IsAlive() && UIBalloon.Root.IsActive)
            UIBalloon.Hide();
    }

    public void SetSizeBalloonCooldown(float width) => UISkillCooldown.Size = UISkillCooldown.Size with { X = width };

    /// <param name="isActive">An active skill tells its cooldown, a passive one that it always works.</param>
    public void SetBalloonUI(bool isActive)
    {
        UISkillCooldown.SetActive(isActive);
        BalloonFixedText.SetActive(!isActive);
    }

    public void SetBalloonCooldown(float cooldown) => CooldownText.Set("time", cooldown).Key = "costume_skill_cooldown";
}
