/*
 * Draws one castle of the siege map from its fixed record, which gives picture and name, and its
 * current state, which gives owner and bidding phase. Show sets each part anew, so it can be
 * called again whenever the state changes.
 */
using static Orvane.CastleBattleState;

namespace Orvane;

/// <summary>A castle on the map of the sieges: whose it is, and whether clans may bid.</summary>
public sealed class CastleMarker : Button
{
    readonly Image Picture = null!;
    readonly Label Name = null!, ClanName = null!;
    readonly SceneObject Flag = null!, Biding = null!, Bid_Extension = null!, Bid_End = null!;

    public void Show(ResourceCastle record, TCastle castle)
    {
        // A castle without an owner fails the pattern, and a player without a clan has a null id,
        // so two missing clans do not match.
        bool isOwn = castle.owner_clan is { } owner && owner.id == MyPlayer.Get()?.gs_tClan?.id;
        var state = (CastleBattleState)castle.state;
        Picture.Sprite = record.sprite;
        Name.Text = record.name;
        Name.Ink = isOwn ? "accent" : "light";
        ClanName.Text = castle.owner_clan?.name ?? "";
        ClanName.SetActive(castle.owner_clan != null);
        Flag.SetActive(isOwn);
        // At most one of the three signs is shown; a state such as BATTLE shows none.
        Biding.SetActive(state == BID);
        Bid_Extension.SetActive(state == BID_EXTENDED);
        Bid_End.SetActive(state == READY);
        Click = () => Popup_CastleBattle.Show((int)record.id, onReserve: false);
    }
}
