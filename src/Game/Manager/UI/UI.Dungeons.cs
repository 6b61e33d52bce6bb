namespace Quorvan;

// The tab screens of the dungeons and the kingdom.
public sealed partial class UI
{
    public static UIDungeon? Dungeon => Existing?.Screen(nameof(UIDungeon))?.Get<UIDungeon>();
    public static UIAgit? Agit => Existing?.Screen(nameof(UIAgit))?.Get<UIAgit>();
}
