using static Orvane.ResourceCollection.State;

namespace Orvane.Practice;

/// <summary>What a character has counted and claimed. What it can claim follows from that.</summary>
sealed class CollectionBook() : CharacterState("collections")
{
    /// <summary>By collection, a count for each of its objectives.</summary>
    public Dictionary<int, List<int>> Counts { get; } = [];

    /// <summary>When each was claimed, in Unix seconds.</summary>
    public Dictionary<int, uint> Claimed { get; } = [];

    public HashSet<int> ClaimedMilestones { get; } = [];

    public TCollection RecordOf(ResourceCollection data)
    {
        var record = new TCollection { id = data.id, collectedAt = Claimed.GetValueOrDefault(data.id) };
        foreach (var (index, goal) in data.objectives.Index())
        {
            int count = CountOf(data, index);
            record.objectives.Add(new()
            {
                itemID = Math.Max(goal.itemID, 0),
                unitID = Math.Max(goal.unitID, 0),
                collectionID = Math.Max(goal.collectionID, 0),
                currentCount = count,
                state = count < goal.count ? DOING : COMPLETED,
            });
        }
        bool isMet = record.objectives.Count > 0 && record.objectives.TrueForAll(goal => goal.state == COMPLETED);
        record.state = Claimed.ContainsKey(data.id) ? GOT_REWARD : isMet && IsItsTurn(data) ? COMPLETED : DOING;
        return record;
    }

    public TCollectionReward RecordOf(ResourceCollectionReward milestone)
    {
        int finished =
            Claimed.Keys.Count(id => ResourceCollection.Get(id) is { } data && CollectionRule.CountsFor(data, milestone));
        int state = ClaimedMilestones.Contains(milestone.id) ? GOT_REWARD : finished < milestone.condition ? DOING : COMPLETED;
        return new() { id = milestone.id, state = state };
    }

    /// <summary>Counts never fall, and stop at what is needed.</summary>
    /// <param name="recount">The new count of an objective, given its old one.</param>
    /// <returns>Whether any has changed.</returns>
    public bool Raise(ResourceCollection data, Func<ResourceCollection.Objective, int, long> recount)
    {
        List<int> before = [.. data.objectives.Select((_, index) => CountOf(data, index))];
        List<int> after =
            [.. data.objectives.Zip(before, (goal, old) => (int)Math.Max(old, Math.Min(recount(goal, old), goal.count)))];
        if (after.SequenceEqual(before))
            return false;
        Counts[data.id] = after;
        return true;
    }

    int CountOf(ResourceCollection data, int index) => data.objectives[index].collectionID is > 0 and var member
        ? Convert.ToInt32(Claimed.ContainsKey(member))
        : Counts.GetValueOrDefault(data.id)?.ElementAtOrDefault(index) ?? 0;

    /// <summary>All steps of a chain count from the start, but they are claimed in their order.</summary>
    bool IsItsTurn(ResourceCollection data) => ResourceManager.Get().allCollections
        .All(other => !CollectionRule.AreChained(other, data) || other.step >= data.step || Claimed.ContainsKey(other.id));
}

/// <summary>Its bonus counts from now on.</summary>
sealed record CollectionClaimed(ResourceCollection Collection) : ProgressEvent;
