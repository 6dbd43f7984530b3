/*
 * Answers what a client asks before it enters the world: the server group, its server, and a login
 * ticket. IssueTicket hands out a ticket, and WaitWithTicket is asked about it until Place finds
 * nobody ahead and adds the host address. The routes keep no state of their own: tickets, accounts
 * and players belong to the server, whose Lobby switch makes the routes act out refusals and
 * failures.
 */
using System.Globalization;
using System.Net;

namespace Orvane.Practice;

/// <summary>The lobby: which worlds there are, and the queue in front of them.</summary>
static class LobbyRoutes
{
    public const string ReviewPath = "review.json";

    /// <summary>The list shows the world as full when so many are online.</summary>
    const float ComfortablePlayers = 200;

    /// <summary>
    /// These go out as numbers, because the serializer writes enums that way by default, so
    /// changing a value changes what clients receive.
    /// </summary>
    enum TicketStatus { Lost = -7, Full = -4, Closed = -3, Unknown = -2, NotYet = -1, Waiting = 0, Admitted = 1 }

    /// <summary>No version is under review here, so no client is sent elsewhere.</summary>
    [Serves(ReviewPath)]
    static WebReply Review(WebRequest request, PracticeServer server) => WebReply.Json(new { version = "", webURL = "" });

    [Serves("api/server_groups")]
    static WebReply Groups(WebRequest request, PracticeServer server)
    {
        var figures = CharacterHandlers.Describe(server);
        return ListOf(new
        {
            figures.id,
            figures.channelID,
            name = figures.groupName,
            figures.host,
            popularity = Popularity(server),
            figures.limit_creation_players,
            figures.created_players,
            accountCounter = server.Accounts.Find(request.Text("snsId"))?.Characters.Count() ?? 0,
            tags = "RECOMMEND",
        });
    }

    [Serves("api/server_group")]
    static WebReply Servers(WebRequest request, PracticeServer server)
    {
        var one = CharacterHandlers.Describe(server);
        // Another group's id gives an empty list with status 200, where IssueTicket answers 400.
        return NamesTheGroup(request)
            ? ListOf(new { one.id, one.channelID, one.name, one.host, popularity = Popularity(server), tags = "" })
            : ListOf();
    }

    [Serves("api/issue_login_ticket")]
    static WebReply IssueTicket(WebRequest request, PracticeServer server)
    {
        string account = request.Text("snsId");
        if (!NamesTheGroup(request) || !Account.IsWellFormed(account))
            return WebReply.Failure(HttpStatusCode.BadRequest);

        // The first three arms issue nothing and leave a ticket the account already holds as it
        // is. The last one replaces it, after which the old serial is no longer found.
        return server.Switches.Lobby switch
        {
            LobbyState.Busy => Turn(TicketStatus.NotYet),
            LobbyState.Closed => Turn(TicketStatus.Closed),
            LobbyState.Full => Turn(TicketStatus.Full),
            _ => Place(server, server.Tickets.Issue(account, server.Switches.Queue, server.Now), TicketStatus.Waiting),
        };
    }

    /// <summary>
    /// The switch is matched before the ticket, so Closed wins even when the ticket is missing.
    /// Find leaves the ticket in place, so a client may ask repeatedly.
    /// </summary>
    [Serves("api/wait_login_ticket")]
    static WebReply WaitWithTicket(WebRequest request, PracticeServer server) =>
        (server.Switches.Lobby, server.Tickets.Find(request.Text("ticketSerial"))) switch
        {
            (LobbyState.Closed, _) => Turn(TicketStatus.Closed),
            (LobbyState.Confused, _) => Turn(TicketStatus.Unknown),
            (LobbyState.Forgetful, _) or (_, null) => Turn(TicketStatus.Lost),
            (_, var ticket) => Place(server, ticket, TicketStatus.Admitted),
        };

    /// <summary>The place in the queue, or the address once nobody is ahead.</summary>
    static WebReply Place(PracticeServer server, Ticket ticket, TicketStatus whenAdmitted)
    {
        string host = server.Switches.Lobby == LobbyState.Misleading ? server.DeadAddress : server.WorldAddress;
        // With a queue of 3 issued at time 100, a call at 101.5 reports number 2, and one at 103
        // gives the host. Once nobody is ahead, the status depends on the caller: 0 from
        // IssueTicket, 1 from WaitWithTicket.
        return WebReply.Json(ticket.Ahead(server.Now) is > 0 and var ahead
            ? new { status = TicketStatus.Waiting, number = ahead, ticket_id = ticket.ID }
            : new { status = whenAdmitted, number = 0, ticket_id = ticket.ID, host });
    }

    static WebReply Turn(TicketStatus status) => WebReply.Json(new { status, number = 0 });

    static WebReply ListOf(params object[] servers) => WebReply.Json(new { servers });

    static bool NamesTheGroup(WebRequest request) =>
        request.Text("groupId") == PracticeServer.GroupID.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// 50 players give 0.25; 200 or more give 1.
    /// </summary>
    static float Popularity(PracticeServer server) =>
        server.Switches.Lobby == LobbyState.Full ? 1 : Math.Min(1, server.World.Players.Count / ComfortablePlayers);
}
