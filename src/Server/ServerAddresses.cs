using System.Net;

namespace Orvane.Practice;

/// <summary>Where clients find a practice server.</summary>
public sealed record ServerAddresses(Ports Ports)
{
    public string LobbyUrl => $"http://{On(Ports.Lobby)}/";

    /// <summary>Empty when there are no packs to offer.</summary>
    public string UpdateUrl => PatchRoutes.Folder is { IsComplete: true } ? LobbyUrl : "";

    public string ReviewUrl => LobbyUrl + LobbyRoutes.ReviewPath;

    public string World => On(Ports.World);

    public string Chat => On(Ports.Chat);

    static string On(int port) => $"{IPAddress.Loopback}:{port}";
}
