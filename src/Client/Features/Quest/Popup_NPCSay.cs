namespace Orvane;

/// <summary>A conversation with a person on the map.</summary>
public sealed partial class Popup_NPCSay : UIPopup
{
    // Not built yet: the screen.
    public void OnTouch() { }
}
