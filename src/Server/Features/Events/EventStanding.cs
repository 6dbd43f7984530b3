namespace Orvane.Practice;

/// <summary>How far a character is in one run of an event. Each kind says what its counters mean.</summary>
sealed class EventStanding
{
    public long TermStart { get; set; }

    /// <summary>The start of the latest day on which the character was there.</summary>
    public long LastDay { get; set; }

    /// <summary>Sent as <c>play_counter</c>.</summary>
    public int Counter { get; set; }

    /// <summary>Sent as <c>day_counter</c>.</summary>
    public int DayCounter { get; set; }

    public int State { get; set; }

    /// <summary>Sent as <c>rewarded_keys</c>.</summary>
    public List<int> Claimed { get; } = [];

    /// <summary>Counts by item.</summary>
    public Dictionary<long, int> Items { get; } = [];
}

/// <summary>A character's standings, by event.</summary>
sealed class EventStandings() : CharacterState("events")
{
    public Dictionary<long, EventStanding> ByEvent { get; } = [];
}
