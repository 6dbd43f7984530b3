using System.Net.Sockets;
using Orvane.Practice;

namespace Orvane;

/// <summary>The world that the game plays in when it is given no other.</summary>
public static class PracticeWorld
{
    public static string SaveFileIn(string dataFolder) => Path.Combine(dataFolder, "world.json");

    /// <summary>
    /// Starts the practice server, or joins the one that another program runs on the same folder, and points the client at it.
    /// Null when a lobby is configured; and when it fails, after which the login says that the server cannot be reached.
    /// </summary>
    public static SharedServer? Open(string dataFolder, string language)
    {
        if (Config.webURL.Length > 0)
            return null;

        try
        {
            var world = new SharedServer(new ServerOptions
            {
                SaveFile = SaveFileIn(dataFolder),
                Key = Client.KEY,
                HasBots = true,
                Language = language,
                HasEvents = true,
                HasTutorials = true,
                Data = Config.ignoreAssetBundle ? WorldData.From(GameContent.OpenLoose) : WorldData.Packaged,
                Log = line => Log.Info($"Practice server: {line}"),
                LogFault = LogFault,
            });
            // Newer packs may come from elsewhere.
            string configured = Config.updateURL;
            PointAt(world.Addresses);
            if (configured.Length > 0)
                Config.updateURL = configured;
            return world;
        }
        catch (Exception error) when (error is IOException or SocketException or UnauthorizedAccessException)
        {
            Log.Error("The practice server did not start", error);
            return null;
        }
    }

    /// <summary>A fault of the server inside the client is an error of the client.</summary>
    public static void LogFault(string fault) => Log.Once(LogLevel.Error, $"Practice server: {fault}");

    public static void PointAt(ServerAddresses server)
    {
        Config.webURL = server.LobbyUrl;
        Config.updateURL = server.UpdateUrl;
        Config.reviewURL = server.ReviewUrl;
        Config.rankingURL = server.LobbyUrl;
        Config.eventScoresURL = server.LobbyUrl + Config.EventScoresPath;
    }
}
