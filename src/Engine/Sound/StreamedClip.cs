namespace Orvane.Engine;

/// <summary>A sound that is too long to lie in memory: it is decoded while it plays, on the sound device's thread.</summary>
public sealed class StreamedClip : AudioClip
{
    readonly Func<Action<Span<Vector2>>> open;

    /// <param name="open">
    /// Gives a method that fills in the next frames, left in X and right in Y. It begins at the first, and after the last too.
    /// </param>
    public StreamedClip(string name, int frames, int rate, Func<Action<Span<Vector2>>> open) : base(name, [], 2, rate)
    {
        Frames = frames;
        this.open = open;
    }

    internal override IClipReader Open() => new Reader(Frames, open());

    /// <summary>Knows four frames at a time. It can only go on, which after the end leads to the start.</summary>
    sealed class Reader : IClipReader
    {
        readonly Vector2[] ahead = new Vector2[64];
        readonly int frames;
        readonly Action<Span<Vector2>> read;
        Vector2 before, here, next, after;
        int place, taken;

        public Reader(int frames, Action<Span<Vector2>> read)
        {
            this.frames = frames;
            this.read = read;
            read(ahead);
            (before, here, next, after) = (ahead[0], ahead[0], ahead[1], ahead[2]);
            taken = 3;
        }

        public Vector2 At(double frame)
        {
            int wanted = (int)frame;
            while (place != wanted)
                Step();
            return Curve(before, here, next, after, (float)(frame - wanted));
        }

        void Step()
        {
            if (taken == ahead.Length)
            {
                read(ahead);
                taken = 0;
            }
            (before, here, next, after) = (here, next, after, ahead[taken++]);
            place = (place + 1) % frames;
        }
    }
}
