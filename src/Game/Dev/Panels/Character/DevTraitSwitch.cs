namespace Quorvan;

/// <summary>On a buddy's details: shows and hides the <see cref="DevTraitButtons"/>.</summary>
public sealed class DevTraitSwitch : Component
{
    [Bind(From.Self)] private readonly UIDevToggleValue UIDevToggleValue = null!;

    protected override void Start()
    {
        UIDevToggleValue.SetValueWithoutEvent(Global.IsBuddyTraitDev);
        UIDevToggleValue.OnToggle = value => Global.IsBuddyTraitDev = value;
        SetActive(GameFeature.BuddyTrait.Use);
    }
}
