namespace Quorvan.Glorbrin;

/// <summary>A service that is made from the built-in template of its name at its first use, and ends with the mini-game's scene.</summary>
public abstract class TemplateSingleton<T> : Component where T : TemplateSingleton<T>
{
    public static T I => Scenes.Only<T>() ?? Utility.CreateClone<T>(Process.I.GetBuiltInTemplate(typeof(T).Name), Process.I.Node)!;
}
