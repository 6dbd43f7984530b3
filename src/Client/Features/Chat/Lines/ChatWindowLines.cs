namespace Orvane;

/// <summary>The list of the full chat window, with its five kinds of rows.</summary>
public sealed class ChatWindowLines : Component
{
    public readonly ChatTableListener listener = null!;
}
