namespace Orvane;

/// <summary>Something that <c>./play NAME</c> does. Writing the class is enough: it is found by itself.</summary>
public interface ICommand
{
    /// <summary>The first word of the command line; empty for the game itself.</summary>
    string Name { get; }

    /// <summary>The arguments and what the command does, in one line. An option that it does not name is refused.</summary>
    string Usage { get; }

    /// <returns>The exit code of the program.</returns>
    int Run(CommandLine line);
}
