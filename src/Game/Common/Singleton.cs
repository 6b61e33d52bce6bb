namespace Quorvan;

/// <summary>A plain service: made at its first use and kept through every change of scene.</summary>
public abstract class Singleton<T> where T : class, new()
{
    public static T I => Stage.Service<T>();
}
