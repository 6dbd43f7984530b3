namespace Orvane;

/// <summary>A sounding note, and when it is to be released.</summary>
public readonly record struct NoteTimeOut(TimeSpan End, int Pitch, int Channel, int Velocity);
