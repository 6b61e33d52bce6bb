namespace Quorvan;

/// <summary>A story's title plate, which a signal of its timeline may give other words: "12:SetTitle:key".</summary>
public sealed class StoryTitle : Component
{
    [Bind] private readonly Text TitleText = null!;

    public void SetTitle(string key) => TitleText.Key = key;
}
