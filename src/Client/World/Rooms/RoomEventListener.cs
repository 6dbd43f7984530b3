namespace Orvane;

/// <summary>Hands events on to the room that is current.</summary>
public sealed class RoomEventListener
{
    // Not built yet: joining the publishers, the first time only.
    public void Initialize() { }
}
