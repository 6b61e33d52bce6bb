/*
 * Walks through each table and column and reports cells that break the attributes on their field.
 * The public Check handles empty tables and hands each column to the private one, which reads its
 * cells in row order. What it remembers, the values seen and the number before, starts afresh for
 * each column.
 */
using System.Globalization;

namespace Quorvan.Workshop;

/// <summary>Holds every column to the attributes on its field, as far as that needs no other assets.</summary>
public static class ColumnRules
{
    private static readonly Type[] MayBeEmpty = [typeof(RewardData), typeof(StoryData), typeof(StoryLineData), typeof(NoticeData)];

    public static void Check(TableSet tables)
    {
        foreach (var file in tables.Files)
        {
            if (file.Rows.Count == 0 && !MayBeEmpty.Contains(file.Type))
                file.Report(null, nameof(TableRow.TID), "the table needs rows");
            foreach (var column in file.Format.Columns)
                Check(tables, file, column);
        }
    }

    private static void Check(TableSet tables, TableFile file, RowFormat.Column column)
    {
        var rules = file.RulesOf(column);
        bool isOptional = rules.Any(rule => rule is OptionalAttribute);
        bool isNumber = !column.ValueType.IsEnum && column.Code is not (TypeCode.String or TypeCode.Boolean);
        bool mayBeNegative = !isNumber || rules.Any(rule => rule is SignedAttribute);
        // Starting from 0 makes a numbered column begin at 1 and a rising one above 0.
        HashSet<object> seen = [];
        double before = 0;

        // Skipped cells leave no trace: they neither count as duplicates nor become the number
        // before.
        foreach (var (row, value) in file.Cells(column).Where(cell => !(isOptional && cell.Value is 0 or "_")))
        {
            double number = value is string ? 0 : Convert.ToDouble(value, CultureInfo.InvariantCulture);
            // Rules are tried in order and the first fault ends the search, so a cell gets at most
            // one report. The cast to int means a Ref column must hold ints.
            string? fault = rules.Select(rule => rule switch
            {
                RefAttribute target when tables[target.Table].Find((int)value) is null => $"there is no {target.Table.Name} {value}",
                UniqueAttribute when !seen.Add(value) => $"{value} stands twice",
                AscendingAttribute when number <= before => "must rise from row to row",
                NumberedAttribute when number != before + 1 => $"{before + 1} comes next",
                PositiveAttribute when number <= 0 => "must be above 0",
                BetweenAttribute range when number < range.Min || number > range.Max => $"must lie between {range.Min} and {range.Max}",
                KeyAttribute when value is "_" or "" => "needs a key",
                _ => null,
            }).FirstOrDefault(found => found is not null) ?? (number < 0 && !mayBeNegative ? "must not be negative" : null);

            if (fault is not null)
                file.Report(row, column.Name, fault);
            // Kept even after a fault, so one gap gives one report: of 1, 2, 4, 5 only the 4 is
            // named.
            before = number;
        }
    }
}
