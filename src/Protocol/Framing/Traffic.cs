namespace Orvane.Wire;

/// <summary>
/// A client's end of a connection, with the bytes that it has sent and those that it has received and unpacked.
/// </summary>
public readonly record struct Traffic(int OwnPort, int ServerPort, bool IsOpen, long Sent, long Received);
