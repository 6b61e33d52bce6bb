namespace Quorvan;

/// <summary>The one door through which a host starts the game on its stage.</summary>
public static class Launch
{
    /// <summary>Lets layouts name the game's classes, for hosts that build single screens.</summary>
    public static void Prepare() => AuthoredClass.Register(typeof(Launch).Assembly);

    public static void Title()
    {
        Prepare();
        Scenes.Load("Title");
    }
}
