namespace Orvane.Engine;

/// <summary>The boxes that have to be laid out before the next picture. All others are not even looked at.</summary>
sealed class LayoutQueue
{
    /// <summary>Listeners that keep resizing each other go on in the next frame instead of hanging this one.</summary>
    const int MaxRounds = 16;

    readonly Queue<Box> waiting = new();

    public LayoutQueue() => Stage.Current.Each(FramePhase.Layout, Run);

    /// <summary>Every size is known. What listeners change is laid out in the same frame.</summary>
    public event Action? Settled;

    /// <summary>How many boxes have placed their children so far.</summary>
    public int Arranged { get; set; }

    public void Add(Box box) => waiting.Enqueue(box);

    void Run()
    {
        Drain();
        Settled?.Invoke();
        if (waiting.Count == 0)
            return;

        // A list that has just learned how long it is gets its room now, and must fill it before the picture.
        Drain();
        Settled?.Invoke();
        Drain();
    }

    void Drain()
    {
        for (int round = 0; round < MaxRounds && waiting.Count > 0; round++)
        {
            for (int count = waiting.Count; count > 0; count--)
                waiting.Dequeue().TakeTurn();
        }
    }
}
