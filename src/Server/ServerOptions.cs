namespace Orvane.Practice;

/// <summary>What is fixed for the life of a <see cref="PracticeServer"/>. What may change is in <see cref="Switches"/>.</summary>
public sealed record ServerOptions
{
    /// <summary>Times everything: pings, speed checks, monsters, delays and the queue.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>The server has no thread, and does nothing except in <see cref="PracticeServer.Tick"/>.</summary>
    public bool IsDrivenByHand { get; init; }

    /// <summary>Where accounts and characters are kept between runs; null for nowhere.</summary>
    public string? SaveFile { get; init; }

    public Ports Ports { get; init; }

    /// <summary>The byte that frames are scrambled with.</summary>
    public byte Key { get; init; } = FrameFormat.DefaultKey;

    /// <summary>The same seed and the same ticks give the same monsters and the same jitter.</summary>
    public int Seed { get; init; } = 1;

    public bool HasMonsters { get; init; } = true;

    /// <summary>A few characters that the server plays live in the towns, so that one player alone has company.</summary>
    public bool HasBots { get; init; }

    /// <summary>What the bots speak and write.</summary>
    public string Language { get; init; } = "English";

    /// <summary>Events and bonus periods run. They open a window at the login, send mail and change what is gained.</summary>
    public bool HasEvents { get; init; }

    /// <summary>New characters begin with the tutorials. Without it they have been through them all.</summary>
    public bool HasTutorials { get; init; }

    public WorldData Data { get; init; } = WorldData.Packaged;

    /// <summary>Logs who came and went, and why a connection was ended. Called on the thread that ticks.</summary>
    public Action<string> Log { get; init; } = _ => { };

    /// <summary>Gets the server's faults instead of <see cref="Log"/>: what threw, and messages without a handler.</summary>
    public Action<string>? LogFault { get; init; }
}

/// <summary>The server's three ports on loopback; 0 asks for any free one.</summary>
public readonly record struct Ports(int Lobby, int World, int Chat);
