namespace ScorePlayer.MML;

/// <summary>The text has more tracks than were allowed.</summary>
public sealed class MalformedMMLException(string? message = null, Exception? inner = null) : Exception(message, inner);
