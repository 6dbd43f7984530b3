namespace Orvane;

/// <summary>Hands events on to the room that is current. It lives as long as the publishers, and never leaves them.</summary>
public sealed class RoomEventListener : EventListener
{
    public bool Initialized { get; private set; }

    public void Init()
    {
        Publishers.Join(this);
        Initialized = true;
    }

    public void HandleEvent(GameEvent e) => Room.Get()?.HandleEvent(e);
}
