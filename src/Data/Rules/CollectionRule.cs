using static Orvane.CollectionType;

namespace Orvane;

/// <summary>What client and server both know of collections.</summary>
public static class CollectionRule
{
    /// <summary>A category's sub-tabs are numbered from its own number times this.</summary>
    public const int DetailsPerCategory = 100;

    /// <summary>Whether the collection is meant for this job and gender.</summary>
    public static bool Suits(ResourceCollection collection, TPlayerPublic? character) =>
        character != null && (collection.job <= 0 || collection.job == character.job)
        && (collection.gender ?? character.gender) == character.gender;

    /// <summary>Whether both are steps of one chain.</summary>
    public static bool AreChained(ResourceCollection one, ResourceCollection other) =>
        one.stepGroup > 0 && one.stepGroup == other.stepGroup && one.group == other.group;

    /// <summary>Equipment and pets have one row of milestones for the whole tab, the others one for each sub-tab.</summary>
    public static DetailCategory GetRewardCategory(Category category, DetailCategory detail) => category switch
    {
        Category.Equipment => DetailCategory.Equipment,
        Category.Pet => DetailCategory.Pet,
        _ => detail,
    };

    public static bool CountsFor(ResourceCollection collection, ResourceCollectionReward milestone) =>
        GetRewardCategory(collection.category, collection.detailCategory) == milestone.category;

    public static EnumDictionary<Stat, float> SumRewards(IEnumerable<ResourceCollection> collections) =>
        StatSums.Of(collections.Select(static one => one.reward).OfType<ResourceCollection.Reward>()
            .Select(static reward => (reward.statType, reward.value)));

    /// <summary>How many monsters and items the collections ask for, and how many of those the player has.</summary>
    public static (long Current, long Needed) GetProgress(
        IEnumerable<ResourceCollection> collections, Func<int, TCollection?> recordOf)
    {
        long current = 0, needed = 0;
        foreach (var collection in collections)
        {
            needed += collection.objectives.Sum(static goal => (long)goal.count);
            current += recordOf(collection.id)?.objectives.Sum(static goal => (long)goal.currentCount) ?? 0;
        }
        return (current, Math.Max(needed, 1));
    }

    /// <summary>The first step that is not rewarded, or else the last.</summary>
    public static ResourceCollection GetCurrentStep(List<ResourceCollection> chain, Func<int, TCollection?> recordOf) =>
        chain.Find(step => !IsGained(recordOf(step.id))) ?? chain[^1];

    /// <summary>The hunt to follow among a map's collections: the lowest step that is not rewarded, or else the last.</summary>
    public static ResourceCollection? ChooseHunt(IEnumerable<ResourceCollection> candidates, Func<int, TCollection?> recordOf)
    {
        ResourceCollection? choice = null;
        foreach (var next in candidates.Where(static one => one is { visible: true, category: Category.Exploration }))
        {
            if (choice == null || Replaces(next, choice))
                choice = next;
        }
        return choice;

        bool Replaces(ResourceCollection next, ResourceCollection chosen) =>
            next.stepGroup > 0 && !(next.step < chosen.step && IsGained(recordOf(next.id)))
            && (next.step <= chosen.step || IsGained(recordOf(chosen.id)));
    }

    public static bool IsGained(TCollection? record) => record?.state > ResourceCollection.State.COMPLETED;
}
