namespace Orvane;

/// <summary>The events that belong to a prize board, such as those that give its tickets.</summary>
public sealed class Popup_EventConnectedEvent : EventListDialog
{
    public void Initialize(List<TEvent> tevents) => ShowRows(tevents, []);
}
