/*
 * Creates the commands, picks the one whose name the command line gives, checks the line against
 * that command's usage and runs it. The exit code is the command's own after a normal run, 1 after
 * a display, pack, file or access error, and 2 for an unknown command or a line that does not fit.
 * With "help" no command runs: the usages are printed and the code is 0.
 */
namespace Orvane;

/// <summary>Where the program starts: it hands the command line to the command that it names.</summary>
static class Program
{
    static int Main(string[] words)
    {
        ParentConsole.Join();
        using var trimming = ProcessMemory.KeepNativeHeapSmall();
        var line = new CommandLine(words);
        if (line.Command is "look" or "gallery" || line.Has("dev"))
            GameTemplates.UseWorkingCopy();
        var commands = TypeScanner.CreateAll<ICommand>();
        if (commands.FirstOrDefault(command => command.Name == line.Command) is { } named && !line.Has("help"))
            return Run(named, line);

        if (!line.Has("help"))
            Console.Error.WriteLine($"There is no command \"{line.Command}\".");
        foreach (var command in commands)
            Console.WriteLine($"./play {command.Name} {command.Usage}");
        return line.Has("help") ? 0 : 2;
    }

    static int Run(ICommand command, CommandLine line)
    {
        if (line.FaultAgainst(command.Usage) is { } fault)
        {
            Console.Error.WriteLine(fault);
            return 2;
        }

        try
        {
            return command.Run(line);
        }
        catch (Exception error) when (error is DisplayException or PackException or IOException or UnauthorizedAccessException)
        {
            ParentConsole.Complain(error.Message);
            return 1;
        }
    }
}
