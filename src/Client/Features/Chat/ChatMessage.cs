namespace Orvane;

/// <summary>One line of the chat.</summary>
// Not built yet: who said it, and to whom.
public sealed record ChatMessage(int type, string text, Color color);
