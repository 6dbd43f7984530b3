namespace Orvane;

/// <summary>The pages of the events window, by their kind.</summary>
public sealed class EventPageDictionary : ArraySerializedDictionary<Popup_Events.EventType, Popup_Events_Page>;
