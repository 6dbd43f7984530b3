namespace Orvane;

/// <summary>What the events window shows for one kind of event.</summary>
public abstract partial class Popup_Events_Page : EventBehaviour
{
    // Not built yet: the pages.
}
