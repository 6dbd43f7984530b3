namespace Orvane;

/// <summary>One merged event that waits for the flush: the latest arguments and all sub-types of the frame.</summary>
public sealed class DispatchEvent
{
    public readonly List<GameEventType> subTypes = [];
    public GameEventType gameEvent = GameEventType.NONE;
    public object? arg0;
    public object? arg1;

    public void Clear()
    {
        gameEvent = GameEventType.NONE;
        arg0 = null;
        arg1 = null;
        subTypes.Clear();
    }
}
