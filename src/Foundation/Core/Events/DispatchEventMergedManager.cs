namespace Orvane;

/// <summary>Merges the events of one frame into one per kind, so that many small updates cost one redraw.</summary>
/// <param name="publisher">Where the merged events go out: the shell.</param>
public sealed class DispatchEventMergedManager(EventPublisher publisher)
{
    readonly Stack<DispatchEvent> pools = new();
    OrderedDictionary<GameEventType, DispatchEvent> dispatchEvents = [];
    OrderedDictionary<GameEventType, DispatchEvent> flushing = [];

    public void AddDispatchEvent(GameEventType eventType, object? arg0, object? arg1, List<GameEventType> subTypes)
    {
        if (!dispatchEvents.TryGetValue(eventType, out var merged))
        {
            merged = GetEmptyDispatchEvent();
            dispatchEvents.Add(eventType, merged);
        }

        merged.gameEvent = eventType;
        merged.arg0 = arg0;
        merged.arg1 = arg1;
        merged.subTypes.AddRange(subTypes);
    }

    /// <summary>Sends out what was gathered. What listeners add meanwhile goes out with the next flush.</summary>
    public void CallsDispatchEvent()
    {
        (flushing, dispatchEvents) = (dispatchEvents, flushing);
        foreach (var (type, merged) in flushing)
        {
            if (type != GameEventType.NONE)
                publisher.DispatchEvent(type, merged.arg0, merged.arg1, merged.subTypes);
            merged.Clear();
            pools.Push(merged);
        }
        flushing.Clear();
    }

    public DispatchEvent GetEmptyDispatchEvent() => pools.TryPop(out var spare) ? spare : new DispatchEvent();
}
