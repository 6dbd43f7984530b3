namespace Orvane;

/// <summary>Something that an <see cref="EventPublisher"/> hands its events to.</summary>
public interface EventListener
{
    void HandleEvent(GameEvent e);
}
