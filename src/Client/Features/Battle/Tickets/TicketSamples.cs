/*
 * Prepares the ticket popups and the ticket bar for display with sample data. The shop sample also
 * answers the receipts request with an empty result, since Popup_BuyTicket waits for that reply
 * before its first full draw.
 */
namespace Orvane;

sealed class Popup_BuyTicketSample : Sample<Popup_BuyTicket>
{
    public override void Prepare()
    {
        SamplePlayer.LogIn();
        Answer((ShopProductReceipts _) => new ShopProductReceipts.Result());
    }

    protected override void Fill(Popup_BuyTicket screen) => screen.Initialize(
        ItemIDs.DAILYDUNGEON_TICKET, ResourceItem.Get(ItemIDs.DAILYDUNGEON_TICKET)!.buyShopItemID, stepPrice: true, 0, null);
}

sealed class Popup_EnergyPointTipSample : Sample<Popup_EnergyPointTip>
{
    /// <summary>
    /// Without a mouse position, the tip is placed from the canvas point.
    /// </summary>
    protected override void Fill(Popup_EnergyPointTip tip) => tip.Initialize(null, new Vector2(-140, -140), null);
}

sealed class TicketBarSample : Sample<TicketBar>
{
    protected override void Fill(TicketBar bar) => bar.Show(EntryTicket.AbyssTower);
}
