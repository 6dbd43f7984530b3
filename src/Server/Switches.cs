using System.Collections.Concurrent;

namespace Orvane.Practice;

/// <summary>The ways in which the server misbehaves on purpose. Any thread may change them at any time.</summary>
public sealed class Switches
{
    /// <summary>
    /// Game and chat connections are accepted, but what they say is dropped and nothing is sent, not even pings.
    /// </summary>
    public bool IsSilent { get; set; }

    /// <summary>Seconds by which all that the server sends is late.</summary>
    public double Delay { get; set; }

    /// <summary>Up to so many seconds more, by chance. The order is kept, as it is on a real connection.</summary>
    public double Jitter { get; set; }

    /// <summary>Seconds by which one frame in twenty is later still, and with it those that queue behind it.</summary>
    public double Hiccup { get; set; }

    /// <summary>What goes ahead of every frame.</summary>
    public Rubbish Rubbish { get; set; }

    /// <summary>Requests that are not carried out, with the status that answers them; null for no answer at all.</summary>
    public ConcurrentDictionary<Packet.Type, int?> Refusals { get; } = new();

    /// <summary>Puts another reply in the place of each one that a client would get.</summary>
    public Func<IExtensible, IExtensible>? Distort { get; set; }

    /// <summary>Every account is banned, with this explanation.</summary>
    public string? BanNotice { get; set; }

    /// <summary>No player may chat, with this explanation.</summary>
    public string? ChatBanNotice { get; set; }

    /// <summary>Clients hide these from the next login on.</summary>
    public IReadOnlyList<RestrictionType> ClosedFeatures { get; set; } = [];

    /// <summary>The login of an older client is refused. Version "1.2.3" is 1002003.</summary>
    public int LowestVersion { get; set; }

    /// <summary>The update server tells an older client that it has to be replaced.</summary>
    public Version? MinimumBuild { get; set; }

    /// <summary>The world has all the characters that it may have.</summary>
    public bool IsCreationClosed { get; set; }

    /// <summary>The level of characters made from now on. Only those of level 40 can be deleted.</summary>
    public int StartingLevel { get; set; } = 1;

    /// <summary>The job of characters made from now on.</summary>
    public int StartingJob { get; set; } = Job.NOVICE;

    /// <summary>Monsters strike back, but start no fight.</summary>
    public bool AreMonstersPeaceful { get; set; }

    public LobbyState Lobby { get; set; }

    /// <summary>How many stand ahead of each new login ticket. One of them is let in every second.</summary>
    public int Queue { get; set; }

    public void Refuse<TRequest>(int status = StatusCode.FAILED) where TRequest : IExtensible =>
        Refusals[MessageCatalogue.TypeOf(typeof(TRequest))] = status;

    public void Ignore<TRequest>() where TRequest : IExtensible => Refusals[MessageCatalogue.TypeOf(typeof(TRequest))] = null;
}

/// <summary>What the lobby does with those who ask it.</summary>
public enum LobbyState
{
    Open,

    /// <summary>Issues no ticket yet, so that the client keeps asking (status -1).</summary>
    Busy,

    /// <summary>Turns away those who ask for a ticket and those in the queue (status -3).</summary>
    Closed,

    /// <summary>Lists the world as full and issues no ticket (status -4).</summary>
    Full,

    /// <summary>Does not know the tickets in its queue (status -7).</summary>
    Forgetful,

    /// <summary>Answers those in the queue with a status that has no meaning of its own (-2).</summary>
    Confused,

    /// <summary>Lets players in, to an address where nobody listens.</summary>
    Misleading,

    /// <summary>Answers every request with HTTP status 500.</summary>
    Broken,

    /// <summary>Answers every request with a page that is not JSON.</summary>
    Rubbish,

    /// <summary>Answers no request until the state changes.</summary>
    Silent,
}
