namespace Quorvan;

// The character tab and its pages; all are null while the tab is missing.
public sealed partial class UI
{
    public static UIGear? Gear => Existing?.UICharacter?.UIGear;
    public static UISkill? Skill => Existing?.UICharacter?.UISkill;
    public static UIBuddy? Buddy => Existing?.UICharacter?.UIBuddy;
    public static UICostume? Costume => Existing?.UICharacter?.UICostume;
    public static UITreasure? Treasure => Existing?.UICharacter?.UITreasure;

    public UICharacter? UICharacter => Screen<UICharacter>();
}
