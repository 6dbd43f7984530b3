namespace Orvane;

/// <summary>Offers the way to a castle battle.</summary>
// Not built yet: the screen.
public sealed partial class Popup_CastleBattle_Move : UIPopup;
