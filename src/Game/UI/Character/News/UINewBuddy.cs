/*
 * Fills the popup from two tables, the character's for name and skeleton and the buddy's for the
 * skin, so the TID must be in both; Announce does not wait for the figure.
 */
namespace Quorvan;

/// <summary>Presents a buddy who joins in a lesson.</summary>
public sealed class UINewBuddy : UINewContent
{
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text DescText = null!;
    [Bind] private readonly FigurePreview Buddy = null!;

    public void Show(int buddyTID, string descKey)
    {
        var character = DataTable.I.GetCharacterData(buddyTID)!;
        NameText.Key = character.NameKey;
        DescText.Key = descKey;
        Buddy.Show(character.BuddySkeletonName, DataTable.I.GetBuddyData(buddyTID)!.SkinName);
        Announce();
        VibrateManager.I.ViberateIOS();
    }
}
