namespace ScorePlayer.ABC;

/// <summary>Which later notes of its measure an accidental holds for.</summary>
[Unused]
public enum AccidentalPropagation
{
    /// <summary>Those of the same letter in the same octave.</summary>
    Octave,

    /// <summary>Those of the same letter in any octave.</summary>
    Pitch,

    Not,
}
