namespace Orvane;

// The party, and the requests to join one.
public sealed partial class MyPlayer
{
    // Not built yet: parties.
    public void ClearPartyRequests() { }
}
