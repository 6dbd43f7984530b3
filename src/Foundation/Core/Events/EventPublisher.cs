namespace Orvane;

/// <summary>Hands events to its listeners in the order of their registration. Main thread only.</summary>
public class EventPublisher
{
    readonly List<EventListener> mListeners = [];

    public void AddListener(EventListener l)
    {
        if (IndexOf(l) < 0)
            mListeners.Add(l);
    }

    public bool RemoveListener(EventListener l)
    {
        int index = IndexOf(l);
        if (index >= 0)
            mListeners.RemoveAt(index);
        return index >= 0;
    }

    public void DispatchEvent(
        GameEventType type, object? arg0 = null, object? arg1 = null, IEnumerable<GameEventType>? subTypes = null) =>
        DispatchEvent(GameEvent.Get(type, arg0, arg1, null, subTypes));

    /// <summary>
    /// Delivers the event, then recycles it unless it is held. The live list is walked: a listener added meanwhile gets
    /// the event too, and one that removes itself makes the next one miss it.
    /// </summary>
    public void DispatchEvent(GameEvent e)
    {
        for (int i = 0; i < mListeners.Count; i++)
        {
            var listener = mListeners[i];
            try
            {
                listener.HandleEvent(e);
            }
            catch (Exception error)
            {
                Log.Error($"{listener.GetType().Name} failed on {e.type}", error);
            }
        }
        if (!e.IsHeld)
            e.Dispose();
    }

    int IndexOf(EventListener listener)
    {
        for (int i = 0; i < mListeners.Count; i++)
        {
            if (ReferenceEquals(mListeners[i], listener))
                return i;
        }
        return -1;
    }
}
