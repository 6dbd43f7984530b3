using MeltySynth;

namespace Orvane;

/// <summary>
/// The sound of one performance. Notes come from the main thread, and the sound device reads the samples on its own.
/// </summary>
public sealed class StreamSynthesizer : ISynthesizer, ISampleSource
{
    public const string BankPath = "Instruments/bank.sf2";

    const int BufferSize = 1024;
    const int ProgramChange = 0xC0, DrumChannel = 9;

    /// <summary>A few voices at an ordinary volume are then about as loud as the background music.</summary>
    const float Gain = 0.9f;

    readonly Lock gate = new();
    readonly float[] left = new float[BufferSize], right = new float[BufferSize];
    readonly Synthesizer? synthesizer;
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

    public void NoteOn(int channel, int key, int velocity, int program)
    {
        lock (gate)
        {
            synthesizer?.ProcessMidiMessage(MidiChannel(channel), ProgramChange, program, 0);
            synthesizer?.NoteOn(MidiChannel(channel), key, velocity);
        }
    }

    public void NoteOff(int channel, int key)
    {
        lock (gate)
            synthesizer?.NoteOff(MidiChannel(channel), key);
    }

    public void NoteOffAll()
    {
        lock (gate)
            synthesizer?.NoteOffAll(immediate: false);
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
            if (isFinishing && synthesizer is not { ActiveVoiceCount: > 0 })
                return 0;
            for (int start = 0; start < frames.Length; start += BufferSize)
            {
                int count = Math.Min(BufferSize, frames.Length - start);
                synthesizer?.Render(left.AsSpan(0, count), right.AsSpan(0, count));
                for (int i = 0; i < count; i++)
                    frames[start + i] = new Vector2(left[i], right[i]);
            }
            return frames.Length;
        }
    }

    static int MidiChannel(int channel) => channel < DrumChannel ? channel : channel + 1;
}
