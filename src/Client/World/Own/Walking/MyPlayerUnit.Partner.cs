namespace Orvane;

// The trip to the marriage partner.
public sealed partial class MyPlayerUnit
{
    // Not built yet: the trip.
    [OnEvent(GameEventType.MY_MARRIAGE_UPDATED)]
    void ResumeWalkToPartner() { }

    void EndTripToPartner() { }
}
