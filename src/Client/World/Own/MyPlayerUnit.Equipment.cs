using static Orvane.GameEventType;

namespace Orvane;

// Changing several worn items at once.
public sealed partial class MyPlayerUnit
{
    /// <summary>Puts each item on, or takes it off if it is worn. So a second request must not follow while one waits.</summary>
    public void EquipGameItems(int bagId, IEnumerable<long> itemIDs)
    {
        var request = new EquipGameItem { bag_id = bagId };
        request.item_ids.AddRange(itemIDs);
        this.Ask(request, _ =>
        {
            var changed = GameEvent.Get(MY_PLAYER_UPDATED);
            if (bagId is ItemIDs.GAME_BAG or ItemIDs.AVATAR_BAG)
                changed.subTypes.Add(bagId == ItemIDs.GAME_BAG ? MY_PLAYER_GAME_BAG_UPDATED : MY_PLAYER_AVATAR_BAG_UPDATED);
            MyGameManager.Get().DispatchEvent(changed);
        }, AskOptions.NoOverlay | AskOptions.OneAtATime);
    }
}
