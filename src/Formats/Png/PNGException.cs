namespace Orvane.Formats;

/// <summary>The file is no sound PNG, or a larger one than is decoded.</summary>
public class PNGException(string message) : Exception(message);

public sealed class PNGHeaderException(string message) : PNGException(message);

public sealed class PNGChunkException(string message) : PNGException(message);
