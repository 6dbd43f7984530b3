namespace Orvane.Practice;

/// <summary>
/// Marks a static method as one of the server's "//" commands; writing it is all that a new one needs. Its first parameter is
/// the <see cref="Player"/> who typed it. The others are read from the words that follow: numbers, enums, a
/// <see cref="Character"/> by name, or one text, which takes the rest of the line, or all before the next number if parameters
/// follow it. Those with a default may be left out, and their names are what "//help" shows. It returns its answer, or throws a
/// <see cref="CommandException"/>.
/// </summary>
/// <param name="name">Without the slashes.</param>
[AttributeUsage(AttributeTargets.Method)]
sealed class TesterCommandAttribute(string name, string help) : Attribute
{
    public string Name => name;

    public string Help => help;
}

/// <summary>
/// A feature's share of "//veteran": gives the player something of everything that the feature shows, and tells the client.
/// A character gets each share once. Level and job come first.
/// </summary>
sealed class VeteranAttribute() : HookAttribute(typeof(Player));

/// <summary>A command cannot be carried out; the message tells the tester why.</summary>
public sealed class CommandException(string message) : Exception(message);
