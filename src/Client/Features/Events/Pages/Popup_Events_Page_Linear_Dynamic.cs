/*
 * Draws steps of reward for attendance, connecting time and the world's payment events. StepsOf
 * picks the table by event type, ShowSummary fills the part above it, and each cell gets a claim
 * for its own key. For connecting time, OnFrame keeps the minutes running between refreshes, and
 * shownMinutes links it with ShowSummary.
 */
namespace Orvane;

/// <summary>A row of steps, each with a threshold and a reward. The server names the one that can be claimed.</summary>
[EventPage(Popup_Events.EventType.LINEAR_DYNAMIC)]
public sealed class Popup_Events_Page_Linear_Dynamic : Popup_Events_Page
{
    const int MillisecondsPerMinute = 60_000;

    readonly ObjectPoolManager cellPool = null!;
    readonly SceneObject summary = null!, iconCustomTitle = null!;
    readonly Image iconCustomValue = null!;
    readonly Label txtCustomTitle = null!, txtCustomValue = null!, txtCaution1 = null!, txtCaution2 = null!;

    /// <summary>
    /// The minutes last written to txtCustomValue, so that the text is made anew only when they
    /// change and not on each frame.
    /// </summary>
    long shownMinutes;

    bool IsTimed => _tevent?.type == (int)PlayEventType.CONNECTING_TIME;

    /// <summary>
    /// Keys of connecting time are milliseconds: 120000 reads as 2 minutes alone, and 90000 as 1
    /// minute and 30 seconds. Types without a wording give an empty text.
    /// </summary>
    public static string GetRewardKeyText(PlayEventType type, int key) => type switch
    {
        PlayEventType.CONNECTING_TIME when key % MillisecondsPerMinute == 0 => "UI_Time_Minutes_F".L(key / MillisecondsPerMinute),
        PlayEventType.CONNECTING_TIME =>
            $"{"UI_Time_Minutes_F".L(key / MillisecondsPerMinute)} {"UI_Time_Seconds_F".L(key % MillisecondsPerMinute / 1000)}",
        PlayEventType.WORLD_ACCUMULATED_PAYMENT => "UI_LocalPay_F".L(key),
        PlayEventType.WORLD_USE_RUBY => "UI_Count_F".L(key),
        _ => EventRule.IsAttendanceEventType(type) ? EventTexts.Day(key) : "",
    };

    public override bool RefreshPage()
    {
        if (_tevent is not { } e || StepsOf((PlayEventType)e.type) is not { } steps)
            return false;
        ShowSummary(e);
        // Steps without a reward are left out, because a cell cannot be shown without one.
        var shown = steps.WithRewards().Where(static step => step.Reward != null);
        cellPool.Show(shown, ((int Key, PackItem? Reward) step, Popup_Events_Page_Linear_Dynamic_Cell cell) => cell.Show(
            GetRewardKeyText((PlayEventType)e.type, step.Key), step.Reward!, isCurrent: step.Key == e.badge_key,
            isTaken: e.rewarded_keys.Contains(step.Key), () => OnGetEventReward(e.id, step.Key)));
        return true;
    }

    protected override void OnFrame()
    {
        if (IsTimed)
            ShowMinutes();
    }

    /// <summary>
    /// Null for a type that has no steps here, which makes RefreshPage return false.
    /// </summary>
    SortedDictionary<int, List<ResourceEvent.ConditionalRewards>>? StepsOf(PlayEventType type) => type switch
    {
        PlayEventType.CONNECTING_TIME => DataAs<ResourceEventConnectingTime>()?.timeRewards,
        PlayEventType.WORLD_USE_RUBY => DataAs<ResourceEventWorldUseRuby>()?.useRubyRewards,
        PlayEventType.WORLD_ACCUMULATED_PAYMENT => DataAs<ResourceEventWorldAccumPayment>()?.paymentRewards,
        _ => EventRule.IsAttendanceEventType(type) ? DataAs<ResourceEventAttendance>()?.attendanceRewards : null,
    };

    void ShowSummary(TEvent e)
    {
        bool isAttendance = EventRule.IsAttendanceEventType(e.type);
        summary.SetActive(!isAttendance);
        iconCustomTitle.SetActive(IsTimed);
        txtCustomTitle.Text = (IsTimed ? "Popup_Event_Linear_LoginTime" : "Popup_Event_Linear_MyPayment").L();
        iconCustomValue.SetActive(!IsTimed);
        iconCustomValue.Sprite = ItemIDs.GetSprite(ItemIDs.RUBY);
        // Stands for the payment events only; for connecting time ShowMinutes overwrites it below.
        txtCustomValue.Text = e.play_counter.ToMoneyNum();
        // No running time equals -1, so ShowMinutes is sure to write. Otherwise, within the same
        // minute, the raw play_counter would stay in the label.
        shownMinutes = -1;
        if (IsTimed)
            ShowMinutes();
        txtCaution1.Text = (isAttendance ? "Popup_Event_Linear_Caution_3" : "Popup_Event_Linear_Caution_1").L();
        txtCaution2.Text = (isAttendance ? "Popup_Event_Linear_Caution_4" : "Popup_Event_Linear_Caution_2").L();
        txtCaution2.SetActive(isAttendance || IsTimed);
    }

    void ShowMinutes()
    {
        // The timer runs in seconds, unlike the step keys, and part of a minute is dropped: 119
        // seconds show as 1.
        long minutes = parentPopup.GetCurrentConnectingTimeEventTimer(_tevent!.id) / TimeSpan.SecondsPerMinute;
        if (minutes != shownMinutes)
            txtCustomValue.Text = "UI_Time_Minutes_F".L(minutes.ToMoneyNum());
        shownMinutes = minutes;
    }
}
