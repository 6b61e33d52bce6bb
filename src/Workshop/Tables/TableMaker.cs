namespace Quorvan.Workshop;

/// <summary>Compiles content/tables into the binary form that the game reads, unless a row breaks a rule.</summary>
public sealed class TableMaker : IAssetMaker
{
    public void Make(Workbench bench)
    {
        var tables = new TableSet(TableSet.Sources(bench));
        TableRules.CheckAll(tables);
        tables.ReportTo(bench);
        if (tables.Problems.Count > 0)
            return;

        foreach (var file in tables.Files)
            bench.Ship(DataTable.Kind, file.Type.Name, file.Format.Write(file.Rows), DataTable.Label);
    }
}
