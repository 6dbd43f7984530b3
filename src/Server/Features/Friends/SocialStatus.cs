namespace Orvane.Practice;

/// <summary>Refusals about friends and marriage that only this server gives. A client needs no more than their texts.</summary>
static class SocialStatus
{
    public const int NoSuchPlayer = -90701;
    public const int AlreadyFriends = -90702;
    public const int AlreadyAsked = -90703;
    public const int TakesNoRequests = -90704;
    public const int ListIsFull = -90705;
    public const int NoLongerAsked = -90706;
    public const int NotFriends = -90707;
    public const int NoSendsLeft = -90708;
    public const int IsOffline = -90709;
    public const int OutOfReach = -90710;
    public const int ProposalIsOpen = -90711;
    public const int NoProposal = -90712;
    public const int PartnersBagIsFull = -90713;
    public const int QuillIsDry = -90714;
    public const int WeddingIsOver = -90715;
}
