/*
 * Times the building of a new DataTable and two kinds of lookup in the shared one; GC.KeepAlive
 * uses each result, so that the compiler cannot drop the work.
 */
namespace Quorvan.Tests;

public static class TableBenchmarks
{
    [Benchmark]
    public static Action Reading_all_tables(HeadlessHost _) => () => GC.KeepAlive(new DataTable(DataTable.ReadShipped));

    [Benchmark]
    public static Action A_thousand_rows_by_TID(HeadlessHost _)
    {
        int[] tids = [.. DataTable.I.GetSkillDataList().Select(skill => skill.TID)];
        return () =>
        {
            // Wraps round when there are fewer than 1000 skills: with 300, i = 300 asks for the
            // first again.
            for (int i = 0; i < 1000; i++)
                GC.KeepAlive(DataTable.I.GetSkillData(tids[i % tids.Length]));
        };
    }

    [Benchmark]
    public static Action A_thousand_rows_by_another_key(HeadlessHost _) => () =>
    {
        for (int i = 0; i < 1000; i++)
            GC.KeepAlive(DataTable.I.GetItemData((eCurrency)(i % (int)eCurrency.Max)));
    };
}
