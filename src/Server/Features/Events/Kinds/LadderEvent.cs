namespace Orvane.Practice;

/// <summary>An event with a reward at each of several thresholds of one counter.</summary>
abstract class LadderEvent<TData> : LiveEvent<TData> where TData : ResourceEvent
{
    protected abstract IReadOnlyDictionary<int, List<ResourceEvent.ConditionalRewards>> Steps { get; }

    protected virtual int Reached => Standing.Counter;

    /// <summary>The page has one button, which sends the counter as the key and means every step up to it.</summary>
    protected virtual bool ClaimsByCounter => false;

    /// <summary>Reached and not taken, ascending. A step with nothing for this player has no cell, and is passed over.</summary>
    protected List<int> Due =>
        [.. Steps.Keys.Except(Standing.Claimed).Where(step => step <= Reached && Fitting(Steps[step]).Count > 0).Order()];

    public override int Claim(IReadOnlyList<int> keys)
    {
        if (keys.Any(key => !ClaimsByCounter && !Steps.ContainsKey(key)))
            return StatusCode.BAD_REQUEST;
        var due = Due;
        var steps = ClaimsByCounter ? due.FindAll(step => step <= keys.Max()) : keys;
        if (keys.Max() <= Reached && steps.Count > 0 && steps.All(due.Contains))
            return Grant(steps.SelectMany(step => Steps[step]), steps);
        bool isTaken = ClaimsByCounter
            ? keys.Max() <= Reached && Standing.Claimed.Exists(step => step <= keys.Max())
            : keys.Any(Standing.Claimed.Contains);
        return isTaken ? StatusCode.ALREADY_GOT_EVENT_REWARD : StatusCode.NOT_ENOUGH_REWARD_CONDITION;
    }

    protected override void Describe(TEvent record)
    {
        var due = Due;
        record.show_badge = due.Count > 0;
        record.badge_key = due.FirstOrDefault(NoKey);
        record.state = record.show_badge ? ResourceEvent.State.COMPLETED : ResourceEvent.State.DOING;
    }

    /// <summary>Whether the counter has passed a threshold since it stood there.</summary>
    protected bool HasPassedStepSince(int before) => Steps.Keys.Any(step => step > before && step <= Reached);
}
