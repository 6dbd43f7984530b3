namespace Orvane;

/// <summary>How a request departs from the usual way, which <see cref="Requests.Ask"/> describes. Combine them with |.</summary>
[Flags]
public enum AskOptions
{
    None = 0,

    /// <summary>The player goes on playing while the request waits.</summary>
    NoOverlay = 1,

    /// <summary>The full loading screen with a tip, for a request that leads to another map.</summary>
    TipOverlay = 2,

    /// <summary>A failure is shown in an alert instead of the centre label.</summary>
    Alert = 4,

    /// <summary>A failure is not shown.</summary>
    Silent = 8,

    /// <summary>The text of a successful status is shown too, where it has one.</summary>
    ShowSuccess = 16,

    /// <summary>The callback gets a refusal too, and deals with its status itself. Only a missing reply is a failure.</summary>
    AnyStatus = 32,

    /// <summary>Nothing is sent while the owner still waits for a request of the same class.</summary>
    OneAtATime = 64,

    /// <summary>A screen's requests of one class do not replace each other: each is sent, and each reply handed over.</summary>
    EveryReply = 128,

    /// <summary>Nothing is sent while the owner still waits for the very same request. A screen does not need to say so.</summary>
    Once = 256,

    /// <summary>Play goes on, and yet the player wants to know what came of it, also if the connection is lost.</summary>
    Awaited = 512,

    /// <summary>For what the player did not ask for and should not notice.</summary>
    Background = NoOverlay | Silent,
}
