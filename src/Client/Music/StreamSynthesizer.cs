using MeltySynth;

namespace Orvane;

/// <summary>
/// The sound of one performance. Notes come from the main thread, and the sound device reads the samples on its own. Both go in
/// steps, so every note is heard a little later than it comes, and then at its very sample.
/// </summary>
public sealed class StreamSynthesizer : ISynthesizer, ISampleSource
{
    public const string BankPath = "Instruments/bank.sf2";

    const int BufferSize = 1024;
    const int ProgramChange = 0xC0, DrumChannel = 9, AllChannels = -1;

    /// <summary>In samples: longer than the notes of the slowest frame and a block of the sound device together.</summary>
    const long Delay = Mixer.Rate / 8;

    /// <summary>A few voices at an ordinary volume are then about as loud as the background music.</summary>
    const float Gain = 0.45f;

    /// <summary>Ordinary tunes do not reach it. Other players write tunes too, and may want to be louder than the world.</summary>
    const float Ceiling = 0.3f;

    readonly Lock gate = new();
    readonly float[] left = new float[BufferSize], right = new float[BufferSize];
    readonly Synthesizer? synthesizer;
    readonly Limiter limiter = new(Ceiling);

    /// <summary>What is still to be heard, in order.</summary>
    readonly List<Cue> cues = [];

    /// <summary>Samples: made so far, and at which of them the tune's time was zero.</summary>
    long made, origin = long.MinValue / 2;

    bool isFinishing;

    /// <param name="bank">Without one, all goes the same way in silence.</param>
    public StreamSynthesizer(SoundFont? bank)
    {
        var settings = new SynthesizerSettings(Mixer.Rate)
        {
            MaximumPolyphony = ISynthesizer.Voices,
            EnableReverbAndChorus = false,
        };
        synthesizer = bank == null ? null : new Synthesizer(bank, settings) { MasterVolume = Gain };
    }

    /// <summary>Reads the instruments from the packs; null when they are missing or damaged. Any thread may call it.</summary>
    public static SoundFont? LoadBank()
    {
        try
        {
            return new SoundFont(new MemoryStream(Assets.Load<byte[]>(BankPath) ?? throw new FileNotFoundException()));
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            Log.Once(LogLevel.Error, $"{BankPath} cannot be read, so performances are silent: {error.Message}");
            return null;
        }
    }

    public void NoteOn(int channel, int key, int velocity, int program, TimeSpan time)
    {
        lock (gate)
        {
            // After a stall of either side the tune and the sound find each other again.
            if (SampleAt(time) - made is < 0 or > 2 * Delay)
                origin += made + Delay - SampleAt(time);
            Add(new Cue(SampleAt(time), MidiChannel(channel), key, velocity, program));
        }
    }

    public void NoteOff(int channel, int key, TimeSpan time)
    {
        lock (gate)
            Add(new Cue(SampleAt(time), MidiChannel(channel), key));
    }

    public void NoteOffAll()
    {
        lock (gate)
            Add(new Cue(Math.Max(made + Delay, cues.Count > 0 ? cues[^1].Sample : 0), AllChannels));
    }

    /// <summary>Ends the stream as soon as the last note has died away.</summary>
    public void Finish()
    {
        lock (gate)
            isFinishing = true;
    }

    public int Read(Span<Vector2> frames)
    {
        lock (gate)
        {
            if (isFinishing && cues.Count == 0 && synthesizer is not { ActiveVoiceCount: > 0 })
                return 0;
            for (int start = 0, count; start < frames.Length; start += count, made += count)
            {
                PlayDueCues();
                count = Math.Min(BufferSize, frames.Length - start);
                if (cues.Count > 0)
                    count = (int)Math.Min(count, cues[0].Sample - made);
                synthesizer?.Render(left.AsSpan(0, count), right.AsSpan(0, count));
                for (int i = 0; i < count; i++)
                    frames[start + i] = new Vector2(left[i], right[i]);
            }
            limiter.Apply(frames);
            return frames.Length;
        }
    }

    static int MidiChannel(int channel) => channel < DrumChannel ? channel : channel + 1;

    long SampleAt(TimeSpan time) => origin + (long)(time.TotalSeconds * Mixer.Rate);

    /// <summary>Puts it behind all that are due no later.</summary>
    void Add(Cue cue)
    {
        if (isFinishing)
            return;
        int place = cues.Count;
        while (place > 0 && cues[place - 1].Sample > cue.Sample)
            place--;
        cues.Insert(place, cue);
    }

    void PlayDueCues()
    {
        int due = 0;
        for (; due < cues.Count && cues[due].Sample <= made; due++)
        {
            var cue = cues[due];
            if (cue.Channel == AllChannels)
                synthesizer?.NoteOffAll(immediate: false);
            else if (cue.Velocity == 0)
                synthesizer?.NoteOff(cue.Channel, cue.Key);
            else
            {
                synthesizer?.ProcessMidiMessage(cue.Channel, ProgramChange, cue.Program, 0);
                synthesizer?.NoteOn(cue.Channel, cue.Key, cue.Velocity);
            }
        }
        cues.RemoveRange(0, due);
    }

    /// <summary>A note that begins, or ends when it has no velocity.</summary>
    readonly record struct Cue(long Sample, int Channel, int Key = 0, int Velocity = 0, int Program = 0);
}
