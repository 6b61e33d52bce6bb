// Runs all benchmarks, or those whose names contain one of the arguments. "goals" measures the real program instead.
using System.Diagnostics;
using System.Reflection;
using Quorvan;
using Quorvan.Tests;

// The first word has to be exactly "goals"; the words after it go on as groups, and the result of
// Goals.Run becomes the exit code.
if (args is ["goals", .. var groups])
    return Goals.Run(groups);

var benchmarks = typeof(BenchmarkAttribute).Assembly.GetTypes()
    .OrderBy(type => type.Name, StringComparer.Ordinal)
    .SelectMany(type => type.GetMethods())
    .Where(method => method.IsDefined(typeof(BenchmarkAttribute)))
    .Where(method => args.Length == 0 || args.Any(word => IsCalled(method, word)))
    .ToList();

if (benchmarks.Count == 0)
{
    Console.Error.WriteLine("No benchmark has such a name.");
    return 2;
}

Launch.Prepare();
Console.WriteLine($"{"",-56}{"µs a run",12}{"runs a second",16}{"bytes a run",14}");
foreach (var benchmark in benchmarks)
{
    using var host = new HeadlessHost();
    // The benchmark method itself does the setup, once and untimed; the action it returns is what
    // gets measured.
    var run = benchmark.CreateDelegate<Func<HeadlessHost, Action>>()(host);

    // The runtime compiles hot code again in the background, and the best round is the one that the machine left alone.
    int runs = Math.Max(1, RunsIn(TimeSpan.FromSeconds(1), run) / 50);
    // If one second holds 5000 runs, a round has 100 of them; below 100 runs a second, a round is
    // a single run.
    var rounds = Enumerable.Range(0, 40).Select(_ => Measure(run, runs)).ToList();
    double seconds = rounds.Min(round => round.Seconds), bytes = rounds.Average(round => round.Bytes);
    Console.WriteLine($"{benchmark.Name.Replace('_', ' '),-56}{seconds * 1e6,12:N2}{1 / seconds,16:N0}{bytes,14:N0}");
}

return 0;

// Class and method name are searched as one text, so "shopbench" picks the whole of
// ShopBenchmarks. The underscores are still in the name here, unlike in the printed table.
static bool IsCalled(MethodInfo method, string word) =>
    $"{method.DeclaringType!.Name} {method.Name}".Contains(word, StringComparison.OrdinalIgnoreCase);

static int RunsIn(TimeSpan time, Action run)
{
    int runs = 0;
    for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < time; runs++)
        run();
    return runs;
}

// Counts the allocations of the calling thread alone; what other threads allocate meanwhile is not
// in the figure.
static (double Seconds, double Bytes) Measure(Action run, int runs)
{
    long bytes = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
    for (int i = 0; i < runs; i++)
        run();
    return (Stopwatch.GetElapsedTime(start).TotalSeconds / runs, (double)(GC.GetAllocatedBytesForCurrentThread() - bytes) / runs);
}
