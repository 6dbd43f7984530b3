namespace ScorePlayer.ABC;

/// <summary>A note or a rest, and the token that it was read from.</summary>
public readonly record struct ABCNote(Note BaseNote, int TokenIndex);
