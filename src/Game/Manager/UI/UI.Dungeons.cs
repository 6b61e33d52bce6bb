namespace Quorvan;

// The tab screens of the dungeons and the kingdom.
public sealed partial class UI
{
    public static UIDungeon? Dungeon => Existing?.Screen<UIDungeon>();
    public static UIAgit? Agit => Existing?.Screen<UIAgit>();
}
