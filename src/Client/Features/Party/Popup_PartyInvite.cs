namespace Orvane;

/// <summary>Finds players to invite into the party.</summary>
public sealed class Popup_PartyInvite : UIPopup
{
    // Not built yet: the screen.
}
