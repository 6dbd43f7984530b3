namespace Orvane.Practice;

/// <summary>Refusals about castles that only this server gives. A client needs no more than their texts.</summary>
static class CastleStatus
{
    public const int BiddingIsClosed = -92001;
    public const int BidTooLow = -92002;
    public const int ClanLevel = -92003;
    public const int HoldsCastle = -92004;
    public const int ExtensionIsFull = -92005;
    public const int NoMoreRaises = -92006;
    public const int NoBid = -92007;
    public const int NoCastle = -92008;
}
