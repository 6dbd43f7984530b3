namespace Orvane;

/// <summary>The party finder.</summary>
public sealed class Popup_JoinParty : UIPopup
{
    // Not built yet: the screen.
    public void ResetButtonTextByPartyID(long partyID) { }
}
