namespace Orvane;

/// <summary>How the list of towns and a town's page write what both show.</summary>
[Unused]
static class CastleTexts
{
    /// <summary>Its name, and whether the player's clan may bid for it.</summary>
    public static string Title(TCastleOccupiedInfo town)
    {
        string name = town.town?.name ?? "";
        return town.isInBidding
            ? $"{name} ({(town.isAbleToBid ? "Popup_CastleList_InBidding" : "Popup_CastleList_BiddingEnd").L()})" : name;
    }

    public static string Bids(TCastleOccupiedInfo town) => "Popup_CastleList_BiddingDesc".L(
        town.myBiddingRank < 1 ? "-" : ValueGrammar.Print(town.myBiddingRank), town.minBiddingPrice.ToMoneyNum());

    public static Sprite? Picture(TCastleOccupiedInfo town) => ResourceMap.Get(town.town?.mapID ?? 0)?.sprite.Get();
}
