namespace Quorvan;

/// <summary>The one open view of a class. Asking is cheap when there is none, as in every player's game.</summary>
internal sealed class DevInstance<T> where T : Component
{
    private T? open;

    public static T? Value
    {
        get => Stage.Service<DevInstance<T>>().open.IfAlive();
        set => Stage.Service<DevInstance<T>>().open = value;
    }
}
