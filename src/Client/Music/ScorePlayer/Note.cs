namespace ScorePlayer;

/// <summary>One note, as a player hands it out.</summary>
public record struct Note
{
    const int Semitones = 12;
    const double TuningPitch = 440, SemitoneRatio = 1.0594630943592953;

    /// <summary>The letter of each semitone above c; the second of two equal letters is the sharp.</summary>
    const string Letters = "ccddeffggaab";

    public int Octave;
    public TimeSpan Length;

    /// <summary>The letter, 'a' to 'g'.</summary>
    public char Type;

    public bool Sharp;

    /// <summary>From 0 to 1.</summary>
    public float Volume;

    public static Note A4 => new() { Octave = 4, Type = 'a' };

    /// <summary>Semitones above the c of octave 0.</summary>
    public readonly int GetStep()
    {
        int offset = Type switch { 'c' => 0, 'd' => 2, 'e' => 4, 'f' => 5, 'a' => 9, 'b' => 11, _ => 7 };
        return Octave * Semitones + offset + (Sharp && Type is not ('e' or 'b') ? 1 : 0);
    }

    /// <param name="tuningNote">The note that sounds at 440 Hz; <see cref="A4"/> without one.</param>
    public readonly double GetFrequency(Note? tuningNote = null) =>
        TuningPitch * Math.Pow(SemitoneRatio, GetStep() - (tuningNote ?? A4).GetStep());

    /// <summary>The same length and volume at the pitch that <see cref="GetStep"/> numbers so.</summary>
    internal readonly Note AtStep(int step)
    {
        int offset = (step % Semitones + Semitones) % Semitones;
        return this with
        {
            Octave = (step - offset) / Semitones,
            Type = Letters[offset],
            Sharp = offset > 0 && Letters[offset - 1] == Letters[offset],
        };
    }
}
