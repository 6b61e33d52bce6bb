namespace Quorvan;

/// <summary>The figures of a category with its name bar. Each of its children "Gear", "Skill" and "Buddy" is one such scene.</summary>
public sealed class GachaPortrait : Component
{
    /// <summary>A category without a scene leaves the one that the layout shows.</summary>
    public void Show(eCategory category)
    {
        if (Node.Find($"{category}") is not { } own)
            return;

        foreach (var scene in Node.Children)
            scene.SetActive(scene == own);
    }
}
