namespace Orvane.Practice;

/// <summary>The bots of a server; none, unless <see cref="ServerOptions.HasBots"/> is set.</summary>
sealed class BotRoster : List<Bot>
{
    /// <summary>Bots that answer each other at once get this many turns in a tick.</summary>
    const int MaxRounds = 8;

    public Bot? Named(string name) => Find(bot => bot.Name == name);

    public void Update(PracticeServer server)
    {
        for (int round = 0; round < MaxRounds && (round == 0 || Exists(bot => bot.HasMail)); round++)
        {
            foreach (var bot in this)
                server.Guard(bot.Name, bot.Update);
        }
    }

    /// <summary>After the features have started, as a player would come.</summary>
    [OnWorldStart(Order = 2000)]
    static void Start(PracticeServer server)
    {
        if (!server.Options.HasBots)
            return;

        var bots = server.Bots;
        bots.AddRange(BotProfile.All.Select((profile, number) => new Bot(server, profile, number)));
        bots.ForEach(bot => bot.LogIn());
        bots.ForEach(bot => OneTimeHooks.Run<BotSetupAttribute>(bot.Player, bot));
        bots.ForEach(bot => server.RunHooks<OnBotStartAttribute>(bot));
    }

    [TesterCommand("bots", "Lists the bots, and the maps that they are on.")]
    static string List(Player player) => player.Server.Bots.Count == 0 ? "This world has no bots."
        : string.Join('\n', player.Server.Bots.Select(bot =>
            $"{bot.Name}, level {bot.Character.Public.level} {(CharacterCommands.JobName)bot.Character.Public.job}, "
            + $"map {bot.Character.MapID}"));
}
