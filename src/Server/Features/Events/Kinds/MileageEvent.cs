/*
 * Adds up points for listed items that the player gains and offers rewards at totals of them. Hear
 * raises the counter, from which the ladder base works out what is due, and Describe adds the
 * counts by item to the record.
 */
namespace Orvane.Practice;

/// <summary>Points for each of certain pets that the player gains, and gifts by their total.</summary>
[RunsEvents(PlayEventType.EVENT_SPAWN_PET_MILEAGE)]
sealed class MileageEvent : LadderEvent<ResourceEventPetMileage>
{
    protected override IReadOnlyDictionary<int, List<ResourceEvent.ConditionalRewards>> Steps => Data.petMileageRewards;

    public override void Hear(ProgressEvent progress)
    {
        if (progress is not Gained gained || !Data.exchangePoint.TryGetValue(gained.ItemID, out int points))
            return;
        int before = Standing.Counter;
        // With 10 points, two pets worth 3 each give 16, which passes a step at 15 but not one at
        // 16 already passed.
        Standing.Counter = int.CreateSaturating(before + points * gained.Count);
        Standing.Items[gained.ItemID] = int.CreateSaturating(Standing.Items.GetValueOrDefault(gained.ItemID) + gained.Count);
        if (HasPassedStepSince(before))
            Publish();
    }

    protected override void Describe(TEvent record)
    {
        base.Describe(record);
        record.data = EventRule.WriteCollectedItems(Standing.Items);
    }
}
