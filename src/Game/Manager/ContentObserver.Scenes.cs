namespace Quorvan;

// The way from one scene to another, which always leads through the loading cover.
public sealed partial class ContentObserver
{
    public string LoadingNextSceneName { get; private set; } = "";

    public void ChangeScene(string name)
    {
        LoadingNextSceneName = name;
        Scenes.Load("Loading");
    }
}
