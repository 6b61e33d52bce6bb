namespace Quorvan;

/// <summary>An item on a shelf of the glasshouse. Its layout says whether it has a pot with a label, and which effects greet it.</summary>
public sealed class ShelfCell : Component
{
    [Bind] private readonly Image FrameImage = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Text? BeforeText = null;
    [Bind] private readonly Node? Arrow = null;
    [Bind] private readonly Text? AfterText = null;

    public AssetRef Effect { get; init; }
    public AssetRef IdleEffect { get; init; }

    /// <summary>What has not changed stands there once, without an arrow.</summary>
    public void Init(UserItemPart item, string before = "", string after = "")
    {
        FrameImage.Sprite = GameDef.Frames[item.Grade];
        IconImage.Sprite = item.GetIcon();
        BeforeText?.Content = before;
        BeforeText?.SetActive(before != after);
        Arrow?.SetActive(before != after);
        AfterText?.Content = after;
        if (Effect.IsEmpty)
            return;

        SoundManager.I.PlaySFX("sfx_ui_button_0002");
        Tasks.Forget(GameDef.PlayUIEffectAsync(Effect, FrameImage.Node));
        Tasks.Forget(GameDef.PlayUIEffectAsync(IdleEffect, FrameImage.Node, withRelease: false));
    }
}
