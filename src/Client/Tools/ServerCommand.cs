/*
 * Turns the command line into the switches and options of a practice server, starts it and keeps
 * it alive until a signal ends it. Run reads the options, opens the shared world and prints its
 * addresses; ServeUntilInterrupted then holds the thread while it moves the walkers. Read and
 * Choose check the values. Their FormatException, like the other expected errors, becomes one line
 * on the error stream and exit code 1.
 */
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Orvane.Practice;

namespace Orvane;

/// <summary>Runs the practice server alone until it is interrupted. A game on the same data folder finds it by itself.</summary>
public sealed class ServerCommand : ICommand
{
    /// <summary>
    /// Caps the names that an error lists, so that a long enum still gives a readable message.
    /// </summary>
    const int MaxNamesShown = 12;

    /// <summary>
    /// The longest wait between two steps of the crowd, which gives it at most about 50 steps a
    /// second.
    /// </summary>
    static readonly TimeSpan WalkerInterval = TimeSpan.FromMilliseconds(20);

    public string Name => "server";

    public string Usage =>
        "[--data FOLDER] [--port LOBBY] [--walkers N] [--no-bots] [--level N] [--job NAME] [--silent] [--delay SECONDS] "
        + "[--jitter SECONDS] [--hiccup SECONDS] [--rubbish KIND] [--refuse MESSAGE] [--close FEATURE] [--lobby STATE] "
        + "[--queue N] [--ban TEXT] [--chat-ban TEXT] [--lowest-version N] [--no-creation]   runs the practice server alone";

    /// <exception cref="FormatException">An option has a value that it cannot take.</exception>
    public static Switches ReadSwitches(CommandLine line)
    {
        // An absent --close must give an empty list, because Choose would return the enum's
        // default as if it had been named. Read lets zero through, so a level of 0 is raised to 1.
        var switches = new Switches
        {
            IsSilent = line.Has("silent"),
            Delay = Read(line, "delay", 0.0),
            Jitter = Read(line, "jitter", 0.0),
            Hiccup = Read(line, "hiccup", 0.0),
            Rubbish = Choose<Rubbish>(line, "rubbish"),
            Lobby = Choose<LobbyState>(line, "lobby"),
            Queue = Read(line, "queue", 0),
            BanNotice = line.Value("ban"),
            ChatBanNotice = line.Value("chat-ban"),
            ClosedFeatures = line.Has("close") ? [Choose<RestrictionType>(line, "close")] : [],
            LowestVersion = Read(line, "lowest-version", 0),
            IsCreationClosed = line.Has("no-creation"),
            StartingLevel = Math.Max(1, Read(line, "level", 1)),
            StartingJob = Job.FromString(line.Value("job")),
        };
        // NOVICE is an error only when the option was given; without it, NOVICE may stand as the
        // starting job.
        if (line.Has("job") && switches.StartingJob == Job.NOVICE)
            throw new FormatException("--job takes warrior, thief, magician or shaman.");
        if (line.Has("refuse"))
            switches.Refusals[Choose<Packet.Type>(line, "refuse")] = StatusCode.FAILED;
        return switches;
    }

    public int Run(CommandLine line)
    {
        try
        {
            // Read ahead of the world, so that a bad number ends the run before a server starts.
            int walkers = Read(line, "walkers", 0);
            var options = new ServerOptions
            {
                SaveFile = PracticeWorld.SaveFileIn(line.Value("data") ?? AssetBundleManager.persistentDataPath),
                Ports = new Ports(Read(line, "port", 0), 0, 0),
                Key = Client.KEY,
                HasBots = !line.Has("no-bots"),
                HasEvents = true,
                HasTutorials = true,
                Log = Console.WriteLine,
            };
            // The arguments are evaluated first, so a wrong switch also fails before the world
            // opens. The world is disposed when this block is left, which is after
            // ServeUntilInterrupted returns.
            using var world = new SharedServer(options, ReadSwitches(line));
            // Hosted is null when another program has the world. This run then ends with an error
            // that tells where that one is.
            if (world.Hosted is not { } server)
                throw new IOException($"Another program already runs this world, at {world.Addresses.LobbyUrl}");

            Console.WriteLine($"lobby  {server.LobbyUrl}\ngame   {server.WorldAddress}\nchat   {server.Addresses.Chat}");
            Console.WriteLine($"saves  {options.SaveFile}\nCtrl+C ends it.");
            ServeUntilInterrupted(server, walkers);
            return 0;
        }
        catch (Exception error) when (error is FormatException or IOException or SocketException or UnauthorizedAccessException
            or ArgumentException or TimeoutException)
        {
            Console.Error.WriteLine(error.Message);
            return 1;
        }
    }

    /// <summary>
    /// The usings end in reverse order: first the crowd, then the two signal registrations, and
    /// last the event that their handler sets.
    /// </summary>
    static void ServeUntilInterrupted(PracticeServer server, int walkers)
    {
        using var ended = new ManualResetEventSlim();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var crowd = new Crowd(server, walkers);
        // Wait returns false at each timeout, which gives the crowd one step, and true as soon as
        // a signal has set the event.
        while (!ended.Wait(WalkerInterval))
            crowd.Update();

        // Cancelled, so that the server is disposed, which saves.
        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            // The handler runs on another thread, so it only wakes the loop and leaves the
            // disposal to the thread of Run.
            ended.Set();
        }
    }

    /// <summary>
    /// An absent option gives the fallback; a given one must parse, be finite and not be negative.
    /// So 0 and 1.5 pass for --delay, while -1 throws.
    /// </summary>
    static T Read<T>(CommandLine line, string option, T fallback) where T : INumber<T> =>
        !line.Has(option) ? fallback
        : ValueGrammar.TryParse(line.Value(option), out T value) && T.IsFinite(value) && !T.IsNegative(value) ? value
        : throw new FormatException($"--{option} takes a number that is not negative.");

    /// <summary>
    /// An absent option gives the enum's default value. Enum.TryParse also takes plain numbers, so
    /// IsDefined turns away a number that belongs to no member.
    /// </summary>
    static T Choose<T>(CommandLine line, string option) where T : struct, Enum =>
        !line.Has(option) ? default
        : Enum.TryParse(line.Value(option), ignoreCase: true, out T value) && Enum.IsDefined(value) ? value
        : throw new FormatException(
            $"--{option} takes a name such as {string.Join(", ", Enum.GetNames<T>().Take(MaxNamesShown))}.");
}
