namespace Quorvan;

/// <summary>Settings of which there is one set, authored in content/settings under the name of the class.</summary>
public abstract class SharedSettings<T> : Settings where T : SharedSettings<T>
{
    public static T I => Stage.Provided<T>() ?? Stage.Provide(Assets.GetSettings<T>(typeof(T).Name));
}
