using System.Diagnostics;

namespace Orvane;

/// <summary>Runs the benchmarks, each in a process of its own, and prints every figure beside its limit.</summary>
public sealed class BenchCommand : ICommand
{
    /// <summary>Makes software OpenGL drop what it is given, so that rasterising does not hide the client's own cost.</summary>
    const string NullDriver = "GALLIUM_NOOP";

    /// <summary>With a thread of its own, that driver crashes in some uploads of vertices.</summary>
    const string DriverThread = "GALLIUM_THREAD";

    public string Name => "bench";

    public string Usage => "[NAME...] [--here]: measures the client against its limits, each in its own process unless here";

    public int Run(CommandLine line)
    {
        var all = TypeScanner.CreateAll<IBenchmark>();
        if (line.Arguments.Except(all.Select(benchmark => benchmark.Name)).FirstOrDefault() is { } unknown)
        {
            Console.Error.WriteLine($"No benchmark \"{unknown}\". There are: {string.Join(", ", all.Select(one => one.Name))}.");
            return 2;
        }

        var chosen = all.Where(benchmark => line.Arguments.Count == 0 || line.Arguments.Contains(benchmark.Name));
        int missed = chosen.Count(benchmark => !(line.Has("here") ? RunHere(benchmark) : RunInOwnProcess(benchmark)));
        return missed == 0 ? 0 : 1;
    }

    static bool RunHere(IBenchmark benchmark)
    {
        var figures = benchmark.Measure().ToList();
        figures.ForEach(Console.WriteLine);
        return figures.All(figure => figure.Holds);
    }

    static bool RunInOwnProcess(IBenchmark benchmark)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["bench", benchmark.Name, "--here"]);
        if (!benchmark.NeedsRealDrawing)
        {
            start.Environment[NullDriver] = "1";
            start.Environment[DriverThread] = "0";
        }
        using var process = Process.Start(start)!;
        process.WaitForExit();
        return process.ExitCode == 0;
    }
}
