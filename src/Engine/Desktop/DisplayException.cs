namespace Orvane.Engine;

/// <summary>There is no display, or no OpenGL to draw with. The message is one line, fit to be shown as it is.</summary>
public sealed class DisplayException(string message) : Exception(message);
