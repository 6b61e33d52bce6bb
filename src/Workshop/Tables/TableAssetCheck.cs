/*
 * Looks up the keys that table rows hold or imply among the shipped texts, sprites, layouts,
 * skeletons and skins. Keys come from two sources: columns marked with a KeyAttribute, and
 * Implied, which builds those that no attribute can express. Both become a Use, which Fault turns
 * into a message or null, and the message is reported on the row and column it came from. Lookups
 * go to AssetLibrary.Current, Sprites and Localization, so the assets must be loaded before a
 * check runs.
 */
using System.Text.RegularExpressions;

namespace Quorvan.Workshop;

/// <summary>Every text, sprite, layout and skeleton that a row names must be shipped.</summary>
public sealed partial class TableAssetCheck : IAssetCheck
{
    /// <summary>
    /// Implied keys have no attribute on their column, so these instances take its place and Fault
    /// can treat both sources alike.
    /// </summary>
    private static readonly SpriteKeyAttribute MainSprite = new(), ShopSprite = new("Shop");
    private static readonly SkeletonKeyAttribute Skeleton = new();
    private static readonly TextKeyAttribute Text = new();

    /// <summary>
    /// Takes the word after an opening brace and leaves out what follows it: "{count:0}" gives
    /// "count".
    /// </summary>
    [GeneratedRegex(@"(?<=\{)\w+")]
    private static partial Regex Variable { get; }

    public void Check(Workbench bench)
    {
        var tables = new TableSet(TableSet.Sources(bench));
        // What this finds stays with the table set until ReportTo below, so broken keys do not
        // stop the test of the boss bars.
        Check(tables);

        // Broken layouts have been reported by now, and the colours stand in one.
        if (bench.Problems.Count == 0)
            CheckBossBars(tables[typeof(DungeonWaveData)], BattleGraphics.I.MultiLineBossColor.Length);
        tables.ReportTo(bench);
    }

    public static void Check(TableSet tables)
    {
        foreach (var file in tables.Files)
        {
            // One entry for each cell and each key attribute of its column, so a column with two
            // attributes has its cells tested twice. The cast requires that a key attribute stands
            // on a column of strings.
            var declared =
                from column in file.Format.Columns
                from kind in file.RulesOf(column).OfType<KeyAttribute>()
                from cell in file.Cells(column)
                select (cell.Row, Use: new Use(column.Name, kind, (string)cell.Value));
            foreach (var (row, use) in declared.Concat(file.Rows.SelectMany(row => Implied(row, tables), (row, use) => (row, use))))
            {
                // "_" is how a cell says that it names nothing, so it is not looked up.
                if (use.Key != "_" && Fault(use) is { } fault)
                    file.Report(row, use.Column, fault);
            }
        }
    }

    private static void CheckBossBars(TableFile waves, int colours)
    {
        // With 5 colours, a wave of 5 bars passes and one of 6 is reported.
        foreach (var wave in waves.Rows.Cast<DungeonWaveData>().Where(wave => wave.BossHealthLine > colours))
            waves.Report(wave, nameof(wave.BossHealthLine), $"BattleGraphics has colours for {colours} bars");
    }

