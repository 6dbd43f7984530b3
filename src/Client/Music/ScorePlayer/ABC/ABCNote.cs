namespace ScorePlayer.ABC;

/// <summary>A note or a rest, and the token that it was read from.</summary>
[Unused]
public readonly record struct ABCNote(Note BaseNote, int TokenIndex);
