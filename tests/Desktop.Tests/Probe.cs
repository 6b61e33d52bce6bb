using System.Diagnostics;
using System.IO.Pipes;
using System.Text.Json;

namespace Quorvan.Tests;

/// <summary>
/// Asks the running program what it shows. The runtime loads this assembly into it (see <see cref="StartupHook"/>), so a question
/// is a static lambda, sent by its token and run there at the beginning of a frame. The program itself knows nothing of this.
/// </summary>
public sealed class Probe : IDisposable
{
    private const string PipeVariable = "QUORVAN_PROBE";

    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    private readonly string name = $"quorvan-{Guid.NewGuid():N}";
    private readonly NamedPipeServerStream pipe;
    private readonly StreamReader answers;

    public Probe()
    {
        pipe = new NamedPipeServerStream(name, PipeDirection.InOut, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous);
        answers = new StreamReader(pipe);
    }

    public void AttachTo(ProcessStartInfo start)
    {
        start.Environment["DOTNET_STARTUP_HOOKS"] = typeof(Probe).Assembly.Location;
        start.Environment[PipeVariable] = name;
    }

    /// <summary>Only once the program has drawn a picture, and not while it is minimised.</summary>
    /// <param name="act">Gets the answer while the game stands still, so that it is still true however slow the machine is.</param>
    public T Ask<T>(Func<string, T> question, string argument = "", Action<T>? act = null)
    {
        using var timeout = new CancellationTokenSource(RealProgram.Timeout);
        if (!pipe.IsConnected)
            pipe.WaitForConnectionAsync(timeout.Token).GetAwaiter().GetResult();

        Send(pipe, $"{question.Method.MetadataToken} {act is not null} {argument}");
        string line = answers.ReadLineAsync(timeout.Token).AsTask().Result ?? throw new EndOfStreamException("The program has ended.");
        var answer = JsonSerializer.Deserialize<T>(line, WithFields)!;
        if (act is not null)
        {
            act(answer);
            Send(pipe, "go on");
        }

        return answer;
    }

    public void Dispose() => answers.Dispose();

    /// <summary>The program's end of the pipe. A question that throws ends the program, which prints why.</summary>
    internal static void Serve()
    {
        using var pipe = new NamedPipeClientStream(Environment.GetEnvironmentVariable(PipeVariable)!);
        using var questions = new StreamReader(pipe);
        pipe.Connect();
        while (questions.ReadLine()?.Split(' ', 3) is [var token, var holds, var argument])
        {
            var question = typeof(Probe).Module.ResolveMethod(int.Parse(token))!;
            object? owner = question.IsStatic ? null : Activator.CreateInstance(question.DeclaringType!);
            var answer = new TaskCompletionSource<object?>();
            var release = new TaskCompletionSource();
            Tasks.MainThread.Post(_ =>
            {
                var asking = new Task<object?>(() => question.Invoke(owner, [argument]));
                asking.RunSynchronously();
                answer.SetFromTask(asking);
                if (bool.Parse(holds))
                    release.Task.Wait();
            }, null);

            Send(pipe, JsonSerializer.Serialize(answer.Task.Result, WithFields));
            if (bool.Parse(holds))
                questions.ReadLine();
            release.SetResult();
        }
    }

    private static void Send(Stream pipe, string line) => pipe.Write(System.Text.Encoding.UTF8.GetBytes(line + "\n"));
}
