/*
 * Lists rewards by the points they need, each with its own claim button, and offers one button for
 * all that are due. The event's play_counter is the total of points, and rewarded_keys holds the
 * thresholds already claimed. Due works out the claimable ones from these two whenever it is read,
 * so a claim for all uses the event's present state.
 */
namespace Orvane;

/// <summary>Rewards by the points that certain items have earned, those still to be taken first.</summary>
[EventPage(Popup_Events.EventType.SPAWN_PET_MILEAGE)]
public sealed class Popup_Events_Page_EventExchangeItem : Popup_Events_Page
{
    const int MaxRewardsInRow = 3;

    readonly ObjectPoolManager poolMissionCell = null!;
    readonly Label txtCurrentTotalPoint = null!;
    readonly Button btGetRewardAll = null!;

    public override bool ShowsPeriod => false;

    /// <summary>
    /// With 300 points, thresholds of 100, 200, 300 and 500, and 100 already claimed, this gives
    /// 200 and 300.
    /// </summary>
    List<int> Due => _tevent is { } e && DataAs<ResourceEventPetMileage>() is { } data
        ? [.. data.petMileageRewards.Keys.Where(key => key <= e.play_counter && !e.rewarded_keys.Contains(key))]
        : [];

    public override bool RefreshPage()
    {
        if (_tevent is not { } e || DataAs<ResourceEventPetMileage>() is not { } data)
            return false;
        var due = Due;
        txtCurrentTotalPoint.Text = e.play_counter.ToMoneyNum();
        // False sorts before true, and the sort is stable, so both groups keep the order of their
        // thresholds.
        poolMissionCell.Show(data.petMileageRewards.Keys.OrderBy(e.rewarded_keys.Contains), (int key, MultiPurposeCell row) =>
        {
            var rewards = ResourceEvent.GetConditionalRewardItems(data.petMileageRewards[key]) ?? [];
            bool isTaken = e.rewarded_keys.Contains(key);
            row.Get<Label>("txtPoint")!.Text = key.ToMoneyNum();
            row.Get<ObjectPoolManager>("thumbs")!.Show(rewards.Take(MaxRewardsInRow),
                (PackItem reward, Thumb thumb) => thumb.ShowEventReward(reward, isTaken));
            row.Get<ClaimButton>("btGetReward")!
                .Show(EventTexts.StateOf(due.Contains(key), isTaken), () => OnGetEventReward(e.id, key));
        });
        btGetRewardAll.SetActive(due.Count > 0);
        return true;
    }

    public void OnGetEventRewardAll()
    {
        PlayClaimSound();
        // Due is empty without an event, so a count above zero also proves that _tevent is set.
        if (Due is { Count: > 0 } due)
            parentPopup.handleGetRewardAll(_tevent!.id, due);
    }

    public void OnExchangeItemHelp() => Shell.ShowPopup<Popup_EventExchangeItem>().Initialize(_tevent!);
}
