/*
 * Runs the "//" lines that players type. Answer receives the client's request and passes the line
 * to Run, which looks the command up by its first word and has Invoke match the remaining words to
 * the method's parameters. Reflection supplies everything, from the table of commands to the usage
 * text, so a method's signature is also its syntax. Every refusal travels as a CommandException,
 * which Answer turns into the reply.
 */
using System.Collections.Frozen;
using System.Globalization;
using System.Reflection;

namespace Orvane.Practice;

/// <summary>One method marked <see cref="TesterCommandAttribute"/>, and the reading of its arguments.</summary>
sealed class TesterCommand(MethodInfo method)
{
    public const string Prefix = "//";

    /// <summary>
    /// Built once, on first use of the class. The keys include the slashes, and two commands of the
    /// same name would make ToDictionary throw.
    /// </summary>
    static readonly FrozenDictionary<string, TesterCommand> byName = Dispatcher.MethodsWith<TesterCommandAttribute>()
        .Select(method => new TesterCommand(method))
        .ToDictionary(command => Prefix + command.mark.Name)
        .ToFrozenDictionary(StringComparer.OrdinalIgnoreCase);

    /// <summary>The client carries these out itself, and sends them here all the same.</summary>
    static readonly string[] ClientCommands =
    [
        "//daynight", "//play", "//stop", "//weather", "//action", "//skill", "//reload", "//ignoremaplimitday",
        "//battlemessage", "//전투메시지", "//맵정보", "//몹정보",
    ];

    readonly TesterCommandAttribute mark = method.GetCustomAttribute<TesterCommandAttribute>()!;
    /// <summary>
    /// Leaves out the player, who is passed by Invoke and not typed, so indexes here match those of
    /// the typed words.
    /// </summary>
    readonly ParameterInfo[] parameters = method.GetParameters()[1..];

    string Usage => string.Join(' ', [Prefix + mark.Name, .. parameters.Select(Placeholder)]);

    /// <summary>Carries out a line such as "//level 20", and gives the answer.</summary>
    /// <exception cref="CommandException">It was refused.</exception>
    public static string Run(Player player, string line)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // An empty line makes Named throw before words[1..] is evaluated, which would itself fail
        // on an empty array.
        return Named(words.FirstOrDefault("")).Invoke(player, words[1..]);
    }

    [Handles]
    static void Answer(Player player, CheatCommand request)
    {
        string line = request.command ?? "";
        // Only the first word is compared, so these get no answer whatever arguments follow.
        if (ClientCommands.Contains(line.Split(' ')[0]))
            return;

        string answer;
        try
        {
            answer = Run(player, line);
        }
        catch (CommandException refusal)
        {
            answer = refusal.Message;
        }

        // A list takes longer to read than a toast stays.
        if (answer.Length > 0)
            player.Send(answer.Contains('\n') ? new Alert { text = answer } : new Toast { text = answer });
    }

    [TesterCommand("help", "Lists the commands, or explains one.")]
    static string Help(Player player, string command = "")
    {
        if (command.Length == 0)
            return string.Join("   ", byName.Keys.Order(StringComparer.Ordinal)) + "\n\n//help COMMAND explains one.";

        // Lets both "//help level" and "//help //level" work.
        var asked = Named(Prefix + command.TrimStart('/'));
        return $"{asked.Usage}\n{asked.mark.Help}";
    }

    static TesterCommand Named(string name) =>
        byName.GetValueOrDefault(name) ?? throw new CommandException("There is no such command. //help lists them.");

    /// <summary>
    /// For "//go" the usage becomes "//go MAP [X] [Y]"; an enum shows its choices in place of the
    /// parameter's name.
    /// </summary>
    static string Placeholder(ParameterInfo parameter)
    {
        var type = TypeOf(parameter);
        string name = type.IsEnum ? string.Join('|', ChoicesOf(type)) : parameter.Name!.ToUpperInvariant();
        return parameter.IsOptional ? $"[{name}]" : name;
    }

    /// <summary>
    /// Unwraps int? to int and the like, since Convert.ChangeType cannot convert to a nullable
    /// type.
    /// </summary>
    static Type TypeOf(ParameterInfo parameter) =>
        Nullable.GetUnderlyingType(parameter.ParameterType) ?? parameter.ParameterType;

    static IEnumerable<string> ChoicesOf(Type type) => Enum.GetNames(type).Select(name => name.ToLowerInvariant());

    string Invoke(Player player, string[] words)
    {
        words = JoinText(words);
        if (words.Length > parameters.Length || parameters.Skip(words.Length).Any(parameter => !parameter.IsOptional))
            throw new CommandException($"Write: {Usage}");

        // Type.Missing makes the reflection call fill in the parameter's declared default.
        var given = parameters.Select((one, i) => i < words.Length ? Parse(player.Server, one, words[i]) : Type.Missing);
        // Without DoNotWrapExceptions, a command's own CommandException would arrive inside a
        // TargetInvocationException, and Answer would not catch it.
        return (string?)method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [player, .. given], null) ?? "";
    }

    /// <summary>
    /// Merges the words of the first string parameter into one. For "//go Green Hill 10 5" the
    /// first number after the opening word is at index 2, which gives "Green Hill", "10" and "5".
    /// </summary>
    string[] JoinText(string[] words)
    {
        int text = Array.FindIndex(parameters, static one => one.ParameterType == typeof(string));
        if (text < 0 || text >= words.Length)
            return words;
        // The search starts one word late, so that the text may itself be a number, as in "//go 12
        // 3 4". A text that comes last takes numbers in too.
        int next = text == parameters.Length - 1 ? -1 : Array.FindIndex(words, text + 1, static word => int.TryParse(word, out _));
        int end = next < 0 ? words.Length : next;
        return [.. words[..text], string.Join(' ', words[text..end]), .. words[end..]];
    }

    object Parse(PracticeServer server, ParameterInfo parameter, string word)
    {
        var type = TypeOf(parameter);
        if (type == typeof(Character))
            return server.Characters.Find(word) ?? throw new CommandException("No character has that name.");
        if (type.IsEnum)
        {
            // TryParse accepts any number that fits the enum; IsDefined turns away those that
            // stand for no choice.
            return Enum.TryParse(type, word, ignoreCase: true, out object? choice) && Enum.IsDefined(type, choice) ? choice
                : throw new CommandException($"Choose one of: {string.Join(", ", ChoicesOf(type))}.");
        }

        try
        {
            object value = Convert.ChangeType(word, type, CultureInfo.InvariantCulture);
            // NaN fails both comparisons, so it is refused along with the infinities; the catch
            // below turns this into the usage message.
            return value is double and not (> double.MinValue and < double.MaxValue) ? throw new OverflowException() : value;
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            throw new CommandException($"Write: {Usage}");
        }
    }
}
