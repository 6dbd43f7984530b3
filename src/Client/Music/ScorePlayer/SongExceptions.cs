namespace ScorePlayer;

/// <summary>The text has more characters than the player accepts.</summary>
public sealed class SongSizeException(string? message = null, Exception? inner = null) : Exception(message, inner);

/// <summary>The song lasts longer than the player accepts.</summary>
public sealed class SongDurationException(string? message = null, Exception? inner = null) : Exception(message, inner);
