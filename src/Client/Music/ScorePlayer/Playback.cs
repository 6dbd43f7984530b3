namespace ScorePlayer;

/// <summary>What the players of one voice and of many have in common.</summary>
static class Playback
{
    /// <summary>About four months: too long for any song, yet thousands of them can be added up.</summary>
    const double MaxSeconds = 1e7;

    public static TimeSpan Now => new(DateTime.Now.Ticks);

    /// <summary>Truncates to whole ticks.</summary>
    public static TimeSpan Seconds(double seconds) => new((long)(Math.Min(seconds, MaxSeconds) * TimeSpan.TicksPerSecond));

    public static void Seek(IMusicPlayer player, TimeSpan currentTime, TimeSpan position)
    {
        bool wasMuted = player.Muted;
        player.Stop();
        player.Mute();
        player.Play(currentTime - position);
        // At the very start there is nothing to skip, and a muted update would swallow the first notes.
        if (position != TimeSpan.Zero)
            player.Update(currentTime);
        if (!wasMuted)
            player.Unmute();
    }
}
