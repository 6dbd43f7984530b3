namespace Orvane.Practice;

/// <summary>Gifts by the days on which a player has come since returning.</summary>
[RunsEvents(PlayEventType.EVENT_WELCOME_BACK)]
sealed class WelcomeBackEvent : LadderEvent<ResourceEventWelcomeback>
{
    public override EventTerm Term => Presence.Of(Player).Comeback;

    protected override IReadOnlyDictionary<int, List<ResourceEvent.ConditionalRewards>> Steps => Data.welcomeBackRewards;

    protected override int Reached => Standing.DayCounter;

    protected override bool ClaimsByCounter => true;

    protected override void OnDayBegun() => Standing.DayCounter++;
}
