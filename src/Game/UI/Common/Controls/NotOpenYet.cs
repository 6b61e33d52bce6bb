namespace Quorvan;

/// <summary>Stands beside a button whose screen is not built, and says so.</summary>
public sealed class NotOpenYet : Component
{
    [Bind(From.Self)] private readonly Button Button = null!;

    protected override void OnCreated() => Button.Clicked += Toast.I.ShowNotOpenYet;
}
