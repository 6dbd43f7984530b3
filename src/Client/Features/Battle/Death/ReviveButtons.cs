namespace Orvane;

/// <summary>Fills the buttons that bring the dead back at once.</summary>
static class ReviveButtons
{
    const float ScrollIconSize = 28;

    public static int Scrolls => MyPlayer.Get().CountHeld(ItemIDs.RESPAWN_SCROLL);

    /// <summary>Offers what the server will take: a scroll while the player has one, else rubies.</summary>
    public static void OfferRevival(this CostButton button, ShowUnitDead death)
    {
        if (Scrolls is > 0 and var scrolls)
            button.SetName("Popup_Dead_Ticket".L()).SetIcon(ItemIDs.GetSprite(ItemIDs.RESPAWN_SCROLL), ScrollIconSize)
                .SetCost(scrolls.ToMoneyNum());
        else
            button.OfferForRubies("Popup_Dead_Ruby", death);
    }

    public static void OfferForRubies(this CostButton button, string captionKey, ShowUnitDead death) =>
        button.SetName(captionKey.L()).SetIcon(Currency.RUBY).SetCost(death.reviveCashPrice.ToMoneyNum());
}
