/*
 * Lists a mileage event's items, highest points first, under the total so far. The points and
 * goals come from the event's resource, the collected numbers from the player's event data.
 */
namespace Orvane;

/// <summary>What each item is worth in a mileage event, and which have been collected in full.</summary>
public sealed class Popup_EventExchangeItem : UIPopup
{
    readonly UIScrollList loopScroll = null!;
    readonly Label txtTotalMileage = null!;

    public void Initialize(TEvent helpedEvent)
    {
        var data = ResourceEvent.Get<ResourceEventPetMileage>(helpedEvent.param_1);
        var gotItems = EventRule.ReadCollectedItems(helpedEvent.data) ?? [];
        var items = data?.exchangePoint.OrderByDescending(static item => item.Value).ToList() ?? [];
        txtTotalMileage.Text = helpedEvent.play_counter.ToMoneyNum();
        loopScroll.Show(items, (item, cell) =>
        {
            // Complete needs both a collected number and a goal: 3 of 3 is complete, while an item
            // without a goal never is.
            bool isComplete = gotItems.TryGetValue(item.Key, out int got)
                && data!.collectItems.TryGetValue(item.Key, out int goal) && got >= goal;
            cell.Get<EventRewardCell>("item")!
                .Show("Popup_EventExchangeItem_Points_F".L(item.Value), new(item.Key, count: 1), isComplete);
        });
    }
}
