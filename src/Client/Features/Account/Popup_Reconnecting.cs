namespace Orvane;

/// <summary>Logs in again after the connection dropped in the game.</summary>
// Not built yet: the screen and its template.
public sealed partial class Popup_Reconnecting : UIPopup;
