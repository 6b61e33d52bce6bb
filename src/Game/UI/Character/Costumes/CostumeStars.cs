/*
 * Shows a costume's grade as a row of stars, and lights the glitter on the stars and on both
 * costume effects together at its last level.
 */
namespace Quorvan;

/// <summary>A costume's stars, and the glitter that it wears at its last level.</summary>
public sealed class CostumeStars : Component
{
    [Bind] private readonly Node GradeStar = null!;
    [Bind] private readonly Node effect_costume = null!;
    [Bind] private readonly Node effect_costume_back = null!;

    public void Show(UserCostumePart costume)
    {
        var row = GradeStar.Parent!;
        // The row only grows: shown at grade 5 and then at grade 3, it keeps five stars, and the
        // loop below hides the last two.
        while (row.Children.Count < costume.Data.StarGrade)
            GradeStar.Clone(row);

        foreach (var (index, star) in row.Children.Index())
        {
            star.SetActive(index < costume.Data.StarGrade);
            star.Children[0].SetActive(costume.IsMaxLevel);
        }

        effect_costume.SetActive(costume.IsMaxLevel);
        effect_costume_back.SetActive(costume.IsMaxLevel);
    }
}
