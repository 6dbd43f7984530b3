namespace Orvane;

/// <summary>
/// The last moves of another player, played back a little behind the server's time. The playback has a clock of its own, which
/// only ever runs a bit faster or slower: neither a late packet nor a correction of the server's time shows as a jolt.
/// </summary>
public sealed class SnapshotTrack
{
    /// <summary>For how many seconds the walk is guessed on when nothing more arrives.</summary>
    public const double m_ExtrapolationLimit = 2;

    const int Capacity = 20;
    const double SlowestPace = 0.8, FastestPace = 1.1;

    /// <summary>Seconds by which the clock may be off before it is set instead of steered.</summary>
    const double LargestDrift = 1;

    const double ShortestSpan = 0.0001;

    /// <summary>The newest first.</summary>
    readonly NetworkState[] states = new NetworkState[Capacity];
    int count;
    double playhead;

    /// <summary>Whether the playback has caught up with somebody who stands, so that setting the clock shows nothing.</summary>
    bool isResting = true;

    public void Add(in NetworkState snapshot)
    {
        Array.Copy(states, 0, states, 1, Capacity - 1);
        states[0] = snapshot;
        count = Math.Min(count + 1, Capacity);
    }

    public void Clear()
    {
        count = 0;
        isResting = true;
    }

    /// <summary>Plays one frame further, aiming for a moment of server time.</summary>
    /// <returns>Where the unit belongs and how it moves there; none while that is not known.</returns>
    public NetworkState? Play(double moment, float seconds)
    {
        double behind = moment - playhead;
        playhead = isResting || Math.Abs(behind) > LargestDrift
            ? moment
            : playhead + Math.Clamp(behind, seconds * SlowestPace, seconds * FastestPace);

        bool isAhead = count == 0 || states[0].timestamp <= playhead;
        var shown = count == 0 ? null : isAhead ? Extrapolate() : Interpolate();
        isResting = isAhead && shown is not { IsMoving: true };
        return shown;
    }

    NetworkState? Extrapolate()
    {
        var newest = states[0];
        double age = playhead - newest.timestamp;
        return age < m_ExtrapolationLimit ? newest with { pos = newest.pos + newest.velocity * (float)age } : null;
    }

    NetworkState? Interpolate()
    {
        if (count < 2)
            return null;

        int older = 1;
        while (older < count - 1 && states[older].timestamp > playhead)
            older++;
        var last = states[older];
        var next = states[older - 1];

        // Who stands sends nothing, and not at once when they set off: the walk began as late as its length allows.
        double start = last.timestamp;
        if (!last.IsMoving && next.moveSpeed > 0)
            start = Math.Max(start, next.timestamp - Vector2.Distance(last.pos, next.pos) / next.moveSpeed);
        if (playhead <= start)
            return last with { velocity = Vector2.Zero };

        double span = next.timestamp - start;
        float share = span > ShortestSpan ? (float)((playhead - start) / span) : 0;
        return (last.IsMoving ? last : next) with { pos = Vector2.Lerp(last.pos, next.pos, share) };
    }
}
