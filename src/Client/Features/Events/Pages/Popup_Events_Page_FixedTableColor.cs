/*
 * Shows one table for two kinds of event, which differ in where their steps come from, in their
 * texts and in whether the info frame is seen. RefreshPage turns steps into rows and SetTable does
 * so with a plain list of items; both end in ShowRows. OnGetReward claims with a single key taken
 * from the event's counters, not from a row.
 */
namespace Orvane;

/// <summary>A table of rewards with one button for all that are due: the welcome back, and the world's counts.</summary>
[EventPage(Popup_Events.EventType.FIXED_TABLE_COLOR)]
public sealed class Popup_Events_Page_FixedTableColor : Popup_Events_Page
{
    readonly ObjectPoolManager cellPool = null!;
    readonly SceneObject infoFrame = null!;
    readonly Label infoCurrent = null!, txtSummary = null!;
    readonly Button btGetReward = null!;

    bool IsWelcomeBack => _tevent?.type == (int)PlayEventType.EVENT_WELCOME_BACK;

    public override bool RefreshPage()
    {
        var steps = IsWelcomeBack
            ? DataAs<ResourceEventWelcomeback>()?.welcomeBackRewards
            : DataAs<ResourceEventWorldPurchaseCount>()?.purchaseCountReward;
        if (_tevent is not { } e || steps == null)
            return false;

        btGetReward.Interactable = e.show_badge && e.state == ResourceEvent.State.COMPLETED;
        infoFrame.SetActive(!IsWelcomeBack);
        // The lowest unclaimed step that is not below the counter, or the highest step when none
        // is left. With steps of 10, 20 and 30, none claimed, a counter of 12 reads 12/20 and one
        // of 35 reads 35/30. An empty table gives 0.
        int target = steps.Keys.Where(key => key >= e.play_counter && !e.rewarded_keys.Contains(key))
            .DefaultIfEmpty(steps.Keys.DefaultIfEmpty().Max()).Min();
        infoCurrent.Text = $"{e.play_counter}/{target}";
        txtSummary.Text = (IsWelcomeBack ? "Popup_Event_FixedColor_WelcomeBack" : "Popup_Event_FixedColor_World").L();
        string format = IsWelcomeBack ? "Popup_Event_FixedColor_Days_F" : "Popup_Event_FixedColor_Step_F";
        // Steps whose reward has no data are dropped first, since a row needs the item's name.
        ShowRows(steps.WithRewards().Where(static step => step.Reward?.Data != null).Select(step =>
            new Row(format.L(step.Key, step.Reward!.Data!.name), step.Reward, e.rewarded_keys.Contains(step.Key))));
        return true;
    }

    public void SetTable(List<PackItem> rewardList) => ShowRows(rewardList.Where(static reward => reward.Data != null)
        .Select(static reward => new Row(reward.Data!.name, reward, IsTaken: false)));

    // The button needs no disabling meanwhile: a second claim is not sent while the first waits.
    public void OnGetReward()
    {
        // The key is the day for the welcome back and the count for the world's event.
        if (_tevent is { } e)
            OnGetEventReward(e.id, IsWelcomeBack ? e.day_counter : e.play_counter);
    }

    void ShowRows(IEnumerable<Row> rows) => cellPool.Show(rows, static (Row row, MultiPurposeCell cell) =>
    {
        var thumb = cell.Get<Thumb>("imgReward")!;
        // The thumb's own click is taken away, and the row's button describes the item instead,
        // with the thumb passed along.
        thumb.ShowEventReward(row.Reward, row.IsTaken).SetOnClick(null);
        cell.Get<Label>("txtReward")!.Text = row.Text;
        cell.Get<Button>("btReward")!.Click = () => Rewards.Describe(row.Reward.GetTItem(), thumb);
    });

    sealed record Row(string Text, PackItem Reward, bool IsTaken);
}
