/*
 * Sends the requests for marriage items after checking them against the player's marriage record.
 * Each method is reached from UseGameItemSend and returns without a request when the record does
 * not fit. The ring is the exception: it leads to a question or to the proposal popup.
 */
namespace Orvane;

// The use of couple rings, of what they are carved with, and of the call to the partner.
public sealed partial class MyPlayerUnit
{
    static TMarriage? Marriage => MyPlayer.Get()?.gs_tMarriage;

    /// <summary>The one who proposed may change the couple's ring. For anybody else a ring means a proposal.</summary>
    void UseCoupleRing(TItem item, ResourceItem resItem)
    {
        if (MyPlayer.Get() is not { } player)
            return;
        // All three must hold: this player proposed, is not single, and wears a couple ring. If
        // one fails, the ring is used for a proposal below.
        if (Marriage is { propose_type: ProposeType.PROPOSE } marriage && !MaritalState.IsSingle(marriage.marital_state)
            && player.GetEquippedCoupleRing() is { } worn)
        {
            string partner = marriage.partner?.partner?.@public?.name ?? "";
            Shell.ShowAlert(
                Popup_Alert.Type.OK_CANCEL, "CoupleRing_Change_CenterLabel_F".L(partner, worn.GetName(), resItem.name),
                () => this.Ask(new ChangeCoupleRing { item_id = item.id }, _ => RefreshInBag(ItemIDs.GAME_BAG, item)))
                .SetDeed("UI_Change");
            return;
        }

        Shell.HideAllPopups();
        Popup_Propose.ShowSendPropose(item);
    }

    void UseMarriageCarvingMaterial(TItem item, ResourceItem resItem)
    {
        if (Marriage is { marital_state: MaritalState.ENGAGEMENT } && !HasBuff(resItem.coolingBuffID)
            && !MyPlayer.Get()!.GetItemCoolTime(resItem.type).IsCooling)
            SendUse(item, resItem, new UseMarriageCarvingMaterial { item_id = item.id }, options: AskOptions.None);
    }

    void UseMarriageBeeper(TItem item, ResourceItem resItem)
    {
        if (Marriage is not { marital_state: MaritalState.MARRIED, partner: { } partner })
            return;
        // Navigation stops before the partner's place is checked, so it stops even if no request
        // follows.
        NavigationManager.Get().StopAll(verbose: false);
        // A server id of 0 passes, a room id of 0 does not, and the map must be known here.
        if (partner.server_id < 0 || partner.room_id < 1 || ResourceMap.Get(partner.map_id) == null)
            return;
        SendUse(item, resItem, new UseMarriageBeeper { item_id = item.id }, _ => StartMoveToPartner(), AskOptions.None);
    }
}
