/*
 * Turns online seconds into a millisecond counter, against which the ladder base measures its
 * steps, and starts both counter and claims afresh each day.
 */
namespace Orvane.Practice;

/// <summary>Gifts by the milliseconds played today.</summary>
[RunsEvents(PlayEventType.CONNECTING_TIME)]
sealed class PlayTimeEvent : LadderEvent<ResourceEventConnectingTime>
{
    protected override IReadOnlyDictionary<int, List<ResourceEvent.ConditionalRewards>> Steps => Data.timeRewards;

    public override void Hear(ProgressEvent progress)
    {
        if (progress is not TimeOnline online)
            return;
        int before = Standing.Counter;
        Standing.Counter += online.Seconds * 1000;
        // In between, the client counts on by itself.
        if (HasPassedStepSince(before))
            Publish();
    }

    protected override void OnDayBegun()
    {
        Standing.Counter = 0;
        // Due leaves out claimed steps, so without this yesterday's gifts could not be taken again
        // today.
        Standing.Claimed.Clear();
    }
}
