namespace Orvane;

/// <summary>Today's hot times, which raise what is gained, and on-times, which send a gift to those who are there.</summary>
public sealed class Popup_TimeEvents : UIPopup
{
    /// <summary>Whether a gift is sent once to each character, or once to the account.</summary>
    public enum RewardType { NONE, PLAYER, WORLD }

    readonly UITableView tableHotTime = null!, tableOnTime = null!;
    List<THotTime> _hotTimeList = [];
    List<TOnTime> _onTimeList = [];

    public void RequestUpdate() => Ask(new GetTimeEvents(), reply =>
    {
        if (MyPlayer.Get()?.gs_loginResult is not { } login)
            return;
        login.hottimes.Clear();
        login.hottimes.AddRange(reply.hottimes);
        login.ontimes.Clear();
        login.ontimes.AddRange(reply.ontimes);
        _hotTimeList = [.. reply.hottimes.Where(static hot => IsNow(hot.startAt, hot.endAt))
            .OrderBy(static hot => (hot.condition_time_begin, hot.condition_time_end))];
        _onTimeList = [.. reply.ontimes.Where(static gift => IsNow(gift.startAt, gift.endAt))
            .OrderBy(static gift => (gift.condition_time_begin, gift.condition_time_end))];
        Refresh();
    }, AskOptions.Silent);

    public override void Refresh()
    {
        tableHotTime.Show(
            _hotTimeList, static (hot, row) => row.Get<Popup_TimeEvents_Cell>("cell")!.UpdateCell_Hot(hot, isToday: true));
        tableOnTime.Show(
            _onTimeList, static (gift, row) => row.Get<Popup_TimeEvents_Cell>("cell")!.UpdateCell_On(gift, isToday: true));
    }

    /// <summary>Rows neither come nor go, but a gift that has just been sent says so.</summary>
    [OnEvent(GameEventType.MY_TIME_EVENT_UPDATED)]
    public void OnChanged()
    {
        if (MyPlayer.Get()?.gs_loginResult is { } login)
            _onTimeList.ReplaceKnown(login.ontimes, static gift => gift.id);
        Refresh();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        options |= OPTION.UNLOAD_UNUSEDASSET;
        RequestUpdate();
    }

    static bool IsNow(long startAt, long endAt) => GameTime.Get().IsBeforeNow(startAt) && GameTime.Get().IsAfterNow(endAt);
}
