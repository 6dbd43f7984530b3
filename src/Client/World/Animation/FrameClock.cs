namespace Orvane;

/// <summary>Counts through frames of equal length, round and round.</summary>
struct FrameClock()
{
    const float ShortestDelay = 0.001f;
    const int NoFrame = -1;

    /// <summary>Seconds into the current pass.</summary>
    public float Time { get; set; }

    public float Delay { get; set => field = value > ShortestDelay ? value : ShortestDelay; } = 0.05f;

    public int Frame { get; private set; } = NoFrame;

    public void Rewind()
    {
        Time = 0;
        Frame = NoFrame;
    }

    /// <summary>Goes on by the game's frame time.</summary>
    /// <returns>Whether there is something new to show.</returns>
    public bool Advance(int frameCount, out bool passEnded)
    {
        Time += Engine.Time.Delta;
        int shown = Frame, elapsed = (int)(Time / Delay);
        Frame = elapsed % frameCount;
        passEnded = elapsed >= frameCount;
        if (passEnded)
            Time -= Delay * (elapsed - Frame);
        return passEnded || Frame != shown;
    }
}
