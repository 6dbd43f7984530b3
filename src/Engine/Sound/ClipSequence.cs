/*
 * Turns an item's sub-items into one stream of frames at the mixer's rate. Start lays out the
 * parts, makes their random choices and sets which stretch repeats; Read then walks position
 * through the current part and moves to the next at its end. Start replaces the list that Read
 * walks, so the two must not overlap, while LeaveLoop only clears a volatile flag and may come
 * from another thread during a Read.
 */
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>
/// One playing of an item: it goes through the sub-items as the loop mode says, each with its own random choices.
/// </summary>
sealed class ClipSequence : ISampleSource
{
    readonly List<Part> parts = [];
    int loopFirst, loopLast, index;
    /// <summary>
    /// Position counts the clip's own frames and may lie between two; silence counts output frames
    /// still to wait.
    /// </summary>
    double position, silence;
    volatile bool isLooping;

    public bool HasOutro { get; private set; }

    public bool IsLooping => isLooping;

    /// <summary>Seconds of the first clip.</summary>
    public float ClipLength => (float)((parts[0].End - parts[0].Start) / parts[0].Clip.Rate);

    /// <summary>Begins a playing, in place of whatever it played before.</summary>
    public void Start(AudioItem item, AudioLoop loop, float startTime, Random random)
    {
        parts.Clear();
        bool playsOne = loop is AudioLoop.None or AudioLoop.SubItem;
        for (int i = 0; i < (playsOne ? 1 : item.SubItems.Count); i++)
            parts.Add(new Part(playsOne ? Pick(item.SubItems, random) : item.SubItems[i], random));
        HasOutro = loop == AudioLoop.IntroLoopOutro && parts.Count > 2;
        loopLast = parts.Count - (HasOutro ? 2 : 1);
        // With five parts and an outro, 1 to 3 repeat and 4 is the outro; SequenceThenLast repeats
        // only the last part.
        loopFirst = loop == AudioLoop.Sequence ? 0 : HasOutro ? 1 : loopLast;
        // If each repeated part were empty, Read would go round them forever without giving a
        // frame.
        isLooping = loop != AudioLoop.None && parts[loopFirst..(loopLast + 1)].Any(part => part.End > part.Start);
        index = 0;
        Begin();
        // Begin sets position, so this must follow it.
        position += startTime * parts[0].Clip.Rate;
    }

    /// <summary>Lets the loop run out, into the outro.</summary>
    public void LeaveLoop() => isLooping = false;

    public int Read(Span<Vector2> frames)
    {
        ReadOnlySpan<Part> parts = CollectionsMarshal.AsSpan(this.parts);
        for (int i = 0; i < frames.Length; i++)
        {
            while (position >= parts[index].End)
            {
                if (!isLooping && index == parts.Length - 1)
                    return i;
                // A loop that dropped the fraction of a frame would have a tiny step in it.
                double beyond = position - parts[index].End;
                // After LeaveLoop the remaining middle parts still play before the outro.
                index = isLooping && index == loopLast ? loopFirst : index + 1;
                Begin();
                position += beyond;
            }

            ref readonly var part = ref parts[index];
            frames[i] = silence > 0 ? default : part.Reader.At(position) * part.GainAt(position);
            if (silence > 0)
                silence--;
            else
                position += part.Step;
        }

        return frames.Length;
    }

    /// <summary>
    /// Weights 1 and 3 with a draw of 0.5 give 2, then 1, then -2: the second is picked. If all
    /// weights are 0, nothing falls below 0 and the last is taken.
    /// </summary>
    static AudioSubItem Pick(IReadOnlyList<AudioSubItem> subItems, Random random)
    {
        float lot = 0;
        for (int i = 0; i < subItems.Count; i++)
            lot += subItems[i].Probability;
        lot *= random.NextSingle();
        for (int i = 0; i < subItems.Count; i++)
        {
            lot -= subItems[i].Probability;
            if (lot < 0)
                return subItems[i];
        }
        return subItems[^1];
    }

    void Begin()
    {
        position = parts[index].Start;
        silence = Math.Round(parts[index].Delay * Mixer.Rate);
    }

    /// <summary>
    /// The random values are drawn once here, so a repeated part keeps its pitch, volume and delay.
    /// </summary>
    readonly struct Part(AudioSubItem from, Random random)
    {
        readonly Vector2 gain = Mixer.Pan(from.Pan2D) * Math.Clamp(from.Volume + Spread(from.RandomVolume, random), 0, 1);

        public AudioClip Clip => from.Clip;

        public IClipReader Reader { get; } = from.Clip.Open();

        public double Start { get; } = Math.Max(from.ClipStartTime, 0) * from.Clip.Rate;

        public double End { get; } = from.ClipStopTime > 0
            ? Math.Min(from.ClipStopTime * from.Clip.Rate, from.Clip.Frames)
            : from.Clip.Frames;

        /// <summary>
        /// Twelve semitones up on a 22050 Hz clip gives 2 * 22050 / 44100 = 1 clip frame per output
        /// frame.
        /// </summary>
        public double Step { get; } =
            Math.Pow(2, (from.PitchShift + Spread(from.RandomPitch, random)) / 12) * from.Clip.Rate / Mixer.Rate;

        public float Delay { get; } = Math.Max(from.Delay + Spread(from.RandomDelay, random), 0);

        public Vector2 GainAt(double position) => gain * Fade(position - Start, from.FadeIn) * Fade(End - position, from.FadeOut);

        static float Spread(float range, Random random) => range == 0 ? 0 : (random.NextSingle() * 2 - 1) * range;

        float Fade(double frames, float seconds) => seconds > 0 ? (float)Math.Min(frames / Clip.Rate / seconds, 1) : 1;
    }
}
