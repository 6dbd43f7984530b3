using static Orvane.GameEventType;

namespace Orvane;

// What the bag follows. Opening it redraws all, so what is queued while it is hidden is dropped then.
public sealed partial class Panel_Items_Bag_2
{
    /// <summary>Some mark depends on each of these parts of the player's record: arrows, ticks, what cannot be used.</summary>
    [OnEvent(MY_PLAYER_GAME_BAG_UPDATED, MY_PLAYER_AVATAR_BAG_UPDATED, MY_PLAYER_CLOTHES_UPDATED, MY_PLAYER_STAT_UPDATED,
        MY_PLAYER_PETS_UPDATED)]
    void FollowPlayer() => RefreshSoon();

    [OnEvent(MY_QUICKSLOTS_UPDATED)]
    void FollowQuickSlots() => RefreshSoon();

    [OnEvent(MY_PLAYER_BAG_ITEM_UPDATED)]
    void FollowItem(int bagID, long itemID)
    {
        if (visible && !IsPetTab && bagID == ShownBagID)
            RefreshSoon(itemID);
    }

    [OnEvent(MY_PET_UPDATED, SELECT_REGISTER_DEFAULT_PET)]
    void FollowPets()
    {
        if (IsPetTab)
            RefreshSoon();
    }

    [OnEvent(HIDE_ITEM_PANEL)]
    void ForgetOrder() => CloseSort();

    [OnEvent(SCREEN_ORIENTATION_CHANGED)]
    void Turn()
    {
        if (!Object.ActiveSelf)
            return;
        Slide(animated: false);
        HideTooltips();
    }
}
