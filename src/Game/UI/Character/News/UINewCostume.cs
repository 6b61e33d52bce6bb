/*
 * Looks up the costume, which must be in the table, requests its figure and calls Announce without
 * waiting for it.
 */
namespace Quorvan;

/// <summary>Presents a costume that the player has gained.</summary>
public sealed class UINewCostume : UINewContent
{
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly FigurePreview Character = null!;

    public void Show(int costumeTID)
    {
        var costume = DataTable.I.GetCostumeData(costumeTID)!;
        NameText.Key = costume.NameKey;
        Character.Show(costume);
        Announce();
    }
}