    /// <summary>The keys that the game puts together from a row, or that only some rows of a column hold.</summary>
    private static IEnumerable<Use> Implied(object row, TableSet tables) => row switch
    {
        CharacterData { Kind: eCharacterKind.Buddy } buddy =>
            [new(nameof(buddy.PrefabName), Skeleton, buddy.BuddySkeletonName + SkeletonData.KeyEnding)],
        CostumeData costume => [new(nameof(costume.SkeletonName), Skeleton, costume.SkeletonName + SkeletonData.KeyEnding)],
        FairyData fairy => [new(nameof(fairy.PrefabName), Skeleton, fairy.PrefabName.ToLowerInvariant() + SkeletonData.KeyEnding)],
        ItemData { RewardType: eReward.Fairy or eReward.Moonlight } item => [new(nameof(item.IconName), ShopSprite, item.IconName)],
        TimeBoxItemData content =>
            [new(nameof(content.IconName), content.Kind >= eTimeBoxItem.RandomUncommonGear ? MainSprite : ShopSprite, content.IconName)],
        AttendanceRewardData day => [new(nameof(day.SpecialReward), MainSprite, $"image_attendance_{day.SpecialReward}")],
        BulletinBoardData card => [new(nameof(card.CoverColor), MainSprite, $"panel_slice_cover_event_{card.CoverColor}")],
        TutorialData { Function: eTutorialFunction.Line or eTutorialFunction.Buddy } step =>
            [new(nameof(step.StringParam), Text, step.StringParam)],
        BuddyData buddy =>
        [
            .. buddy.TypeList.Except([eBuddyType.None]).Select(type => new Use(nameof(buddy.TypeList), Text, $"buddy_type_{type}")),
            new(nameof(buddy.SkinName), new SkinKeyAttribute(Fighter(buddy, tables).BuddySkeletonName), buddy.SkinName),
        ],
        BasicUpgradeData upgrade => [new(nameof(upgrade.Kind), Text, Localizing.GetKey(upgrade.Kind))],
        MeditationBuffData buff => [new(nameof(buff.Kind), Text, Localizing.GetKey(buff.Kind, isStatus: false))],
        CostumePassiveData passive => [new(nameof(passive.Kind), Text, Localizing.GetKey(passive.Kind))],
        CollectionData set => [new(nameof(set.CollectionBuff), Text, Localizing.GetKey(set.CollectionBuff))],
        LabPartData part => [new(nameof(part.SubKind), Text, Localizing.GetKey(part.SubKind))],
        BattleAcademyPartData part => [new(nameof(part.SubKind), Text, Localizing.GetKey(part.SubKind))],
        FairyUpgradeDisplayData upgrade => [new(nameof(upgrade.Kind), Text, Localizing.GetKey(upgrade.Kind))],
        ShopData { Kind: eShopProduct.NormalPass } pass => [new(nameof(pass.Group), Text, $"pass_normal_category_{pass.Group:0000}")],
        DungeonDisplayData dungeon =>
        [
            new(nameof(dungeon.Type), Text, Localizing.GetKey(dungeon.Type)),
            new(nameof(dungeon.Type), Text, Localizing.GetKey(dungeon.Type, isName: false)),
        ],
        _ => [],
    };

    /// <summary>
    /// A buddy and its character share one TID. The caller reads the skeleton name off the result
    /// without a null test, so every BuddyData row relies on a CharacterData row of the same
    /// number.
    /// </summary>
    private static CharacterData Fighter(BuddyData buddy, TableSet tables) => (CharacterData)tables[typeof(CharacterData)].Find(buddy.TID)!;

    /// <summary>
    /// Null means that nothing is wrong. Most arms match only when the asset is missing, so a key
    /// that is found falls through to the last arm. A new kind of key without an arm here would
    /// pass untested. Text is tried in each locale but gives only the first fault, and a skin is
    /// judged only if its skeleton is found.
    /// </summary>
    private static string? Fault(Use use) => use.Kind switch
    {
        TextKeyAttribute text =>
            Localization.Locales.Select(locale => TextFault(use.Key, locale, text)).FirstOrDefault(fault => fault is not null),
        SpriteKeyAttribute sprite when Sprites.Find(sprite.Atlas, use.Key) is null => $"there is no sprite '{sprite.Atlas}/{use.Key}'",
        LayoutKeyAttribute when !AssetLibrary.Current.Has(Template.Kind, use.Key) => $"there is no layout '{use.Key}'",
        SkeletonKeyAttribute when !AssetLibrary.Current.Has(SkeletonData.Kind, use.Key) => $"there is no skeleton '{use.Key}'",
        SkinKeyAttribute skin when AssetLibrary.Current.Find<SkeletonData>(skin.Skeleton + SkeletonData.KeyEnding) is { } figure
            && !figure.Skins.Contains(use.Key) => $"{figure.Key} has no skin '{use.Key}'",
        _ => null,
    };

    private static string? TextFault(string key, string locale, TextKeyAttribute column)
    {
        var table = AssetLibrary.Current.Get<TextTable>(TextTable.KeyOf(Localization.MainTable, locale));
        if (!table.Entries.TryGetValue(key, out string? text))
            return $"there is no text '{key}'";

        // If the column fills in only "damage", the text "{damage} to {count}" is reported for
        // "count". Only the first unknown name is given. In the message, the doubled braces print
        // as single ones around that name.
        return Variable.Matches(text).FirstOrDefault(found => !column.Variables.Contains(found.Value)) is { } unknown
            ? $"nothing fills in {{{unknown}}} of the text '{key}' ({locale})"
            : null;
    }

    /// <summary>
    /// Kind decides where Key is looked up; Column only tells the report where to point.
    /// </summary>
    private sealed record Use(string Column, KeyAttribute Kind, string Key);
}
